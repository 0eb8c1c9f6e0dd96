namespace Grimlet.Game;

/// <summary>
/// On a fight's map: shares out path finding, which is dear, among the chasers. The rest steer straight at their targets.
/// </summary>
public sealed class PathInit : Component
{
    public const int MaxPathNum = 30;

    private static readonly PerGame<Queue<AIPursueAct>> s_waiting = new(() => []);
    private static readonly PerGame<HashSet<AIPursueAct>> s_following = new(() => []);

    /// <summary>Seconds of fight time between two grants.</summary>
    [Tunable] public float useTime = 0.3f;

    private float m_CurUseTime;

    /// <summary>How many chasers follow a path.</summary>
    public static int CurPathNum => s_following.Value.Count;

    internal static void Enqueue(AIPursueAct act) => s_waiting.Value.Enqueue(act);

    internal static void Take(AIPursueAct act) => s_following.Value.Add(act);

    internal static void Release(AIPursueAct act) => s_following.Value.Remove(act);

    protected override void OnCreate() => Forget();

    protected override void OnDestroy() => Forget();

    protected override void OnUpdate()
    {
        if (CurPathNum >= MaxPathNum || s_waiting.Value.Count == 0 || BaseScene.GetDtTime() <= 0f)
            return;

        m_CurUseTime += BaseScene.GetDtTime();
        if (m_CurUseTime > useTime && s_waiting.Value.Dequeue().TakeTurn())
            m_CurUseTime = 0f;
    }

    /// <summary>Drops the last fight's chasers. Those that are alive were spawned while the map was still loading.</summary>
    private static void Forget()
    {
        s_following.Value.RemoveWhere(static act => !act.IsAlive());
        s_waiting.Value = new Queue<AIPursueAct>(s_waiting.Value.Where(static act => act.IsAlive()));
    }
}
