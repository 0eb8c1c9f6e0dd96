namespace Grimlet.Game;

/// <summary>Where the fight took place, or which chapter it has completed, how many monsters fell and how long it took.</summary>
public sealed class FightSummary : Widget
{
    private const int TipChapter = 128009;
    private const int TipPass = 128010;
    private const int TipHardPass = 128011;
    private const int TipBranch = 145039;
    private const int TipRoadTrip = 133006;

    [Bind] private Text m_Place = null!, m_Kills = null!, m_Duration = null!;

    protected override void OnCreate()
    {
        if (Global.gApp?.CurScene is not FightScene fight)
            return;

        var pass = FightTally.Pass;
        int tip = pass.passType switch
        {
            _ when Passes.FirstPassMainPass && Tables.PassData.Get(pass.id + 1)?.sceneID != pass.sceneID => TipChapter,
            PassTypeConstVal.Normal => TipPass,
            PassTypeConstVal.Hard => TipHardPass,
            PassTypeConstVal.Branch => TipBranch,
            PassTypeConstVal.Vehicle => TipRoadTrip,
            _ => 0,
        };
        m_Place.Node.Active = tip != 0;
        m_Place.Value = Tip.Text(tip, PassSerials.ChapterName(pass), pass.id % PassMgr.LineSize);
        m_Kills.Value = $"{FightTally.Kills.Sum(kind => kind.Value)}";
        m_Duration.Value = $"{TimeSpan.FromSeconds(fight.GetCurTime()):m\\:ss}";
    }
}
