/*
 * Writes one line per step, coloured by how the gun's step compares with it.
 */
namespace Grimlet.Game;

/// <summary>What a gun's normal skill does at each of the steps 1 to 4.</summary>
public sealed class WpnNormalSkillBubble : WeaponSkillBubble
{
    private const string OutgrownColor = "ui_text_dim/0.65";

    [Bind("desc")] private Text[] m_Lines = [];

    protected override void Describe(ItemItem gun, int step)
    {
        Title.Tip = gun.skillTitle1;
        foreach (var (index, line) in m_Lines.Index())
        {
            int lineStep = index + 1;
            bool outgrown = step > lineStep && lineStep < m_Lines.Length;
            line.Color = outgrown ? ColorUtil.GetColor(OutgrownColor) : LineColor(lineStep, step);
            line.Outline &= !outgrown;
            line.Value = WeaponSkillConfig.GetNormalSkillStrShowVal(Tip.Text(gun.skillDec1), gun.name, lineStep)
                + (lineStep == step + 1 ? UnlockNote(lineStep) : "");
        }
    }
}
