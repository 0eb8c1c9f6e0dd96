namespace Grimlet.Game;

// What the row's buttons do.
public sealed partial class WeaponUI_WeaponItemUI
{
    private const int TipNoFurtherStep = 10057;

    /// <summary>The share of the player's gold that a next level may cost for a long press to go on.</summary>
    private const double PettyShare = 0.1;

    public void OnLevelUp()
    {
        Action press = Gun.Next switch
        {
            GunUpgrade.Level => BuyLevel,
            GunUpgrade.Breakthrough => () => Ask(Wndid.ConfirmBreakthroughUI, Gun.LevelPrice, BreakThrough),
            GunUpgrade.StepUp => AskStepUp,
            _ => ExplainNoLevel,
        };
        press();
    }

    public void StepUpdate()
    {
        if (Gun.Next == GunUpgrade.None || !Gun.HasNextStep)
            FloatingTip.Show(TipNoFurtherStep);
        else
            AskStepUp();
    }

    public void OnUnlock()
    {
        if (UnlockPrice is { } price && Gun.Unlock(price))
            List.ShowItems();
    }

    public void OnEquip()
    {
        if (!Weapons.GetWeaponOpenState(Item) || WeaponName == Weapons.GetCurMainWeapon())
            return;

        if (Item.showtype != ItemTypeConstVal.BASE_MAIN_WEAPON)
        {
            FloatingTip.Show(TipWrongKind);
        }
        else if (m_Mask1.Active)
        {
            FloatingTip.Show(m_MaskTxt.Value);
        }
        else
        {
            Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Equip_Weapon);
            List.Equip(WeaponName);
        }
    }

    /// <summary>
    /// A long press goes on for as long as the player can pay. Only the gun in hand may take all that he holds: with the others, the press
    /// ends where a level costs a good part of it.
    /// </summary>
    private bool LevelUpWhileHeld()
    {
        int level = GetCurLv();
        OnLevelUp();
        return GetCurLv() > level && NextLevelCostsAtMost(WeaponName == Weapons.GetCurMainWeapon() ? 1 : PettyShare);
    }

    private bool NextLevelCostsAtMost(double share) =>
        Weapons.GetLevelUpCost(Item) is [var currency, var price, ..] && price <= share * Inventory.GetItem((int)currency);

    private void ExplainNoLevel()
    {
        if (GetCurLv() < Weapons.GetMaxQualityLv())
        {
            FloatingTip.Show(Weapons.CanLevelUp(WeaponName));
            return;
        }

        Panels.OpenPanel(Wndid.WeaponGunQulityListUI);
        Panels.GetOpenPanelCompent<WeaponGunQulityListUI>(Wndid.WeaponGunQulityListUI)?.SetExtrudeNodeEnable(true);
    }

    private void AskStepUp()
    {
        if (Gun.StepMaterials is { } materials)
            Ask(Wndid.ConfirmStepUpUI, materials, () => Celebrate(Gun.StepUp(new StepUpBill(materials))));
    }

    private void Ask<T>(string panel, T cost, Action confirmed)
    {
        Panels.OpenPanel(panel, cost);
        var question = Panels.GetOpenPanelCompent<GunConfirmation>(panel);
        question?.SetUiInfo(Gun.Step, Item);
        question?.SetConfirmAction(confirmed);
    }

    private void BuyLevel()
    {
        CountPress();
        LevelUp();
    }

    private void BreakThrough()
    {
        // An offer that still stands includes the price of this level.
        HideUpMoreBtn();
        if (!LevelUp())
            return;

        Upgrades.PlayLevelUp(EffectPos, EffectConstVal.WEAPON_BREAKTHROUGH);
        Upgrades.PlayFanfare();
    }

    private bool LevelUp() => Celebrate(Gun.LevelUp());

    private bool Celebrate(bool raised)
    {
        if (raised)
            PlayLevelUp();
        return raised;
    }
}
