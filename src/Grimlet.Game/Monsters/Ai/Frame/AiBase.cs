namespace Grimlet.Game;

/// <summary>
/// One thing that a monster does. Each act steps itself on the AI clock, which stands still while its monster is frozen or stunned.
/// </summary>
public abstract class AiBase : Component
{
    /// <summary>A monster this near to where it is going stands still rather than jitters.</summary>
    protected const float ArrivalDistance = 0.5f;

    protected Node m_Player = null!;
    protected Monster m_Monster = null!;
    protected Wave? m_Wave;
    protected float m_CurTime;
    protected bool m_StartAct;

    /// <summary>Whether it has a monster, and that one is alive.</summary>
    public bool HasLiveMonster => m_Monster.IsAlive() && !m_Monster.InDeath;

    protected Vector3 MonsterPosition => m_Monster.Node.Position;

    public virtual void Init(Node player, Wave wave, Monster monster)
    {
        m_Player = player;
        m_Wave = wave;
        m_Monster = monster;
        m_CurTime = 0f;
        m_StartAct = false;
    }

    public void SetPlayer(Node player) => m_Player = player;

    /// <summary>The length of this frame on the AI clock.</summary>
    public float GetDtTime() => !m_Monster.IsAlive() || m_Monster.HasSkillBrokenBuff() ? 0f : BaseScene.GetDtTime();

    /// <summary>The length of this frame on the act's own clock, which a skill may run faster.</summary>
    public virtual float GetActDtTime() => GetDtTime();

    /// <summary>Its monster has died.</summary>
    public virtual void Death()
    {
        m_CurTime = 0f;
        m_StartAct = false;
        Enabled = false;
        if (m_Monster.IsAlive())
            Stop();
    }

    /// <summary>Its monster is about to be destroyed.</summary>
    public virtual void CloseSelf()
    {
        Node.Active = false;
        Enabled = false;
    }

    protected virtual void Stop() => m_Monster.SetAbsSpeed(Vector2.Zero);
}
