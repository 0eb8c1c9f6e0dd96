namespace Grimlet.Game;

/// <summary>A bolt that turns into an electric blast at the first monster or wall; a shield swallows it.</summary>
public sealed class EleCrossBowBullet : BurstingBullet
{
    public override void OnHitted()
    {
        Charge.SetExternDamageInfo(m_MaxMonsterHpParam, m_ExternDamageParam);
        base.OnHitted();
    }

    protected override void OnShield(Collider shield) => Recycle();
}
