namespace Grimlet.Game;

/// <summary>The crates along the roads: quests of one type, whose condition tells the line and the level that earns them.</summary>
public static class LevelCrates
{
    public static IEnumerable<QuestItem> Of(int passType) =>
        Tables.QuestTypeMapData.GetValueOrDefault(QuestConst.TYPE_LEVEL_DETAIL, []).Where(crate => LineOf(crate) == passType);

    public static QuestItem? At(int passType, int serial) => Of(passType).FirstOrDefault(crate => (int)crate.condition[1] == serial);

    public static int LineOf(QuestItem crate) =>
        crate.condition[0] == FilterTypeConstVal.HARD_PASS_ID ? PassTypeConstVal.Hard : PassTypeConstVal.Normal;

    public static int? StateOf(QuestItem crate) => Managers.GetQuestMgr().GetQuestItemDTO(crate.quest_id)?.state;
}
