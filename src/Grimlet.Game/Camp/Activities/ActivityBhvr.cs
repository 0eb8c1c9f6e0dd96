using static Grimlet.Game.NPCBhvrBase;

namespace Grimlet.Game;

/// <summary>Steers one survivor through a group activity. Its scripts yield the seconds to wait.</summary>
public abstract class ActivityBhvr(NPCBhvrBase activity, NpcBehavior npc, int seat)
{
    protected const float SitSeconds = 3.4f;
    protected const float WarmSeconds = 7f;
    protected const float CheerSeconds = 3.34f;
    protected const float ApplaudSeconds = 3.7f;
    protected const float SitCheerSeconds = 5f;
    protected const float SitApplaudSeconds = 3f;

    private const float WalkSpeed = 2f;
    private const float ShortestWalk = 0.1f;

    private readonly ActorScript m_Script = new();

    public NpcBehavior MNpcBehavior => npc;

    public bool IsInPlace { get; private set; }

    /// <summary>Whether it shares in the drops.</summary>
    public virtual bool IsPaid => true;

    /// <summary>Whether it has the first seat, which is the storyteller's and the cook's.</summary>
    protected bool Leads => seat == 0;

    protected int SeatIndex => seat;

    protected NPCBhvrBase Activity => activity;

    protected Node Seat => activity.Seats[seat];

    protected CampNpcItem Words => npc.GetCampNpcItem();

    protected virtual bool Sits => false;

    /// <summary>Where it looks once it has arrived.</summary>
    protected virtual Vector3 Facing => activity.Node.Position - Seat.Position;

    /// <summary>The state in which it attends.</summary>
    protected virtual string RestState => Sits ? Sit_Idle : Idle;

    public void StartBhvr() => m_Script.Start(Arrive().Concat(Attend()));

    /// <summary>The last participant has arrived.</summary>
    public virtual void AllInPlace()
    {
    }

    public void Ended() => m_Script.Start(Close().Concat(Leave()));

    public void OnUpdate(float dtTime) => m_Script.Update(dtTime);

    /// <summary>An even chance, as near as 500 in 1001.</summary>
    protected static bool Roll() => Rng.Range(0, 1001) > 500;

    /// <summary>The lines that it may say while it attends.</summary>
    protected abstract int[] Lines();

    /// <summary>Now and then says a line and makes a gesture, until the activity ends.</summary>
    protected virtual IEnumerable<float> Attend()
    {
        while (true)
        {
            yield return Rng.Range(8f, 20f);
            if (Roll())
                Say(Lines(), LineSeconds);
            if (!Roll() || Gesture() is not { } seconds)
                continue;

            yield return seconds;
            Play(RestState);
        }
    }

    /// <summary>Starts a gesture and returns its length; null for one who makes none.</summary>
    protected virtual float? Gesture() => null;

    /// <summary>What it does at the end, before it gets up.</summary>
    protected virtual IEnumerable<float> Close() => [];

    protected void Say(int[] lines, float seconds) => AddTips(npc, lines, seconds, Sits);

    /// <summary>Starts a state and returns the seconds given, to be waited for.</summary>
    protected float Play(string state, float seconds = 0f)
    {
        npc.PlayAnim(state, false);
        return seconds;
    }

    protected float CheerOrApplaud() => Sits
        ? Roll() ? Play(Sit_Cheer, SitCheerSeconds) : Play(Sit_Applaud, SitApplaudSeconds)
        : Roll() ? Play(Cheer, CheerSeconds) : Play(Applaud, ApplaudSeconds);

    private IEnumerable<float> Arrive()
    {
        var way = Seat.Position - npc.Node.Position;
        npc.SetNpcLock(true);
        npc.Face(way);
        Play(Walk);
        foreach (float wait in ActorScript.Move(npc.Node, Seat.Position, MathF.Max(way.Length() / WalkSpeed, ShortestWalk)))
            yield return wait;

        npc.Face(Facing);
        if (Sits)
            yield return Play(Sit, SitSeconds);
        Play(RestState);
        IsInPlace = true;
    }

    private IEnumerable<float> Leave()
    {
        if (Sits)
        {
            npc.SetSpeed(-1f);
            npc.PlayAnimFromEnd(Sit, true);
            yield return SitSeconds;
            npc.SetSpeed(1f);
        }

        npc.SetNpcLock(false);
    }
}
