namespace Grimlet.Game;

/// <summary>A pet in detail.</summary>
public sealed class WeaponPetMsgUI : CompanionDetail
{
    [Bind] private Node m_synthesisDes = null!;
    [Bind] private Text m_Description = null!;

    protected override int TopLevel => Weapon.morelv;

    /// <summary>Presents the pet as a prize to collect: how to get it, in place of its attack.</summary>
    public void ShowCollectState()
    {
        Attack.Node.Active = false;
        m_synthesisDes.Active = true;
    }

    protected override IEnumerable<string> SkillTexts() => Weapon.skillDec.Select(tip => Tip.Text(tip));

    protected override void InitNode()
    {
        base.InitNode();
        m_Description.Tip = Weapon.detailTip;
    }
}
