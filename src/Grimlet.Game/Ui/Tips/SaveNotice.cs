using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>Tells of trouble with the saves: for as long as none can be written, and for a while when a start had to repair some.</summary>
public sealed class SaveNotice : Component
{
    public const string Template = "Prefabs/UI/SaveNotice";

    private const int TipNotSaved = 145046;
    private const int TipRestored = 145047;
    private const int TipLost = 145048;
    private const float ReadingSeconds = 12f;

    private static readonly Vector2 s_underTitle = new(0f, -284f);
    private static readonly Vector2 s_overPopup = new(0f, -8f);

    private readonly SaveKeeper m_saves = World.Current.Get<SaveKeeper>();
    private float m_readingLeft = ReadingSeconds;

    [Bind] private Node Strip = null!;
    [Bind] private Text SaveText = null!;

    protected override void OnCreate() => Show(0);

    protected override void OnUpdate()
    {
        if (!Panels.CheckPanelExit(Wndid.LogoPanel))
            m_readingLeft -= Time.Delta;
        Show(m_saves.IsFailing ? TipNotSaved : m_readingLeft > 0f ? RepairTip() : 0);
    }

    private int RepairTip() => m_saves.Lost.Count > 0 ? TipLost : m_saves.Restored.Count > 0 ? TipRestored : 0;

    private void Show(int tipId)
    {
        Strip.Active = tipId != 0;
        if (tipId == 0)
            return;

        if (SaveText.Tip != tipId)
            SaveText.Tip = tipId;
        Vector2 place = Panels.GetTopUi()?.GetUiInfo()?.UILevel == UIInfo.PopupLevel ? s_overPopup : s_underTitle;
        if (Strip.Rect!.AnchoredPosition != place)
            Strip.Rect.AnchoredPosition = place;
    }
}
