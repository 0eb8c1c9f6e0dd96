/*
 * Init opens the talent tab and draws the slots; InitOnceInfo ties the buttons and broadcasts to
 * their handlers. ShowTalents redraws the slots, the heart's progress, the draw button and the tip
 * box together, while UIFresh touches only the tab marks and the money bag. The open tip box is
 * remembered as a location in m_CurTips, which the redraws read. Drawing and buying are in the
 * other half of the class, and its CutShort is called here before the player turns to a tip box or
 * the core tab.
 */
namespace Grimlet.Game;

/// <summary>The skill screen: the wheel of talents on one tab, the weapon cores on the other.</summary>
public sealed partial class SkillUI : BaseUi
{
    private const int TipOpensAtPass = 3022;
    private const int TipMoreDrawsAtLevel = 3045;
    private const int TipMax = 124011;
    private const int TipLevelsGained = 124401;
    private const int TipTapToUpgrade = 124408;
    private const int HpLocation = 0;
    private const int NoTip = -1;

    [Bind] private UpgradeTab m_TalentTab = null!, m_CoreTab = null!;
    [Bind] private Node m_TalentNode = null!, m_UpdateText = null!;
    [Bind] private WeaponCoreNode m_CoreNode = null!;
    [Bind] private WeaponCoreTotalNode m_TotalNode = null!;
    [Bind] private WeaponCorePropertyNode m_PropertyNode = null!;
    [Bind] private UpgradeMoneyBag m_MoneyBag = null!;
    [Bind] private TalentSlot m_HpSlot = null!;
    [Bind("skill_item")] private TalentSlot[] m_Slots = [];
    [Bind] private TalentTipBox m_TipBox = null!;
    [Bind] private Button m_UpBtn = null!, m_BgBtn = null!;
    [Bind] private UpgradeCost m_DrawCost = null!;
    [Bind] private Text m_TimesText = null!, m_TotalTimes = null!, m_Maxtxt = null!;
    [Bind] private ProgressBar m_HpProgress = null!;
    [Bind] private Node m_HeartForSale = null!;

    private int m_CurTips = NoTip;

    /// <summary>The screen's tabs.</summary>
    public enum UiStateType { TalentUi, CoreUi }

    private static SkillMgr Skills => Managers.GetSkillMgr();

    private static WeaponCoreMgr Cores => Managers.GetWeaponCoreMgr();

    /// <summary>
    /// The count is compared with the allowance by "at least", so a player who is beyond it counts
    /// as out of draws too.
    /// </summary>
    private static bool IsOutOfDraws => Skills.GetTimes() >= Skills.GetUpgradeAllowance();

