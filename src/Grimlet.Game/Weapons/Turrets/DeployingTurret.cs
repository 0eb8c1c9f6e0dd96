namespace Grimlet.Game;

/// <summary>A turret that must unfold before it fights.</summary>
public abstract class DeployingTurret : BaseTurret
{
    private const float BirthTime = 1.34f;
    private const float RevealDelay = 0.1f;

    private static readonly PerGame<int> s_ref = new(() => 1);

    /// <summary>Whether the turret is unfolded. Set in a template, it stands ready from the start and for ever.</summary>
    [Tunable] protected bool m_Borned;

    private DelayCallBack? m_Birth;

    /// <summary>A number that rises with each turret that unfolds.</summary>
    protected static int Ref => s_ref.Value;

    protected override bool IsArmed => m_Borned;

    protected override string RestAnim => GameConstVal.Idle_Deploy;

    public void StartBorn()
    {
        CancelBirth();
        PlayTurretAnim(GameConstVal.Born);
        m_Birth = DelayCallBack.On(Node, BirthTime, TurretBorn);
    }

    public void SetChildActive(bool active)
    {
        foreach (var child in Node.Children)
            child.Active = active;
    }

    protected virtual void TurretBorn()
    {
        PlayTurretAnim(GameConstVal.Idle_Deploy);
        m_Borned = true;
        m_AtkRange.Active = true;
        s_ref.Value++;
    }

    protected void Disarm(string anim)
    {
        CancelBirth();
        m_Borned = false;
        Gun.Enabled = false;
        PlayTurretAnim(anim);
    }

    /// <summary>Hides a turret that is placed with the level for a moment, until the level stands.</summary>
    protected void Reveal(Action? then = null)
    {
        SetChildActive(false);
        DelayCallBack.On(Node, RevealDelay, () =>
        {
            SetChildActive(true);
            PlayTurretAnim(m_TurretAnim, forcePlay: true);
            then?.Invoke();
        });
    }

    private void CancelBirth() => m_Birth.OrNull()?.DestroyNow();
}
