using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>The icon of one drop on the camp's ground. A chip is shown as a model in the scene, under an invisible icon.</summary>
public sealed class CampDropRes : Widget
{
    /// <summary>A drop with no delay of its own appears within this many seconds.</summary>
    public const float LongestDelay = 3f;

    private const string ChipEffects = "Prefabs/Effect/prop/";
    private const float RayLength = 10_000f;

    /// <summary>Heard when it is picked.</summary>
    [Tunable] public Sound? Clip;

    [Bind] private CampResClick m_IconBtn = null!;
    [Bind] private Image m_Icon = null!;

    private ItemItem m_DropItem = null!;
    private Action<CampDropRes>? m_Picked;
    private Vector3 m_AdaptWorldPos;
    private Vector3 m_ShownAt;
    private float m_Delay;
    private Node m_Ground = null!;
    private Node? m_DropRes;

    /// <summary>Lays a drop at a point of the camp; it appears after the delay.</summary>
    public static CampDropRes Create(CampsiteUI panel, int itemId, Vector3 worldPos, float delay, Action<CampDropRes> picked)
    {
        var drop = Global.gApp.gResMgr.Instantiate<CampDropRes>(Wndid.CampDropRes, panel.GetRedHeartNodeTsf());
        drop.m_DropItem = Tables.ItemData[itemId];
        drop.m_Picked = picked;
        drop.m_AdaptWorldPos = worldPos;
        drop.m_Delay = delay;
        drop.m_Ground = panel.GetFightNode();
        drop.m_Icon.SetSprite(drop.m_DropItem.image_grow);
        drop.m_IconBtn.RespondClick = drop.Pick;
        return drop;
    }

    public Vector3 GetResPos() => m_IconBtn.Node.Position;

    protected override void OnLateUpdate()
    {
        var place = UiTools.WorldToUiWorld(m_AdaptWorldPos);
        if (place != m_ShownAt)
            Node.Position = m_ShownAt = place;

        m_Delay -= Time.Delta;
        if (m_Delay < 0f && !m_IconBtn.Node.Active)
            Appear();
    }

    protected override void OnDestroy() => m_DropRes?.Destroy();

    private void Appear()
    {
        m_IconBtn.Node.Active = true;
        if (!SpecialItemIdConstVal.CAMP_DROP_RES_UI.ContainsKey(m_DropItem.id))
            return;

        m_DropRes = ShowChipEffect("_chixu", GroundUnderIcon());
        m_Icon.Node.Active = false;
    }

    private Vector3 GroundUnderIcon() =>
        Camera.Main?.Node.Position is { } eye && Physics.Pick(eye, m_AdaptWorldPos - eye, RayLength, 1 << GameConstVal.BuildLayer, out var hit)
            ? hit.Point
            : m_AdaptWorldPos;

    private Node ShowChipEffect(string suffix, Vector3 position)
    {
        var effect = Global.gApp.gResMgr.InstantiateObj(ChipEffects + m_DropItem.name + suffix, m_Ground);
        effect.Position = position;
        return effect;
    }

    private void Pick()
    {
        m_IconBtn.RespondClick = null;
        if (m_DropRes is not null)
            ShowChipEffect("_xiaoshi", m_DropRes.Position);
        Global.gApp.gAudioSource.PlayOneShot(Clip);
        m_Picked?.Invoke(this);
        Node.Destroy();
    }
}
