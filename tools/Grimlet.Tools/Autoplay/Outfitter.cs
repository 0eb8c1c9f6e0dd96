using static Grimlet.Game.Shortcuts;

namespace Grimlet.Tools;

/// <summary>Makes use of gems, weapon cores and hearts between fights, one small errand at a time.</summary>
public sealed class Outfitter
{
    private const float PopupSeconds = 0.5f;
    private const float MergeSeconds = 2f;

    private readonly GameDriver _game;
    private readonly Errands _errands;
    private bool _coresChanged;

    public Outfitter(GameDriver game)
    {
        _game = game;
        _errands = new Errands(BuyGem, MergeGems, EmptyOldGun, SetGem, RaiseCore, EquipCores, BuyCampBuff);
    }

    private static GemMgr Gems => Managers.GetGemMgr();

    private static WeaponCoreMgr Cores => Managers.GetWeaponCoreMgr();

    private static string Gun => Weapons.GetCurMainWeapon();

    /// <summary>The kinds in the gem bag, in the order of its menu.</summary>
    private static List<int> LooseKinds => [.. ItemTypeConstVal.GemType.Where(kind => Gems.GetGemCountByType(kind) >= 1)];

    /// <inheritdoc cref="Errands.Renew"/>
    public void Renew() => _errands.Renew();

    /// <inheritdoc cref="Errands.Act"/>
    public bool Act() => _errands.Act();

    private static int? BestLoose(int kind)
    {
        var gems = Gems.GenerateGemShowInfo(kind).ToList();
        return gems.Count > 0 ? gems.Max() : null;
    }

    /// <summary>Spends the free chips of the gem market on the best gem that they buy.</summary>
    private bool BuyGem()
    {
        int index = Misc.GemBuyDTOs.FindLastIndex(offer => offer.num > 0 && offer.price <= _game.Amount(SpecialItemIdConstVal.GEM_CHIP));
        if (index < 0)
            return false;

        return !ShowEntry("GemBuyActive", "Left") || Try("GemBuyActive", $"MatItemBg{index + 1}/MatIcon", "GemBuyConfirmUI/BuyBtn");
    }

    private bool MergeGems()
    {
        int topLevel = GeneralSetting.Int(GeneralConfigConstVal.GEM_MAXLV);
        int index = LooseKinds.FindIndex(kind => Gems.GenerateGemShowInfo(kind).CountBy(gem => gem)
            .Any(pile => pile.Value > 1 && GemMgr.LevelOf(pile.Key) < topLevel));
        if (index < 0)
            return false;

        if (!ShowEntry("MainBag", "Right"))
            return true;

        bool opened = Try("MainBag", $"GemBagUI/MenuItem{index + 1}", "GemBagUI/Btn2");
        _game.Run(MergeSeconds);
        return opened;
    }

