using static Grimlet.Game.Shortcuts;

namespace Grimlet.Tools;

/// <summary>
/// Collects and spends between fights, one tap at a time. It decides each tap afresh from what the player owns, so a popup or the
/// tutorial may cut in anywhere.
/// </summary>
public sealed class Spender(GameDriver game, bool tendsCamp)
{
    // What an upgrade is worth, as a share of a gun level.
    private const double TalentWorth = 0.6;
    private const double HelperWorth = 0.35;

    private const float SecondsInCamp = 4f;

    private (int Branches, int Passes) _toldOf;

    /// <summary>Makes one tap; false when there is nothing left to do.</summary>
    public bool Act() => OpenCrate() || TakeAirDrop() || VisitCamp() || SweepCamp() || Equip() || StepUp() || Upgrade();

    private static ItemItem? Owned(string name) => Weapons.IsOwned(name) ? Tables.GetItemDataByName(name) : null;

    private static double? Gold(double[] price) => price is [SpecialItemIdConstVal.GOLD, var amount, ..] ? amount : null;

    private static bool IsAtCap(string gun) => Weapons.GetWeaponLevel(gun) >= Weapons.GetCurQualityMaxLv(Weapons.GetWeaponStepMinZero(gun));

    /// <summary>A new helper starts at level 1, so it only replaces one of a lower rank.</summary>
    private static ItemItem? BestHelper(int kind) => Weapons.OwnedWeapons(kind).MaxBy(item => item.ranklevel);

    private bool OpenCrate()
    {
        if (!PassSerials.OnNormalLine || Managers.GetQuestMgr().GetLevelDetailQuest() is not { } crate)
            return false;
        if (!game.ShowPage(Wndid.MainPanel) || !game.TryTap("levelshow"))
            return true;

        game.Run(0.5f);
        game.TryTap($"Pass{Tables.QuestData[crate.id].condition[1]}/Gift");
        return true;
    }

    private bool TakeAirDrop() => game.IsOpen(Wndid.MainPanel) && game.TryTap("OlcoinBtn");

    /// <summary>The camp's story goes on after each branch; one who tends the camp also comes after each pass.</summary>
    private bool VisitCamp()
    {
        var news = (Passes.GetFBIndex(), tendsCamp ? Passes.GetPassSerial() : 0);
        if (news == _toldOf || !Camp.GetCampSystemOpen())
            return false;

        if (game.ShowPage(Wndid.CampsiteUI))
        {
            _toldOf = news;
            game.Run(SecondsInCamp);
        }

        return true;
    }

    private bool SweepCamp() => tendsCamp && game.IsOpen(Wndid.CampsiteUI) && game.TryPickDrop();

    private bool Equip()
    {
        // Of guns that are as strong but for rounding, the newest is the most fun.
        var guns = Weapons.OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).ToList();
        double strongest = guns.Max(gun => Weapons.GetWpnShowAtk(gun.name));
        var best = guns.Last(gun => Weapons.GetWpnShowAtk(gun.name) > 0.97 * strongest);
        if (best.name != Weapons.GetCurMainWeapon())
            return TapRow(best, "EquipBtn");

        if (BestHelper(ItemTypeConstVal.SUB_WEAPON) is { } second && second.name != Weapons.GetCurSubWeapon())
            return TapRow(second, "EquipBtn");

        var pets = Weapons.OwnedWeapons(ItemTypeConstVal.PET).OrderByDescending(pet => pet.ranklevel).ToList();
        var wanted = pets.Take(Weapons.GetMaxEquipPetCount()).ToList();
        var change = pets.Except(wanted).FirstOrDefault(pet => Weapons.IsEquipedPet(pet.name))
            ?? wanted.Find(pet => !Weapons.IsEquipedPet(pet.name));
        return change is not null && TapRow(change, "EquipBtn");
    }

    private bool StepUp()
    {
        string gun = Weapons.GetCurMainWeapon();
        if (!IsAtCap(gun) || Weapons.CanLevelUp(gun) != WeaponMgr.Allowed)
            return false;

        var materials = Inventory.DealItems(Tables.GunsStepUpConfig.items[Weapons.GetWeaponStepMinZero(gun)].stepUpCost, 0);
        return materials is not null && new StepUpBill(materials) is { LacksPremium: false, Irreplaceable: null }
            && TapRow(Owned(gun)!, "UpBtn");
    }

    /// <summary>Buys what gives the most for its gold, or saves up for it.</summary>
    private bool Upgrade()
    {
        var best = Offers().Where(offer => offer.Price is not null).OrderBy(offer => offer.Price / offer.Worth).FirstOrDefault();
        return best.Price <= game.Amount(SpecialItemIdConstVal.GOLD) && best.Buy();
    }

    private IEnumerable<(double? Price, double Worth, Func<bool> Buy)> Offers()
    {
        var gun = Owned(Weapons.GetCurMainWeapon())!;
        if (!IsAtCap(gun.name))
            yield return (Gold(Weapons.GetLevelUpCost(gun)), 1, () => TapRow(gun, "UpBtn"));

        foreach (var helper in Weapons.GetCurEquipPet().Append(Weapons.GetCurSubWeapon()).Select(Owned).OfType<ItemItem>())
        {
            bool isMastered = helper.showtype == ItemTypeConstVal.PET && Weapons.GetWeaponLevel(helper.name) >= helper.morelv;
            if (!isMastered && Weapons.CanLevelUpSub(helper.name) == WeaponMgr.Allowed)
                yield return (Gold(Weapons.GetLevelUpCost(helper)), HelperWorth, () => TapRow(helper, "BtnUpgrade"));
        }

        var talents = Managers.GetSkillMgr();
        bool isOpen = Passes.GetCurPassId() > GeneralSetting.Int(GeneralConfigConstVal.SKILL_UI_OPEN_LEVEL);
        if (isOpen && talents.GetTimes() < talents.GetUpgradeAllowance() && talents.GetSkillUpdateItem() is { } draw)
            yield return (Gold([draw.itemId, draw.num]), TalentWorth, DrawTalent);
    }

    private bool DrawTalent()
    {
        if (game.ShowPage(Wndid.SkillUI) && !game.TryTap("TalentNode/UpBtn"))
            game.TryTap("TalentTab");
        return true;
    }

    /// <summary>Taps a button of a weapon's row, or else the tab that leads there.</summary>
    private bool TapRow(ItemItem weapon, string button)
    {
        if (!game.ShowPage(Wndid.WeaponPanel) || game.TryTap($"{weapon.name}/{button}"))
            return true;

        game.TryTap(weapon.showtype switch
        {
            ItemTypeConstVal.SUB_WEAPON => "SubWeaponTab",
            ItemTypeConstVal.PET => "PetTab",
            _ => "WeaponTab",
        });
        return true;
    }
}
