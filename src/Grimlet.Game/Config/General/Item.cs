namespace Grimlet.Game;

/// <summary>The catalogue of everything that can be owned, granted, paid or shown as a reward.</summary>
public sealed class Item : Table<int, ItemItem>;

/// <summary>One catalogue entry.</summary>
public sealed class ItemItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Internal name; weapon records, the wide weapon tables and the survivor table go by it.</summary>
    public string name { get; init; } = "";

    /// <summary>The kind, an ItemTypeConstVal value; it chooses the item strategy.</summary>
    public int showtype { get; init; }

    /// <summary>Seconds between two attacks.</summary>
    public float dtime { get; init; }

    /// <summary>Hits per attack, for the damage-per-second display.</summary>
    public float showParam { get; init; }

    /// <summary>Position in lists; unique within a weapon kind. The profile leaves out what has 0.</summary>
    public int showorder { get; init; }

    /// <summary>Untranslated name, and the general setting that lists a package's contents.</summary>
    public string gamename { get; init; } = "";

    /// <summary>The item's numbers: description values, a gem's effect, a random gem's drop group.</summary>
    public float[] itemParam { get; init; } = [];

    /// <summary>Sprite path of the main icon.</summary>
    public string image_grow { get; init; } = "";

    /// <summary>Sprite path of the icon on box, quest and slot-machine screens.</summary>
    public string image_icon { get; init; } = "";

    /// <summary>A skin's picture, or the icon on the fight's timed-item indicator.</summary>
    public string image_time { get; init; } = "";

    /// <summary>Unlock condition of a weapon or pet: type, parameters, target.</summary>
    public float[] opencondition { get; init; } = [];

    /// <summary>Condition and cost of a weapon's super stage.</summary>
    public float[] supercondition { get; init; } = [];

    /// <summary>A second weapon's attack interval once it has been raised.</summary>
    public float secDtime { get; init; }

    /// <summary>Quality: frame colours, and the column of GunsSub_data.</summary>
    public int qualevel { get; init; }

    /// <summary>Rank, shown as a letter or icon.</summary>
    public int ranklevel { get; init; }

    /// <summary>Highest level of a pet.</summary>
    public int morelv { get; init; }

    /// <summary>Level number shown on the turntable and result screens.</summary>
    public int lvParam { get; init; }

    /// <summary>Effect that flies with the item; for a trial weapon, its model's node.</summary>
    public string propEffect { get; init; } = "";

    public string openBoxImg { get; init; } = "";

    /// <summary>Picture of the closed box; for a skin, the hero model's node.</summary>
    public string closeBoxImg { get; init; } = "";

    /// <summary>Tip id of the name.</summary>
    public int sourceLanguage { get; init; }

    /// <summary>Tip id of the description, filled from itemParam.</summary>
    public int detailTip { get; init; }

    /// <summary>Two numbers for the weapon and pet information screens.</summary>
    public int[] weaponParams { get; init; } = [];

    public string skillIcon { get; init; } = "";
    public string skillIcon2 { get; init; } = "";
    public int skillTitle1 { get; init; }
    public int skillDec1 { get; init; }
    public int skillTitle2 { get; init; }
    public int skillDec2 { get; init; }

    /// <summary>Tip ids of skill descriptions; the first is shown.</summary>
    public int[] skillDec { get; init; } = [];

    public int mixSkillTitle { get; init; }
    public int mixSkillDec { get; init; }

    /// <summary>Levels added to a weapon taken over from an older save.</summary>
    public int for13BaseLv { get; init; }

    /// <summary>The step given to such a weapon.</summary>
    public int for13BaseQual { get; init; }

    /// <summary>Holding cap; negative for none. At the cap a grant turns into the replacement.</summary>
    public int maxnum { get; init; }

    /// <summary>Pairs of item id and amount that a capped grant gives instead.</summary>
    public int[] replacement { get; init; } = [];
}
