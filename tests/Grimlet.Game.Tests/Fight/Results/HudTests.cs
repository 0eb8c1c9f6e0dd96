namespace Grimlet.Game.Tests;

public sealed class HudTests
{
    private const int Brute = 2004;

    [Fact]
    public void An_item_timer_keeps_its_longer_length_stands_still_in_a_pause_and_then_goes()
    {
        using var game = Fights.Begun(serial: 3);
        int others = game.Widgets("Itemtime").Count();
        game.App.gMsgDispatcher.Broadcast(MsgIds.AddFightUICountItem, "Turret", "S_FireTurret", 2f);
        game.App.gMsgDispatcher.Broadcast(MsgIds.AddFightUICountItem, "Turret", "S_FireTurret", 0.5f);

        game.Fight.Pause();
        game.Run(3f);
        game.Fight.Resume();
        game.Run(1.5f);
        Assert.Equal(others + 1, game.Widgets("Itemtime").Count());

        game.Run(0.7f);
        Assert.Equal(others, game.Widgets("Itemtime").Count());
    }

    [Fact]
    public void Hearts_count_whole_points_only()
    {
        using var game = Fights.Begun(serial: 3);

        game.App.gMsgDispatcher.Broadcast(MsgIds.MainRoleHpChange, 2.5f, 7.9f);

        Assert.Equal((2, 5), (game.Widgets("HeartItem/heart").Count(), game.Widgets("HeartItem/heartbreak").Count()));
    }

    [Fact]
    public void A_monster_that_leaves_without_dying_takes_its_bar_along()
    {
        using var game = TestGame.InArena();
        var monster = game.Spawn(Brute, 0f, 12f);
        game.Run(0.5f);
        Assert.True(game.IsShown("BossHP"));

        monster.RecycleSelf();
        game.Step();

        Assert.False(game.IsShown("BossHP"));
    }

    [Theory]
    [InlineData(0f, -1, 1)]
    [InlineData(180f, 1, -1)]
    [InlineData(270f, 1, 1)]
    public void The_arrow_sits_on_the_side_of_its_target(float angle, int side, int height)
    {
        using var game = TestGame.InArena();
        game.Run(0.5f);

        game.App.gMsgDispatcher.Broadcast(MsgIds.PointArrowAngle, angle, "9m", FightTaskUiType.Empty);

        var place = game.Widget("ArrowBg").LocalPosition;
        Assert.Equal((side, height), (Math.Sign(place.X), Math.Sign(place.Y)));
    }
}
