namespace Grimlet.Game;

// What the row's buttons do.
public sealed partial class WeaponUI_WeaponItemUI
{
    private const int TipNoFurtherStep = 10057;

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
