/*
 * Runs one soldier through the steps Wait, Landing, Fight and Finish, which OnUpdate advances by
 * the time spent in each. Init must come first, since until then the step is None and OnUpdate
 * only counts time. Begin changes step, clock and animation together, while Descend, Fight and
 * Escape each do one frame's work. At the end the soldier goes back to its CampRescueCtrl, which
 * destroys it.
 */
namespace Grimlet.Game;

/// <summary>One soldier of the rescue team, who parachutes in, fights for a moment and runs off.</summary>
public sealed class CampSoldier : Component
{
    private const string LandingAnimName = "jump";
    private const float ParachuteTime = 1.8f;
    private const float LandingTime = 2;
    private const float EscapeTime = 3;
    private const float EscapeSpeed = 10;
    private const float RadiusSqr = 400;
    private const float CloseEnoughSqr = 3.2f;
    private const float CheckDtTime = 0.5f;
    private const float TurnRate = 10;

    /// <summary>Seconds that the soldier fights.</summary>
    [Tunable] private float m_FightTime = 3;

    /// <summary>The height that the jump is seen from.</summary>
    [Tunable] private float m_JumpHeight = 14;

    [Bind("Figure")] private Animator m_Animator = null!;
    [Bind("Parachute")] private Node ParachuteGo = null!;

    private readonly EscapeRoute m_Route = new();

    private CampRescueCtrl m_CampRescueCtrl = null!;
    private Gun m_Gun = null!;
    private Monster? m_LockGameEnemy;
    private SoldierStep m_SoldierStep;
    private float m_WaitTime;
    private float m_CurStateTime;
    private float m_CurTime;

    /// <summary>The stages of a soldier's visit.</summary>
    public enum SoldierStep
    {
        None,
        Wait,
        Landing,
        Fight,
        Finish,
    }

    public void Init(CampRescueCtrl campRescueCtrl)
    {
        m_CampRescueCtrl = campRescueCtrl;
        m_SoldierStep = SoldierStep.Wait;
        m_WaitTime = Rng.Range(0, 2);
        m_Gun = Node.GetInChildren<Gun>(includeInactive: true)!;
        m_Gun.Init(null);
        m_Gun.Enabled = false;
        // Hides only the figure; the soldier's own node stays active, so OnUpdate can count the
        // wait.
        m_Animator.Node.Active = false;
    }

    public void SetLockEnemy(Monster? lockEnemy) => m_LockGameEnemy = lockEnemy;

    public void FindLockEnemy() =>
        SetLockEnemy(Aiming.FindNearest(FightScene.Current.GetWaveMgr(), Node.Position, RadiusSqr, CloseEnoughSqr));

    public void ReachDestroyPlace() => m_CampRescueCtrl.DestroySoldier(this);

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        m_CurStateTime += dt;
        switch (m_SoldierStep)
        {
            case SoldierStep.Wait when m_CurStateTime > m_WaitTime:
                m_Animator.Node.Active = true;
                Begin(SoldierStep.Landing, LandingAnimName);
                // Runs in the same frame, or the figure would show for a moment at ground level
                // before its jump.
                Descend();
                break;
            case SoldierStep.Landing:
                Descend();
                break;
            case SoldierStep.Fight:
                Fight(dt);
                break;
            case SoldierStep.Finish:
                Escape();
                break;
        }
    }

    private void Begin(SoldierStep step, string anim)
    {
        m_SoldierStep = step;
        m_CurStateTime = 0;
        m_Animator.Play(anim);
    }

    private void Descend()
    {
        // Squaring the share left slows the fall near the ground: from height 14, 0.9 seconds
        // gives 0.5 and a height of 3.5. At 1.8 seconds it is 0, and the soldier stands without
        // his parachute until 2.
        float left = 1 - Maths.Clamp01(m_CurStateTime / ParachuteTime);
        m_Animator.Node.LocalPosition = Maths.Up * m_JumpHeight * left * left;
        ParachuteGo.Active = left > 0;
        if (m_CurStateTime >= LandingTime)
            Begin(SoldierStep.Fight, GameConstVal.Idle);
    }

    private void Fight(float dt)
    {
        m_CurTime += dt;
        // A target that is no longer live is replaced at once; a live one is chosen afresh after
        // 0.5 seconds.
        if (!Aiming.IsLive(m_LockGameEnemy) || m_CurTime >= CheckDtTime)
        {
            m_CurTime = 0;
            FindLockEnemy();
        }
        if (m_LockGameEnemy != null)
            Node.LocalAngle = Aiming.Approach(Node.LocalAngle, Aiming.AngleOf(m_LockGameEnemy.Node.Position - Node.Position), TurnRate);

        // Worked out before the gun is set, so the gun is already off in the frame that starts the
        // escape.
        bool isOver = m_CurStateTime >= m_FightTime;
        m_Gun.Enabled = m_LockGameEnemy != null && !isOver;
        if (isOver)
            Begin(SoldierStep.Finish, GameConstVal.Run);
    }

    private void Escape()
    {
        // Called each frame, but the route keeps its way while the target is clear. Time alone
        // ends the escape, wherever the soldier has got to.
        m_Route.Follow(Node, EscapeSpeed);
        if (m_CurStateTime < EscapeTime)
            return;

        // None matches no case in OnUpdate, so the soldier is not handed back twice.
        m_SoldierStep = SoldierStep.None;
        ReachDestroyPlace();
    }
}
