namespace Grimlet.Game;

// What opens by itself on the main screen. Each looks in its turn whether it is due.
public sealed partial class MainUi
{
    /// <summary>The rotating offer introduces itself once, before this pass.</summary>
    private const int FirstOfferSerial = 6;

    private const float ThanksDelay = 1.5f;
    private const float LevelUpSeconds = 1f;

    /// <summary>The offers open when the player comes home, and not again when he comes back from another page.</summary>
    private bool m_HasMadeOffers;

    private Action[] Offers =>
    [
        IntroduceWinterSale, IntroduceRotatingOffer, IntroduceLimitedWeapon,
        Managers.GetWpnGiftBagMgr().CheckOpenGiftUI4Fail, Managers.GetWpnGiftBagMgr().CheckOpenGiftUI4Login,
        () => m_HasMadeOffers = true,
    ];

    /// <summary>
    /// A new day first, on which the rest depends, then the story, what concerns the player's own things, and the offers. Who only passes
    /// through on his way back to the camp meets none of them.
    /// </summary>
    private void Greet()
    {
        Array.ForEach<Action>(
        [
            Global.RepeatLoginStepIfDue, PlayStory, AskForName, OpenOfflineReward, Arrivals.Show, Evil.CheckAndOpenTurnTableUI,
            Misc.OpenGemCompensation, Managers.GetQuestMgr().CheckLoginWeaponAward,
            static () => Weapons.ShowSecondWpnFreePlayUI(),
            static () => Camp.ShowCampFightUI(),
            Lottery.ShowLotteryUi, Lottery.ShowHideReward, .. m_HasMadeOffers ? [] : Offers, CelebrateLevel,
        ], InTurn);
        DelayCallBack.On(Node, ThanksDelay, () => InTurn(Passes.ShowTankUiState));
    }

    /// <summary>Last, so that nothing covers it.</summary>
    private void CelebrateLevel()
    {
        var attributes = Managers.GetBaseAttrMgr();
        if (!attributes.LvUp)
            return;

        attributes.LvUp = false;
        float delay = GeneralSetting.Float(GeneralConfigConstVal.MAIN_UI_LV_EFFECT_DELAY_SEC);
        DelayCallBack.On(Node, delay, () => ShowEffect(EffectConstVal.Big_LEVEL_UP));
        Managers.GetNewbieGuideMgr().AwaitApplause(delay + LevelUpSeconds);
    }

    /// <summary>
    /// Whoever leaves in the middle of a story hears it from the start the next time. The thanks for the last pass follow its story.
    /// </summary>
    private static void PlayStory()
    {
        if (Misc.Dialogues is not [int dialogue, ..])
            return;

        DialogueUI.Play(dialogue, static () =>
        {
            Misc.RemoveDialogue(0);
            Passes.ShowTankUiState();
        });
    }

    private static void AskForName()
    {
        bool needsName = string.IsNullOrEmpty(Managers.GetBaseAttrMgr().Name);
        if (needsName && Passes.GetPassSerial() > GeneralSetting.Int(GeneralConfigConstVal.ForceNameAfterPass))
            Panels.OpenPanel(Wndid.Naming);
    }

    private static void OpenOfflineReward()
    {
        if (OfflineUI.IsDue)
            Panels.OpenPanel(Wndid.OfflinePanel);
    }

    private void IntroduceWinterSale()
    {
        // Asking for the red dot is also what begins the sale's new day.
        var sale = Managers.GetWinterSaleMgr();
        sale.WhetherTheShowRed();
        if (!IsIntroduced(WinterSale) || sale.FirstLanding != 0 || !sale.HasStock)
            return;

        Panels.OpenPanel(Wndid.HD_WinterSale);
        sale.FirstLanding = 1;
    }

    private static void IntroduceRotatingOffer()
    {
        if (!RotatingOfferOnSale || Passes.GetPassSerial() != FirstOfferSerial || Misc.LoopLimitNewbie != 0)
            return;

        OnTimeGift1();
        Misc.LoopLimitNewbie = Misc.ShowTimeGiftToday = 1;
    }

    private static void IntroduceLimitedWeapon()
    {
        if (!LimitedWeaponOnSale || Misc.ShowLimitWeaponToday != 0
            || Passes.GetPassSerial() <= GeneralSetting.Int(GeneralConfigConstVal.TIME_GIFT_SHOW_PASS))
        {
            return;
        }

        OnLimitWeapon();
        Misc.ShowLimitWeaponToday = 1;
    }
}