    /// <summary>Takes the gems out of a gun that is no longer carried.</summary>
    private bool EmptyOldGun()
    {
        var old = Weapons.OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).FirstOrDefault(gun => gun.name != Gun && FirstSet(gun.name) >= 0);
        return old is not null && TakeOut(old.name, FirstSet(old.name));
    }

    private static int FirstSet(string gun) =>
        Enumerable.Range(0, Weapons.GetWeaponStepMinZero(gun)).FirstOrDefault(slot => Weapons.GetInlaidGemId(gun, slot) > 0, -1);

    /// <summary>Fills the gun's slots with the highest gems, each of another kind.</summary>
    private bool SetGem()
    {
        string gun = Gun;
        int[] slots = [.. Enumerable.Range(0, Weapons.GetWeaponStepMinZero(gun)).Select(slot => Weapons.GetInlaidGemId(gun, slot))];
        var kinds = LooseKinds;
        int best = kinds.Where(kind => !slots.Any(gem => gem > 0 && Tables.ItemData[gem].showtype == kind))
            .Select(kind => BestLoose(kind) ?? 0).OrderByDescending(GemMgr.LevelOf).FirstOrDefault();
        if (best > 0 && Array.IndexOf(slots, 0) is >= 0 and var free)
        {
            int entry = kinds.IndexOf(Tables.ItemData[best].showtype) + 1;
            return TapGun(gun, $"WeaponGunMsgUI/Gun{free + 1}", $"GemBagUI/MenuItem{entry}", "GemBagUI/Cell1");
        }

        int outdone = Array.FindIndex(slots, gem => gem > 0
            && GemMgr.LevelOf(gem) < Math.Max(GemMgr.LevelOf(best), GemMgr.LevelOf(BestLoose(Tables.ItemData[gem].showtype) ?? 0)));
        return outdone >= 0 && TakeOut(gun, outdone);
    }

    private bool TakeOut(string gun, int slot) => TapGun(gun, $"WeaponGunMsgUI/Gun{slot + 1}", "GemAddBubble/UnEquipBtn");

    private bool TapGun(string gun, params string[] taps)
    {
        if (!_game.ShowPage(Wndid.WeaponPanel))
            return true;

        if (!_game.TryTap($"{gun}/XQBtn"))
        {
            _game.TryTap("WeaponTab");
            return true;
        }

        bool opened = Try(taps);
        while (_game.IsOpen(Wndid.WeaponGunMsgUI))
        {
            _game.PressBack();
            _game.Run(PopupSeconds);
        }

        return opened;
    }

    /// <summary>Activates or raises the common core that is furthest behind, if its parts are there.</summary>
    private bool RaiseCore()
    {
        if (!Cores.IsFunctionOpened())
            return false;

        var next = Tables.CommonCoreLocationMapData
            .SelectMany((row, group) => Enumerable.Range(0, CoreRules.FirstSkillSlot + 1)
                .Select(kind => (Group: group, Kind: kind, Core: Cores.GetCoreGroupDTOById(row.id)?.CoreOfKind(kind))))
            .Where(entry => Cores.IsCanUpCore(entry.Core)).OrderBy(entry => entry.Core!.level).FirstOrDefault();
        if (next.Core is null)
            return false;

        if (!ShowCores())
            return true;
        _coresChanged = true;
        return Try($"CoreQualitItemUI{next.Group + 1}/Core{next.Kind + 1}", next.Core.IsActivated() ? "UpgradeBtn" : "ActivateBtn");
    }

    private bool EquipCores()
    {
        if (!_coresChanged && !Enumerable.Range(0, WeaponCoreMgr.SlotCount).Any(Cores.IsCanEquipCore))
            return false;

        if (!ShowCores())
            return true;

        _coresChanged = false;
        return Try("CoreNode/AutoBtn");
    }

    /// <summary>Goes to the main screen, and opens the drawer that an entry is in.</summary>
    private bool ShowEntry(string entry, string side)
    {
        if (!_game.ShowPage(Wndid.MainPanel))
            return false;
        if (!_game.IsShown(entry))
            Try($"{side}/DownBtn");
        return true;
    }

    private bool ShowCores()
    {
        if (!_game.ShowPage(Wndid.SkillUI))
            return false;
        if (_game.IsShown("SkillUI/CoreNode"))
            return true;

        _game.TryTap("CoreTab");
        return false;
    }

    private bool BuyCampBuff()
    {
        if (!Managers.GetCampGuidMgr().GetStepFinished(CampNpcBehaviorMgr.DrstrangeGuidStep))
            return false;

        // The first buff grows with the population and cannot be bought.
        Survivors.InitCampBuff(true);
        var buff = Tables.CampBuffConfig.items.Skip(1).Select(row => new CampBuffOffer(row))
            .Where(offer => offer is { IsMastered: false, NeedsBiggerCamp: false, IsAffordable: true }).MinBy(offer => offer.Price);
        if (buff is null)
            return false;

        return !_game.ShowPage(Wndid.CampsiteUI) || Try("CampsiteUI/Buff", $"CampBUFF/{buff.Row.id}", "CampBUFF/ItemDetail/Button");
    }

    /// <summary>
    /// Taps one widget after another until one is out of reach, and tells whether it was not the first. Whatever popups that leaves are
    /// answered later.
    /// </summary>
    private bool Try(params string[] taps)
    {
        _game.Run(PopupSeconds);
        foreach (var (index, tap) in taps.Index())
        {
            if (!_game.TryTap(tap))
                return index > 0;
            _game.Run(PopupSeconds);
        }

        return true;
    }
}
