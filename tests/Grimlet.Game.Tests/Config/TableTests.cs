/*
 * Pins down how CSV text becomes typed tables, and how tables are indexed, formatted and checked.
 * Small literal files go either straight to TableCsv.Read or through Catalog, which lays them over
 * an empty library so that shipped rows cannot interfere; the round trip and the rule cases start
 * from ContentLibrary.Shipped instead. A broken file throws a ContentException with its line,
 * while the checks carry on and collect their faults in a ContentReport.
 */
using System.Globalization;

namespace Grimlet.Game.Tests;

public class TableTests
{
    private static TableCatalog Catalog(params (string Path, string Text)[] files) =>
        ContentLibrary.Empty.With([.. files.Select(file => ($"tables/{file.Path}", file.Text))]).Catalog<TableCatalog>();

    [Fact]
    public void Files_with_different_columns_merge_into_one_sorted_table()
    {
        // The first file holds a comment, a blank line, spaces around a cell and a CRLF end. In
        // the second, doubled quotes stand for one quote, and the backslash and n inside the cell
        // become a line break.
        var tasks = Catalog(
            ("CampTasks/a.csv", "# Late ones\nid,reward,taskCondition\n\n30, 7001|5 ,14|1.5|2\r\n"),
            ("CampTasks/b.csv", "id,type,kind\n4,\"one, \"\"two\"\"\\nthree\"\n")).Get<CampTasks>();

        Assert.Equal([4, 30], tasks.items.Select(task => task.id));
        Assert.Equal("one, \"two\"\nthree", tasks[4].type);
        // Row 4 comes from the file without a reward column, so its list is empty rather than
        // null.
        Assert.Empty(tasks[4].reward);
        Assert.Equal(["7001", "5"], tasks[30].reward);
        Assert.Equal([14, 1.5f, 2], tasks[30].Column<float[]>("taskCondition")!);
        Assert.Null(tasks[30].Column<float[]>("TaskCondition"));
        Assert.Equal(new SourceLocation("tables/CampTasks/a.csv", 4), tasks[30].Source);
        Assert.Null(tasks.Get(5));
    }

