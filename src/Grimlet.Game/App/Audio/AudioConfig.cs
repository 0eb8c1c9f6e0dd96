/*
 * Supplies the paths and loudness factors for AudioSourceController, which appends a name to Root
 * and looks up the sound there. For effects and the main gun it then looks that sound up in
 * AudioScale by its bare clip name and multiplies the factor by the caller's. Paths therefore
 * carry their folder, while AudioScale keys do not.
 */
namespace Grimlet.Game;

/// <summary>The names of the clips that code plays, relative to <see cref="Root"/>, and their volume factors.</summary>
public static class AudioConfig
{
    /// <summary>
    /// Ends in a slash because Load joins by plain concatenation: "Music/Hub" becomes
    /// "Sounds/Music/Hub".
    /// </summary>
    public const string Root = "Sounds/";

    public const string Weapon_Traps_Close = "TrySounds/weapon_traps_1";
    public const string Weapon_Traps_Destroy = "TrySounds/weapon_traps_2";
    public const string Maniac_1 = "TrySounds/Maniac_1";
    public const string Maniac_2 = "TrySounds/Maniac_2";
    /// <summary>
    /// Played with a caller's scale of 0.5, the clip DeathWalker_1 starts at 6 * 0.5 = 3, since its
    /// AudioScale entry is 6.
    /// </summary>
    public const string Deadth_1 = "TrySounds/DeathWalker_1";
    public const string Deadth_2 = "TrySounds/DeathWalker_2";
    public const string Ihgrenade = "TrySounds/weapon_hgrenade";
    public const string IceIhgrenade = "TrySounds/weapon_icegrenade";
    public const string DestroyerIhgrenade = "TrySounds/weapon_destroyer";
    public const string BossWanning = "TrySounds/Wanning";
    public const string FemaleBeHitted = "TrySounds/FemaleBeHitted";
    public const string Shield = "TrySounds/Shield";
    public const string Gold = "TrySounds/Gold";
    public const string Fight_Result = "fight_result";
    /// <summary>
    /// PlayReardClip picks this one for GOLD and Box for VEX.
    /// </summary>
    public const string Coin_Box = "coin_box";
    public const string Box = "box";
    public const string CampUp = "campUp";
    public const string CampbuildClip = "campbuild";
    public const string Camp_Guid_Cheer = "camp_guid_cheer";
    public const string Equip_Weapon = "equip_weapon";
    public const string Main_Click = "main_click";
    public const string ThunderLord1 = "TrySounds/ThunderLord1";
    public const string ThunderLord2 = "TrySounds/ThunderLord2";
    public const string HeroFalls = "Hero/Fall";
    /// <summary>
    /// PlayBgMusic doesn't consult AudioScale, so an entry there wouldn't change music; only the
    /// caller's factor and the music setting do.
    /// </summary>
    public const string HubMusic = "Music/Hub";
    public const string CampMusic = "Music/Camp";
    public const string BossMusic = "Music/Boss";

    public const float PetFireAudioScale = 0.15f;
    public const float MainWpnFireAudioScale = 1;
    public const float SupportAudioScale = 1;
    public const float GoldAudioScale = 1;

    /// <summary>The destroyer grenade's blast plays one of these at random.</summary>
    public static readonly IReadOnlyList<string> DestroyAudios =
    [
        "TrySounds/weapon_destroyer_1",
        "TrySounds/weapon_destroyer_2",
        "TrySounds/weapon_destroyer_3",
        "TrySounds/weapon_destroyer_4",
    ];

    /// <summary>Factors for every start of a clip, by its own name; 1 for any other clip.</summary>
    public static readonly IReadOnlyDictionary<string, float> AudioScale = new Dictionary<string, float>(StringComparer.OrdinalIgnoreCase)
    {
        ["DeathWalker_1"] = 6,
        ["DeathWalker_2"] = 8,
        ["DeathWalker_3"] = 1,
    };
}
