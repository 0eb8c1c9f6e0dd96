/*
 * Shows one candidate for a slot and lets the player equip it. InitOnceInfo fills what stays
 * fixed, while UpdateEquipState sets the buttons and runs again whenever the list hears that a
 * slot has changed. Tapping the equip button therefore refreshes this row through the broadcast in
 * Put, not by a direct call.
 */
namespace Grimlet.Game;

/// <summary>One core in the picker: equipped, ready to be, not activated, or of too high a rank.</summary>
public sealed class WeaponCoreEquipMsgUI_CoreItemUI : Widget
{
    private const int TipScore = 10161;
    private const int TipActivateFirst = 124529;
    private const int TipRankTooLow = 10121;

    [Bind] private CoreCell m_Core = null!;
    [Bind] private Text m_CoreName = null!, m_CoreEffect = null!, m_CoreScore = null!;
    [Bind] private Node m_Recommend = null!, m_YetFitOut = null!;
    [Bind] private Button m_CanFitOutBtn = null!, m_NoActivateBtn = null!, m_NoStatusBtn = null!;

    private CoreDTO m_CoreDto = null!;
    private int m_Slot;

    public void InitOnceInfo(CoreDTO coreDto, int equipPartIndex, bool isRecommend)
    {
        m_CoreDto = coreDto;
        m_Slot = equipPartIndex;
        m_Core.Show(coreDto);
        m_Recommend.Active = isRecommend;
        m_CoreName.Tip = coreDto.Config().name;
        m_CoreEffect.Value = coreDto.CurrentRow().EquipText();
        m_CoreScore.Value = Tip.Text(TipScore, coreDto.CurrentRow().score);
        m_CanFitOutBtn.OnClick(OnCanFitOutBtn);
        m_NoActivateBtn.OnClick(OnNoActivateBtn);
        m_NoStatusBtn.OnClick(OnNoStatusBtn);
        UpdateEquipState();
    }

    public void UpdateEquipState()
    {
        bool activated = m_CoreDto.IsActivated();
        // For a skill slot, a core worn in the other skill slot counts as equipped too, which
        // hides the equip button and keeps it from being worn twice.
        m_YetFitOut.Active = activated && (CoreRules.IdIn(m_Slot) == m_CoreDto.id || m_CoreDto.IsInOtherSkillSlot(m_Slot));
        m_CanFitOutBtn.Node.Active = activated && !m_YetFitOut.Active && m_CoreDto.IsUsable();
        m_NoActivateBtn.Node.Active = !activated;
        // Independent of the equipped mark: a worn core whose rank exceeds the current gun's shows
        // both.
        m_NoStatusBtn.Node.Active = activated && !m_CoreDto.IsUsable();
    }

    private void OnCanFitOutBtn()
    {
        // Put only changes the slot and broadcasts, so the save must follow it.
        CoreRules.Put(m_Slot, m_CoreDto);
        CoreRules.Cores.ChangeAndSaveData();
        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Equip_Weapon);
        Upgrades.Bounce(m_Core.Node);
    }

    private static void OnNoActivateBtn() => FloatingTip.Show(TipActivateFirst);

    private static void OnNoStatusBtn() => FloatingTip.Show(TipRankTooLow);
}
