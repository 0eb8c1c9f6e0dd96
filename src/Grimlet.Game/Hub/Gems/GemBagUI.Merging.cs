/*
 * Handles both ways of merging gems. FuseGem takes a drop from one cell to another, changes the
 * page array in place and either swaps or plays the merge animation. AutoFuse is a routine that
 * merges the shown kind level by level, then rebuilds the page. Both put up a touch mask while
 * they run their animation or steps, and both finish in Celebrate.
 */
namespace Grimlet.Game;

// Dropping one gem on another, and merging a whole kind at once.
public sealed partial class GemBagUI
{
    private const float MergeSeconds = 0.4f;
    private const float MergeBlockSeconds = 0.5f;
    private const float AutoMergePause = 0.05f;
    private const float TwinsApart = 60f;

    [Bind] private Node m_Two2OneAnim = null!, m_EffectPos = null!;
    [Bind("Twin")] private GemNode[] m_Twins = [];

    /// <summary>The gem under the finger, drawn over all the cells.</summary>
    [Bind] public GemNode Carried { get; private set; } = null!;

    /// <summary>Merges twins; any other two slots change places.</summary>
    public void FuseGem(GemBagUI_MatItemUI startItem, GemBagUI_MatItemUI endItem)
    {
        int start = startItem.ItemIndex;
        int end = endItem.ItemIndex;
        // The target may be empty, in which case the swap simply moves the gem there; an empty
        // start slot or a drop on itself does nothing.
        if (start == end || Shown.GetCurPageItems() is not { } page || page[start] <= 0)
            return;

        int gemId = page[start];
        // The manager is asked only if both ids match, and a result of 0 or less falls back to the
        // swap. On success the start slot becomes 0 and the target gets the next id, which is the
        // next level. The cells read this back through GetItemId, so the page must be the live
        // array.
        bool merged = gemId == page[end] && Managers.GetGemMgr().FuseGem(gemId) > 0;
        (page[start], page[end]) = merged ? (0, gemId + 1) : (page[end], gemId);
        startItem.Fresh();
        FreshMarks();
        if (merged)
            AddFuseAnim(gemId, endItem);
        else
            endItem.Fresh();
    }

    private void AddFuseAnim(int gemId, GemBagUI_MatItemUI endItem)
    {
        AddTouchMask();
        // The page already holds the merged gem, so the cell stays hidden until the twins have met
        // and Fresh brings it out.
        endItem.HideGem();
        m_Two2OneAnim.Active = true;
        m_Two2OneAnim.Position = endItem.Node.Position;
        foreach (var (index, twin) in m_Twins.Index())
        {
            twin.Init(gemId);
            twin.Node.LocalPosition = new Vector3(index == 0 ? -TwinsApart : TwinsApart, 0f, 0f);
            Tween.MoveLocal(twin.Node, Vector3.Zero, MergeSeconds).Eased(Ease.InBack);
        }

        After(MergeSeconds, () =>
        {
            m_Two2OneAnim.Active = false;
            endItem.Fresh();
            Celebrate(endItem);
        });
        // The mask outlasts the 0.4 seconds of the movement by a tenth, so no drag can start
        // before the cell is redrawn.
        After(MergeBlockSeconds, RemoveTouchMask);
    }

    private void Celebrate(GemBagUI_MatItemUI cell)
    {
        m_EffectPos.Position = cell.Node.Position;
        Upgrades.PlayLevelUp(m_EffectPos, EffectConstVal.WEAPON_CORE_LEVEL_UP);
        cell.Bounce();
    }

    /// <summary>Works upwards, so that what one level makes takes part in the next.</summary>
    private IEnumerable<Wait> AutoFuse()
    {
        AddTouchMask();
        bool merged = false;
        // Ids of one kind are consecutive by level: kind 101 starts at 100101, and with five
        // levels the loop ends at 100105.
        foreach (int gemId in Enumerable.Range(TypToStartId(m_CurShowGemType), MaxLevel))
        {
            yield return Wait.Seconds(AutoMergePause);
            merged |= Managers.GetGemMgr().FuseAllGem(gemId);
        }

        if (merged)
        {
            // The page is recalculated and redrawn first, so that the first cell bounces with its
            // new contents.
            OnTidyUp();
            Celebrate(m_AllGemItem[0]);
        }

        RemoveTouchMask();
    }
}
