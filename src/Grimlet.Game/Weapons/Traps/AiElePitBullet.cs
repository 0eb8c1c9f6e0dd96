namespace Grimlet.Game;

/// <summary>A live plate that shocks and slows monsters, and the hero too.</summary>
public sealed class AiElePitBullet() : PulsingPitfall(EffectConfig.JiGuan_Electromagnetic)
{
    /// <summary>Seconds that a shock slows; with 0 the plate leaves the hero alone.</summary>
    [Tunable] public float BuffTime = 1f;

    /// <summary>The change of speed, as a share.</summary>
    [Tunable] public float BuffVal = -0.5f;

    protected override string ItemName => GameConstVal.WOfficeEleTrom;

    protected override WeaponBulletId? LastingId => WeaponBulletId.Office_electrom;

    public override void OnTriggerEnter(Collider other)
    {
        base.OnTriggerEnter(other);
        if (BuffTime > 0f && other.Node.Tag == GameConstVal.DamageRangeTag
            && other.Node.GetInParents<Player>() is { } hero && hero.OnHitted(1))
        {
            hero.GetBuffMgr().AddBuff(BuffType.MoveSpeed, BuffTime, BuffVal);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Tag = "";
    }

    protected override void Hurt(Monster monster)
    {
        base.Hurt(monster);
        if (BuffTime > 0f)
            monster.AddBuff(AiBuffType.MoveSpeed, BuffTime, BuffVal);
    }
}
