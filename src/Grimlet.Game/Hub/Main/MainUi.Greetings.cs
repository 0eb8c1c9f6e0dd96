namespace Grimlet.Game;

// What opens by itself on the main screen. Each looks in its turn whether it is due.
public sealed partial class MainUi
{
    /// <summary>Login days without a purchase after which a buyer is offered the discount.</summary>
    private const int LapsedDays = 3;

    /// <summary>The state of the daily gift's dot on the day of the discount, which the entry leads back to. A new day clears it.</summary>
    private const int GiftDiscounted = 2;

    /// <summary>The pass from which the login calendar opens by itself. The tutorial fills those before it.</summary>
    private const int CalendarPass = 7;

    private const float ThanksDelay = 1.5f;
    private const float LevelUpSeconds = 1f;
    private const string ChapterEffect = "Prefabs/Effect/ui/hub_new_chapter";
    private const string ChapterSound = "Jingles/Objective";

    /// <summary>The story first, then what concerns the player's own things, then the offers.</summary>
    private void Greet()
    {
        Array.ForEach<Action>(
        [
            PlayStory, AskForName, OpenOfflineReward, Arrivals.Show, OpenLeftCrate, PresentUnlock, Evil.CheckAndOpenTurnTableUI,
            Misc.OpenGemCompensation, Managers.GetQuestMgr().CheckLoginWeaponAward, ShowTodaysGift,
            static () => Weapons.ShowSecondWpnFreePlayUI(),
            static () => InterruptWith(() => Camp.ShowCampFightUI()),
            static () => Offer(Lottery.ShowLotteryUi), Lottery.ShowHideReward,
            () => Offer(IntroduceRotatingOffer), static () => Offer(IntroduceMonthCards), MakeAnOffer,
            CelebrateChapter, CelebrateLevel,
        ], InTurn);
        DelayCallBack.On(Node, ThanksDelay, () => InTurn(Passes.ShowTankUiState));
    }

    /// <summary>Lets the title of a new chapter come up from over the hero.</summary>
    private void CelebrateChapter()
    {
        if (!Passes.EnterChapter(PassSerials.CurrentOrLast.sceneID))
            return;

        foreach (var tweener in Chapter.GetAllInChildren<Tweener>())
            tweener.Play();
        Tween.PunchScale(Chapter, new Vector3(0.3f), 0.5f);
        UiTools.GetEffect(ChapterEffect, Chapter);
        Global.gApp.gAudioSource.PlayOneShot(ChapterSound);
    }

    /// <summary>Last, so that nothing covers it.</summary>
    private void CelebrateLevel()
    {
        var attributes = Managers.GetBaseAttrMgr();
        if (!attributes.LvUp)
            return;

        attributes.LvUp = false;
        float delay = GeneralSetting.Float(GeneralConfigConstVal.MAIN_UI_LV_EFFECT_DELAY_SEC);
        if (Chapter.Require<Tweener>() is { IsPlaying: true } title)
            delay += title.Delay + title.Seconds;
        DelayCallBack.On(Node, delay, () => ShowEffect(EffectConstVal.Big_LEVEL_UP));
        Managers.GetNewbieGuideMgr().AwaitApplause(delay + LevelUpSeconds);
    }

