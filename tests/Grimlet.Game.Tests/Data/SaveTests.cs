using System.Globalization;
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class SaveTests
{
    [Theory]
    [InlineData("玩家 Ünï 🎯")]
    [InlineData(@"\u0041 \\u0041")]
    [InlineData("say \"hi\"\n\u0001\u2028")]
    public void Any_name_survives_a_restart_and_is_not_stored_in_the_clear(string name)
    {
        using var game = TestGame.Started();
        game.Data.GetBaseAttrMgr().Name = name;
        game.Restart();
        Assert.Equal(name, game.Data.GetBaseAttrMgr().Name);
        Assert.All(game.Data.GetBaseAttrMgr().GetDataStr(), character => Assert.InRange(character, ' ', '~'));
        Assert.DoesNotContain("renameTimes", File.ReadAllText(PathOf("attr")));
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("truncated")]
    [InlineData("random")]
    public void Damage_to_any_save_file_costs_that_file_only(string damage)
    {
        using var game = TestGame.AtPass(20);
        SaveAll(game);
        string[] files = [.. Directory.GetFiles(IoUtils.GetDocumentPath()).OrderBy(file => file.EndsWith("attr"))];
        Assert.Equal(22, files.Length);
        game.SetAmount(DIAMOND, 77);
        foreach (string file in files)
        {
            byte[] whole = File.ReadAllBytes(file);
            byte[] damaged = damage switch
            {
                "empty" => [],
                "truncated" => whole[..(whole.Length / 2)],
                _ => new Random(whole.Length).GetItems(Enumerable.Range(0, 256).Select(value => (byte)value).ToArray(), 300),
            };
            game.Relaunch();
            File.WriteAllBytes(file, damaged);
            game.Restart();

            Assert.Contains(file, Assert.Single(game.TakeErrors()));
            Assert.Equal(damaged, File.ReadAllBytes(file + ".bad"));
            Assert.Equal(file.EndsWith("attr") ? 0 : 77, game.Amount(DIAMOND));
        }
    }

    [Fact]
    public async Task At_no_moment_of_a_save_is_the_file_unreadable()
    {
        using var game = TestGame.Started();
        var watched = new SaveFile(IoUtils.GetDocumentPath(), "attr");

        // What another thread sees of the file is what a kill at that moment would leave.
        Task watcher = Task.Run(() =>
        {
            for (int look = 0; look < 3000; look++)
                GameJson.ToObject<AttrDTO>(watched.Read()!);
        });
        while (!watcher.IsCompleted)
            game.Data.GetBaseAttrMgr().RenameTimes++;
        await watcher;
    }

    [Fact]
    public void A_failed_write_keeps_the_old_file_and_is_tried_again()
    {
        using var game = TestGame.Started();
        BaseAttrMgr attributes = game.Data.GetBaseAttrMgr();
        var file = new SaveFile(IoUtils.GetDocumentPath(), "attr");
        attributes.Name = "Old";
        DirectoryInfo obstacle = Directory.CreateDirectory(PathOf("attr.new"));
        attributes.Name = "New";
        game.ExpectError("Could not write");
        Assert.Contains("Old", file.Read());

        obstacle.Delete();
        attributes.SaveData();
        Assert.Contains("New", file.Read());
    }

    [Fact]
    public void A_kill_keeps_what_was_saved_and_skips_the_last_steps_of_a_quit()
    {
        using var game = TestGame.AtHub();
        MiscMgr misc = game.Data.GetMiscMgr();
        game.SetAmount(DIAMOND, 77);
        double online = misc.FallBoxOnLineTime;
        game.Run(5f);
        game.Kill();
        game.Relaunch();
        game.WaitFor(Wndid.LogoPanel);
        Assert.Equal((77, online), (game.Amount(DIAMOND), game.Data.GetMiscMgr().FallBoxOnLineTime));
    }

    [Fact]
    public void A_second_game_on_the_same_folder_is_refused_until_the_first_ends()
    {
        using var game = TestGame.Started();
        using (new DataFolderLock(game.DataFolder))
            Assert.Contains("already running", Assert.Throws<DataFolderInUseException>(() => new DataFolderLock(game.DataFolder)).Message);
        new DataFolderLock(game.DataFolder).Dispose();
    }

    [Fact]
    public void Every_record_comes_back_from_disk_unchanged_and_a_wipe_starts_afresh()
    {
        using var game = TestGame.AtPass(30);
        Play(game);
        SaveAll(game);
        string[] before = Records(game);
        game.Data.ResetData();
        Assert.Equal(before, Records(game));

        game.Data.ClearData();
        game.Data.AfterInit(false);
        Assert.Equal((100001, 0), (game.Data.GetPassMgr().GetCurPassId(), game.Amount(GOLD)));
    }

    [Theory]
    [InlineData("de-DE")]
    [InlineData("tr-TR")]
    [InlineData("ja-JP")]
    public void The_system_culture_changes_no_result(string culture)
    {
        Assert.Equal(PlayedIn(CultureInfo.InvariantCulture), PlayedIn(new CultureInfo(culture)));

        static string[] PlayedIn(CultureInfo culture)
        {
            CultureInfo usual = CultureInfo.CurrentCulture;
            CultureInfo.CurrentCulture = culture;
            try
            {
                using var game = TestGame.AtPass(30, new DriveOptions { Content = ContentLibrary.Shipped.With() });
                Play(game);
                game.Restart(TimeSpan.FromDays(1));
                return [.. Records(game), game.Data.GetPassMgr().GetParamStr(Tables.SkillData[GameConstVal.SExSpeed], 1.005f)];
            }
            finally
            {
                CultureInfo.CurrentCulture = usual;
            }
        }
    }

    private static string PathOf(string file) => IoUtils.GetDocumentPath() + file;

    private static string[] Records(TestGame game) => [.. game.Data.ProgressManagers.Select(manager => manager.GetDataStr())];

    private static void SaveAll(TestGame game)
    {
        foreach (IDataMgr manager in game.Data.ProgressManagers.Append(game.Data.GetRemoteSaveMgr()))
            manager.SaveData();
    }

    private static void Play(TestGame game)
    {
        Inventory.AddItem(["7001", "1234.5", "7003", "5000", "900101", "3", "210001", "1", "90001", "8"], 0);
        game.Data.GetWeaponMgr().InlaidWpnGem(1, GameConstVal.WAK47, 900101);
        game.Data.GetPassMgr().GameSucess(100030, 0, 60);
    }
}
