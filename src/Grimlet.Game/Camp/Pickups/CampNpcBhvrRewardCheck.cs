namespace Grimlet.Game;

/// <summary>Shows the drops that lie on the camp's ground, and settles the activities that went on unwatched.</summary>
public sealed class CampNpcBhvrRewardCheck : Component
{
    private const float ScatterRadius = 4f;

    private readonly HashSet<CampResDTO> m_Shown = [];
    private CampsiteUI m_CampsiteUi = null!;
    private CampScene m_Scene = null!;
    private bool m_NeedFresh;

    public void Init(CampsiteUI campsiteUI, CampScene scene)
    {
        m_CampsiteUi = campsiteUI;
        m_Scene = scene;
    }

    /// <summary>Pays for the periods that have passed. An activity in progress pays for itself when it ends.</summary>
    public void FreshResReward()
    {
        var activities = m_Scene.Activities;
        bool paid = false;
        if (NpcMgr.StepFinished(CampNpcBehaviorMgr.BoneFireStep))
            paid |= Settle(activities.MNPCBhvrWarm) | Settle(activities.MNPCBhvrTaletelling) | Settle(activities.MNPCBhvrCDance);
        if (Camp.GetMovieActiveOpen())
            paid |= Settle(activities.MNPCBhvrWatchMovie, m_CampsiteUi.FreshMovieBuild);
        if (Camp.GetSliderActiveOpen())
            paid |= Settle(activities.MNPCBhvrPlaySlider, m_CampsiteUi.FreshSlderBuild);
        if (NpcMgr.StepFinished(CampNpcBehaviorMgr.CookStep))
            paid |= Settle(activities.MNPCBhvrCook);
        if (!paid)
            return;

        // At an opening the panel shows the drops itself, once the survivors and their pins are in place.
        if (!m_CampsiteUi.IsOpening)
            FreshCampDropRes(true);
        Camp.SaveData();
        Survivors.SaveData();
    }

    /// <summary>Gives every drop that has no icon yet one near its drop point.</summary>
    public void FreshCampDropRes(bool newNeedDelay)
    {
        foreach (var drop in NewDrops())
        {
            var anchor = m_Scene.Activities.All.FirstOrDefault(activity => activity.DropPoint == drop.dropPoint)?.DropAnchor;
            var offset = Maths.Direction(Rng.Range(-180f, 180f)) * Rng.Range(-ScatterRadius, ScatterRadius);
            Show(drop, (anchor ?? m_Scene.AdDropNode).Position + offset.WithZ(), newNeedDelay);
        }
    }

    /// <summary>Lets the hearts that have no icon yet fall from the sky.</summary>
    public void RainHearts()
    {
        var hearts = NewDrops().Where(drop => drop.itemId == SpecialItemIdConstVal.RED_HEART).ToList();
        m_Shown.UnionWith(hearts);
        m_CampsiteUi.DropField.Rain(hearts.ConvertAll<(object, Action)>(heart => (this, () => PickCampRes(heart))));
    }

    /// <summary>Shows a drop of a watched activity beside the survivor who earned it.</summary>
    public void AddResByNpcPos(Vector3 worldPos, CampResDTO campResDTO) => Show(campResDTO, worldPos, withDelay: true);

    protected override void OnFocusChanged(bool focused) => m_NeedFresh = focused;

    protected override void OnUpdate()
    {
        if (!m_NeedFresh)
            return;

        m_NeedFresh = false;
        FreshResReward();
    }

    private static bool Settle(NPCBhvrBase activity, Action? whenInProgress = null)
    {
        if (!activity.IsActInProgress())
            return activity.CalcReward(toNext: false);

        whenInProgress?.Invoke();
        return false;
    }

    /// <summary>Those without an icon, once what was picked is off the ground.</summary>
    private IEnumerable<CampResDTO> NewDrops()
    {
        m_CampsiteUi.GetHeartRecordTool().Flush(true);
        return Managers.GetCampResDropMgr().GetCampRes().Where(drop => !m_Shown.Contains(drop));
    }

    private void Show(CampResDTO drop, Vector3 worldPos, bool withDelay)
    {
        m_Shown.Add(drop);
        float delay = withDelay ? Rng.Range(0f, CampDropRes.LongestDelay) : 0f;
        m_CampsiteUi.DropField.Lay(drop.itemId, worldPos, delay, this, () => PickCampRes(drop));
    }

    private void PickCampRes(CampResDTO drop)
    {
        m_CampsiteUi.GetHeartRecordTool().AddDropResInfo(drop);
        m_Shown.Remove(drop);
    }
}
