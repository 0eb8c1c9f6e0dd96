/*
 * Checks the display over a running fight: item timers, the flying chip, objective icons, the
 * gadget gauge, hearts, monster bars and the arrow. Some tests feed it directly through
 * gMsgDispatcher, others change the fight and let the display follow. Widgets are then counted or
 * measured after a set time, with timers counted against those that were there before.
 */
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
        // The same item comes again with a shorter time. It must neither add a second timer nor
        // cut the two seconds down to 0.5.
        game.App.gMsgDispatcher.Broadcast(MsgIds.AddFightUICountItem, "Turret", "S_FireTurret", 0.5f);

        game.Fight.Pause();
        game.Run(3f);
        game.Fight.Resume();
        // The three paused seconds do not count, so 1.5 of the 2 seconds have passed here. The 0.7
        // below make it 2.2, and the timer is gone.
        game.Run(1.5f);
        Assert.Equal(others + 1, game.Widgets("Itemtime").Count());

        game.Run(0.7f);
        Assert.Equal(others, game.Widgets("Itemtime").Count());
    }

    [Fact]
    public void The_shields_timer_goes_with_its_bubble()
    {
        using var game = TestGame.InArena();
        int others = game.Widgets("Itemtime").Count();
        game.Fight.GetPropMgr().AddAppointProp(game.Hero.Node.Position, nameof(GameProp.ShieldProp));
        game.RunUntil(() => game.Widgets("Itemtime").Count() > others, 2f);

        // False means that the bubble took the hit. The timer has to follow one frame later,
        // though its own time is not up.
        Assert.False(game.Hero.OnHitted(1));
        game.Step();

        Assert.Equal(others, game.Widgets("Itemtime").Count());
    }

    [Fact]
    public void A_dropped_chip_flies_to_the_bag_and_is_gone()
    {
        using var game = TestGame.InArena();
        var bag = game.Panel<FightUI>().GetChipIconRectTsf().Node;
        game.Place("Prefabs/Prop/WeaponChipProp", 0f, 4f);
        game.Step(2);
        var chip = game.Panel<FightUI>().Node.Child("FlyingChip");
        float start = Vector3.Distance(chip.Position, bag.Position), nearest = start;

        for (int frame = 0; frame < 30 && chip.IsAlive(); frame++)
        {
            // The distance is taken before each step, because the chip may be gone after it.
            nearest = Vector3.Distance(chip.Position, bag.Position);
            game.Step();
        }

        Assert.False(chip.IsAlive());
        Assert.True(nearest < start / 4f, $"it came from {start} to {nearest}");
    }

    [Theory]
    [InlineData(100003, 1, "Headline")]
    [InlineData(100012, 2, "Objectives")]
    public void Objectives_form_a_chain_but_a_lone_one_stands_by_its_text(int passId, int icons, string parent)
    {
        using var game = TestGame.InFight(passId);
        game.Run(0.4f);
        var chain = game.Panel<FightUI>().TaskIconNode;

        Assert.Equal((icons, parent), (chain.Count, chain.Node.Parent!.Name));
        // Arrows stand between icons, so there is one fewer: two icons have one arrow, a lone icon
        // has none.
        Assert.Equal(icons - 1, chain.Node.Children.Count(icon => icon.Child("Arrow").Active));
    }

    [Fact]
    public void The_gauge_shows_the_heros_own_gadget_again_when_a_lent_one_has_gone()
    {
        using var game = TestGame.AtPass(2);
        game.Data.GetWeaponMgr().SetWeaponOpenState(GameConstVal.WBoomerangeGun, WeaponStateConstVal.EXIST);
        game.Data.GetWeaponMgr().SetCurSubWeapon(GameConstVal.WBoomerangeGun);
        game.EnterArena();
        game.Run(0.3f);
        Sprite? Shown() => game.Widget("GunPowerProgress/Itemicon").Require<Image>().Sprite;
        var own = Shown();

        game.Hero.ChangeThirdWeapon(GameConstVal.WHowitzer, 1f, 1f);
        // The gadget is lent for one second. Half a second in, the gauge shows it; at 1.5 seconds
        // the hero's own is back.
        game.Run(0.5f);
        Assert.NotSame(own, Shown());
        game.Run(1f);
        Assert.Same(own, Shown());
    }

    [Theory]
    [InlineData(2f)]
    [InlineData(2.5f)]
    public void Hearts_count_whole_points_only(float held)
    {
        using var game = Fights.Begun(serial: 3);

        game.App.gMsgDispatcher.Broadcast(MsgIds.MainRoleHpChange, held, 7.9f);

        // Both numbers are rounded down. A maximum of 7.9 gives 7 hearts, and 2 or 2.5 points fill
        // 2 of them, which leaves 5 broken.
        Assert.Equal((2, 5), (game.Widgets("HeartItem/heart").Count(), game.Widgets("HeartItem/heartbreak").Count()));
    }

    [Fact]
    public void A_monster_in_the_dark_shows_no_bar()
    {
        using var game = TestGame.InFight(500001);
        var hero = game.Hero.Node.Position;
        foreach ((float away, bool isSeen) in new[] { (4f, true), (13f, false) })
        {
            var monster = game.Spawn(Brute, hero.X, hero.Y - away);
            game.Run(0.5f);
            // A hidden bar may still exist but be parked far to the left, so it is judged by its
            // position. The distance is compared along with the result to name the failing case.
            Assert.Equal((away, isSeen), (away, game.Widgets("BossHP").Any(bar => bar.Rect!.AnchoredPosition.X > -5000f)));
            monster.RecycleSelf();
            game.Step();
        }
    }

    [Fact]
    public void A_monster_that_leaves_without_dying_takes_its_bar_along()
    {
        using var game = TestGame.InArena();
        var monster = game.Spawn(Brute, 0f, 12f);
        game.Run(0.5f);
        Assert.True(game.IsShown("BossHP"));

        // The monster is taken back without a death, so the bar cannot rely on a death to be
        // removed.
        monster.RecycleSelf();
        game.Step();

        Assert.False(game.IsShown("BossHP"));
    }

    [Theory]
    [InlineData(0f, -1, 1)]
    [InlineData(180f, 1, -1)]
    [InlineData(270f, 1, 1)]
    public void The_arrow_sits_on_the_side_of_its_target_clear_of_the_timers(float angle, int side, int height)
    {
        const float timersEnd = -410f, radius = 46f;
        using var game = TestGame.InArena();
        game.Run(0.5f);

        game.App.gMsgDispatcher.Broadcast(MsgIds.PointArrowAngle, angle, "9m", FightTaskUiType.Empty);

        var place = game.Widget("ArrowBg").LocalPosition;
        Assert.Equal((side, height), (Math.Sign(place.X), Math.Sign(place.Y)));
        // The arrow's left edge must lie right of the timers, so its centre has to be beyond -410
        // + 46 = -364.
        Assert.True(place.X - radius > timersEnd);
    }

    [Fact]
    public void The_arrow_leads_to_an_uplink_until_it_sends_by_itself()
    {
        using var game = TestGame.AtPass(2);
        game.EnterArena("Levels/Uplink");
        game.Hero.GetPlayerData().SetProtectTime(1000);
        game.Hero.Node.Position = new Vector3(18, 0, 0);
        game.RunUntil(() => game.IsShown("ArrowPointBg"));
        game.Hero.Node.Position = Vector3.Zero;
        game.RunUntil(() => game.IsShown("countdowntime"));

        game.Hero.Node.Position = new Vector3(18, 0, 0);
        // The hero is as far away as when the arrow first showed, but the countdown has begun and
        // no longer needs him there.
        game.Run(1f);
        Assert.False(game.IsShown("ArrowPointBg"));
    }
}
