namespace Grimlet.Game;

/// <summary>A gob of venom, tagged "MonsterBullet". Walls do not stop it.</summary>
public sealed class SprayVenomBullet : HostileFlyer
{
    /// <summary>What it leaves on the ground where its flight ends.</summary>
    [Tunable] public Template? DimianBullet;

    public override void Init(double damage, Node firePoint, float dtAngleZ, float offset, float atkRange)
    {
        base.Init(damage, firePoint, dtAngleZ, offset, atkRange);

        // Such a trail is a jet that stays at the mouth, and removes itself.
        if (DimianBullet is not null)
            m_BulletEffect?.SetParent(Global.gApp.gBulletNode, keepWorldPose: true);
    }

    protected override void TouchWall()
    {
    }

    protected override void TouchHero(Player hero, Node damageRange)
    {
        PlayHitClip();
        ShowBurst(Node.Position);
        Node.Require<Collider>().Enabled = false;
        if (DimianBullet is null)
            Vanish();
    }

    protected override void Expire()
    {
        if (DimianBullet is not null)
            Arena.Spawn(DimianBullet, Node.Position.WithZ(0f));
        Vanish();
    }
}
