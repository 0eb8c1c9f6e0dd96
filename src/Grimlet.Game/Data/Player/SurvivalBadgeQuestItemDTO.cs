namespace Grimlet.Game;

/// <summary>Progress on one season-pass milestone, with the state of its free and of its paid reward.</summary>
public sealed class SurvivalBadgeQuestItemDTO
{
    public int id;
    public double cur;
    public int state = QuestStateConstVal.UNFINISH;
    public int proState = QuestStateConstVal.UNFINISH;
}
