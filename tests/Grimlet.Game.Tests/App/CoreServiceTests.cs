/*
 * Checks services that the rest of the game leans on: messages, timers, delays, texts for amounts
 * and times, account codes and deep copies. The message bus and the timers are built alone and
 * driven by hand, while delays and texts run in a started TestGame. The last test looks through
 * the game's assemblies by reflection for static fields that could leak state between games.
 */
using System.Reflection;

namespace Grimlet.Game.Tests;

public class CoreServiceTests
{
    [Fact]
    public void A_broadcast_calls_those_registered_when_it_began_and_a_cleanup_spares_permanent_events()
    {
        // The first broadcast reaches Once, which swaps itself for Late; Late joined too late to
        // hear it and hears the second. The third comes after the cleanup and finds nobody, while
        // the permanent event is still heard.
        var bus = new MsgDispatcher();
        var heard = new List<string>();
        void Late(int value) => heard.Add("late");
        void Once(int value)
        {
            heard.Add("once");
            bus.RemoveListener(MsgIds.TaskModeEnd, Once);
            bus.AddListener(MsgIds.TaskModeEnd, Late);
        }

        bus.AddListener(MsgIds.TaskModeEnd, Once);
        bus.AddListener(MsgIds.UIFresh, () => heard.Add("kept"));
        bus.MarkAsPermanent(MsgIds.UIFresh.Id);
        bus.Broadcast(MsgIds.TaskModeEnd, 1);
        bus.Broadcast(MsgIds.TaskModeEnd, 2);
        // The same id without its int argument doesn't fit the registered listeners, so it throws.
        Assert.Throws<MsgDispatcher.BroadcastException>(() => bus.Broadcast(new MsgId(MsgIds.TaskModeEnd.Id)));
        bus.Cleanup();
        bus.Broadcast(MsgIds.TaskModeEnd, 3);
        bus.Broadcast(MsgIds.UIFresh);
        Assert.Equal(["once", "late", "kept"], heard);
    }

    [Fact]
    public void A_timer_carries_its_overshoot_and_one_added_during_a_step_waits_for_the_next()
    {
        var timers = new TimerMgr();
        var calls = new List<(int Step, bool IsEnd)>();
        int step = 0, followUp = 0;
        timers.AddTimer(1f, 3, (_, isEnd) =>
        {
            calls.Add((step, isEnd));
            if (isEnd)
                timers.After(0f, () => followUp = step);
        });

        for (step = 1; step <= 12; step++)
            timers.Update(0.375f);
        // Calls are due at 1, 2 and 3 s. Step 3 reaches 1.125 s, step 6 reaches 2.25 s and step 8
        // exactly 3 s. A timer that dropped its overshoot would end at step 9 instead.
        Assert.Equal([(3, false), (6, false), (8, true)], calls);
        // The end came in step 8, so even a delay of zero runs in step 9.
        Assert.Equal(9, followUp);
    }

    [Fact]
    public void A_delay_on_scene_time_waits_out_a_pause_and_one_on_real_time_does_not()
    {
        using var game = TestGame.Started();
        int scene = 0, real = 0;
        DelayCallBack.On(game.App.gKeepNode, 1f, () => scene++);
        DelayCallBack.On(game.App.gKeepNode, 1f, () => real++, ignoreSceneTimeScale: true, callTimes: 2);

        game.App.CurScene.Pause();
        game.Run(3.5f);
        // The pause lasts long enough for three real seconds, but callTimes stops that delay after
        // two calls.
        Assert.Equal((0, 2), (scene, real));
        game.App.CurScene.Resume();
        game.Run(3f);
        Assert.Equal((1, 2), (scene, real));
    }

    /// <summary>
    /// The counter shortens 123456 to 123.5k where the reward text still writes it out. Rounding
    /// comes before the choice of form, so 9999.6 shows as 10000, and 1e6 still counts in k in
    /// both.
    /// </summary>
    [Theory]
    [InlineData(9999.6, "10000", "10000")]
    [InlineData(123456, "123.5k", "123456")]
    [InlineData(1e6, "1000.0k", "1000k")]
    [InlineData(1234567890, "1.235b", "1235m")]
    [InlineData(2e40, "20000000gg", "20000000gg")]
    public void Amounts_are_shortened(double amount, string counter, string reward)
    {
        using var game = TestGame.Started();
        Assert.Equal((counter, reward), (UiTools.FormateMoney(amount), UiTools.FormateMoneyUP(amount)));
    }

    /// <summary>
    /// From 24 hours on, all three give days and whole hours, so 58.5 hours lose their half. Below
    /// that they differ, and the mail form rounds 5.5 hours up to 6h.
    /// </summary>
    [Theory]
    [InlineData(58.5, "2d 10h", "2d 10h", "2d 10h")]
    [InlineData(24, "1d 0h", "1d 0h", "1d 0h")]
    [InlineData(5.5, "05:30:00", "5h 30m 0s", "6h")]
    public void A_countdown_says_the_same_wherever_it_stands(double hours, string offer, string mode, string mail)
    {
        using var game = TestGame.Started();
        double mills = TimeSpan.FromHours(hours).TotalMilliseconds;
        Assert.Equal(
            (offer, mode, mail),
            (game.Tables.GetTimeInCurLanguage(mills), game.Tables.GetTimeLongInCurLanguageOut(mills), game.Tables.GetDayOrHourInCurLanguage(mills)));
    }

    /// <summary>
    /// 41.4 shows as 41 and 53.6 as 54, so the gain is 13; rounding the true difference of 12.2
    /// would give 12 and contradict the screen.
    /// </summary>
    [Fact]
    public void A_gain_is_the_difference_between_the_amounts_as_shown() => Assert.Equal("+13", UiTools.FormateGain(41.4, 53.6));

    [Fact]
    public void An_account_code_decodes_to_its_id_whatever_its_case()
    {
        Assert.All(
            [0, 28, 29, 17_249_876_309, long.MaxValue],
            id => Assert.Equal(id, WJMath.ConvertStrToID(WJMath.ConvertIdToStr(id).ToLowerInvariant())));
        Assert.Equal(-1, WJMath.ConvertStrToID("no code"));
    }

    [Fact]
    public void A_deep_copy_shares_nothing_with_its_original()
    {
        var original = new PassItem { id = 7, waveID = [1, 2] };

        var copy = ReflectionUtil.DeepCopyByReflection(original);
        // Changed after the copy was made: a shallow copy would share the array and show the 9.
        original.waveID[0] = 9;

        Assert.Equal(7, copy.id);
        Assert.Equal([1, 2], copy.waveID);
    }

    [Fact]
    public void No_static_field_can_carry_state_from_one_game_into_the_next()
    {
        // The window's shape outlasts a game, as the window does.
        string[] keptByTheHost = ["World.s_current", "World.<Generation>k__BackingField", "Log.Written", "Screen.<Height>k__BackingField"];
        // Readonly fields and constants are passed over, as are types with a < in their name, such
        // as those that C# generates for lambdas. An auto-property counts through its backing
        // field, hence the odd names in the list above.
        var writable = Plugins.GameAssemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.FullName!.Contains('<'))
            .SelectMany(type =>
                type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(field => !field.IsInitOnly && !field.IsLiteral)
            .Select(field => $"{field.DeclaringType!.Name}.{field.Name}");
        Assert.Empty(writable.Except(keptByTheHost));
    }
}
