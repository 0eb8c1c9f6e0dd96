/*
 * Makes one authoring mistake at a time in the content and checks that the rule responsible
 * reports it in words that lead to the cause. The theories read a shipped file, change a piece of
 * text or one table cell, and lay the result over the shipped library by With. Check then runs a
 * single rule on that library with a fresh ContentReport and returns its faults. Two further tests
 * cover a mistake that must not cause a false report and a fault found in source code, for which a
 * small tree is written to disk.
 */
namespace Grimlet.Game.Tests;

/// <summary>What is easily forgotten, left over or mistyped when something is added by copying a neighbour.</summary>
public sealed class AddingCheckTests
{
    /// <summary>
    /// Named because several rows and a later test change this file; the paths are relative to the
    /// content folder.
    /// </summary>
    private const string Launchers = "templates/weapons/launchers.yaml";
    private const string MainGuns = "models/weapons/main-guns.yaml";
    private const string SecondWeapons = "models/weapons/second-weapons.yaml";

    /// <summary>
    /// A row gives the rule, the file, the text to replace, its replacement and a part of the
    /// expected fault. A leading line break ties a match to the start of a line, so that
    /// "\ngold1,2," finds the row and not a mention of it. Where the present number may change, the
    /// row avoids naming it: "count: " becomes "count: 9", which puts a 9 before whatever count is
    /// there, and "hunts 9" still matches.
    /// </summary>
    [Theory]
    [InlineData(typeof(GearRule), Launchers, "Prefabs/Weapon/weapon_bubble_s:", "Soap:", "Prefabs/Weapon/weapon_bubble_s: add it")]
    [InlineData(typeof(GearRule), Launchers, "BulletId: weapon_bubble\n", "BulletId: weapon_rpg\n", "weapon_rpg deals its damage as")]
    [InlineData(typeof(GearRule), Launchers, "BubbleGun:\n    BulletId: weapon_bubble\n", "RocketGun:\n", "is weapon_rpg")]
    [InlineData(typeof(GearRule), MainGuns, "\nweapon_bubble_s:", "\nsoap:", "with the model weapon_bubble_s")]
    [InlineData(typeof(GearRule), SecondWeapons, "\nweapon_destroyer_1:", "\nsoap:", "the model weapon_destroyer_1")]
    [InlineData(typeof(GearRule), "sprites/armoury.yaml", " bubble: {", " soap: {", "WeaponSkill/weapon_bubble: add it")]
    [InlineData(typeof(GearRule), "tables/Tips/gun-skills.csv", "that slow monsters", "that slow monsters by {0}", "in WeaponSkillConfig")]
    [InlineData(typeof(GearRule), "tables/Item/guns.csv", "121060,121061", "0,121061", "skillTitle1 is empty")]
    [InlineData(typeof(GearRule), "templates/hub/gear.yaml", "pet/Dog:", "pet/Cat:", "MainUI/pet/Dog: add it")]
    [InlineData(typeof(NamesInTablesRule), "tables/Shop/shop.csv", "Shop/gold1", "Shop/gold_1", "itemIcon names UI/Icon/Shop/gold_1")]
    [InlineData(typeof(NamesInTablesRule), "tables/Scene/chapters.csv", "Music/Street", "Music/Road", "bgmName names Music/Road")]
    [InlineData(typeof(NamesInTablesRule), "tables/Effect/shop.csv", "Shop/GoldGlitter", "Shop/Gliter", "path names Shop/Gliter{0}")]
    [InlineData(typeof(NamesInTablesRule), "tables/Drop/fights.csv", "|AtkProp|", "|AtkPorp|", "prop names AtkPorp")]
    [InlineData(typeof(NamesInTablesRule), "tables/Item/pickups.csv", "power_garbage", "garbage", "no sprite SpriteAtlas/FightUi/garbage")]
    [InlineData(typeof(KindsInTablesRule), "tables/Shop/shop.csv", "\ngold1,2,", "\ngold1,9,", "type is 9, which ChargeShowTypeConstVal")]
    [InlineData(typeof(KindsInTablesRule), "tables/FightBuff/buffs.csv", ",1012,", ",9999,", "BuffType is 9999")]
    [InlineData(typeof(KindsInTablesRule), "tables/HD_SevenDaysReward/quests.csv", ",8|1,", ",88|1,", "condition is 88")]
    [InlineData(typeof(SettingsInCodeRule), "tables/GeneralConfig/offers.csv", "FirstPurchaseLimit,99", "FirstPurchaseLimit,x", "x")]
    [InlineData(typeof(PoolNamesRule), "templates/weapons/rifles.yaml", "BulletName: bullet_mg_s", "BulletName: mg", "BulletConfig does")]
    [InlineData(typeof(PoolNamesRule), "templates/pets/gunners.yaml", ": UAV_hit,", ": UAV_hurt,", "EffectName names UAV_hurt")]
    [InlineData(typeof(EverythingIsUsedRule), "templates/app/frame.yaml", "UI/Bubble:", "UI/Hello:", "Settings.cs opens the panel Hello")]
    [InlineData(typeof(EverythingIsUsedRule), "kept.yaml", "\nJournalUI:", "\nHello:", "nothing opens the panel JournalUI")]
    [InlineData(typeof(LevelRule), "templates/levels/passes/ashford.yaml", "[2001], count: ", "[2001], count: 9", "hunts 9")]
    [InlineData(typeof(LevelRule), "templates/levels/passes/halcyon.yaml", "  turn: 180\n", "", "same view as pass 100047")]
    [InlineData(typeof(PlacementRule), "templates/levels/passes/ashford.yaml", "turn: 90", "turn: 270", "in the scenery of map_street")]
    [InlineData(typeof(PlacementRule), "templates/levels/elements.yaml", "[[0, 4.5], [4.5, 0]", "[[0, 4.5], [4, 4]", "in the scenery of map_dock")]
    [InlineData(typeof(MapPocketRule), "models/maps/blackwater.yaml", "street_lamp 3.4,3.6", "street_lamp 3.6,4", "caught at a post in map_dock")]
    [InlineData(typeof(IntroductionsRule), "tables/Wave/meridian-night.csv", "50101,1|1,1005,", "50101,1|1,1008,", "pass 41 introduces it")]
    [InlineData(typeof(ProductKeysRule), "tables/Lottery_data/draws.csv", "lottery.299.", "lottery.298.", "does not sell")]
    [InlineData(typeof(ProductKeysRule), "tables/GeneralConfig/packages.csv", "Scout Kit,,7004", "Scout Kit,,7001", "differ from those delivered")]
    [InlineData(typeof(ActivityRule), "tables/Activity/activities.csv", "PassReward,2026-01-01|", "PassReward,", "pairs of a start")]
    [InlineData(typeof(EvilOriginRule), "tables/GeneralConfig/evil-origin.csv", "EvilSwitchDay,5", "EvilSwitchDay,7", "never begins")]
    [InlineData(typeof(EvilOriginRule), "tables/EvilOriginFakePlayerGroup/balance.csv", "\n7,", "\n777,", "level 7 has no rivals")]
    [InlineData(typeof(ChestsRule), "tables/Drop/chests.csv", "200002,7008", "200002,7016", "cannot show item 7016")]
    [InlineData(typeof(NamesInTablesRule), "tables/MainUIIcon/entries.csv", "\nRank,", "\nRanks,", "no entry Ranks")]
    [InlineData(typeof(SettingsInCodeRule), "tables/GeneralConfig/lotteries.csv", "2200-01-01", "2200-02-30", "a day that does not exist")]
    [InlineData(typeof(EvilOriginRule), "tables/GeneralConfig/evil-origin.csv", "2025|12|29", "2025|13|29", "a day that exists")]
    [InlineData(typeof(ItemCatalogueRule), "tables/GeneralConfig/weapons.csv", "DefaultSkin,90049", "DefaultSkin,1001", "the id of a skin")]
    [InlineData(typeof(MonsterRule), "tables/Monster/horde.csv", "Monster/1002", "Monster/1001", "the template of monster 1001")]
    [InlineData(typeof(LevelRule), "tables/Pass/normal.csv", ",10701|", ",10601|", "in the waveID of pass 100006")]
    public void An_authoring_mistake_is_reported(Type rule, string file, string right, string wrong, string reason)
    {
        // The old text must be present, or Replace would change nothing and the failure would seem
        // to be the rule's. When content is reworded, this points to the row that has to follow.
        string text = ContentLibrary.Shipped.ReadText(file);
        Assert.Contains(right, text);

        // One matching fault is enough, since a single mistake may well lead to others. Replace
        // changes all occurrences, so a short text can alter more than one place.
        Assert.Contains(Check(rule, ContentLibrary.Shipped.With((file, text.Replace(right, wrong)))), fault => fault.Contains(reason));
    }

