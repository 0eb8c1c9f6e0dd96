/*
 * Guards one monster from Init until ResumeAi or Deadth ends the sleep. Init turns the monster's
 * acts off and the trigger body on; OnTriggerEnter then either wakes it or links a neighbour, and
 * OnUpdate watches those links while it alternates idle and stirring spells. Waking passes through
 * Deadth too, which shuts the trigger, but TriggerStart tells the two apart. OnCreate must come
 * before Init, which restores the layer saved there.
 */
namespace Grimlet.Game;

/// <summary>
/// Keeps its monster asleep until the hero comes near, it is hit, or a sleeping neighbour wakes. Its node has the wake-up trigger.
/// </summary>
public sealed class AIPauseAct : Component, ITriggerEnter
{
    private const int MostNeighbours = 3;

    /// <summary>Seconds of stirring between two spells of sleep.</summary>
    [Tunable] public float m_WaitTime = 5f;

    private readonly List<AIPauseAct> m_AiPauseAct = [];

    [Bind(".")] private Body m_Rigidbody2D = null!;

    private Monster m_Monster = null!;
    private int m_OriLayer;
    private float m_TimeLeft;
    private bool m_InWaitState;
    private bool m_StartAct;

    /// <summary>Whether it has woken.</summary>
    public bool TriggerStart { get; private set; }

    public void Init(Monster monster)
    {
        m_Monster = monster;
        m_StartAct = true;
        TriggerStart = false;
        m_AiPauseAct.Clear();
        m_Rigidbody2D.Enabled = true;
        Node.Layer = m_OriLayer;
        Node.Active = true;
        monster.SetActEnable(false);
        Doze(stirring: false);
    }

    /// <summary>Wakes the monster.</summary>
    public void ResumeAi()
    {
        if (TriggerStart)
            return;

        // Set before the death check, so that sleepers linked to this one wake even if its own
        // monster is dying.
        TriggerStart = true;
        Deadth();
        if (m_Monster.InDeath)
            return;

        m_Monster.PlayAnim(MonsterAnim.Run);
        m_Monster.SetActEnable(true);
    }

    /// <summary>Ends the sleep without waking.</summary>
    public void Deadth()
    {
        m_StartAct = false;
        m_AiPauseAct.Clear();
        m_Rigidbody2D.Enabled = false;
        Node.Active = false;
    }

    public void OnTriggerEnter(Collider other)
    {
        if (!m_StartAct)
            return;

        if (Arena.IsHero(other))
            ResumeAi();
        else if (other.Node.Tag == GameConstVal.MonsterActiveTag && other.Node.Get<AIPauseAct>() is { } neighbour)
            Link(neighbour);
    }

    protected override void OnCreate()
    {
        m_OriLayer = Node.Layer;
        m_Rigidbody2D.Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (!m_StartAct || m_Monster.InDeath)
            return;

        // Waking spreads this way from link to link. A neighbour that is no longer alive counts as
        // well, whether or not it ever woke.
        if (m_AiPauseAct.Exists(static neighbour => !neighbour.IsAlive() || neighbour.TriggerStart))
        {
            ResumeAi();
            return;
        }

        m_Monster.SetSpeed(Vector2.Zero);
        m_TimeLeft -= BaseScene.GetDtTime();
        // Flips the spell when its time is up: idle first, from Init, then stirring, then idle
        // again.
        if (m_TimeLeft <= 0f)
            Doze(!m_InWaitState);
    }

    private void Doze(bool stirring)
    {
        m_InWaitState = stirring;
        m_TimeLeft = stirring ? m_WaitTime : Rng.Range(3, 5);
        m_Monster.PlayAnim(stirring ? MonsterAnim.Wait : MonsterAnim.Idle);
    }

    private void Link(AIPauseAct neighbour)
    {
        if (m_AiPauseAct.Count < MostNeighbours)
            m_AiPauseAct.Add(neighbour);
        // The third link moves the node to another layer; the next Init puts the saved one back.
        if (m_AiPauseAct.Count == MostNeighbours)
            Node.Layer = GameConstVal.OnlyMainRoleLayer;
    }
}