    [Theory]
    [InlineData("de-DE")]
    [InlineData("tr-TR")]
    [InlineData("ja-JP")]
    public void Keys_and_numbers_read_alike_in_every_culture(string culture)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        try
        {
            var settings = TableCsv.Read<GeneralConfig>("settings", "id,content\nitem,1\nItem,2.5\n_x,3\nZ,4\n");
            Assert.Equal(["Item", "Z", "_x", "item"], settings.items.Select(row => row.id));
            Assert.Equal(2.5, settings["Item"].Double());
            Assert.Null(settings.Get("ITEM"));
            // As a double, 0.1 + 0.2 is 0.30000000000000004, so the tip has to round, and it keeps
            // the point even under de-DE.
            Assert.Equal("0.3 and 1.5", Tip.Format("{0} and {1}", 0.1 + 0.2, 1.5f));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    /// <summary>
    /// The language's plural rule picks the form: zero is plural in German but singular in French,
    /// and Russian takes the first form for 21, the second for 104 and the third for 12.
    /// </summary>
    [Theory]
    [InlineData("en", "{0} {0:day|days}: {1}", 1, "1 day: 1.5")]
    [InlineData("de", "{0} {0:Tag|Tage}: {1:0.##}", 0, "0 Tage: 1,5")]
    [InlineData("fr", "{0} {0:jour|jours} : {1}", 0, "0 jour : 1,5")]
    [InlineData("ru", "{0} {0:день|дня|дней}", 21, "21 день")]
    [InlineData("ru", "{0} {0:день|дня|дней}", 104, "104 дня")]
    [InlineData("ru", "{0} {0:день|дня|дней}", 12, "12 дней")]
    public void A_text_is_filled_in_the_manner_of_its_language(string language, string text, int count, string expected) =>
        Assert.Equal(expected, string.Format(new Wording(language), text, count, 1.5));

    [Theory]
    [InlineData("id,colour\n", 1, "no column \"colour\"")]
    [InlineData("kind,id\n", 1, "starting with the key")]
    [InlineData("id,kind\n1,2\n# note\n2,2.5\n", 4, "kind: \"2.5\" is not a whole number")]
    [InlineData("id,taskCondition\n1,3||4\n", 2, "taskCondition: \"\" is not a number")]
    [InlineData("id,type\n1,well, well\n", 2, "quote a cell")]
    [InlineData("id,type\n1,ok\n2,\"never closed\n", 3, "must be quoted")]
    public void A_broken_file_names_its_line_and_the_mend(string text, int line, string reason)
    {
        var error = Assert.Throws<ContentException>(() => TableCsv.Read<CampTasks>("tasks.csv", text));
        Assert.Equal(new SourceLocation("tasks.csv", line), error.Location);
        Assert.Contains(reason, error.Reason);
    }

    [Fact]
    public void The_check_finds_repeated_keys_and_stray_folders()
    {
        var report = new ContentReport();
        Catalog(
            ("Tips/a.csv", "id\n1\n"),
            ("Tips/b.csv", "id\n2\n1\n"),
            ("Tipps/a.csv", "id\n"),
            ("RobotLottery_prizeLv/a.csv", "lotteryType\n1\n1\n")).Check(report);

        Assert.Collection(
            report.Faults,
            fault => Assert.StartsWith("content/tables/Tips/b.csv:3", fault),
            fault => Assert.StartsWith("content/tables/Tipps/a.csv", fault));
    }

    [Fact]
    public void Every_shipped_table_survives_being_written_and_read_back()
    {
        foreach (var type in TableCatalog.TableTypes)
        {
            var table = ContentLibrary.Shipped.Catalog<TableCatalog>().Get(type);
            var copy = TableCsv.Read(type, [("copy", TableCsv.Write(table))]);
            Assert.Equal(table.Records.Select(row => row.ToString()), copy.Records.Select(row => row.ToString()));
        }
    }

    [Fact]
    public void Indexes_give_chapter_ends_unlock_order_and_camp_levels()
    {
        var data = new GameDatas(Catalog(
            ("GeneralConfig/a.csv", "id,content,contents\nInitPassId,100\nCampMaxContainsNum1,,5|10|10|20|20|40\n"),
            ("Pass/a.csv", "id,sceneID,passType\n101,1,1\n102,1,1\n103,2,1\n104,2,1\n301,7,3\n501,1,5\n502,1,5\n"),
            ("Item/a.csv", "id,showtype,showorder,opencondition\n1,1,1,3|8\n2,2,1,3|8\n3,15,1,3|8\n4,1,2,3|7\n5,1,3,13\n")));

        // The list holds the last pass of each scene: 102 ends scene 1 and 104 ends scene 2.
        Assert.Equal([102, 104], data.PassStep);
        Assert.Empty(data.HardPassStep);
        Assert.Equal((501, 502), (data.m_MinHardId, data.m_MaxHardId));
        // Item 4 opens at 7, ahead of the three that open at 8. Item 5 has a condition of another
        // type, 13, and stays out.
        Assert.Equal([4, 3, 2, 1], data.OpenOrderGun[FilterTypeConstVal.PASS_ID].Values.Select(weapon => weapon.id));
        // The setting works as the ranges 5 to 10, 10 to 20 and 20 to 40 with the lower end
        // included, so 10 is already level 2. Counts outside are clamped: 3 gives level 1 and 40
        // gives level 3.
        Assert.Equal([1, 1, 2, 3, 3], new[] { 3, 5, 10, 39, 40 }.Select(data.GetCampLevel));
    }

    /// <summary>
    /// In the Tips cases the number in the reason is what the row's own text takes: one for "Claim
    /// {0}", none for "Reach a level".
    /// </summary>
    [Theory]
    [InlineData(typeof(TableReferenceRule), "Dialogue", "id,dialogues\n999999,987654", "dialogues names 987654")]
    [InlineData(typeof(TableReferenceRule), "CampSkill", "level,costNum\n9,7007", "incomplete")]
    [InlineData(typeof(TipsInCodeRule), "Tips", "id,txtcontent\n3036,Claim {0}", "takes 1 values")]
    [InlineData(typeof(TipsInCodeRule), "Tips", "id,txtcontent\n3021,Reach a level", "takes 0 values")]
    [InlineData(typeof(TipsInCodeRule), "Tips", "id,txtcontent\n5803,{0} {1} {x}", "no placeholder")]
    [InlineData(typeof(SettingsInCodeRule), "GeneralConfig", "id,content\nCampWorkerDur,1.5", "a whole number")]
    [InlineData(typeof(TranslationRule), "GeneralConfig", "id,contents\nLanguageList,English|en|Lato", "cannot choose the language zh")]
    [InlineData(typeof(CampRule), "GeneralConfig", "id,contents\nCampWorkerRewardWeight,1|2|3", "sum to 1000")]
    [InlineData(typeof(CampGuideRule), "CampStep", "id,condition,dialogue\n1,0,3001", "two dialogues")]
    [InlineData(typeof(WeaponProgressionRule), "Quest", "quest_id,type,condition,award\n4999,4,3|7,7002|1", "hides weapon_laser")]
    public void A_rule_points_at_the_wrong_row(Type rule, string table, string rows, string reason)
    {
        // The file's name sorts first, so its row wins over a shipped one of the same key.
        string file = $"tables/{table}/0.csv";
        // The rule is created by reflection, so a rule listed above needs a public constructor
        // without parameters.
        var report = new ContentReport();
        ((ICheckRule)Activator.CreateInstance(rule)!).Check(ContentLibrary.Shipped.With((file, rows)), report);
        Assert.Contains(report.Faults, fault => fault.StartsWith($"content/{file}:2") && fault.Contains(reason));
    }
}
