/*
 * Keeps the clock of one skill and moves it through ready, running and cooldown. PlayerSkillMgr
 * calls Init, which ends in Reload, and then Update at each step; Update or TryStart calls Start,
 * where subclasses add their effect. One m_CurTime, zeroed by Start, spans both effect and
 * cooldown, so subclasses time their own steps by it.
 */
namespace Grimlet.Game;

/// <summary>A skill from the weapon cores. It runs for its effect time, cools down, and is ready again.</summary>
public abstract class PlayerSkill
{
    public const int STATE_READY = 0;
    public const int STATE_RUNNING = 1;
    public const int STATE_CD = 2;
    public const int STATE_NONE = 3;

    protected Player m_Player = null!;
    protected float m_CurTime;

    private PlayerSkillMgr m_PlayerSkillMgr = null!;
    private string m_PlayerSkillId = "";
    private float m_Duration;
    private float m_CD;
    private bool m_Skill;
    private Template? m_Effect;
    private Node? m_Particle;
    private (int Seconds, string Text) m_Countdown = (-1, "");

    public int State { get; private set; } = STATE_NONE;

    /// <summary>This skill's parameters, summed over all cores.</summary>
    protected float[] Params => m_PlayerSkillMgr.GetPlayerSkillParam(m_PlayerSkillId)!;

    public virtual void Init(
        Player player, PlayerSkillMgr playerSkillMgr, float duration, float cd, string playerSkillId, Template? effect, bool skill)
    {
        m_Player = player;
        m_PlayerSkillMgr = playerSkillMgr;
        m_PlayerSkillId = playerSkillId;
        m_Effect = effect;
        m_Skill = skill;
        Reload(duration, cd);
    }

    public virtual void Reload(float duration, float cd)
    {
        m_Duration = duration;
        m_CD = cd;
        m_CurTime = 0;
        State = STATE_READY;
    }

    public virtual void Start()
    {
        m_CurTime = 0;
        State = STATE_RUNNING;
        CreateParticle(m_Effect);
    }

    public virtual void Update(float dt)
    {
        if (State == STATE_READY)
        {
            // A passive skill starts here without asking GetAuto. The manager gives it
            // float.MaxValue seconds, so it then stays running.
            if (!m_Skill || GetAuto())
                Start();
            return;
        }
        // The state is judged before dt is added, so it changes one update after the time is
        // reached. With 10 seconds of effect and 15 of cooldown, it is STATE_CD from 10 and
        // STATE_READY from 25.
        if (m_CurTime >= m_Duration)
            State = m_CurTime >= m_CD + m_Duration ? STATE_READY : STATE_CD;
        m_CurTime += dt;
    }

    public virtual void Destroy() => m_Particle?.Destroy();

    /// <summary>Whether the skill casts itself when it is ready.</summary>
    public virtual bool GetAuto() => true;

    public string GetPlayerSkillId() => m_PlayerSkillId;

    /// <summary>Casts the skill by hand, if it is ready.</summary>
    public void TryStart()
    {
        if (State == STATE_READY && m_Player.IsAlive())
            Start();
    }

    public void CreateParticle(Template? effect)
    {
        // The old particle goes first, so the skill holds one at most; a null effect only clears
        // it.
        m_Particle?.Destroy();
        m_Particle = effect?.Instantiate(m_Player.EffectNode);
    }

    /// <summary>Tells the HUD how long it is until the skill is ready.</summary>
    public void ShowCD()
    {
        if (State is not (STATE_RUNNING or STATE_CD))
        {
            Events.Broadcast(MsgIds.UpdatePlayerSkill, m_PlayerSkillId, "", 0f);
            return;
        }
        float total = m_CD + m_Duration;
        float left = total - m_CurTime;
        // The text is rebuilt only when the whole second changes. With 25 seconds in all and 4.5
        // gone, 20.5 are left: the text is 20 and the fraction 0.82.
        if ((int)left != m_Countdown.Seconds)
            m_Countdown = ((int)left, $"{(int)left}");
        Events.Broadcast(MsgIds.UpdatePlayerSkill, m_PlayerSkillId, m_Countdown.Text, left / total);
    }
}
