namespace Grimlet.Game;

/// <summary>Something that survivors do of their own accord. It draws on those who stand within its trigger area.</summary>
public abstract class NPCBhvrBase : Component, ITriggerEnter, ITriggerExit
{
    public const string Idle = "idle";
    public const string Walk = "walk";
    public const string Sit = "sit";
    public const string Sit_Idle = "sit_idle";
    public const string Sit_Talking = "sit_talking";
    public const string Sit_Warm = "sit_warm";
    public const string Sit_Cheer = "sit_cheer";
    public const string Sit_Applaud = "sit_applaud";
    public const string Applaud = "applaud";
    public const string Cheer = "cheer";
    public const string Cooking = "cooking";
    public const string Dance = "dance";

    /// <summary>How long a line stands over a survivor.</summary>
    public const float LineSeconds = 3f;

    /// <summary>The view from which the player can watch it.</summary>
    [Tunable] public BaseEyeAct Eye = null!;

    /// <summary>Where its eye button hangs.</summary>
    [Tunable] public Node EyeAnchor = null!;

    /// <summary>Around which the drops lie that it earned unwatched.</summary>
    [Tunable] public Node DropAnchor = null!;

    /// <summary>The survivors within its area, in the order in which they came.</summary>
    protected readonly List<NpcBehavior> m_NpcBehaviors = [];

    public abstract CampDropPoint DropPoint { get; }

    /// <summary>The seats, or the points of its path.</summary>
    public IReadOnlyList<Node> Seats => Node.Children;

    /// <summary>The general setting with the drops of one round.</summary>
    protected abstract string DropsSetting { get; }

    /// <summary>Shows one of the lines over a survivor; nothing if there are none.</summary>
    public static void AddTips(NpcBehavior npcBehavior, int[] tipsId, float destroyTime, bool useSitNode)
    {
        if (tipsId.Length == 0 || CampsiteUI.Current is not { } panel)
            return;

        var bubble = Global.gApp.gResMgr.Instantiate<CampNpcBhvrDialogNode>(Wndid.CampNpcBhvrDialogNode, panel.SpeechNode);
        bubble.Init(useSitNode ? npcBehavior.GetTaskUISitNode() : npcBehavior.GetTaskUINode(), destroyTime);
        bubble.SetPlotId(Rng.Pick(tipsId));
    }

    /// <summary>Starts it if its time has come and enough survivors are near.</summary>
    public abstract bool TriggerAct();

    public abstract bool IsActInProgress();

    /// <summary>Settles it on the camp clock: after a watched round with <paramref name="toNext"/>, else for the unwatched ones.</summary>
    public abstract bool CalcReward(bool toNext);

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Node.Tag == GameConstVal.NPCTag && other.Node.Get<NpcBehavior>() is { } npc && !m_NpcBehaviors.Contains(npc))
            m_NpcBehaviors.Add(npc);
    }

    void ITriggerExit.OnTriggerExit(Collider other)
    {
        if (other.Node.Get<NpcBehavior>() is { } npc)
            m_NpcBehaviors.Remove(npc);
    }

    /// <summary>Whether so many seconds of camp time have passed since a start; 0 stands for never.</summary>
    protected static bool HasRested(double lastStart, double seconds) => lastStart <= 0 || Camp.GetCampCurTime() - lastStart >= seconds;

    protected IEnumerable<NpcBehavior> Eligible() => m_NpcBehaviors.Where(npc => npc.Node.ActiveInTree && npc.CanJoinActivity(false));

    protected void ShowEye(bool shown) => CampsiteUI.Current?.ShowEye(this, shown);

    /// <summary>Shares a round's drops among the survivors, the odd ones going to the last, and settles the round.</summary>
    protected void PayOut(IReadOnlyList<NpcBehavior> survivors)
    {
        var drops = Managers.GetCampResDropMgr();
        var row = drops.GetResDropItem();
        int total = (int)(GeneralSetting.Int(DropsSetting) * row.bhvrDropTimes);
        foreach (var (index, npc) in survivors.Index())
        {
            for (int draws = (total + index) / survivors.Count; draws > 0; draws--)
            {
                if (drops.AddCampRes(row, DropPoint) is not { } drop)
                    continue;

                drops.AddCampRes(drop, false);
                CampsiteUI.Current?.GetHeartRewardTools().AddResByNpcPos(npc.GetHeartPos(), drop);
            }
        }

        drops.SaveData();
        CalcReward(toNext: true);
        ShowEye(false);
    }
}
