namespace Grimlet.Game;

/// <summary>One bomb of the bombing run, whose blast slows what it hits.</summary>
public sealed class PlayerSkillRepeatBombBullet : DelayedBomb
{
    /// <summary>The blast.</summary>
    [Tunable] public SlowDownRocketExplode MRocketExplode = null!;

    /// <summary>Seconds from showing to the blast.</summary>
    [Tunable] public float ExplodeTime = 0.5f;

    protected override float FuseTime => ExplodeTime;

    protected override void OnFuseBurnt()
    {
        float[] values = SkillParams(GameConstVal.PlayerSkillRepeatBomb);
        double damage = (Weapons.GetMaxFightConfigAtk()?.skillrepeatBomb ?? 0) * values[0];
        MRocketExplode.SetDamageAndBuff(damage, values[2]);
        MRocketExplode.Node.Active = true;
        MRocketExplode.AddExplodeEffectImp();
    }
}
