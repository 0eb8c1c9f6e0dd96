namespace Grimlet.Game;

/// <summary>One gun in detail: its attack, its skills and its gem slots, and the button that equips or buys it.</summary>
public sealed class WeaponGunMsgUI : WeaponPopup
{
    private const int TipSlotOpensAt = 5421;
    private const int TipLosesCores = 10179;

    [Bind] private WeaponStage m_Showcase = null!;
    [Bind] private RankBadge m_WeaponQua = null!;
    [Bind] private BeforeAfter m_Attack = null!;
    [Bind] private GunSkillIcons m_SkillList = null!;
    [Bind] private Text m_Title = null!, m_Description = null!, m_FireRate = null!, m_SkillName1 = null!, m_SkillName2 = null!;
    [Bind("Gun")] private Button[] m_Slots = [];
    [Bind] private Button m_EquipBtn = null!, m_CancleEquipBtn = null!, m_UnlockBtn = null!, m_Confirm = null!;
    [Bind] private UpgradeCost m_UnlockCost = null!;
    [Bind] private Node m_Sockets = null!, m_ShowLight = null!;

    private WeaponUI_WeaponItemUI? m_ItemUi;
    private int m_CurOpPos;

    private int Step => Weapons.GetWeaponStepMinZero(Weapon.name);

    public void SetHandleNode(WeaponUI_WeaponItemUI row) => m_ItemUi = row;

    public void HighlightGems() => m_ShowLight.Active = true;

    public bool InlaidWpnGem(int gemId)
    {
        if (!Weapons.SwapGem(m_CurOpPos, Weapon.name, gemId))
            return false;

        ShowChangedGems();
        Upgrades.PlayLevelUp(m_Slots[Weapons.SocketOfKind(Weapon.name, Tables.ItemData[gemId].showtype)].Node);
        return true;
    }

    public void UnInlaidGem(int position)
    {
        Weapons.UnInlaidWpn(position, Weapon.name);
        ShowChangedGems();
    }

    /// <summary>Opens the gem bag to fill a socket, at the kind that it holds if there is more of it.</summary>
    public void PickGem(int position)
    {
        m_CurOpPos = position;
        Panels.OpenPanel(Wndid.GemBagUI, Weapon.name);
        if (Panels.GetOpenPanelCompent<GemBagUI>(Wndid.GemBagUI) is not { } bag)
            return;

        bag.SetGemClickCallBack(InlaidWpnGem);
        if (Tables.ItemData.Get(Weapons.GetInlaidGemId(Weapon.name, position))?.showtype is { } kind
            && Managers.GetGemMgr().GetGemCountByType(kind) >= 1)
        {
            bag.FreshDetail(kind);
        }
    }

    protected override void InitNode()
    {
        m_Title.Tip = Weapon.sourceLanguage;
        m_Description.Tip = Weapon.detailTip;
        m_Showcase.Show(WeaponLook.Picture(Weapon), Step);
        m_Showcase.Glow.Show(EffectConstVal.QUALITY_BG, Step);
        m_Showcase.Picture.Color = Weapons.GetWeaponOpenState(Weapon) ? Color.White : ColorUtil.GetColor(ColorUtil.m_BlackColor);
        m_WeaponQua.Show(Weapon);

        ShowAttack();
        m_FireRate.Value = Tip.Format("{0:0.#}", WeaponSkillConfig.FireRate(Weapon, Step));
        m_SkillList.Show(Weapon);
        m_SkillName1.Tip = Weapon.skillTitle1;
        m_SkillName2.Tip = Weapon.skillTitle2;

        m_Confirm.OnClick(OnOpenRecycle);
        m_EquipBtn.OnClick(OnEquipBtn);
        m_CancleEquipBtn.OnClick(EquipAndClose);
        m_UnlockBtn.OnClick(UnlockAndClose);
        FreshBtnState();
        foreach (var (position, slot) in m_Slots.Index())
            slot.OnClick(() => OpenInlaidWpnSelectUi(position));
        FreshInlaidWeapon();
    }

    private void ShowAttack()
    {
        if (Weapons.IsOwned(Weapon.name))
        {
            // At a cap the next thing to buy is the step-up, which raises no level.
            double next = new GunUpgrades(Weapon).Next == GunUpgrade.StepUp
                ? Weapons.ShownAttack(Weapon.name, Weapons.GetWeaponLevel(Weapon.name), Step + 1)
                : Weapons.GetNextShowAtk(Weapon.name);
            m_Attack.Show(UiTools.FormateMoney(Weapons.GetWpnShowAtk(Weapon.name)), next > 0 ? UiTools.FormateMoney(next) : null);
        }
        else
        {
            double first = Weapons.ShownAttack(Weapon.name, Weapons.LevelWhenUnlocked(Weapon), Weapons.StepWhenUnlocked(Weapon));
            m_Attack.Show(UiTools.FormateMoney(first), null);
        }
    }

    private void FreshInlaidWeapon()
    {
        foreach (var (position, slot) in m_Slots.Index())
            InitGunNode(slot.Node, position);
    }

    private void ShowChangedGems()
    {
        FreshInlaidWeapon();
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void OpenInlaidWpnSelectUi(int position)
    {
        int gemId = Weapons.GetInlaidGemId(Weapon.name, position);
        if (Step <= position)
        {
            FloatingTip.Show(TipSlotOpensAt, WeaponLook.QualityName(position + 1));
        }
        else if (gemId > 0)
        {
            Panels.OpenPanel(Wndid.GemAddBubble);
            Panels.GetOpenPanelCompent<GemAddBubble>(Wndid.GemAddBubble)?.SetPos(m_Slots[position].Node.Position, position, gemId, this);
        }
        else
        {
            PickGem(position);
        }
    }

    private void OnEquipBtn()
    {
        if (Managers.GetWeaponCoreMgr().LosesCore(Weapon))
            ConfirmCommonUI.Ask(TipLosesCores, EquipAndClose);
        else
            EquipAndClose();
    }

    private void EquipAndClose()
    {
        if (m_ItemUi is null)
            return;

        m_ItemUi.OnEquip();
        TouchClose();
    }

    private void UnlockAndClose()
    {
        m_ItemUi?.OnUnlock();
        if (Weapons.IsOwned(Weapon.name))
            TouchClose();
    }

    private static void OnOpenRecycle() => Panels.OpenPanel(Wndid.WeaponGunQulityListUI);

    private void FreshBtnState()
    {
        m_CancleEquipBtn.Node.Active = Weapons.GetCurMainWeapon() == Weapon.name;
        bool owned = Weapons.IsOwned(Weapon.name);
        m_Sockets.Active = owned;
        m_EquipBtn.Node.Active = owned && !m_CancleEquipBtn.Node.Active;
        m_UnlockBtn.Node.Active = !owned;
        if (!owned && Upgrades.UnlockPrice(Weapon) is [var itemId, var amount])
            m_UnlockCost.ShowHeld((int)itemId, amount, color: null);
    }

    private void InitGunNode(Node slot, int position)
    {
        var open = slot.Child("addIcon");
        open.Active = Step > position;
        slot.Child("lock").Active = !open.Active;
        GemNode.ShowUnder(open, Weapons.GetInlaidGemId(Weapon.name, position));
        slot.Child("UpArrow").Active = Array.Exists(ItemTypeConstVal.GemType, kind => Weapons.SocketForKind(Weapon.name, kind) == position);
    }
}
