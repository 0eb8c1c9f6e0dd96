using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

// The level, and the marks that tell the player which page has something for him.
public sealed partial class CommonUI
{
    private const int TipLevel = 129002;

    [Bind] private BarTab m_TabShop = null!, m_TabWeapon = null!, m_TabSkill = null!, m_TabCamp = null!;
    [Bind] private Text m_level = null!;
    [Bind] private Image m_exp = null!;

    public void UIFresh()
    {
        var weapons = Managers.GetWeaponMgr();
        m_TabWeapon.ShowUpgrade(ItemTypeConstVal.WeaponTypes.Any(weapons.CanUpdateWeapon));
        m_TabWeapon.ShowNew(m_CurPannelIndex != WeaponTab && ItemTypeConstVal.WeaponTypes.Any(weapons.HaveNewWeapon));
        m_TabWeapon.ShowMoneyBag(m_CurPannelIndex != WeaponTab && Managers.GetADMgr().IsWeaponOpenDeposit());
        FreshGiftBadge();

        bool skillsOpen = GetSkillSystemOpen();
        m_TabSkill.ShowUpgrade(skillsOpen && (Managers.GetSkillMgr().CanUpdateSkill() || Managers.GetWeaponCoreMgr().CanUpdateCore()));
        m_TabSkill.ShowLock(!skillsOpen);
        m_TabSkill.ShowMoneyBag(m_CurPannelIndex != SkillTab && Managers.GetADMgr().IsSkillOpenDeposit());

        m_TabCamp.ShowLock(!CampOpen);
        FreshCampNewsImp();
        FreshShopBadge();

        var progress = LevelProgress.Current;
        m_level.Value = Tip.Text(TipLevel, progress.Level);
        m_exp.Fill = progress.Share;
        m_WeaponChipbg.Show(UiTools.FormateMoney(Inventory.GetItem(SpecialItemIdConstVal.WEAPON_CHIP)));
        if (Ui.GetPanelCompent(Wndid.GemBuyActive) is null)
            SetGemChipNodeEnable(false);
    }

    private static bool CampHasNews()
    {
        var survivors = Managers.GetNpcMgr();
        return Managers.GetCampResDropMgr().GetCurDropResCount() >= 1 || survivors.NpcQuestList.Exists(slot =>
            slot.state == NpcState.UnReceived || survivors.GetRedHeartByIndex(slot.lockRedHeartIndex) is { curDropResNum: > 0 });
    }

    private void FreshShopBadge()
    {
        var misc = Managers.GetMiscMgr();
        int freeRewards = (Tables.ShopTypeMapData.GetValueOrDefault(ChargeShowTypeConstVal.VEX)?.Count ?? 0) - misc.VideoVEXDatatTimes
            + GeneralSetting.Int(GeneralConfigConstVal.ENERGY_AD_ADD_TIMES) - misc.adEnegyTimes
            + GeneralSetting.Int(GeneralConfigConstVal.BOX_AD_ADD_TIMES) - misc.adBoxTimes;
        m_TabShop.ShowCount(freeRewards, shown: freeRewards > 0);
    }

    private void FreshGiftBadge()
    {
        int gifts = Managers.GetWpnGiftBagMgr().GetCurGiftCount();
        m_TabWeapon.ShowCount(gifts, shown: gifts >= 1 && m_CurPannelIndex != WeaponTab);
    }

    private void TaskStateChanged(int slot, int state) => FreshCampNewsImp();

    private void FreshCampNewsImp() => m_TabCamp.ShowNews(CampOpen && m_CurPannelIndex != CampTab && CampHasNews());
}
