namespace Grimlet.Game;

/// <summary>A ring of frost that swells and shrinks around the hero, hitting monsters as it takes them in and as it lets them go.</summary>
public sealed class SnowleopardButtle : BaseBullet, ITriggerExit
{
    /// <summary>Its greatest scale.</summary>
    [Tunable] private float m_MaxScale = 10f;

    /// <summary>Scale gained or lost a second.</summary>
    [Tunable] private float m_ScaleSpeed = 1f;

    /// <summary>How often it swells.</summary>
    [Tunable] private float m_ScaleCount = 1f;

    private float m_CurScale;
    private bool m_Growing = true;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        Node.SetParent(firePoint);
        m_Damage = damage;
        InitImp();
        Node.LocalScale = Vector3.Zero;
    }

    public void OnTriggerExit(Collider other)
    {
        if (MonsterOf(other) is { InDeath: false } monster && !m_IsInDelayDestroy)
            OnMonster(monster);
    }

    protected override void OnUpdate()
    {
        m_Growing &= m_CurScale < m_MaxScale;
        m_CurScale += BaseScene.GetDtTime() * (m_Growing ? m_ScaleSpeed : -m_ScaleSpeed);
        Node.LocalScale = new Vector3(MathF.Max(m_CurScale, 0f));
        if (m_Growing || m_CurScale > 0f)
            return;

        m_Growing = true;
        if (--m_ScaleCount <= 0f)
            Recycle();
    }

    protected override void OnMonster(Monster monster) => monster.OnHit_Vec(GetDamage(monster), Node);
}
