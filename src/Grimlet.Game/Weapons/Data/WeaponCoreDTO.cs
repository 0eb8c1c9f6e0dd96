namespace Grimlet.Game;

/// <summary>The player's weapon cores.</summary>
public class WeaponCoreDTO
{
    /// <summary>By slot index; each holds a copy of its core's id and level.</summary>
    public Dictionary<string, CoreDTO> m_EquipCores = [];

    public Dictionary<string, CoreGroupDTO> m_AllCoreItems = [];
    public Dictionary<string, ItemDTO> m_ItemDTOs = [];

    /// <summary>The pause screen's switch for using player skills automatically.</summary>
    public int m_AutoPlayerSkill;
}

/// <summary>A group of up to three cores, by tag.</summary>
public class CoreGroupDTO
{
    public int m_Id;

    /// <summary>The sum of its cores' levels.</summary>
    public int m_Level;

    public Dictionary<string, CoreDTO> m_ItemMap = [];

    public void UpdateLevel() => m_Level = m_ItemMap.Values.Sum(core => core.level);
}

/// <summary>One core; level 0 is not obtained yet, id 0 an empty slot.</summary>
public class CoreDTO
{
    public int id;
    public int level;

    public CoreDTO()
    {
    }

    public CoreDTO(int id, int level)
    {
        this.id = id;
        this.level = level;
    }
}
