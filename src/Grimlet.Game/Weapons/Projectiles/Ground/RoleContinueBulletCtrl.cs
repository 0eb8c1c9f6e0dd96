namespace Grimlet.Game;

/// <summary>Makes a child's hit area leave and return, so that it touches the monsters standing in it again and again.</summary>
public sealed class RoleContinueBulletCtrl : Component
{
    private static readonly Vector3 s_away = new(100_000f, 0f, 0f);

    /// <summary>Seconds away in each cycle.</summary>
    [Tunable] private float m_AtkDtTime = 0.3f;

    /// <summary>Seconds present in each cycle.</summary>
    [Tunable] private float m_AtkContinueTime = 0.1f;

    /// <summary>The hit area.</summary>
    [Tunable] private Node m_MushRoomVenomBullet = null!;

    private float m_CurAtkTime;

    protected override void OnCreate() => m_CurAtkTime = m_AtkDtTime;

    protected override void OnUpdate()
    {
        m_CurAtkTime += BaseScene.GetDtTime();
        m_MushRoomVenomBullet.LocalPosition = m_CurAtkTime > m_AtkDtTime ? Vector3.Zero : s_away;
        if (m_CurAtkTime >= m_AtkDtTime + m_AtkContinueTime)
            m_CurAtkTime -= m_AtkDtTime + m_AtkContinueTime;
    }
}