    /// <summary>As above, for a cell whose present value is a matter of taste: it is named by its row and column.</summary>
    [Theory]
    [InlineData(typeof(EmptyCellRule), "Shop/shop", "gold2", "price", "", "price is empty")]
    [InlineData(typeof(EmptyCellRule), "Drop/fights", "110002", "rate", "5000|3000", "rate has 2 entries, but prop has 3")]
    [InlineData(typeof(EmptyCellRule), "Drop/fights", "500001", "rate", "2500|5000", "rate has 2 entries, but prop has 3")]
    [InlineData(typeof(NegativeNumbersRule), "Shop/shop", "gold2", "price", "-48", "price is -48")]
    [InlineData(typeof(NegativeNumbersRule), "Quest/level-crates", "4003", "award", "7008|-6", "award is 7008|-6")]
    [InlineData(typeof(LevelRule), "Wave/ashford", "10101", "enemyNum", "0", "wave 10101 has no monsters")]
    [InlineData(typeof(LevelRule), "Wave/night-freight", "51504", "enemyNum", "2", "repeat their entrance")]
    [InlineData(typeof(LevelRule), "Wave/meridian", "11604", "InCamDelay", "", "could appear on top of the hero")]
    [InlineData(typeof(LevelRule), "Wave/meridian", "11102", "InCamDelay", "", "could appear on top of the hero")]
    [InlineData(typeof(SleepersRule), "Wave/dominate", "80111", "enemyID", "1005|1004", "monster 1005 asleep out of sight")]
    [InlineData(typeof(EvilOriginRule), "EvilOriginRankReward/ranks", "5", "endRank", "48", "rank 49 of the group")]
    [InlineData(typeof(EvilOriginRule), "EvilOriginRankReward/ranks", "16", "endRank", "5001", "pays who has not fought")]
    [InlineData(typeof(ConditionsRule), "MainUIIcon/entries", "SevenDay", "condition", "31|1", "one of the types of")]
    [InlineData(typeof(ConditionsRule), "MainUIIcon/entries", "Rank", "condition", "3", "lacks what it waits for")]
    [InlineData(typeof(ConditionsRule), "Item/guns", "1002", "opencondition", "3|60", "there is no pass 100061")]
    [InlineData(typeof(WeaponProgressionRule), "Item/guns", "1019", "qualevel", "3", "less attack than a gun before it")]
    [InlineData(typeof(SettingsInCodeRule), "GeneralConfig/weapons", "MaxWpnLv", "contents", "5", "write a point")]
    [InlineData(typeof(MonsterRule), "Monster/horde", "1", "baseHp", "0", "must be above 0")]
    [InlineData(typeof(OfferRewardsRule), "MoneyBagTask/tiers", "1", "moneyBagReward", "7099|15", "'7099|15' is no reward")]
    public void A_mistake_in_a_cell_is_reported(Type rule, string table, string key, string column, string wrong, string reason)
    {
        // The table is given as folder and file without the ending, so "Shop/shop" becomes
        // tables/Shop/shop.csv.
        string file = $"tables/{table}.csv";
        string[] lines = ContentLibrary.Shipped.ReadText(file).Split('\n');
        // The header is the first line that is not a comment, and the column is found in it by
        // name, so columns may be moved without touching the rows above. A name that is not there
        // gives -1, and the assignment below then throws.
        int position = Array.IndexOf(Array.Find(lines, line => !line.StartsWith('#'))!.Split(','), column);
        // The comma belongs to the key: without it "1" would also find a row that starts with 10
        // or 16. Of several rows with the same key the first is taken.
        int row = Array.FindIndex(lines, line => line.StartsWith(key + ","));
        // The split knows nothing of quotes, so a row chosen for this test must have no comma
        // inside a cell up to the column, or the wrong cell would be changed.
        string[] cells = lines[row].Split(',');
        // For gold2 and price this turns only the price into -48; the other cells and rows go back
        // as they were, so the fault can come from nothing else.
        cells[position] = wrong;
        lines[row] = string.Join(',', cells);

        Assert.Contains(Check(rule, ContentLibrary.Shipped.With((file, string.Join('\n', lines)))), fault => fault.Contains(reason));
    }

