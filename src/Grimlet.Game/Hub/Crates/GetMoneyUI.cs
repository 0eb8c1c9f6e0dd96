/*
 * Does its whole work in Init: it fills the picture, amount and level text from the quest's
 * tables, then claims the quest at once. A successful claim keeps the panel up for a configured
 * delay, a refused one closes it. The button only closes and has no part in the claim.
 */
namespace Grimlet.Game;

/// <summary>Pays the quest that is its argument out of an open crate, and closes by itself.</summary>
public sealed class GetMoneyUI : BaseUi
{
    private const int TipRewardForLevel = 3047;

    [Bind] private Image m_airdropicon = null!, m_CmIcon = null!;
    [Bind] private Node m_Airdropiconbg = null!;
    [Bind] private Text m_Tips = null!, m_CmNum = null!;
    [Bind] private Button m_Btn1 = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // An argument of another type, or a record whose quest is not in the table, closes the
        // panel before anything is claimed.
        if (arg is not QuestItemDTO record || Tables.QuestData.Get(record.id) is not { } quest)
        {
            TouchClose();
            return;
        }

        var award = Tables.ItemData[(int)quest.award[0]];
        // Weapons are shown without the icon and number of the amount.
        m_CmIcon.Node.Active = m_CmNum.Node.Active = !ItemTypeConstVal.isWeapon(award.showtype);
        m_CmIcon.SetSprite(award.image_grow);
        m_CmNum.Value = UiTools.FormateMoney(quest.award[1]);
        m_Tips.Value = Tip.Text(TipRewardForLevel, quest.condition[1]);
        m_airdropicon.SetSprite(quest.awardOpen);
        if (Managers.GetQuestMgr().ReceiveQuest(record.id, 1, BehaviorTypeConstVal.OPT_LEVEL_DETAIL, m_Airdropiconbg.Position))
            After(GeneralSetting.Float(GeneralConfigConstVal.OPEN_BOX_DELAY_SECOND), TouchClose);
        else
            TouchClose();
    }

    protected override void InitOnceInfo() => m_Btn1.OnClick(TouchClose);
}
