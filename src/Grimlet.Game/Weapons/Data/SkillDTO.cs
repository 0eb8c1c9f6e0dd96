namespace Grimlet.Game;

/// <summary>The player's talents.</summary>
public class SkillDTO
{
    public Dictionary<string, SkillItemDTO> itemMap = [];

    /// <summary>Upgrades bought.</summary>
    public int times;

    /// <summary>Older saves counted health levels as upgrades; true once that has been undone.</summary>
    public bool isRemoveHpTimes;
}

/// <summary>One talent; level 0 is not learned.</summary>
public class SkillItemDTO
{
    public string id = "";
    public int level;
    public int state;
    public int step;

    public SkillItemDTO()
    {
    }

    public SkillItemDTO(string id, int level, int state = WeaponStateConstVal.NONE)
    {
        this.id = id;
        this.level = level;
        this.state = state;
    }
}
