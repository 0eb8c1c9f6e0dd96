/*
 * Sets up pictures of the talent wheel and of the weapon cores with their popups. Talents and
 * Cores are factories that return a shot whose action prepares the data, enters the hub, shows the
 * skill page and follows a list of taps. Talent shots get their levels from Learn, while core
 * shots change the groups held by CoreRules.Cores and then go through ShowCores. Data is written
 * before the page is shown, so that the page is built from it.
 */
namespace Grimlet.Tools;

/// <summary>The wheel of talents, and the cores with their popups.</summary>
public sealed class SkillShots : IPanelShots
{
    private const int CoresOpenPass = 30;
    private const int TopCoreLevel = 10;
    private const int PlayerExperience = 40_000;

    public IEnumerable<PanelShot> Shots() =>
    [
        Talents("-talents"),
        Talents("-tip", "skill_item5") with { Sheet = "TipBox" },
        Talents("-health", "HpSlot") with { Sheet = "TipBox" },
        new(Wndid.SkillUpUI, game =>
        {
            Learn(game);
            // This popup is opened directly with a table row as its argument, so it needs neither
            // the hub nor the skill page.
            game.Open(Wndid.SkillUpUI, game.Tables.SkillData[GameConstVal.SExCrit]);
            game.Run(1f);
        }),
        Cores(Wndid.SkillUI + "-cores"),
        Cores(Wndid.SkillUI + "-exclusive", "CoreSwitchBtn"),
        Cores(Wndid.SkillUI + "-summary", "PropertyBtn") with { Sheet = "PropertyNode" },
        new(Wndid.SkillUI + "-mastered", game =>
        {
            foreach (var group in game.Tables.WeaponCoreGroup.items.Select(row => CoreRules.Cores.GetCoreGroupDTOById(row.id)!))
            {
                foreach (var core in group.m_ItemMap.Values)
                    core.level = TopCoreLevel;
                // The group's own level is worked out again after its cores have changed; without
                // this it would still reflect the old ones.
                group.UpdateLevel();
            }

            ShowCores(game, "weapon_tornado", "PropertyBtn");
        }) { Sheet = "PropertyNode" },
        Cores(Wndid.SkillUI + "-rules", "CoreQualitItemUI2/AllLevel") with { Sheet = "TotalNode" },
        Cores(Wndid.WeaponCoreMsgUI + "-detail", "CoreQualitItemUI2/Core3"),
        Cores(Wndid.WeaponCoreMsgUI + "-levels", "CoreQualitItemUI2/Core3", "EffectDesc") with { Sheet = "CoreEffectDesc" },
        Cores(Wndid.WeaponCoreEquipMsgUI, "EquipCoreItem1"),
        Cores(Wndid.CoreUp_UI, "CoreQualitItemUI2/Core3", "UpgradeBtn"),
    ];

    private static PanelShot Talents(string state, params string[] taps) => new(Wndid.SkillUI + state, game =>
    {
        Learn(game);
        game.EnterQuietHub();
        game.ShowPage(Wndid.SkillUI);
        game.TapThrough(taps);
    });

    private static PanelShot Cores(string name, params string[] taps) => new(name, game =>
    {
        // Each entry is group, kind and level: (1, 1, 2) puts the core of kind 1 in group 1 at
        // level 2. Groups 1 and 2 come twice, with different kinds, to give a mix of partly raised
        // groups.
        foreach (var (groupId, kind, level) in new[] { (1, 0, 6), (1, 1, 2), (2, 0, 3), (2, 2, 4), (4, 0, 1) })
        {
            var group = CoreRules.Cores.GetCoreGroupDTOById(groupId)!;
            group.CoreOfKind(kind)!.level = level;
            group.UpdateLevel();
        }

        game.Grant(SpecialItemIdConstVal.COREID_4, 1);
        game.Grant(SpecialItemIdConstVal.SPARID_1, 12);
        ShowCores(game, "weapon_elecgun", taps);
    });

    private static void ShowCores(GameDriver game, string gun, params string[] taps)
    {
        // The pass is reached and the gun chosen before the hub is entered, since the cores tab
        // must be open to the player and shows the current gun.
        game.ReachPass(CoresOpenPass);
        game.Data.GetWeaponMgr().SetCurMainWeapon(gun);
        game.EnterQuietHub();
        game.ShowPage(Wndid.SkillUI);
        // The taps passed in come after the two shared ones, so "PropertyBtn" becomes CoreTab,
        // AutoBtn, PropertyBtn. They can therefore name only what is visible once AutoBtn has been
        // tapped.
        game.TapThrough(["CoreTab", "AutoBtn", .. taps]);
    }

    private static void Learn(GameDriver game)
    {
        var skills = game.Data.GetSkillMgr();
        game.Grant(SpecialItemIdConstVal.EXP, PlayerExperience);
        // Each pair is a place on the wheel and a level. The place is turned into a skill id
        // through the location table, so the levels stay with the places if the ids change.
        foreach (var (location, level) in new[] { (1, 17), (2, 3), (4, 10), (5, 12), (7, 1), (8, 24) })
        {
            var skill = game.Tables.SkillLocationMapData[location];
            skills.SetSkillLevel(skill.id, level);
            // CalStep gets the table row and not the level, so the level is stored before it is
            // called.
            skills.SetSkillStep(skill.id, skills.CalStep(skill));
        }

        skills.GetData().times = 9;
        skills.ResetHpLevel(0);
    }
}
