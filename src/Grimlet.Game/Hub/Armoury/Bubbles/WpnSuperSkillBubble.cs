/*
 * Describes the skill as it is at SuperStep, whatever the gun's own step; below that step the text
 * takes the not-reached colour and ends with the unlock note.
 */
namespace Grimlet.Game;

/// <summary>What a gun's super skill does at the last step.</summary>
public sealed class WpnSuperSkillBubble : WeaponSkillBubble
{
    private const int SuperStep = (int)WeaponMgr.WeaponQuality.Colours;

    [Bind] private Text m_desc1 = null!;

    protected override void Describe(ItemItem gun, int step)
    {
        Title.Tip = gun.skillTitle2;
        m_desc1.Color = LineColor(SuperStep, step);
        m_desc1.Value = WeaponSkillConfig.GetSuperSkillStrShowVal(Tip.Text(gun.skillDec2), gun.name, SuperStep)
            + (step < SuperStep ? UnlockNote(SuperStep) : "");
    }
}
