/*
 * Covers what belongs to the player's profile: changing the name and its price, the items held,
 * mail from the game and from a server, and the ranking. Tests run offline except for one, which
 * starts an embedded server on a temporary database and waits for its replies. Rename does the
 * steps of a change through the interface, while the typing test sends single keys to check the
 * input field itself.
 */
using Grimlet.Server;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>The player's name, mail and rank.</summary>
public sealed class ProfileTests
{
    /// <summary>
    /// A point outside the naming panels, for taps that are meant to miss them.
    /// </summary>
    private static readonly Vector2 s_beside = new(540f, 60f);

    /// <summary>
    /// The order of the rules shows in "a 🙂": it contains a blank, which alone gives 10087, but the
    /// emoji is reported first with 10086. "Juniper" is refused because it is the name already
    /// held, and the value in the third case is the character that the tip quotes.
    /// </summary>
    [Theory]
    [InlineData("Juniper", 10088, null)]
    [InlineData("a 🙂", 10086, null)]
    [InlineData("a b", 10087, " ")]
    [InlineData("", 10085, null)]
    [InlineData("ThirteenChars", 10072, null)]
    [InlineData("TheAdmin", 10089, null)]
    public void A_bad_name_is_refused_with_the_first_rule_that_it_breaks(string name, int tip, string? value)
    {
        using var game = TestGame.AtHub();
        game.Tap("UserMsg");
        Rename(game, name);

        Assert.Contains(Tip.Text(tip, value), game.FloatingTips);
        Assert.Equal(("Juniper", 0), (game.Data.GetBaseAttrMgr().Name, game.Data.GetBaseAttrMgr().RenameTimes));
    }

    [Fact]
    public void The_first_change_of_name_is_free_and_the_next_has_its_price()
    {
        using var game = TestGame.AtHub();
        game.SetAmount(VEX, 60);
        game.Tap("UserMsg");
        // Starting with 60 VEX, "Ash" is free and "TwelveLetter", at exactly twelve letters, costs
        // 50. The 10 left cannot pay for "Cedar", so the name stays, the panel remains open and a
        // single tip appears.
        foreach (string name in (string[])["Ash", "TwelveLetter", "Cedar"])
            Rename(game, name);

        Assert.Equal(("TwelveLetter", 10), (game.TextOf("userName"), game.Amount(VEX)));
        Assert.Equal(Wndid.Rename, game.TopPanel);
        Assert.Single(game.FloatingTips);
    }

    [Fact]
    public void A_name_is_taken_when_it_is_confirmed_and_in_no_other_way()
    {
        using var game = TestGame.AtHub();
        var player = game.Data.GetBaseAttrMgr();
        // With one change already made the next has a price, so an unwanted rename would show in
        // the VEX as well as in the name.
        player.RenameTimes = 1;
        game.SetAmount(VEX, 60);
        game.Open(Wndid.Rename);
        Edit("Junixyper");
        game.Tap("CloseBtn");
        game.Open(Wndid.Rename);
        Edit("Junixyper");
        game.Tap(s_beside);
        Assert.Equal(("Juniper", 60, false), (player.Name, game.Amount(VEX), game.IsOpen(Wndid.Rename)));

        game.Open(Wndid.Rename);
        Edit("Juni per", " ");
        game.Tap("OkBtn");
        // One tip in all: closing the panel twice brought none, and only the blank in the
        // confirmed name is complained about.
        Assert.Single(game.FloatingTips);

        game.App.gUiMgr.ClosePanel(Wndid.Rename);
        player.Name = "";
        game.Open(Wndid.Naming);
        game.Tap("NameInput");
        // A player without a name cannot get past this panel by tapping beside it, unlike the one
        // for a later change.
        game.Tap(s_beside);
        Assert.Equal(("", true), (player.Name, game.IsOpen(Wndid.Naming)));

        void Edit(string result, string typed = "xy")
        {
            game.Tap("NameInput");
            // Moves the cursor three letters back from the end, between "Juni" and "per". Typing
            // "xy" then gives "Junixyper", which proves that letters go in at the cursor.
            Enumerable.Repeat(Key.Left, "per".Length).ToList().ForEach(key => game.HoldKey(key, 0f));
            foreach (char letter in typed)
                game.Type($"{letter}");
            Assert.Equal(result, game.Widget("NameInput").Require<InputField>().Value);
        }
    }

    [Fact]
    public void The_profile_counts_and_names_what_the_player_holds()
    {
        using var game = TestGame.AtHub();
        game.SetAmount(ENERGY, 7);
        // The amount has a fraction, so two places that rounded it differently would show
        // different texts.
        game.SetAmount(GOLD, 718.76);
        game.Tap("UserMsg");
        Assert.Equal(["7", Tip.Text(game.Tables.ItemData[ENERGY].sourceLanguage)],
            game.Widget("MatItemUI1").GetAllInChildren<Text>().Select(label => label.Value));
        Assert.Equal(game.TextOf("Coinbg"), game.TextOf("MatItemUI2"));
    }

