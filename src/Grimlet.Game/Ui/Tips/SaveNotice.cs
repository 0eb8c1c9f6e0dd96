/*
 * Picks one tip each frame and shows it on a strip, or hides the strip for tip 0. A failing save
 * outranks the repair notices, which appear only until their reading time is used up.
 */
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

    private readonly SaveKeeper m_Saves = World.Current.Get<SaveKeeper>();
    private float m_ReadingLeft = ReadingSeconds;

    [Bind] private Node Strip = null!;
    [Bind] private Text SaveText = null!;

    protected override void OnCreate() => Show(0);

    protected override void OnUpdate()
    {
        // The 12 seconds also run down while a failure is shown, so a long failure can use up the
        // repair notice.
        if (!Panels.CheckPanelExit(Wndid.LogoPanel))
            m_ReadingLeft -= Time.Delta;
        Show(m_Saves.IsFailing ? TipNotSaved : m_ReadingLeft > 0f ? RepairTip() : 0);
    }

    /// <summary>
    /// A loss outranks a restoration when there are both.
    /// </summary>
    private int RepairTip() => m_Saves.Lost.Count > 0 ? TipLost : m_Saves.Restored.Count > 0 ? TipRestored : 0;

    private void Show(int tipId)
    {
        Strip.Active = tipId != 0;
        if (tipId == 0)
            return;

        if (SaveText.Tip != tipId)
            SaveText.Tip = tipId;
        // Looked up each frame, because a popup may open or close while the strip is up.
        var place = Panels.GetTopUi()?.GetUiInfo()?.UILevel == UIInfo.PopupLevel ? s_overPopup : s_underTitle;
        if (Strip.Rect!.AnchoredPosition != place)
            Strip.Rect.AnchoredPosition = place;
    }
}
