namespace Grimlet.Game;

/// <summary>A monster's death blast, which hurts the hero and other monsters alike.</summary>
public sealed class Al2014Bullet : GroundArea
{
    /// <summary>Its damage to monsters, on the scale of their base health.</summary>
    [Tunable] public double Damage = 5;

    private double m_HpPram = 5;

    protected override string EffectName => EffectConfig.Skill01_2014;

    public override void OnTriggerEnter(Collider other)
    {
        if (other.Node.Tag == GameConstVal.MonsterTag)
            other.Node.Get<Monster>()?.OnHit_Pos(Damage * m_HpPram, Node, ingnoreEffect: true);
        else
            base.OnTriggerEnter(other);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetBulletId(WeaponBulletId.Al2014Bullet);
        if (Arena.Scene is not { } scene)
            return;

        PlayHitClip();
        m_HpPram = scene.GetWaveMgr().GetHpParam((int)Monster.MonsterType.Elites);
    }

    protected override void OnHeroHurt(Player hero, Node damageRange) => hero.StartBackActOnPos(Node);
}