    [Theory]
    [InlineData(LOTTERYTICKET, 17)]
    [InlineData(200001, 26)]
    public void What_cannot_be_used_yet_says_after_which_level_it_can(int itemId, int level)
    {
        // The level itself is not won yet at this point, so the item is still locked. One pass
        // further on, the addition about unlocking must be gone.
        using var game = TestGame.AtHub(serial: level);
        var item = game.Tables.ItemData[itemId];
        Assert.EndsWith($" Unlocks after level {level}", ItemUse.Explain(item, item.detailTip));

        game.ReachPass(level + 1);
        Assert.Equal(Tip.Text(item.detailTip), ItemUse.Explain(item, item.detailTip));
    }

    /// <summary>
    /// The part before the bars is the id of a text and the part after them its value, so "3022||3"
    /// becomes a sentence with a 3 in it. The second content is no valid pattern and must be shown
    /// as it stands, without its value.
    /// </summary>
    [Theory]
    [InlineData("3022||3", "Clear level 3 to unlock")]
    [InlineData("Broken {7} {||3", "Broken {7} {")]
    public void A_mail_of_the_game_reads_whatever_its_text_and_pays_once_across_a_restart(string content, string shown)
    {
        using var game = TestGame.AtPass(2);
        var misc = game.Data.GetMiscMgr();
        misc.AddClientMail(new MailDTO
        {
            content = content,
            client = true,
            state = MailConstVal.STATE_UNREAD,
            loseTime = DateTimeUtil.NowMills + DateTimeUtil.m_Day_Mills,
            items = GameJson.ToJson<ItemDTO[]>([new(VEX, 7, BehaviorTypeConstVal.OPT_MAIL)]),
        });
        double before = game.Amount(VEX);
        game.EnterQuietHub();
        game.Tap("Mail");
        game.Tap("MailItemUI1");
        Assert.Equal(shown, game.TextOf("Letter"));

        game.Tap("BtnReceive");
        // The restart reads the saved state. The mail must be gone and the 7 VEX there once, so
        // neither a lost payment nor a second one gets through.
        game.Restart();
        Assert.Equal(before + 7, game.Amount(VEX));
        Assert.Empty(game.Data.GetMiscMgr().ClientMails);
    }

    [Fact]
    public void A_named_player_collects_the_servers_mail_and_finds_himself_on_its_board()
    {
        string folder = Directory.CreateTempSubdirectory("grimlet-hub").FullName;
        // The game is disposed before the server, and both before the folder is deleted, because
        // the server's database lies in it.
        using (var server = EmbeddedServer.Start(new ServerOptions(Path.Combine(folder, "grimlet.db"))))
        using (var game = ServiceGames.Online(server.Url))
        {
            game.SkipTutorial();
            game.ReachPass(14);
            game.Send(MessageTypeConstVal.CheckMail);
            game.EnterHub();
            game.Tap("Naming/OkBtn");
            // Replies come from a real server, so each step that needs one waits for them before
            // the test looks at the screen.
            game.AwaitReplies();
            game.EnterQuietHub();

            double before = game.Amount(GOLD);
            game.Tap("Mail");
            game.Tap("MailItemUI1");
            game.Tap("BtnReceive");
            game.AwaitReplies();
            game.PressBack();
            Assert.True(game.Amount(GOLD) > before);
            Assert.False(game.IsShown("Mail/red"));

            game.Tap("Right/DownBtn");
            game.Tap("Rank");
            game.AwaitReplies();
            Assert.True(game.IsShown("Top1") && game.IsShown("MyInNumTxt"));
        }

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_board_shows_the_players_own_gun_as_he_has_raised_it()
    {
        using var game = TestGame.AtHub(14);
        game.Data.GetWeaponMgr().SetWeaponStep(GameConstVal.WAK47, (int)WeaponMgr.WeaponQuality.Colours);
        game.Open(Wndid.RankUI);
        int rifle = game.Tables.GetItemDataByName(GameConstVal.WAK47)!.id;
        LeaderboardItemDTO Entry(int rank) => new(null, score: 13, name: "Juniper", rifle, weaponLv: 40, robot: 0, rank);
        // The answer is broadcast directly, without a server. Both entries have the same name,
        // score and gun, so only the rank of 2 tells which one is the player's own, and only that
        // one may show the raised gun.
        game.App.gMsgDispatcher.Broadcast(MsgIds.GetLeaderboard, new LeaderboardDTO { myRank = 2, leaderboard = [Entry(1), Entry(2)] });

        bool[] raised =
            [.. new[] { "Top1", "Top2" }.Select(place => game.Widget($"{place}/WeaponImg").Get<Image>()!.Sprite!.Path.EndsWith(FightWeaponMgr.SuperSuffix))];
        Assert.Equal([false, true], raised);
    }

    [Fact]
    public void A_board_that_never_answers_says_so_after_two_seconds_and_can_then_be_left()
    {
        using var game = TestGame.AtHub(serial: 14);
        game.Open(Wndid.RankUI);
        // While the answer is awaited the panel cannot be left. After two seconds without one it
        // gives up, shows a notice and lets the player go.
        Assert.False(game.CanTap("RankUI/BtnC"));

        game.Run(2f);
        Assert.True(game.CanTap("RankUI/BtnC") && game.IsShown("NoAnswer"));
    }

    /// <summary>
    /// Needs the profile or the rename panel to be open. The name is put into the field directly,
    /// not typed, so the check behind the button gets it exactly as given.
    /// </summary>
    private static void Rename(TestGame game, string name)
    {
        game.Tap("renameBtn");
        game.Widget("NameInput").Require<InputField>().Value = name;
        game.Tap("OkBtn");
    }
}
