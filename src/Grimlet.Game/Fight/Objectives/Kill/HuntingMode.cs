namespace Grimlet.Game;

/// <summary>An objective whose arrow leads to the nearest of its monsters, for as long as none of them is on the screen.</summary>
public abstract class HuntingMode : BaseTaskMode
{
    private const float TooCloseSquared = 4f;
    private const float PlotInterval = 3f;

    /// <summary>Radio lines that follow its beginning, each once the last has been read.</summary>
    [Tunable] private int[] m_ContinuePlotTipsId = [];

    private Monster? m_Monster;

    protected abstract bool IsQuarry(Wave wave, Monster monster);

    protected void ContinuePlotTips() => StartRoutine(SpeakInTurn());

    protected void GuideToQuarry()
    {
        m_Monster = FindGuidEnemy(m_Monster.OrNull() is { InDeath: false } held && !IsInSight(held) ? held : null);
        SetTargetTsf(m_Monster?.Node);
        UpdatePointArrow(true);
    }

    private IEnumerable<Wait> SpeakInTurn()
    {
        foreach (int tipId in m_ContinuePlotTipsId)
        {
            foreach (var wait in FightPlotUI.UntilRead(PlotInterval))
                yield return wait;
            Events.Broadcast(MsgIds.ShowFightPlotByID, tipId);
        }
    }

    private static bool IsInSight(Monster monster) => monster.InCameraView && Sight.IsClear(monster.Node.Position);

    /// <param name="held">The last target, which is kept even if another has come nearer.</param>
    private Monster? FindGuidEnemy(Monster? held)
    {
        Monster? nearest = null;
        float nearestSquared = float.MaxValue;
        foreach (var wave in Scene.GetWaveMgr().GetWaves().Values)
        {
            foreach (var monster in wave.GetMonsters())
            {
                if (!IsQuarry(wave, monster))
                    continue;
                if (IsInSight(monster))
                    return null;

                float squared = Vector3.DistanceSquared(monster.Node.Position, m_PlayerTsf.Position);
                if (squared > TooCloseSquared && squared < nearestSquared)
                    (nearest, nearestSquared) = (monster, squared);
            }
        }
        return held ?? nearest;
    }
}
