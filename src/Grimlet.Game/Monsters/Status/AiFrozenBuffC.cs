namespace Grimlet.Game;

/// <summary>A freeze that deals its value as damage when the ice breaks.</summary>
public sealed class AiFrozenBuffC : AiHoldBuff
{
    public override void Destroy()
    {
        base.Destroy();
        if (m_Monster.InDeath)
            return;

        m_Monster.OnDamage(m_Val, WeaponBulletId.FrozenBuffC);
        Arena.ShowPooled(EffectConfig.Icegrenade_Bingsui, m_Monster.Node.Position);
    }
}
