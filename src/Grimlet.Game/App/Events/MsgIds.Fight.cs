namespace Grimlet.Game;

public static partial class MsgIds
{
    /// <summary>Monster instance id, monster kind id, the Monster.</summary>
    public static readonly MsgId<int, int, Monster> MonsterDead = new(1001);

    /// <summary>Prop kind GameProp, the prop's node.</summary>
    public static readonly MsgId<GameProp, Node> GainProp = new(1008);

    /// <summary>Angle (-100 hides the arrow), text, FightTaskUiType.</summary>
    public static readonly MsgId<float, string, FightTaskUiType> PointArrowAngle = new(1020);

    /// <summary>Prop kind GameProp, the prop's node.</summary>
    public static readonly MsgId<GameProp, Node> CollectingProp = new(1025);

    /// <summary>Objective order index, FightTaskUiType.</summary>
    public static readonly MsgId<int, FightTaskUiType> CreateTaskIcon = new(1048);

    /// <summary>Objective order index (-1001 when an objective begins), FightTaskUiType.</summary>
    public static readonly MsgId<int, FightTaskUiType> TaskIconLight = new(1049);

    /// <summary>The new Monster.</summary>
    public static readonly MsgId<Monster> CreateMonster = new(1071);

    /// <summary>Monster kind id, the Monster.</summary>
    public static readonly MsgId<int, Monster> MonsterEnterTowerArea = new(1083);
}
