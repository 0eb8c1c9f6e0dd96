namespace Grimlet.Game;

/// <summary>An activity for several: they gather at their seats, stay for its length, take their leave and are paid.</summary>
public abstract class GroupActivity : NPCBhvrBase
{
    /// <summary>None starts with fewer seconds left of the day or night that it needs.</summary>
    protected const float ToEndMinTime = 150f;

    /// <summary>How long the bonfire rests between two of its activities.</summary>
    protected const float BonfireCoolDown = 15f;

    private readonly ActorScript m_Phases = new();
    private List<ActivityBhvr> m_ActBehavior = [];
    private float m_EndedTime;
    private double? m_DisableTime;

    protected virtual int Needed => 2;

    /// <summary>The length of the main phase, asked when all are in place.</summary>
    protected abstract float MainSeconds { get; }

    /// <summary>Longer than any participant takes to leave.</summary>
    protected abstract float EndingSeconds { get; }

    protected virtual float CoolDownSeconds => 0f;

    /// <summary>When it last began, in camp time.</summary>
    protected abstract double LastStart { get; }

    /// <summary>Once a night, unless a kind says otherwise.</summary>
    protected virtual bool IsDue => Camp.GetToLightTime() >= ToEndMinTime && HasRested(LastStart, CampNpcBehaviorMgr.DayChangeSkyTime);

    public override bool IsActInProgress() => m_Phases.IsRunning;

    public override bool TriggerAct()
    {
        if (IsActInProgress())
            return true;

        List<NpcBehavior> gathered = IsDue ? [.. Gather().Take(Seats.Count)] : [];
        if (gathered.Count < Needed)
            return false;

        m_ActBehavior = [.. gathered.Select(CreateBehavior)];
        m_Phases.Start(Perform());
        return true;
    }

    protected abstract ActivityBhvr CreateBehavior(NpcBehavior npc, int seat);

    protected abstract void SaveStart();

    /// <summary>Who takes part, in the order of the seats.</summary>
    protected virtual IEnumerable<NpcBehavior> Gather() => Eligible();

    /// <summary>Switches on, and later off, whatever of the place itself takes part.</summary>
    protected virtual void ShowRunning(bool running)
    {
    }

    protected override void OnUpdate()
    {
        if (!IsActInProgress())
            return;

        m_Phases.Update(Time.Delta);
        foreach (var participant in m_ActBehavior)
            participant.OnUpdate(Time.Delta);
    }

    protected override void OnEnable() => SetAway(false);

    protected override void OnDisable() => SetAway(true);

    protected override void OnFocusChanged(bool focused) => SetAway(!focused || !Node.ActiveInTree);

    private IEnumerable<float> Perform()
    {
        ShowRunning(true);
        SaveStart();
        m_ActBehavior.ForEach(participant => participant.StartBhvr());
        ShowEye(true);
        while (!m_ActBehavior.TrueForAll(participant => participant.IsInPlace))
            yield return ActorScript.NextFrame;

        m_ActBehavior.ForEach(participant => participant.AllInPlace());
        for (m_EndedTime = MainSeconds; m_EndedTime > 0f; m_EndedTime -= Time.Delta)
            yield return ActorScript.NextFrame;

        m_ActBehavior.ForEach(participant => participant.Ended());
        yield return EndingSeconds;

        ShowRunning(false);
        PayOut([.. m_ActBehavior.Where(participant => participant.IsPaid).Select(participant => participant.MNpcBehavior)]);
        m_ActBehavior = [];
        yield return CoolDownSeconds;
    }

    /// <summary>Time spent on another page or in the background counts against the main phase.</summary>
    private void SetAway(bool away)
    {
        if (away)
        {
            m_DisableTime ??= m_EndedTime > 0f ? NowMills : null;
        }
        else if (m_DisableTime is { } since)
        {
            m_EndedTime -= (float)((NowMills - since) / 1000);
            m_DisableTime = null;
        }
    }
}
