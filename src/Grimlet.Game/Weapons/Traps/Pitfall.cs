namespace Grimlet.Game;

/// <summary>The hit area of a trap in the floor. It hurts the monsters that walk into it, by as much as the level's row says.</summary>
public abstract class Pitfall : BaseBullet
{
    private const float RevealDelay = 0.1f;

    private static readonly Vector3 s_away = new(1000f, 1000f, 1000f);

    /// <summary>The name of the trap's item and damage column.</summary>
    protected abstract string ItemName { get; }

    /// <summary>The source id of a trap that is always on, and so wears out; none for one that a switch controls.</summary>
    protected virtual WeaponBulletId? LastingId => null;

    /// <summary>The whole trap.</summary>
    protected override Node Root => Node.Parent ?? Node;

    public Collider GetCollider2D() => m_Collider2D ??= Node.Require<Collider>();

    public virtual void SetMeshRenderEnable(bool show) => Root.GetAllInChildren<MeshRenderer>().ForEach(mesh => mesh.Enabled = show);

    protected override void OnCreate()
    {
        m_BulletId = LastingId ?? m_BulletId;
        SetMeshRenderEnable(false);
        DelayCallBack.On(Node, RevealDelay, () => SetMeshRenderEnable(true));
    }

    protected override void OnStart() =>
        BulletDamage = Global.gApp.CurScene.GetGunPassDataItem().Column<double[]>(ItemName)![0] * DamageCoefficient;

    protected sealed override void OnUpdate()
    {
        Step();
        if (LastingId is not null && AgeTo(m_LiveTime))
            Root.Destroy();
    }

    protected virtual void Step()
    {
    }

    protected sealed override void OnMonster(Monster monster)
    {
        if (!IsFlying(monster))
            Hurt(monster);
    }

    protected virtual void Hurt(Monster monster) => monster.OnHit_Pos(GetDamage(monster), Node);

    /// <summary>Leaving and coming back makes the physics report a fresh contact with whoever is still standing here.</summary>
    protected void SetHome(bool home) => Node.LocalPosition = home ? Vector3.Zero : s_away;
}
