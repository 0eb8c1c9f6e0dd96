namespace Grimlet.Game;

/// <summary>The icon of a drop, or of a heap of like ones. A chip is shown as a model in the scene, under an invisible icon.</summary>
public sealed class CampDropRes : Widget
{
    /// <summary>A drop with no delay of its own appears within this many seconds.</summary>
    public const float LongestDelay = 3f;

    private const string ChipEffects = "Prefabs/Effect/prop/";
    private const float RayLength = 10_000f;
    private const float FallHeight = 1600f;
    private const float FallSeconds = 0.9f;
    private const float RainSeconds = 1.5f;

    /// <summary>Heard when it is picked.</summary>
    [Tunable] public Sound? Clip;

    /// <summary>How large the icon of a great heap is, and the count at which it gets there.</summary>
    [Tunable] private float m_HeapScale = 1.6f, m_GreatHeap = 20f;

    private readonly List<(object Owner, Action Picked)> m_Drops = [];

    [Bind] private CampResClick m_IconBtn = null!;
    [Bind] private Image m_Icon = null!;
    [Bind] private Text m_Count = null!;

    /// <summary>Springs up again whenever the heap grows.</summary>
    [Bind("IconBtn")] private PopIn m_Growth = null!;

    private ItemItem m_DropItem = null!;
    private Vector3 m_ShownAt;
    private float m_Delay;
    private bool m_Falls;
    private Node m_Ground = null!;
    private Node? m_DropRes;

    public int ItemId => m_DropItem.id;

    /// <summary>How many drops it stands for; none once it is picked.</summary>
    public int Count => m_Drops.Count;

    public Vector3 WorldPos { get; private set; }

    public void SetInfo(ItemItem item, Node ground)
    {
        m_DropItem = item;
        m_Ground = ground;
        m_Icon.SetSprite(item.image_grow);
        m_IconBtn.RespondClick = Pick;
    }

    /// <summary>Follows a point of the camp, and appears there after the delay.</summary>
    public void SetPos(Vector3 worldPos, float delayTime) => (WorldPos, m_Delay) = (worldPos, delayTime);

    /// <summary>Moves on to another point of the camp, unless there is none.</summary>
    public void RollTo(Vector3 worldPos)
    {
        if (worldPos == WorldPos)
            return;

        WorldPos = worldPos;
        m_DropRes?.Position = SurfaceUnderIcon();
        m_Growth.Restart();
    }

    /// <summary>Drops it from above the screen to its place, as one of a shower. It can be caught on the way.</summary>
    public void Fall()
    {
        m_IconBtn.Node.Active = false;
        m_Delay = Rng.Range(0f, RainSeconds);
        m_Falls = true;
    }

    public Vector3 GetResPos() => m_IconBtn.Node.Position;

    public void Add(object owner, Action picked)
    {
        m_Drops.Add((owner, picked));
        FreshCount();
        m_Growth.Restart();
    }

    public void Withdraw(object owner)
    {
        if (m_Drops.RemoveAll(drop => drop.Owner == owner) > 0)
            FreshCount();
    }

    public void Pick()
    {
        if (m_DropRes is not null)
            ShowChipEffect("_xiaoshi", m_DropRes.Position);
        Global.gApp.gAudioSource.PlayOneShot(Clip);
        RewardFlight.Launch(ItemId, Count, GetResPos());
        TakeUp().ForEach(drop => drop.Picked());
    }

    /// <summary>Hands its drops over unpicked, and goes.</summary>
    public List<(object Owner, Action Picked)> TakeUp()
    {
        var drops = m_Drops.ToList();
        m_Drops.Clear();
        m_IconBtn.RespondClick = null;
        Node.Destroy();
        return drops;
    }

    protected override void OnLateUpdate()
    {
        var place = UiTools.WorldToUiWorld(WorldPos);
        if (place != m_ShownAt)
            Node.Position = m_ShownAt = place;

        m_Delay -= Time.Delta;
        if (m_Delay < 0f && !m_IconBtn.Node.Active)
            Appear();
    }

    protected override void OnDestroy() => m_DropRes?.Destroy();

    private void FreshCount()
    {
        m_Count.Value = $"{Count}";
        m_Icon.Node.LocalScale = new Vector3(float.Lerp(1f, m_HeapScale, MathF.Sqrt(Maths.InverseLerp(1f, m_GreatHeap, Count))));
        if (Count == 0)
            Node.Destroy();
    }

    private void Appear()
    {
        m_IconBtn.Node.Active = true;
        if (m_Falls)
        {
            m_Falls = false;
            m_IconBtn.Node.LocalPosition = new Vector3(0, FallHeight, 0);
            Tween.MoveLocal(m_IconBtn.Node, Vector3.Zero, FallSeconds).Eased(Ease.OutBounce);
        }

        if (!SpecialItemIdConstVal.CAMP_DROP_RES_UI.ContainsKey(m_DropItem.id))
            return;

        m_DropRes = ShowChipEffect("_chixu", SurfaceUnderIcon());
        m_Icon.Node.Active = false;
    }

    /// <summary>The ground, or the building that stands between it and the camera.</summary>
    private Vector3 SurfaceUnderIcon() =>
        Camera.Main?.Node.Position is { } eye && Physics.Pick(eye, WorldPos - eye, RayLength, 1 << GameConstVal.BuildLayer, out var hit)
            ? hit.Point
            : WorldPos;

    private Node ShowChipEffect(string suffix, Vector3 position)
    {
        var effect = Global.gApp.gResMgr.InstantiateObj(ChipEffects + m_DropItem.name + suffix, m_Ground);
        effect.Position = position;
        return effect;
    }
}
