using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>
/// What a player who comes back every day does beside the campaign: he spends whatever he has earned, trades what he has too much of,
/// and plays two fights of the evil origin a day.
/// </summary>
public sealed class Regular
{
    private const float PopupSeconds = 0.5f;
    private const float SpinSeconds = 12f;
    private const int EventFightsADay = 2;

    // What he keeps for revivals, and for the next step-up or core.
    private const int VexReserve = 150;
    private const int MaterialReserve = 50;

    /// <summary>Another gun than his own may cost this share of his gold.</summary>
    private const double OtherGunsShare = 0.03;

    private readonly GameDriver _game;
    private readonly Errands _errands;
    private int _eventFights;

    public Regular(GameDriver game, double minutesADay)
    {
        Diary = new Diary(game, minutesADay);
        _game = game;
        _errands = new Errands(Spin, BuyTalent, OpenChests, ClimbVexLadder, BuyWeapon, RaiseOtherGun, Trade, FightForEvent);
    }

    public Diary Diary { get; }

    private static int Pass => Passes.GetPassSerial();

    public void BeginDay()
    {
        Diary.BeginDay();
        _errands.Renew();
        _eventFights = 0;
    }

    public void NoteFight(PassRecord fight)
    {
        Diary.NoteFight(fight);
        _errands.Renew();
    }

    /// <inheritdoc cref="Errands.Act"/>
    public bool Act() => _errands.Act();

    /// <summary>Spins the first slot machine, and buys its robot as soon as the chips are there.</summary>
    private bool Spin()
    {
        bool wins = _game.Amount(BATTLEFORTRESSCHIP) >= Managers.GetRobotLotteryMgr().GetRules(RobotLotteryIndex.OneRobot).ChipsForRobot;
        if (!wins && _game.Amount(LOTTERYTICKET) < 1)
            return false;
        if (!_game.ShowPage(Wndid.MainPanel) || _game.TryTap("Right/DownBtn") || _game.TryTap("Left/DownBtn"))
            return true;

        _game.Run(PopupSeconds);
        if (wins)
            return Deal(BATTLEFORTRESSCHIP, Wndid.MainPanel, "RobotLottery", "RobotConvertBtn", "RobotShowClose", "ConvertTipsBtn");

        return Deal(LOTTERYTICKET, Wndid.MainPanel, "RobotLottery", "SpinBtn")
            && _game.TryRunUntil(() => _game.IsOpen(Wndid.CommonGetItemUI), SpinSeconds);
    }

    private bool BuyTalent()
    {
        if (Pass < GeneralSetting.Int(GeneralConfigConstVal.SKILL_DIAMOND_BTN_OPEN_PASS))
            return false;

        var next = Tables.SkillData.items.Select(Talent.Of).Where(talent => !talent.IsMastered)
            .Where(talent => talent.DirectCost is [DIAMOND, var price, ..] && price <= _game.Amount(DIAMOND)).MinBy(talent => talent.DirectCost![1]);
        return next is not null
            && Deal(DIAMOND, Wndid.SkillUI, "TalentTab", next.IsHp ? "HpSlot" : $"skill_item{next.Skill.location}", "TipBox/Btn");
    }

    private bool OpenChests() => _game.Amount(VEX) >= VexReserve + GeneralSetting.Int(GeneralConfigConstVal.SHOP_TENBOXTAKE)
        && Deal(VEX, Wndid.ShopPanel, "VexBoxTenBtn", "ConfirmCommonUI/Confirm");

    private bool ClimbVexLadder() => VexVideoLadder.Left > 0 && !VexVideoLadder.Cooldown.IsRunning
        && Deal(VEX, Wndid.ShopPanel, "ShopPanel/Ad4Vex", "Ad4Vex");

    private bool BuyWeapon()
    {
        var next = Tables.ItemData.items.FirstOrDefault(item => item.opencondition is [_, WEAPON_CHIP, var price]
            && !Weapons.IsOwned(item.name) && price <= _game.Amount(WEAPON_CHIP));
        return next is not null && Deal(WEAPON_CHIP, Wndid.WeaponPanel, next.showtype == ItemTypeConstVal.SUB_WEAPON ? "SubWeaponTab" : "WeaponTab",
            $"{next.name}/UnlockBtn", "WeaponGunMsgUI/UnlockBtn", $"{next.name}/BtnUnlock");
    }

    /// <summary>Every prismatic gun raises the level cap of all.</summary>
    private bool RaiseOtherGun()
    {
        if (!Passes.GetHasPassedMaxPass())
            return false;

        var others = Weapons.OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).Where(gun => gun.name != Weapons.GetCurMainWeapon()).ToList();
        var next = others.OrderByDescending(gun => Weapons.GetWeaponStepMinZero(gun.name)).FirstOrDefault(CanAfford);
        return next is not null && Deal(GOLD, Wndid.WeaponPanel, "WeaponTab", $"{next.name}/UpBtn", "Confirm");
    }

    private bool CanAfford(ItemItem gun)
    {
        int step = Weapons.GetWeaponStepMinZero(gun.name);
        if (step == Tables.GunsStepUpConfig.items.Length - 1)
            return false;
        return Weapons.GetWeaponLevel(gun.name) >= Weapons.GetCurQualityMaxLv(step)
            ? Inventory.HoldsAll(Tables.GunsStepUpConfig.items[step].stepUpCost)
            : Weapons.GetLevelUpCost(gun) is [GOLD, var price, ..] && price < OtherGunsShare * _game.Amount(GOLD);
    }

    /// <summary>Trades a material of which he has too much for the one of which he has least.</summary>
    private bool Trade()
    {
        if (!Managers.GetCampGuidMgr().GetStepFinished(CampNpcBehaviorMgr.DrstrangeGuidStep))
            return false;

        var goods = Tables.CampShopConfig.items.OrderBy(good => good.showOrder).ToList();
        return goods.Where(HasPlenty).MinBy(good => _game.Amount(good.propId)) is { } best
            && Deal((int)best.price[0], Wndid.CampsiteUI, "DrstrangeIconBtn", $"ExchangeMatItemUI{goods.IndexOf(best) + 1}", "ConfirmBtn");
    }

    private bool HasPlenty(CampShopItem good) => good.price[0] is not RED_HEART and not VEX
        && (good.price[0] != DIAMOND || Talent.Of(Tables.SkillData[GameConstVal.SExHp]).IsMastered)
        && good.campLevel <= Survivors.CalCampLevel() && _game.Amount((int)good.price[0]) >= MaterialReserve + good.price[1];

    private bool FightForEvent()
    {
        if (!Evil.IsFunctionOpened() || _eventFights == EventFightsADay)
            return false;
        if (!_game.ShowPage(Wndid.MainPanel))
            return true;

        _eventFights++;
        return Tap("LimitFightBtn", "DominateStart", "ChallengeStart", "EvilWarningTip/Sure");
    }

    /// <summary>Goes to a page and taps through to a deal; false if nothing changed hands, so that a refusal ends the errand.</summary>
    private bool Deal(int item, string page, params string[] taps)
    {
        if (!_game.ShowPage(page))
            return true;

        double held = _game.Amount(item);
        Tap(taps);
        return _game.Amount(item) != held;
    }

    /// <summary>Taps those of the widgets that are there, one after another.</summary>
    private bool Tap(params string[] taps)
    {
        foreach (string tap in taps)
        {
            _game.TryTap(tap);
            _game.Run(PopupSeconds);
        }

        return true;
    }
}
