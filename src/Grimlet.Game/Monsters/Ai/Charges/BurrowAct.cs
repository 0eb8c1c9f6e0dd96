namespace Grimlet.Game;

/// <summary>The phases of a burrow.</summary>
public enum ActStep
{
    None,
    DunDi,
    ToPlayer,
    DrillOut,
}

/// <summary>An act that takes the monster underground and brings it up at its target.</summary>
public abstract class BurrowAct() : AITriggerSkill(cooldown: 2f)
{
    /// <summary>The running phase. Flames and ice go under with their bearer.</summary>
    protected ActStep Step
    {
        get;
        private set
        {
            field = value;
            m_Monster.GetBodyNode().Active = value != ActStep.ToPlayer;
        }
    }

    protected override float CooldownStep => GetDtTime();

    protected override void Restore() => Step = ActStep.None;

    /// <summary>Each phase counts its own time.</summary>
    protected void Enter(ActStep step)
    {
        Step = step;
        m_CurTime = 0f;
    }

    protected void ShowHealthBar(bool shown) => Events.Broadcast(MsgIds.MonsterHpStateChange, m_Monster.GetGuid(), shown);

    protected void SurfaceAt(Vector3 point)
    {
        m_Monster.Node.Position = point.WithZ(0f);
        SetSpeedSymbol(1f);
        FacePlayer();
        Enter(ActStep.DrillOut);
    }
}