    /// <summary>
    /// Guards against a misleading second fault: a component with an unknown field is still in use,
    /// and calling it unused would send the author to the wrong place.
    /// </summary>
    [Fact]
    public void A_mistyped_field_does_not_make_its_component_look_unused()
    {
        // The field goes in directly below the component's name, indented by four spaces like its
        // other fields, so the YAML stays well formed and only the name Typo is unknown.
        string text = ContentLibrary.Shipped.ReadText(Launchers).Replace("BubbleGun:", "BubbleGun:\n    Typo: 1");
        Assert.Empty(Check(typeof(EverythingIsUsedRule), ContentLibrary.Shipped.With((Launchers, text))));
    }

    /// <summary>
    /// The rule reads source code as well as content, which the in-memory change of a file used
    /// above does not cover, so this test writes both to a temporary folder.
    /// </summary>
    [Fact]
    public void Opening_a_panel_without_settings_is_reported_where_it_happens()
    {
        var root = Directory.CreateTempSubdirectory("grimlet");
        try
        {
            // src and content lie side by side under the root, as the rule looks for the code next
            // to the content folder and names files relative to their common parent.
            string code = root.CreateSubdirectory("src/Grimlet.Game").FullName;
            // The comment on the first line pushes the call to the second, so the 2 in the
            // expected fault proves that lines are counted from 1 and that the place of the call
            // is meant.
            File.WriteAllText(Path.Combine(code, "Greeter.cs"), "// Hello\nPanels.OpenPanel(Wndid.DialogUI);");
            // The content folder stays empty: the rule has to manage without any template or
            // table.
            var content = new ContentLibrary(root.CreateSubdirectory("content").FullName);

            // Exactly one fault is allowed here, unlike in the theories, so the same call must not
            // be reported twice.
            string fault = Assert.Single(Check(typeof(PanelsRule), content));
            Assert.StartsWith("src/Grimlet.Game/Greeter.cs:2: this opens DialogUI, which has no row in Wndid.Settings.cs", fault);
        }
        finally
        {
            // In a finally block, so the folder goes away even when an assertion throws.
            root.Delete(recursive: true);
        }
    }

    /// <summary>
    /// The rule comes as a Type because attribute arguments can hold typeof but no instance. It
    /// must implement ICheckRule and have a public constructor without parameters.
    /// </summary>
    private static IReadOnlyList<string> Check(Type rule, ContentLibrary content)
    {
        var report = new ContentReport();
        // The rule is created inside Try as well, so its constructor runs under the same handling
        // as the check itself. Only this one rule runs, so faults that other rules would find in
        // the changed content do not show up.
        report.Try(() => ((ICheckRule)Activator.CreateInstance(rule)!).Check(content, report));
        return report.Faults;
    }
}
