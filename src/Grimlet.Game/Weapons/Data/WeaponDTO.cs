namespace Grimlet.Game;

/// <summary>The player's main guns, second weapons and pets, all by item name. An empty name means none.</summary>
public class WeaponDTO
{
    private const int MostPetSlots = 2;

    public string curMainWeapon = GeneralSetting.Text(GeneralConfigConstVal.DEFAULT_WEAPON);
    public Dictionary<string, WeaponItemDTO> weaponMap = [];
    public string curSubWeapon = "";

    /// <summary>The single pet of older saves; moved into <see cref="curEquipPet"/> at start.</summary>
    public string curPet = "";

    /// <summary>One entry for each pet slot.</summary>
    public List<string> curEquipPet = [];

    public int MaxEquipPetCount = 1;
    public Dictionary<string, ItemDTO> chipMap = [];

    /// <summary>The gun whose level <see cref="endWeapon"/> inherited, until the weapon list has shown that.</summary>
    public string? startWeapon;

    public string? endWeapon;

    /// <summary>Camp time, in seconds, of the last offer of a free second weapon.</summary>
    public double FreeSecondWpnTime;

    public string FreeSecondWpnName = "";
    public int FreeSecondQuality;
    public string m_TrialWeaponName = "";
    public string m_TrialSecondWeaponName = "";

    /// <summary>The pet slots, with those that items add.</summary>
    public int GetMaxEquipPetCount()
    {
        int slots = MaxEquipPetCount + (int)Math.Ceiling(Inventory.GetItem(SpecialItemIdConstVal.ROBOTS_LIMIT));
        if (Inventory.GetItem(SpecialItemIdConstVal.LUCK_CAT) >= 0.5)
        {
            slots++;
            MaxEquipPetCount = Math.Max(MaxEquipPetCount, MostPetSlots);
        }

        return Math.Min(slots, MostPetSlots);
    }

    public void SetMaxEquipPetCount(int maxEquipCount) => MaxEquipPetCount = maxEquipCount;
}

/// <summary>The progress of one gun, second weapon or pet.</summary>
public class WeaponItemDTO
{
    public const int StepNeverSet = -1;

    public string id = "";
    public int level;

    /// <summary>From <see cref="WeaponStateConstVal"/>.</summary>
    public int state;

    public int startLv;

    /// <summary>1 once a gun has been raised to its super form.</summary>
    public int qualityLv;

    public int step = StepNeverSet;

    /// <summary>Gem item ids by slot position.</summary>
    public OrderedDictionary<string, int> InlaidGem = [];

    public WeaponItemDTO()
    {
    }

    public WeaponItemDTO(string id, int level)
    {
        this.id = id;
        this.level = level;
        startLv = -1;
    }
}
