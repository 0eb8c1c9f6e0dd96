namespace Grimlet.Game;

/// <summary>
/// A bursting bullet with a chance of <c>Param2</c> to score a head shot for <c>Param1</c> times the damage. With <c>Param3</c> set
/// it always does on the last monster alive.
/// </summary>
public class DeadByFutureBulletNew : BurstingBullet
{
    private const float HeadShotBlastScale = 1.6f;

    /// <summary>Seconds that a head shot shakes the camera.</summary>
    [Tunable] public float ShakeTime = 0.2f;

    /// <summary>How far it shakes.</summary>
    [Tunable] public float ShakeAmp = 0.1f;

    protected override void OnMonster(Monster monster)
    {
        if (!CalcHeadShot())
        {
            Burst(monster.Node.Position, m_Damage);
            return;
        }

        Charge.Node.LocalScale = new Vector3(HeadShotBlastScale);
        (Charge as DeadByFutureExplodeNew)?.MarkHeadShot();
        Global.gApp.gShakeCompt.StartShakeTime(0f, ShakeTime, ShakeAmp);
        Burst(monster.Node.Position, m_Damage * Param1);
    }

    private bool CalcHeadShot() =>
        Param3 >= 1 && FightScene.Current.GetWaveMgr().CurCreateMonsterCount <= 1 || Rng.Range(0, 100) < (float)Param2 * 100f;
}
