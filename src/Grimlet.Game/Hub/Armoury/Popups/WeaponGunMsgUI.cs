/*
 * Shows a gun and lets the player equip it and manage its gems. WeaponPopup supplies the gun,
 * while the opener hands over its list row through SetHandleNode, and equipping runs through that
 * row. A tap on a slot leads to a tip, the gem's bubble or the gem bag, depending on the slot's
 * state. Gem changes go to Weapons first; then the slots are redrawn and UIFresh tells the other
 * screens.
 */
namespace Grimlet.Game;

/// <summary>One owned gun in detail: its attack, its skills and its gem slots, and the button that equips it.</summary>
public sealed class WeaponGunMsgUI : WeaponPopup
{
    private const int TipSlotOpensAt = 5421;
    private const int TipLosesCores = 10179;

    [Bind] private WeaponStage m_Showcase = null!;
    [Bind] private RankBadge m_WeaponQua = null!;
    [Bind] private BeforeAfter m_Attack = null!;
    [Bind] private GunSkillIcons m_SkillList = null!;
    [Bind] private Text m_Title = null!, m_Description = null!, m_FireRate = null!, m_SkillName1 = null!, m_SkillName2 = null!, m_LeftBehind = null!;
    [Bind("Gun")] private Button[] m_Slots = [];
    [Bind] private Button m_EquipBtn = null!, m_CancleEquipBtn = null!, m_Confirm = null!;
    [Bind] private Node m_ShowLight = null!;

    /// <summary>
    /// Stays null until SetHandleNode is called, and until then the equip buttons do nothing.
    /// </summary>
    private WeaponUI_WeaponItemUI? m_ItemUi;
    /// <summary>
    /// The empty slot for which the gem bag was last opened. InlaidWpnGem gets just a gem's id from
    /// the bag and takes the position from here.
    /// </summary>
    private int m_CurOpPos;

    private int Step => Weapons.GetWeaponStepMinZero(Weapon.name);

    public void SetHandleNode(WeaponUI_WeaponItemUI row) => m_ItemUi = row;

    public void HighlightGems() => m_ShowLight.Active = true;

    /// <summary>
    /// Serves as the gem bag's callback. False means that Weapons refused the gem, and then nothing
    /// is redrawn or broadcast.
    /// </summary>
    public bool InlaidWpnGem(int gemId)
    {
        if (!Weapons.InlaidWpnGem(m_CurOpPos, Weapon.name, gemId))
            return false;

        ShowChangedGems();
        Upgrades.PlayLevelUp(m_Slots[m_CurOpPos].Node);
        return true;
    }

    /// <summary>
    /// Takes its position from the caller, because m_CurOpPos is not set when a filled slot is
    /// tapped.
    /// </summary>
    public void UnInlaidGem(int position)
    {
        Weapons.UnInlaidWpn(position, Weapon.name);
        ShowChangedGems();
    }

    protected override void InitNode()
    {
        m_Title.Tip = Weapon.sourceLanguage;
        m_Description.Tip = Weapon.detailTip;
        m_Showcase.Show(WeaponLook.Picture(Weapon), Step);
        m_Showcase.Glow.Show(EffectConstVal.QUALITY_BG, Step);
        // A gun that is not open yet is tinted dark.
        m_Showcase.Picture.Color = Weapons.GetWeaponOpenState(Weapon) ? Color.White : ColorUtil.GetColor(ColorUtil.m_BlackColor);
        m_WeaponQua.Show(Weapon);

        double next = Weapons.GetNextShowAtk(Weapon.name);
        // A next attack of zero or less counts as none, so null is passed and no gain is promised.
        m_Attack.Show(UiTools.FormateMoney(Weapons.GetWpnShowAtk(Weapon.name)), next > 0 ? UiTools.FormateMoney(next) : null);
        m_FireRate.Value = Tip.Format("{0:0.#}", WeaponSkillConfig.FireRate(Weapon, Step));
        m_SkillList.Show(Weapon);
        m_SkillName1.Tip = Weapon.skillTitle1;
        m_SkillName2.Tip = Weapon.skillTitle2;

        m_Confirm.OnClick(OnOpenRecycle);
        m_EquipBtn.OnClick(OnEquipBtn);
        m_CancleEquipBtn.OnClick(EquipAndClose);
        FreshBtnState();
        // Each pass has its own position variable, so every handler keeps the index of its own
        // slot.
        foreach (var (position, slot) in m_Slots.Index())
            slot.OnClick(() => OpenInlaidWpnSelectUi(position));
        FreshInlaidWeapon();
    }

    private void FreshInlaidWeapon()
    {
        foreach (var (position, slot) in m_Slots.Index())
            InitGunNode(slot.Node, position);

        string? leftBehind = GemBagUI.GemsElsewhere(Weapon.name);
        // Gems in other guns matter here only while this gun has a free socket to take them.
        m_LeftBehind.Node.Active = leftBehind is not null && Weapons.HasFreeSocket(Weapon.name);
        m_LeftBehind.Value = leftBehind ?? "";
    }

    private void ShowChangedGems()
    {
        FreshInlaidWeapon();
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void OpenInlaidWpnSelectUi(int position)
    {
        int gemId = Weapons.GetInlaidGemId(Weapon.name, position);
        // Slots open by step: at step 2, positions 0 and 1 are open, and a tap on position 2 names
        // quality 3 as the one that opens it. This test comes first, so a locked slot never
        // reaches the bubble or the bag.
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
            // Must be set before the bag can call back, or the gem would go into the slot chosen
            // earlier.
            m_CurOpPos = position;
            Panels.OpenPanel(Wndid.GemBagUI, Weapon.name);
            Panels.GetOpenPanelCompent<GemBagUI>(Wndid.GemBagUI)?.SetGemClickCallBack(InlaidWpnGem);
        }
    }

    private void OnEquipBtn()
    {
        // When the change of guns would lose a core, the player is asked first, and EquipAndClose
        // runs on confirmation.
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

    private static void OnOpenRecycle() => Panels.OpenPanel(Wndid.WeaponGunQulityListUI);

    private void FreshBtnState()
    {
        // Exactly one of the two buttons shows, depending on whether this gun is the current one.
        m_CancleEquipBtn.Node.Active = Weapons.GetCurMainWeapon() == Weapon.name;
        m_EquipBtn.Node.Active = !m_CancleEquipBtn.Node.Active;
    }

    private void InitGunNode(Node slot, int position)
    {
        var open = slot.Child("addIcon");
        // The same rule as in OpenInlaidWpnSelectUi; change both together, or a slot would look
        // open and still refuse the tap.
        open.Active = Step > position;
        slot.Child("lock").Active = !open.Active;
        int gemId = Weapons.GetInlaidGemId(Weapon.name, position);
        GemNode.ShowUnder(open, gemId);
        // The arrow invites a tap where it would help: the slot is open and empty, and a gem for
        // this gun is at hand.
        slot.Child("UpArrow").Active = open.Active && gemId <= 0 && Weapons.HasGemFor(Weapon.name);
    }
}
