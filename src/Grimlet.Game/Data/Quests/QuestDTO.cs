namespace Grimlet.Game;

/// <summary>The progress of all quests of one type.</summary>
public class QuestDTO
{
    public int type;
    public Dictionary<string, QuestItemDTO> questItemDTOMap = [];

    /// <summary>The moment of the last daily reset; 0 for never.</summary>
    public double lastMills;

    public QuestDTO()
    {
    }

    public QuestDTO(int type) => this.type = type;
}

/// <summary>The progress of one quest; the states are those of <see cref="QuestStateConstVal"/>.</summary>
public class QuestItemDTO
{
    public int id;
    public double cur;
    public int state;

    /// <summary>The bonus track: a second taking of the same reward.</summary>
    public int proState;

    /// <summary>The reward was not taken but given up, since its day had gone by.</summary>
    public bool missed;

    public QuestItemDTO()
    {
    }

    public QuestItemDTO(int questId, double cur)
    {
        id = questId;
        this.cur = cur;
    }
}
