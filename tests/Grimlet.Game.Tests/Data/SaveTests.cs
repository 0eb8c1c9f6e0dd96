/*
 * Checks that progress outlives restarts, kills, damaged files, lost server replies, reinstalls
 * and wipes. A typical test brings a game to a known state, ends it, changes the files in the
 * document folder and restarts, then compares amounts or the text from Belongings. Files must be
 * changed while the game is down, because a running game may write over them. SaveFile reads and
 * writes records in their stored form, while Spoil works on the raw bytes. Three sources can bring
 * progress back: the record itself, the copy on the device and the server, so many tests first
 * shut out those they are not about.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class SaveTests
{
    private const int Gem = 900101;
    private const int RandomGem = 910003;

    /// <summary>
    /// The names hold letters outside ASCII, text that merely looks like an escape and must not
    /// turn into an A, and quotes with control characters.
    /// </summary>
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
        // The record's text has to stay within printable ASCII, whatever the name holds. In the
        // file itself not even a member's name may be legible.
        Assert.All(game.Data.GetBaseAttrMgr().GetDataStr(), character => Assert.InRange(character, ' ', '~'));
        Assert.DoesNotContain("renameTimes", File.ReadAllText(PathOf("attr")));
    }

    /// <summary>
    /// The file is read right after the focus goes, without a step between, so a save left for the
    /// next frame would fail here. Five seconds of play should be noted as about 5000, hence the
    /// range.
    /// </summary>
    [Fact]
    public void What_the_game_notes_as_its_window_is_left_is_saved_at_once_since_no_frame_follows()
    {
        using var game = TestGame.Started();
        game.Run(5f);
        game.World.SetFocus(false);
        string saved = new SaveFile(IoUtils.GetDocumentPath(), "misc").Read()!;
        Assert.InRange(GameJson.ToRecord<MiscDTO>(saved).fallBoxOnLineTime, 4000, 6000);
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("truncated")]
    [InlineData("random")]
    [InlineData("deleted")]
    [InlineData("one letter")]
    public void Damage_to_any_one_save_file_loses_nothing(string damage)
    {
        // SaveAll makes the managers write their records, so that there is a file for each to
        // damage. The count below guards the loop's reach: a new record changes it and has to be
        // added on purpose.
        using var game = OnlineWithProgress();
        SaveAll(game);
        game.Step();
        string[] files = Directory.GetFiles(IoUtils.GetDocumentPath());
        Assert.Equal(23, files.Length);
        foreach (string file in files)
        {
            // Newer than the server's copy.
            game.Grant(DIAMOND, 1);
            string before = Belongings(game);
            game.Kill();
            // Damage comes after the kill, or the running game could save over it.
            Spoil(file, damage);
            game.Restart();
            game.Run(1f);
            Assert.Equal(before, Belongings(game));

            // A missing file is no error, and neither is a damaged copy while the records are
            // whole. In the other cases exactly one error must name the file.
            bool isReported = damage != "deleted" && !file.EndsWith(SaveFolder.CopyName);
            Assert.Equal(isReported ? 1 : 0, game.TakeErrors().Count(error => error.Contains(file)));
            // The second start shows that the recovered state was itself written back and not just
            // held in memory.
            game.Restart();
            game.Run(1f);
            Assert.Equal(before, Belongings(game));
        }

        string last = Belongings(game);
        // With the device's files gone, the server alone can bring the belongings back.
        game.Reinstall();
        game.SkipLogo();
        game.Run(2f);
        game.Restart();
        game.Run(2f);
        Assert.Equal(last, Belongings(game));
    }

    /// <summary>
    /// Just attr goes back to 777 diamonds, while the rest of the folder still stems from the time
    /// with 5. The start must take the restored file as it is and not overrule it with something
    /// newer.
    /// </summary>
    [Fact]
    public void A_file_that_was_put_back_from_a_backup_counts()
    {
        using var game = TestGame.AtHub();
        game.SetAmount(DIAMOND, 777);
        game.Step();
        string backup = Path.Combine(game.DataFolder, "backup");
        File.Copy(PathOf("attr"), backup);
        game.SetAmount(DIAMOND, 5);
        game.Step();
        game.Kill();

        File.Copy(backup, PathOf("attr"), overwrite: true);
        game.Restart();
        Assert.Equal(777, game.Amount(DIAMOND));
    }

    /// <summary>
    /// There is no assertion on amounts: the test passes if the start a day later, the hub and a
    /// fight all run without failing.
    /// </summary>
    [Theory]
    [InlineData("skill")]
    [InlineData("weapon")]
    [InlineData("weaponcore")]
    [InlineData("quest")]
    [InlineData("sevenDaysRewardata")]
    public void Numbers_that_no_game_could_reach_keep_nobody_from_playing(string name)
    {
        using var game = OnlineWithProgress();
        // The server is down and the copy deleted further on, since either could replace the
        // altered record with a sound one and the numbers would never be met.
        game.Server.Switch(ServerMode.Down);
        foreach (string number in (string[])["2000000000", "-2000000000"])
        {
            SaveAll(game);
            game.Step();
            game.Kill();
            File.Delete(PathOf(SaveFolder.CopyName));
            var file = new SaveFile(IoUtils.GetDocumentPath(), name);
            // The pattern takes a number that directly follows a colon, so a member like
            // "num":12.5 becomes "num":2000000000. Keys in quotes and numbers inside arrays keep
            // their values and the record stays readable.
            file.Write(Regex.Replace(file.Read()!, "(?<=:)-?[0-9][0-9.E+]*", number));
            game.Restart(TimeSpan.FromDays(1));
            game.EnterHub();
            game.EnterFight(100003);
            game.Run(1f);
        }
    }

    /// <summary>
    /// The danger is that the empty progress of the fresh install is uploaded over the real one.
    /// The reinstalled game gets its account first and then goes through four starts whose replies
    /// are lost, before two good ones must bring back pass 5.
    /// </summary>
    [Fact]
    public void A_first_days_progress_comes_back_after_a_reinstall_however_many_answers_are_lost()
    {
        using var game = TestGame.AtPass(5);
        game.Server.Switch(ServerMode.Up);
        StartTwice();
        game.Reinstall();
        game.SkipLogo();
        game.RunUntil(() => game.Data.GetRemoteSaveMgr().HasAccount);
        game.Server.Switch(ServerMode.LosesReplies);
        StartTwice();
        StartTwice();
        game.Server.Switch(ServerMode.Up);
        StartTwice();
        Assert.Equal(5, game.Data.GetPassMgr().GetPassSerial());

        void StartTwice()
        {
            for (int start = 0; start < 2; start++)
            {
                game.Restart();
                game.Run(1f);
            }
        }
    }

    /// <summary>
    /// The purchase is made on a fresh install that cannot yet reach the older progress. When the
    /// server answers again, both have to be merged: the old amount plus the purchase, the old
    /// level, and a single purchase counted.
    /// </summary>
    [Fact]
    public void What_is_bought_after_a_reinstall_stays_once_the_older_copy_of_the_server_arrives()
    {
        using var game = OnlineWithProgress();
        var (vex, level) = (game.Amount(VEX), game.Data.GetBaseAttrMgr().GetLevel());
        game.Server.Switch(ServerMode.Down);
        game.Reinstall();
        game.SkipLogo();
        // The gain is measured, not taken as 1750, so the final sum holds even if the purchase
        // gives more.
        double bought = game.Gain(VEX, () => game.Buy("vex.4999.7005.1750"));
        Assert.True(bought >= 1750);

        game.Server.Switch(ServerMode.Up);
        for (int start = 0; start < 2; start++)
        {
            game.Restart();
            game.Run(2f);
        }

        Assert.Equal((vex + bought, level), (game.Amount(VEX), game.Data.GetBaseAttrMgr().GetLevel()));
        Assert.Equal(1, game.Data.GetMiscMgr().SumPurchaseTimes);
    }

    /// <summary>
    /// Copy and attr are gone and no server can be reached, so the amount has to come from the
    /// upload as the device remembers it. The 1 granted after that upload is lost, which is why the
    /// older amount is expected.
    /// </summary>
    [Fact]
    public void Without_a_copy_and_offline_what_is_lost_comes_back_from_the_last_upload()
    {
        using var game = OnlineWithProgress();
        double uploaded = game.Amount(EXP);
        game.Platform.Options.Offline = true;
        game.Server.Switch(ServerMode.Down);
        game.Grant(EXP, 1);
        game.Kill();
        Array.ForEach([SaveFolder.CopyName, "attr"], file => File.Delete(PathOf(file)));
        game.Restart();
        game.TakeErrors();
        // The first half of the pair makes sure that the uploaded amount is above zero; otherwise
        // an empty start would pass too.
        Assert.Equal((true, uploaded), (uploaded > 0, game.Amount(EXP)));
    }

    /// <summary>
    /// Both amounts grow by 1 after the upload. What sits in a surviving file keeps its 1, and what
    /// was in a lost file falls back to the server's amount. Losing attr thus costs the diamond but
    /// not the gem, and losing gem the reverse.
    /// </summary>
    [Theory]
    [InlineData("empty", 1, 1, "remoteSave")]
    [InlineData("deleted", 1, 1, "remoteSave")]
    [InlineData("empty", 0, 1, "attr")]
    [InlineData("deleted", 0, 1, "attr", "remoteSave")]
    [InlineData("deleted", 1, 0, "gem", "remoteSave")]
    public void Without_a_copy_on_the_device_the_server_makes_good_what_is_lost_and_nothing_else(
        string damage, int keptDiamonds, int keptGems, params string[] files)
    {
        using var game = OnlineWithProgress();
        var uploaded = (game.Amount(DIAMOND), game.Amount(Gem));
        game.Grant(DIAMOND, 1);
        game.Grant(Gem, 1);
        game.Kill();
        Array.ForEach([SaveFolder.CopyName, .. files], file => Spoil(PathOf(file), damage));

        for (int start = 0; start < 2; start++)
        {
            game.Restart();
            game.Run(1f);
            game.TakeErrors();
        }

        Assert.Equal((uploaded.Item1 + keptDiamonds, uploaded.Item2 + keptGems), (game.Amount(DIAMOND), game.Amount(Gem)));
    }

    [Fact]
    public void A_save_of_an_earlier_build_keeps_its_level_though_levels_have_become_dearer()
    {
        using var game = TestGame.Started();
        game.Kill();
        // The folder is emptied so that no record of the game just started mixes with the earlier
        // save. Each member of the resource is named after a save file and holds its record.
        Directory.Delete(IoUtils.GetDocumentPath(), recursive: true);
        using var earlier = typeof(SaveTests).Assembly.GetManifestResourceStream("earlier-save.json")!;
        foreach (var (name, record) in JsonNode.Parse(earlier)!.AsObject())
            new SaveFile(IoUtils.GetDocumentPath(), name).Write(record!.ToJsonString());

        // The second start shows that carrying over the earlier level is not repeated on a save
        // already carried over.
        for (int start = 0; start < 2; start++)
        {
            game.Restart();
            game.EnterQuietHub();
            Assert.Equal("level 56 pass 100057 4321 gold, weapon_ak47 at 56", string.Join(' ', [
                $"level {game.Data.GetBaseAttrMgr().GetLevel()} pass {game.Data.GetPassMgr().GetCurPassId()} {game.Amount(GOLD)} gold,",
                $"{game.Data.GetWeaponMgr().GetCurMainWeapon()} at {game.Data.GetWeaponMgr().GetWeaponLevel("weapon_ak47")}",
            ]));
        }
    }

    /// <summary>
    /// The edits below reach into nested members without asking whether they exist. The settled
    /// camp, the gem and the owed item have to come first, since they fill the lists and maps being
    /// edited.
    /// </summary>
    [Fact]
    public void Absurd_numbers_and_unknown_names_neither_hold_up_the_start_nor_break_the_hub_or_a_fight()
    {
        using var game = TestGame.AtPass(20);
        game.SettleCamp(3);
        game.EnterQuietHub();
        game.Grant(Gem, 1);
        Owed.Add(new ItemDTO(RandomGem, 1, 0));
        SaveAll(game);
        game.Kill();
        Change("attr", attributes =>
        {
            attributes["level"] = int.MaxValue;
            attributes["energy"] = int.MinValue;
            attributes["owed"]![0]!["items"]![0]!["num"] = 1e9;
        });
        Change("npc", camp =>
        {
            camp["leftAdHeart"] = 3e8;
            foreach (var survivor in camp["npcMap"]!.AsObject())
                survivor.Value!["num"] = 2e9;
            var drops = camp["npcRedHeartList"]!.AsArray();
            drops[0]!["dropHeartNum"] = int.MaxValue;
            drops[1]!["dropRes"]![$"{RED_HEART}"] = int.MaxValue;
            drops[2]!["npcId"] = "nobody";
            camp["npcQuestList"]![0]!["npcId"] = "nobody";
        });
        Change("weapon", weapons =>
        {
            weapons["curMainWeapon"] = "unknown";
            // Maximum and minimum alternate over the weapons, so that both overflow and negative
            // levels are met in a single start.
            foreach (var (index, weapon) in weapons["weaponMap"]!.AsObject().Index())
            {
                int absurd = index % 2 == 0 ? int.MaxValue : int.MinValue;
                (weapon.Value!["level"], weapon.Value["step"]) = (absurd, absurd);
            }
        });
        Change("misc", misc =>
        {
            var activities = misc["activityMap"]!.AsObject();
            // Two kinds of mismatch: an activity under a key the game does not know, and a known
            // key whose entry carries a different id.
            activities["Unknown"] = new JsonObject { ["id"] = "Unknown", ["startTime"] = 1 };
            activities[GameConstVal.DailyGift]!["id"] = "Misspelt";
            misc["curSkin"] = 3;
            misc["curFastLv"] = 99;
            misc["lastFreshGemBuy"] = 9e15;
            misc["clock"]!["latest"] = "NaN";
        });

        Change("pass", passes => passes["curHardPassId"] = 0);
        Change("gem", gems => gems["UnInlaidGems"]![$"{ItemTypeConstVal.GEM1}"]!["UnInlaidGems"]![$"{Gem}"] = 2e9);

        game.Restart();
        game.EnterQuietHub();
        game.Open(Wndid.WeaponPanel);
        game.WaitFor(Wndid.MoneyBagUI);
        game.PressBack();
        game.TapThrough("SubWeaponTab", "PetTab", "TabCombat");
        // The save claims 2e9 gems of one kind. The list for display has to show plenty and yet be
        // bounded, or building it would hold up the panel.
        Assert.InRange(game.Data.GetGemMgr().GenerateGemShowInfo(ItemTypeConstVal.GEM1).Count(), 100, 100_000);
        game.EnterCamp();
        game.EnterFight(100020);
        game.Run(1f);
        Assert.True(game.Hero.IsAlive());

        // Must run while the game is down. It goes through SaveFile for reading and writing, so
        // the changed record is well stored and just its contents are absurd.
        static void Change(string name, Action<JsonNode> change)
        {
            var file = new SaveFile(IoUtils.GetDocumentPath(), name);
            var record = JsonNode.Parse(file.Read()!)!;
            change(record);
            file.Write(record.ToJsonString());
        }
    }

    /// <summary>
    /// After a wipe a damaged file must not set off a recovery of the old progress from the copy or
    /// the server. The last case spoils record and copy together, which leaves the server as the
    /// remaining temptation.
    /// </summary>
    [Theory]
    [InlineData("attr")]
    [InlineData("gem")]
    [InlineData("attr", SaveFolder.CopyName)]
    public void After_a_wipe_no_copy_brings_the_old_progress_back(params string[] damaged)
    {
        using var game = OnlineWithProgress();
        game.App.ClearData();
        game.Run(1f);
        game.Kill();
        // A wipe may leave some of these files unwritten, and Spoil fails on a file that is not
        // there.
        foreach (string path in damaged.Select(PathOf).Where(File.Exists))
            Spoil(path, "empty");

        for (int start = 0; start < 2; start++)
        {
            game.Restart();
            game.Run(1f);
            game.TakeErrors();
            Assert.Equal((0, 0, 1), (game.Amount(DIAMOND), game.Amount(Gem), game.Data.GetBaseAttrMgr().GetLevel()));
        }
    }

    /// <summary>
    /// Diamonds and gems lie in different files but change in the same frame. If the journal cannot
    /// be written, nothing of the frame counts and 100 and 0 remain. Once the journal is written, a
    /// failure at attr or gem is made up for at the next start, giving 40 and 1.
    /// </summary>
    [Theory]
    [InlineData(SaveFolder.JournalName, 100, 0)]
    [InlineData("attr", 40, 1)]
    [InlineData("gem", 40, 1)]
    public void What_changes_in_one_frame_is_saved_whole_or_not_at_all(string killedAt, double diamonds, double gems)
    {
        using var game = TestGame.AtHub();
        game.SetAmount(DIAMOND, 100);
        game.Step();
        // A save first goes to a file ending in .new. A folder of that name makes this write fail,
        // which stops the save at the chosen file.
        var obstacle = Directory.CreateDirectory(PathOf(killedAt + ".new"));
        game.SetAmount(DIAMOND, 40);
        game.Grant(Gem, 1);
        game.Step();
        game.Kill();
        game.ExpectError("Could not write");

        obstacle.Delete();
        game.Restart();
        Assert.Equal((diamonds, gems), (game.Amount(DIAMOND), game.Amount(Gem)));
    }

    [Fact]
    public void A_save_that_another_program_holds_for_a_moment_is_waited_for()
    {
        using var game = TestGame.AtHub();
        game.SetAmount(DIAMOND, 77);
        game.Kill();
        // FileShare.None shuts out other openers for 300 ms. That the release has completed after
        // the restart proves the start waited instead of treating the save as lost.
        var scanner = new FileStream(PathOf("attr"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var release = Task.Delay(300).ContinueWith(_ => scanner.Dispose());
        game.Restart();
        Assert.True(release.IsCompleted);
        Assert.Equal(77, game.Amount(DIAMOND));
    }

    /// <summary>
    /// Objects, arrays and members already null are set to null; plain values stay. Two starts and
    /// the hub have to get through without failing, the second on what the first made of the nulls.
    /// </summary>
    [Fact]
    public void A_null_in_any_record_counts_as_its_default()
    {
        using var game = TestGame.AtPass(30);
        Play(game);
        SaveAll(game);
        game.Kill();
        foreach (string path in Directory.GetFiles(IoUtils.GetDocumentPath()).Where(path => !path.EndsWith(SaveFolder.CopyName)))
        {
            var file = new SaveFile(IoUtils.GetDocumentPath(), Path.GetFileName(path));
            var record = (JsonObject)JsonNode.Parse(file.Read()!)!;
            // The names are collected into a list first, because the record must not change while
            // it is being enumerated.
            foreach (string member in record.Where(member => member.Value is not JsonValue).Select(member => member.Key).ToList())
                record[member] = null;
            file.Write(record.ToJsonString());
        }

        game.Restart();
        game.EnterQuietHub();
        game.Restart();
    }

    /// <summary>
    /// One manager's record is replaced by one it cannot work with. The error must name that
    /// manager, and the diamonds owed must still be paid, which shows that the others went on
    /// loading.
    /// </summary>
    [Fact]
    public void A_record_that_cannot_be_used_holds_up_nothing_else()
    {
        using var game = TestGame.AtHub();
        game.Data.GetRobotLotteryMgr().SaveData();
        Owed.Add(new ItemDTO(DIAMOND, 77, 0));
        game.Step();
        game.Kill();
        new SaveFile(IoUtils.GetDocumentPath(), "robotlotterydata").Write("""{"m_LotteryMap":{}}""");
        game.Restart();
        game.ExpectError(nameof(RobotLotteryMgr));
        Assert.Equal(77, game.Amount(DIAMOND));
    }

    [Fact]
    public void No_frame_waits_for_the_disk_but_the_end_of_the_game_does()
    {
        using var game = TestGame.Started(new DriveOptions { RealTime = true });
        var slowDisk = new ManualResetEventSlim();
        // This write blocks the disk worker ahead of the saves that follow. Nothing releases it
        // until the steps are done, so a frame that waited for the disk would hang here.
        game.World.Get<DiskWorker>().Write("slow", slowDisk.Wait);
        game.SetAmount(DIAMOND, 77);
        game.Step(3);
        Assert.False(slowDisk.IsSet);
        // The restart ends the old game, which has to wait out this delay and then write the 77
        // diamonds still queued behind it.
        Task.Delay(100).ContinueWith(_ => slowDisk.Set());
        game.Restart();
        Assert.Equal(77, game.Amount(DIAMOND));
    }

    [Fact]
    public async Task At_no_moment_of_a_save_is_the_file_unreadable()
    {
        using var game = TestGame.Started();
        var watched = new SaveFile(IoUtils.GetDocumentPath(), "attr");

        // What another thread sees of the file is what a kill at that moment would leave.
        var watcher = Task.Run(() =>
        {
            for (int look = 0; look < 3000; look++)
                GameJson.ToObject<AttrDTO>(watched.Read()!);
        });
        // The game keeps saving for as long as the watcher reads, so that the two overlap at many
        // different moments.
        while (!watcher.IsCompleted)
        {
            game.Data.GetBaseAttrMgr().RenameTimes++;
            game.Step();
        }

        // Awaiting the task passes on its exception, so a single unreadable look fails the test.
        await watcher;
    }

    [Fact]
    public void The_player_sees_that_nothing_can_be_saved_until_it_has_been_made_up_for()
    {
        using var game = TestGame.AtHub();
        var attributes = game.Data.GetBaseAttrMgr();
        var file = new SaveFile(IoUtils.GetDocumentPath(), "attr");
        attributes.Name = "Old";
        game.Step();
        Assert.False(game.IsShown("SaveText"));

        // The folder in the way makes the write to attr fail again and again. The player sees
        // SaveText meanwhile, and the file must still hold the old name in full.
        var obstacle = Directory.CreateDirectory(PathOf("attr.new"));
        attributes.Name = "New";
        game.Run(3f);
        game.ExpectError("Could not write");
        Assert.True(game.IsShown("SaveText"));
        Assert.Contains("Old", file.Read());

        // Nothing changes after the obstacle goes, so the new name can reach the file only if the
        // game retries by itself.
        obstacle.Delete();
        game.Run(2f);
        Assert.False(game.IsShown("SaveText"));
        Assert.Contains("New", file.Read());
    }

    /// <summary>
    /// The online time is noted when the window is left or the game quits. A kill does neither, so
    /// after 5 seconds of play the earlier value must still stand, while the diamonds, saved during
    /// play, are kept.
    /// </summary>
    [Fact]
    public void A_kill_keeps_what_was_saved_and_skips_the_last_steps_of_a_quit()
    {
        using var game = TestGame.AtHub();
        var misc = game.Data.GetMiscMgr();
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
        // Succeeds only if disposing the first lock has really released the folder.
        new DataFolderLock(game.DataFolder).Dispose();
    }

    [Fact]
    public void Other_users_of_the_computer_can_read_neither_the_settings_nor_the_saves()
    {
        using var game = TestGame.Started();
        string settings = Path.Combine(game.DataFolder, "settings.json");
        File.WriteAllText(settings, "{}");
        // Makes sure the file starts out readable by others; under a strict umask the checks below
        // would prove nothing.
        Assert.NotEqual(default, File.GetUnixFileMode(settings) & UnixFileMode.OtherRead);

        new DataFolderLock(game.DataFolder).Dispose();
        Assert.All(["settings.json", "running.lock", "gamedata", "server", "logs"], AssertPrivate);

        // A leftover .new file with ordinary rights must not hand them on when the settings are
        // next written by way of that name.
        File.WriteAllText(settings + ".new", "left by a crash");
        Settings.Set("volume", 1);
        AssertPrivate("settings.json");

        // The mode prints as a list such as "UserWrite, UserRead". Any right for group or others
        // would bring in a capital G or O and break the match.
        void AssertPrivate(string name) => Assert.Matches("^User[^GO]*$", $"{File.GetUnixFileMode(Path.Combine(game.DataFolder, name))}");
    }

    [Fact]
    public void A_folder_that_cannot_be_made_is_named_with_the_way_out()
    {
        // Nobody can make a folder under /proc, not even root, so the failure does not depend on
        // who runs the test.
        string folder = Path.Combine("/proc", "saves");
        string told = Assert.Throws<IOException>(() => new DataFolderLock(folder)).Message;
        Assert.Contains(folder, told);
        Assert.Contains("--data", told);
    }

    [Fact]
    public void A_write_protected_folder_does_not_pass_for_one_in_use()
    {
        using var game = TestGame.Started();
        string protectedFile = "/sys/devices/system/cpu/online";
        // The lock file leads to a kernel file that cannot be opened for writing. The first lock
        // must succeed all the same, and a second one must still be told that the folder is in
        // use.
        File.CreateSymbolicLink(Path.Combine(game.DataFolder, "running.lock"), protectedFile);
        using (new DataFolderLock(game.DataFolder))
            Assert.Throws<DataFolderInUseException>(() => new DataFolderLock(game.DataFolder));
    }

    [Fact]
    public void Every_field_of_every_record_is_saved()
    {
        using var game = TestGame.Started();
        foreach (var manager in game.Data.ProgressManagers.Append(game.Data.GetRemoteSaveMgr()))
        {
            object record = LiveRecords.RecordOf(manager);
            object changed = LiveRecords.Other(record.GetType());
            // The dynamic cast makes the call bind to the record's own type; with object as T the
            // reading back would have no fields to fill.
            Assert.Equal(LiveRecords.TextOf(changed), LiveRecords.TextOf(SavedAndRead((dynamic)changed)));
        }
    }

    [Fact]
    public void Every_change_is_on_disk_at_once_and_a_wipe_starts_afresh()
    {
        using var game = TestGame.AtPass(30);
        Play(game);
        var before = LiveRecords.Of(game.Data);
        // No SaveAll comes before this, so the records can only be equal afterwards if Play's
        // changes had already been stored.
        game.Data.ResetData();
        Assert.Equal(before, LiveRecords.Of(game.Data));

        game.Data.ClearData();
        game.Data.AfterInit(false);
        Assert.Equal((100001, 0), (game.Data.GetPassMgr().GetCurPassId(), game.Amount(GOLD)));
    }

    /// <summary>
    /// German writes decimals with a comma and Turkish has its own rules for the letter i, so
    /// parsing, printing or changing case by the system culture would show up as a difference.
    /// </summary>
    [Theory]
    [InlineData("de-DE")]
    [InlineData("tr-TR")]
    [InlineData("ja-JP")]
    public void The_system_culture_changes_no_result(string culture)
    {
        Assert.Equal(PlayedIn(CultureInfo.InvariantCulture), PlayedIn(new CultureInfo(culture)));

        static string[] PlayedIn(CultureInfo culture)
        {
            var usual = CultureInfo.CurrentCulture;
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
                // The culture belongs to the thread and would otherwise leak into tests that run
                // on it later.
                CultureInfo.CurrentCulture = usual;
            }
        }
    }

    /// <summary>
    /// Joined without a separator, so this relies on the document path ending in one.
    /// </summary>
    private static string PathOf(string file) => IoUtils.GetDocumentPath() + file;

    private static string[] Records(TestGame game) => [.. game.Data.ProgressManagers.Select(manager => manager.GetDataStr())];

    private static T SavedAndRead<T>(T record) => GameJson.ToRecord<T>(GameJson.Unescape(GameJson.ToJson(record)));

    /// <summary>
    /// The remote save manager is not among the progress managers and has to be added by hand, here
    /// as in the field test.
    /// </summary>
    private static void SaveAll(TestGame game)
    {
        foreach (var manager in game.Data.ProgressManagers.Append(game.Data.GetRemoteSaveMgr()))
            manager.SaveData();
    }

    /// <summary>
    /// The file must exist even for "deleted", since it is read first. "truncated" keeps the first
    /// half, rounded down. The random bytes are seeded with the file's length, so a failure can be
    /// repeated with the same file.
    /// </summary>
    private static void Spoil(string file, string damage)
    {
        byte[] whole = File.ReadAllBytes(file);
        if (damage == "deleted")
        {
            File.Delete(file);
            return;
        }

        // The old write time is put back so that the damaged file does not pass for the newest
        // one.
        var written = File.GetLastWriteTimeUtc(file);
        File.WriteAllBytes(file, damage switch
        {
            "one letter" => OtherLetter(whole),
            "empty" => [],
            "truncated" => whole[..(whole.Length / 2)],
            _ => new Random(whole.Length).GetItems(Enumerable.Range(0, 256).Select(value => (byte)value).ToArray(), 300),
        });
        File.SetLastWriteTimeUtc(file, written);
    }

    /// <summary>Renames the first member, as a flipped bit can, so that the record reads well and lacks it.</summary>
    private static byte[] OtherLetter(byte[] scrambled)
    {
        // Flips the lowest bit of the third byte in place, so the array needs at least three
        // bytes.
        scrambled[2] ^= 1;
        return scrambled;
    }

    /// <summary>A player of some weeks, whose save the server has.</summary>
    private static TestGame OnlineWithProgress()
    {
        var game = TestGame.AtPass(20);
        game.Server.Switch(ServerMode.Up);
        Play(game);
        game.Train(12);
        Managers.GetRemoteSaveMgr().Index = 20;
        // These starts give the upload time to arrive; callers treat the state they get as known
        // to the server. They also own the game and must dispose it.
        for (int start = 0; start < 2; start++)
        {
            game.Restart();
            game.Run(1f);
        }

        return game;
    }

    /// <summary>
    /// Puts the compared progress into one line, so that a failed comparison shows at a glance
    /// which part differs.
    /// </summary>
    private static string Belongings(TestGame game)
    {
        var weapons = game.Data.GetWeaponMgr();
        var guns = weapons.OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).Select(gun => $"{gun.name}:{weapons.GetWeaponLevel(gun.name)}");
        return string.Join(' ', [
            $"{game.Amount(DIAMOND)} diamonds", $"{game.Amount(Gem)} gems", $"level {game.Data.GetBaseAttrMgr().GetLevel()}",
            $"pass {game.Data.GetPassMgr().GetCurPassId()}", .. guns,
        ]);
    }

    private static void Play(TestGame game)
    {
        // Ids and amounts alternate in the list. The fraction matters for the culture test: read
        // the German way, 1234.5 would become 12345. The gems have to be added before one of them
        // can be set into the weapon.
        Inventory.AddItem(["7001", "1234.5", "7003", "5000", "900101", "3", "210001", "1", "90001", "8"], 0);
        game.Data.GetWeaponMgr().InlaidWpnGem(1, GameConstVal.WAK47, 900101);
        game.Data.GetPassMgr().GameSucess(100030, 0, 60);
    }
}
