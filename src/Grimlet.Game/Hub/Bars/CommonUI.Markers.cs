/*
 * Decides what the tabs of the bottom bar show and draws the player's level. UIFresh works
 * everything out anew from the managers and the inventory instead of tracking changes; the gift,
 * shop and camp marks have methods of their own. Marks for new things, gifts and money bags are
 * held back while the player is on the page they point to.
 */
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
        m_TabWeapon.ShowUpgrade(ItemTypeConstVal.WeaponTypes.Any(Weapons.CanUpdateWeapon));
        m_TabWeapon.ShowNew(m_CurPannelIndex != WeaponTab && ItemTypeConstVal.WeaponTypes.Any(Weapons.HaveNewWeapon));
        m_TabWeapon.ShowPicture(m_CurPannelIndex != WeaponTab ? NewGun : null);
        m_TabWeapon.ShowMoneyBag(m_CurPannelIndex != WeaponTab && Managers.GetADMgr().IsWeaponOpenDeposit());
        FreshGiftBadge();

        bool skillsOpen = GetSkillSystemOpen();
        // Until the skill system opens, the arrow stays off whatever could be upgraded behind the
        // lock.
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
        // This only switches the counter off. Whoever shows it needs the GemBuyActive panel to
        // exist, or the next refresh hides it again.
        if (Panels.GetPanelCompent(Wndid.GemBuyActive) is null)
            SetGemChipNodeEnable(false);
    }

    /// <summary>The picture of a gun that the player has not seen yet. The mark alone may have been there for a gadget.</summary>
    private static string? NewGun =>
        Tables.ItemTypeMapData[ItemTypeConstVal.BASE_MAIN_WEAPON].FindLast(Weapons.HaveNewWeapon) is { } gun ? WeaponLook.Picture(gun) : null;

    private static bool SomethingLiesInCamp =>
        Managers.GetCampResDropMgr().GetCurDropResCount() + Survivors.DropsLyingAbout > 0 || Survivors.GetReachVideo();

    private void FreshShopBadge()
    {
        // Adds up what three video cooldowns report as ready: 1, 0 and 2 give a badge of 3, and a
        // sum of 0 hides it.
        int freeRewards = VexVideoLadder.Cooldown.Ready(VexVideoLadder.Left)
            + EnergyExchange.Cooldown.Ready(EnergyExchange.VideosLeft)
            + ShopUI.BoxCooldown.Ready(ShopUI.BoxVideosLeft);
        m_TabShop.ShowCount(freeRewards, shown: freeRewards > 0);
    }

    private void FreshGiftBadge()
    {
        int gifts = Managers.GetWpnGiftBagMgr().GetCurGiftCount();
        m_TabWeapon.ShowCount(gifts, shown: gifts >= 1 && m_CurPannelIndex != WeaponTab);
    }

    /// <summary>
    /// Which task changed does not matter, as the rewards are counted afresh.
    /// </summary>
    private void TaskStateChanged(int slot, int state) => FreshCampNewsImp();

    /// <summary>Nearly always something lies about in the camp. Rewards run out, so they are counted.</summary>
    private void FreshCampNewsImp()
    {
        // A locked camp gets neither mark, nor does the camp page while it is open. Otherwise the
        // count wins: 2 rewards show a 2 and no news mark, and only at 0 rewards can things lying
        // about show one.
        bool isElsewhere = CampOpen && m_CurPannelIndex != CampTab;
        int rewards = CampTaskDetails.RewardCount;
        m_TabCamp.ShowCount(rewards, shown: isElsewhere && rewards > 0);
        m_TabCamp.ShowNews(isElsewhere && rewards == 0 && SomethingLiesInCamp);
    }
}
