namespace Grimlet.Game;

/// <summary>A volley along whatever the monster faces; it does not turn for it.</summary>
public abstract class CastAct(float delayTime, float endTime) : VolleyAct(cooldown: 3f, delayTime)
{
    /// <summary>When the act ends.</summary>
    [Tunable] public float m_EndTime = endTime;

    /// <summary>Where the shots leave from; the monster's "FireNode" if not set.</summary>
    [Tunable] public Node? m_FirePoint;

    protected override float EndTime => m_EndTime;

    protected abstract Template Bullet { get; }

    protected override void Fire() => FireFan(Bullet, m_FirePoint ??= m_Monster.Node.Child("FireNode"));
}
