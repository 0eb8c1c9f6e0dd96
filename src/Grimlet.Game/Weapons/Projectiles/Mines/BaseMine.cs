namespace Grimlet.Game;

/// <summary>A mine: it lies on the ground until a walking monster steps on it, and may leave a field behind.</summary>
public abstract class BaseMine : BurstingBullet
{
    private const float FieldDamageShare = 0.3f;

    /// <summary>The field that it leaves.</summary>
    [Tunable] public Template? ExtraBullet;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        base.Init(damage, firePoint, dtAngleZ, offset, atkRange);
        Node.Rotation = Quaternion.Identity;
        m_BulletEffect?.Position = Node.Position;
    }

    public override void OnHitted()
    {
        base.OnHitted();
        AddExtraBullet();
    }

    protected override void OnWall()
    {
    }

    protected override void OnMonster(Monster monster)
    {
        if (!IsFlying(monster))
            OnHitted();
    }

    private void AddExtraBullet()
    {
        if (ExtraBullet is null)
            return;

        var field = Projectile.Make<MineField>(ExtraBullet);
        field.SetBulletId(m_BulletId);
        field.PlaceAt(Node.Position);
        field.SetDamage(m_Damage * FieldDamageShare);
    }
}
