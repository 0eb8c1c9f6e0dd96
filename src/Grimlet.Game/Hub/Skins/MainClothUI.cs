/*
 * InitOnceInfo makes a card for each skin in the item table and remembers it by skin id in boxMap.
 * A tap on a card goes to ChoseSkin, which wears the skin if CanWear allows it and otherwise lets
 * LeadToSkin open the place where it is won. Wearing normally ends in a SkinChange broadcast, and
 * the wardrobe listens to that itself in order to close.
 */
namespace Grimlet.Game;

/// <summary>The wardrobe: wears a skin that the player owns, and leads him to where the others are won.</summary>
public sealed class MainClothUI : BaseUi
{
    private const int m_GirlId = 90049;
    private const int m_LuoLiId = 90050;
    private const int m_SumoLuoId = 90056;
    private const int m_RickId = 90057;
    private const int TipFromCamp = 5832;
    private const int TipFromTopUp = 5833;
    private const int TipFromSeason = 5834;
    private const int TipNotAvailableYet = 5835;

    private static readonly IReadOnlyDictionary<int, int> IDTOTips = new Dictionary<int, int>
    {
        [m_LuoLiId] = TipFromCamp,
        [m_SumoLuoId] = TipFromTopUp,
        [m_RickId] = TipFromSeason,
    };

    private readonly Dictionary<int, MainClothUI_clothBox> boxMap = [];

    [Bind] private Button m_BtnClose = null!, m_Confirm = null!;
    [Bind] private MainClothUI_clothBox m_clothBox = null!;
    [Bind] private Node m_TipsNode = null!;

    /// <summary>
    /// While a special gun or a trial weapon is in hand, a new skin is stored but not announced.
    /// </summary>
    private static bool SpecialGunNotChangeSkin() =>
        Weapons.GetSpecialGun() is not null || Managers.GetWinterSaleMgr().IsWeaponTrial();

    public void ChoseSkin(int skinId)
    {
        if (!CanWear(skinId))
        {
            LeadToSkin(skinId);
            return;
        }

        Misc.CurSkin = skinId;
        FreshChoose();
        // Without the broadcast the wardrobe stays open, so the notice can be read and the new
        // mark seen.
        if (SpecialGunNotChangeSkin())
            m_TipsNode.Active = true;
        else
            Events.Broadcast(MsgIds.SkinChange);
    }

    protected override void InitOnceInfo()
    {
        m_BtnClose.OnClick(TouchClose);
        m_Confirm.OnClick(() => m_TipsNode.Active = false);
        new RowPool<MainClothUI_clothBox>(m_clothBox).Fill(Tables.ItemTypeMapData.GetValueOrDefault(ItemTypeConstVal.SKIN) ?? [], AddBox);
        FreshChoose();
        Listeners.Add(MsgIds.SkinChange, TouchClose);
    }

    /// <summary>
    /// The girl's skin needs no item in the inventory; the others need at least one.
    /// </summary>
    private static bool CanWear(int skinId) => skinId == m_GirlId || Inventory.GetItem(skinId) > 0;

    private void AddBox(MainClothUI_clothBox box, ItemItem skin)
    {
        boxMap[skin.id] = box;
        // The box is in the map before its position is taken from the count, so the first card
        // gets 1 and not 0.
        box.Show(skin, boxMap.Count, () => ChoseSkin(skin.id));
        // A locked skin without an entry in the tips still shows its lock, with an empty hint.
        if (!CanWear(skin.id))
            box.ShowLock(IDTOTips.TryGetValue(skin.id, out int way) ? Tip.Text(way) : "");
        if (skin.id == m_SumoLuoId)
            box.OfferDetail(() => Panels.OpenPanel(Wndid.NewRoleInfo));
    }

    private void FreshChoose()
    {
        foreach (var (skinId, box) in boxMap)
            box.Worn = skinId == Misc.CurSkin;
    }

    private void LeadToSkin(int skinId)
    {
        // The guarded cases come first, so a skin whose way is closed for now drops to the last
        // case and gets the tip there, with the wardrobe left open. A skin without a case does
        // nothing.
        switch (skinId)
        {
            case m_LuoLiId when Camp.GetCampSystemOpen():
                CommonUI.Current?.ChangeToCampUi();
                FloatingTip.Show(TipFromCamp);
                TouchClose();
                break;
            case m_SumoLuoId when Misc.ActivityOpen(GameDatas.m_SumMoney):
                Panels.OpenPanel(Wndid.SumTheMoney, GameDatas.m_SumMoney);
                TouchClose();
                break;
            case m_RickId when Managers.GetCampGuidMgr().GetStepFinished(CampNpcBehaviorMgr.RichGuidStep):
                Panels.OpenPanel(Wndid.RewardThat);
                TouchClose();
                break;
            case m_LuoLiId or m_SumoLuoId or m_RickId:
                FloatingTip.Show(TipNotAvailableYet);
                break;
        }
    }
}
