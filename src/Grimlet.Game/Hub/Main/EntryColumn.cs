namespace Grimlet.Game;

/// <summary>How far the drawer of an <see cref="EntryColumn"/> is open.</summary>
public enum ActivityUIState { closed, opening, opened, closing }

/// <summary>The entries along one side of the main screen: a few that always show, and a drawer with the rest.</summary>
public sealed class EntryColumn : Widget
{
    private const int AnimationSteps = 12;

    [Bind] private Button m_DownBtn = null!, m_UpBtn = null!;
    [Bind] private UiRect m_Drawer = null!;
    [Bind] private ScrollView m_List = null!;
    [Bind] private Image m_SummaryRed = null!;

    /// <summary>Holds the entries in front, below the drawer. It needs their room while it is open, and so takes them in.</summary>
    [Bind] private Node m_Bottom = null!;

    /// <summary>The drawer's height when it is full; more entries scroll.</summary>
    [Tunable] private float m_MaxHeight = 640f;

    /// <summary>The drawer's size beyond that of its entries.</summary>
    [Tunable] private Vector2 m_Trim = new(24f, 90f);

    /// <summary>The room that an entry takes in the drawer.</summary>
    [Tunable] private Vector2 m_EntrySize = new(160f, 180f);

    /// <summary>How many entries make a full row.</summary>
    [Tunable] private int m_PerRow = 3;

    /// <summary>What the template puts in front.</summary>
    private Node[] m_BottomEntries = [];

    /// <summary>All that the drawer can hold, in the template's order.</summary>
    private Node[] m_Entries = [];

    public ActivityUIState State { get; private set; }

    /// <summary>A reward that waits takes the place of an offer.</summary>
    private List<Node> InFront =>
    [
        .. m_Entries.Where(static entry => entry.Active && HasReward(entry))
            .Union(m_BottomEntries.Where(static entry => entry.Active))
            .Take(m_BottomEntries.Length),
    ];

    private IEnumerable<HubEntry> ShownInDrawer =>
        m_List.Content.Node.Children.Select(child => child.Require<HubEntry>()).Where(entry => entry.Shown);

    private bool IsMoving => State is ActivityUIState.opening or ActivityUIState.closing;

    /// <summary>When not all rows fit, half a row at the lower edge shows that there are more.</summary>
    private float OpenHeight
    {
        get
        {
            float rows = MathF.Ceiling(ShownInDrawer.Count() / (float)m_PerRow);
            float room = MathF.Round((m_MaxHeight - m_Trim.Y) / m_EntrySize.Y);
            return Math.Min(m_MaxHeight, (rows <= room ? rows : room - 0.5f) * m_EntrySize.Y + m_Trim.Y);
        }
    }

    public void Open()
    {
        if (IsMoving)
            return;
        Enter(ActivityUIState.opening);
        PutCallsFirst();
        Animate(OpenHeight, ActivityUIState.opened);
    }

    public void Close()
    {
        if (IsMoving)
            return;
        Enter(ActivityUIState.closing);
        Animate(0f, ActivityUIState.closed);
    }

    /// <summary>Fits the drawer and its dot to the entries that it now shows.</summary>
    public void Refresh()
    {
        if (IsMoving)
            return;
        SetHeight(State == ActivityUIState.opened ? OpenHeight : 0f);
        Enter(State);
    }

    protected override void OnCreate()
    {
        m_BottomEntries = [.. m_Bottom.Children];
        m_Entries = [.. m_BottomEntries, .. m_List.Content.Node.Children];
        m_DownBtn.OnClick(Open);
        m_UpBtn.OnClick(Close);
    }

    private static bool HasReward(Node entry) => entry.Require<HubEntry>().Call == EntryCall.Reward;

    /// <summary>Whoever opens the drawer because of its dot finds the reason at the top.</summary>
    private void PutCallsFirst()
    {
        foreach (var (index, entry) in m_Entries.OrderByDescending(entry => entry.Require<HubEntry>().Call).Index())
            entry.SiblingIndex = index;
    }

    private void Animate(float height, ActivityUIState then)
    {
        float start = m_Drawer.Size.Y;
        int step = 0;
        DelayCallBack.On(Node, 0f, callTimes: AnimationSteps, action: () =>
        {
            SetHeight(Maths.Lerp(start, height, ++step / (float)AnimationSteps));
            if (step == AnimationSteps)
                Enter(then);
        });
    }

    private void SetHeight(float height) =>
        m_Drawer.Size = new Vector2(Math.Min(ShownInDrawer.Count(), m_PerRow) * m_EntrySize.X + m_Trim.X, height);

    private void Enter(ActivityUIState state)
    {
        State = state;
        var front = state == ActivityUIState.closed ? InFront : [];
        foreach (var entry in m_Entries.Except(front).Where(entry => entry.Parent == m_Bottom))
            entry.SetParent(m_List.Content.Node);
        foreach (var (index, entry) in front.Index())
        {
            if (entry.Parent != m_Bottom)
                entry.SetParent(m_Bottom);
            entry.SiblingIndex = index;
        }

        HubEntry.ShowCall(m_SummaryRed, ShownInDrawer.Select(entry => entry.Call).DefaultIfEmpty().Max());
        m_Drawer.Node.Active = state != ActivityUIState.closed;
        m_DownBtn.Node.Active = state == ActivityUIState.closed && ShownInDrawer.Any();
        m_UpBtn.Node.Active = m_List.Node.Active = state == ActivityUIState.opened;
    }
}