    /// <summary>Whoever leaves in the middle of a story hears it from the start the next time.</summary>
    private static void PlayStory()
    {
        if (Misc.Dialogues is [int dialogue, ..])
            DialogueUI.Play(dialogue, static () => Misc.RemoveDialogue(0));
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

    /// <summary>
    /// One at a time: who has won many hard levels finds the others on the map. The normal line's own page shows its crates, but after the
    /// campaign the player hardly sees that.
    /// </summary>
    private static void OpenLeftCrate()
    {
        int[] lines = Passes.GetHasPassedMaxPass() ? [PassTypeConstVal.Normal, PassTypeConstVal.Hard] : [PassTypeConstVal.Hard];
        var crates = lines.SelectMany(LevelCrates.Of);
        if (crates.FirstOrDefault(crate => LevelCrates.StateOf(crate) == QuestStateConstVal.CAN_RECEIVE) is { } due)
            OpenBoxUI.ShowQuest(due.quest_id);
    }

    /// <summary>
    /// Presents the weapon or pet that the player has looked forward to, once its level is won. The tutorial leads him to the first of each.
    /// Nothing is sold on top of it: the offers wait in their corner until the next start.
    /// </summary>
    private static void PresentUnlock()
    {
        string? promised = Weapons.PromisedWeapon;
        Weapons.PromisedWeapon = Passes.GetNextGun(FilterTypeConstVal.PASS_ID)?.name;
        bool isShownByGuide = Tables.NewbieGuideData.items.Any(step => step.param == promised);
        if (isShownByGuide || promised is null || Tables.GetItemDataByName(promised) is not { } weapon || !Weapons.HaveNewWeapon(weapon))
            return;

        Misc.HasMadeAnOffer = true;
        NextDayWeapon.Present(weapon);
    }

    /// <summary>Once at a start and on a new day, because what is not claimed on its day is lost.</summary>
    private void ShowTodaysGift()
    {
        bool isDue = Passes.GetPassSerial() >= CalendarPass && Managers.GetQuestMgr().GetShouldReceiveId4SevenDay(ad: false) != 0;
        if (!isDue || Misc.HasSeenTodaysGift)
            return;

        Misc.HasSeenTodaysGift = true;
        Panels.OpenPanel(Wndid.SevenDayPanel);
    }

    /// <summary>The first offer that is due opens by itself. One is enough until the game starts again or a new day begins.</summary>
    private void MakeAnOffer()
    {
        Action[] offers =
        [
            IntroduceWinterSale, IntroduceLimitedWeapon, OfferDiscountedGift, Evil.ShowNewPackage, Managers.GetWpnGiftBagMgr().ShowNewOffer,
            Managers.GetWpnGiftBagMgr().CheckOpenGiftUI4Fail, Managers.GetWpnGiftBagMgr().CheckOpenGiftUI4Login,
        ];
        foreach (var offer in offers)
        {
            if (Misc.HasMadeAnOffer)
                return;

            Offer(offer);
        }
    }

    /// <summary>Only when the player has just come home: from another page he is on his way into a fight.</summary>
    private static void Offer(Action open) => InterruptWith(() =>
    {
        if (CommonUI.Current is { HasTurnedPages: true })
            return;

        var before = Panels.TopPopup;
        open();
        Misc.HasMadeAnOffer |= Panels.TopPopup != before;
    });

    /// <summary>Nothing comes between the end of the story and its closing words.</summary>
    private static void InterruptWith(Action open)
    {
        if (!Passes.OwesThanks)
            open();
    }

    /// <summary>Once: the sale never ends, and its entry goes on calling.</summary>
    private void IntroduceWinterSale()
    {
        var sale = Managers.GetWinterSaleMgr();
        bool hasNews = Outranks(WinterSaleMgr.weapon_winterwyvern) || Outranks(WinterSaleMgr.weapon_snowleopard);
        if (!IsIntroduced(WinterSale) || sale.FirstLanding != 0 || !hasNews)
            return;

        Panels.OpenPanel(Wndid.HD_WinterSale);
        sale.FirstLanding = 1;
    }

    /// <summary>Whether a weapon is of a higher rank than all of its kind that the player owns: nobody wants to be stopped for less.</summary>
    private static bool Outranks(int weaponId) =>
        Tables.ItemData.Get(weaponId) is { } weapon && Weapons.OwnedWeapons(weapon.showtype).All(owned => owned.ranklevel < weapon.ranklevel);

    /// <summary>Once, when its entry appears: by then the player has a pet, and knows what is sold.</summary>
    private void IntroduceRotatingOffer()
    {
        if (!RotatingOfferOnSale || !IsIntroduced(TimeGift1) || Misc.LoopLimitNewbie != 0)
            return;

        OnTimeGift1();
        Misc.LoopLimitNewbie = Misc.ShowTimeGiftToday = 1;
    }

    private static void IntroduceMonthCards()
    {
        int offerSerial = GeneralSetting.Int(GeneralConfigConstVal.MONEY_GREOWTH_NEWBIE_PASS) + 1;
        if (Passes.GetPassSerial() == offerSerial && Misc.MondCard2Red == 0 && !Misc.HasVEXMonthCard() && !Misc.HasAdMonthCard())
            OnClickMonthCard();
    }

    private static void IntroduceLimitedWeapon()
    {
        if (!LimitedWeaponOnSale || Misc.ShowLimitWeaponToday != 0 || !Outranks(ProductKey.Parse(Misc.CurLimitWeapon!).ItemId)
            || Passes.GetPassSerial() <= GeneralSetting.Int(GeneralConfigConstVal.TIME_GIFT_SHOW_PASS))
        {
            return;
        }

        OnLimitWeapon();
        Misc.ShowLimitWeaponToday = 1;
    }

    /// <summary>Once, to a buyer who has not bought for days.</summary>
    private void OfferDiscountedGift()
    {
        bool lapsed = Misc.LastPurchaseVexDay >= 0 && Misc.GetSumLoginDayNum() - Misc.LastPurchaseVexDay >= LapsedDays;
        bool neverOffered = Misc.LastPurchaseVexDiscount == QuestStateConstVal.UNFINISH && Misc.DiscountDailyGiftTimes < 1;
        if (!lapsed || !neverOffered || !DailyGiftOnSale)
            return;

        Misc.DiscountDailyGiftTimes++;
        Misc.LastPurchaseVexDiscount = QuestStateConstVal.RECEIVED;
        Misc.DailyGiftRed = GiftDiscounted;
        FreshEntries();
        OnDailyGiftDisUI();
    }
}