    /// <summary>The player level that brings the next batch of draws.</summary>
    private static int NextQuotaLevel
    {
        get
        {
            int batch = GeneralSetting.Int(GeneralConfigConstVal.LEVEL_SKILL_TIMES);
            // The division drops the remainder, which gives the next multiple strictly above the
            // draws made: with a batch of 5, both 10 and 12 draws lead to level 15.
            return batch * (Skills.GetTimes() / batch + 1);
        }
    }

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        OnTalentTab();
        OnTipsBtn(NoTip);
        ShowTalents();
        m_CoreTab.ShowLock(!Cores.IsFunctionOpened());
        Upgrades.OfferToGuide(Node);
        CheckMoneyBagUi();
    }

    public void OnTalentTab() => SetUiState(UiStateType.TalentUi);

    public void OnCoreTab()
    {
        // A locked tab answers with the pass that opens it and leaves everything else alone, a
        // running show included.
        if (!Cores.IsFunctionOpened())
        {
            FloatingTip.Show(Tip.Text(TipOpensAtPass, PassSerials.Before(Cores.WeaponCoreOpenPass)));
            return;
        }

        CutShort();
        OnTipsBtn(NoTip);
        SetUiState(UiStateType.CoreUi);
        m_CoreNode.ShowWeaponCore();
    }

    /// <summary>Opens the tip box of a location, or with -1 closes it.</summary>
    public void OnTipsBtn(int index)
    {
        // Opening a box ends a running show, so the box shows the upgraded talent. Closing one
        // does not touch the show.
        if (index != NoTip)
            CutShort();
        m_CurTips = index;
        ShowTipBox();
        if (index != NoTip)
            ReportLogUtil.instance.SendClickLog(ClickEnum.SKILL_INFO);
    }

    public void UIFresh()
    {
        UpdateTabUp();
        m_MoneyBag.UIFresh();
    }

    /// <summary>Gives the health that the draws so far have earned.</summary>
    public void FreshSkillHP()
    {
        // ResetHpLevel gets the level that the heart should have now, and the celebration follows
        // only when it reports a change.
        if (Skills.ResetHpLevel(Skills.GetSkillLevel(GameConstVal.SExHp)))
            HpLevelUpUI();
    }

    /// <summary>
    /// Listeners are added here and not in Init, so they are registered once.
    /// </summary>
    protected override void InitOnceInfo()
    {
        Listeners.Add(MsgIds.FreshSkillHP, FreshSkillHP);
        Listeners.Add(MsgIds.WeaponCoreLvUp, (_, _) => OnCoresChanged());
        Listeners.Add(MsgIds.WeaponCoreEquipChange, _ => OnCoresChanged());
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        // ShowTalents redraws the price and the slots in full, which UIFresh would not do.
        Listeners.Add(MsgIds.MoneyBagSucceed, ShowTalents);
        foreach (var skill in Tables.SkillData.items)
            SlotAt(skill.location).Button.OnClick(() => OnTipsBtn(skill.location));
        m_UpBtn.OnClick(UpdateBtn);
        m_BgBtn.OnClick(() => OnTipsBtn(NoTip));
        m_TalentTab.Button.OnClick(OnTalentTab);
        m_CoreTab.Button.OnClick(OnCoreTab);
        m_CoreNode.InitOnceInfo(m_PropertyNode, m_TotalNode);
    }

    private static Talent TalentAt(int location) => Talent.Of(Tables.SkillLocationMapData[location]);

    /// <summary>
    /// Location 0 is the heart, which has a slot of its own. The others count from 1, so location 1
    /// is m_Slots[0].
    /// </summary>
    private TalentSlot SlotAt(int location) => location == HpLocation ? m_HpSlot : m_Slots[location - 1];

    private void SetUiState(UiStateType state)
    {
        m_TalentNode.Active = m_TalentTab.IsSelected = state == UiStateType.TalentUi;
        m_CoreNode.Node.Active = m_CoreTab.IsSelected = state == UiStateType.CoreUi;
        UIFresh();
    }

    private void OnCoresChanged()
    {
        // A hidden core page is not redrawn; OnCoreTab calls ShowWeaponCore when the player turns
        // to it.
        if (!m_CoreTab.IsSelected)
            return;

        m_CoreNode.Redraw();
        // This screen listens to the broadcast too, and so brings its own tab marks up to date.
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void ShowTalents()
    {
        foreach (var skill in Tables.SkillData.items)
            SlotAt(skill.location).Show(Talent.Of(skill));

        var hp = TalentAt(HpLocation);
        // A mastered heart shows a full bar and is not asked for a next threshold. The cast keeps
        // the fraction: 3 draws of 4 give 0.75, where whole numbers would give 0.
        m_HpProgress.Value = hp.IsMastered ? 1f : (float)Skills.GetTimes() / TalentTipBox.HpThreshold(hp);
        m_TotalTimes.Value = Tip.Text(TipLevelsGained, Skills.GetTimes());
        SetConsumeCoin();
        ShowTipBox();
    }

    private void SetConsumeCoin()
    {
        var price = Skills.GetSkillUpdateItem();
        // The hint to tap a talent appears only if direct sales are on and at least one talent can
        // still rise.
        bool sellsUpgrades = TalentTipBox.SellsUpgrades && Array.Exists(Tables.SkillData.items, skill => !Talent.Of(skill).IsMastered);
        m_DrawCost.Node.Active = m_UpdateText.Active = price is not null;
        m_Maxtxt.Node.Active = price is null;
        m_Maxtxt.Tip = sellsUpgrades ? TipTapToUpgrade : TipMax;
        if (price is null)
            m_UpBtn.Image!.SetSprite(CommonResourceConstVal.CLOSED_BUTTON);
        // There are three states. Without a price the button stays, in its closed look, and a tap
        // on it explains why. With a price and draws left it shows the cost. With a price but no
        // draws left it gives way to the text that names the next level.
        m_UpBtn.Node.Active = price is null || !IsOutOfDraws;
        m_TimesText.Node.Parent!.Active = !m_UpBtn.Node.Active;
        m_TimesText.Value = Tip.Text(TipMoreDrawsAtLevel, NextQuotaLevel) + (sellsUpgrades ? "\n" + Tip.Text(TipTapToUpgrade) : "");
        if (price is not null)
            m_DrawCost.Show(price.itemId, price.num, GeneralSetting.Text(GeneralConfigConstVal.YELLOW_COLOR));
    }

    private void ShowTipBox()
    {
        m_BgBtn.IsWayOut = m_CurTips != NoTip;
        if (m_CurTips == NoTip)
        {
            m_TipBox.Node.Active = false;
            return;
        }

        // The talent is read anew at each redraw, so an open box follows an upgrade. The buy
        // action passes on only the skill, and UpdateOne reads its state again at the tap.
        var talent = TalentAt(m_CurTips);
        m_TipBox.Show(talent, SlotAt(m_CurTips).Node.Position, () => UpdateOne(talent.Skill));
    }

    /// <summary>
    /// Reached when draws have raised the heart and when the heart was bought directly. The slot is
    /// redrawn first so that the effect plays over the new level, and the text gives the heart's
    /// whole value, not the last gain.
    /// </summary>
    private void HpLevelUpUI()
    {
        var hp = TalentAt(HpLocation);
        m_HpSlot.Show(hp);
        m_HpSlot.PlayEffect(EffectConfig.UI_Skill_1);
        m_HpSlot.ShowGain("+" + hp.Shown(hp.Value), Color.White);
    }

    private static void CheckMoneyBagUi()
    {
        // A player who opens the screen without the means for a draw sets off the same check as
        // one whose draw is refused.
        if (Skills.GetSkillUpdateItem() is { } price && !Inventory.CanReduce(price))
            Managers.GetADMgr().CheckActivateDeposit(DepositActivateType.TalentLevelUpLoser);
    }

    private void UpdateTabUp()
    {
        m_HeartForSale.Active = Talent.HeartIsInReach;
        m_TalentTab.ShowMarks(Skills.CanUpdateSkill());
        m_CoreTab.ShowMarks(Cores.CanUpdateCore());
    }
}
