/*
 * Plays the camp through its scene and its clock on one settled game. xUnit makes a new instance
 * for each test, so every test starts from the same camp and may change it freely. Tests set stock
 * and state through the managers, tap through the scene's signs and windows, then ask the managers
 * what came of it. The test of the daily repairs stays with the managers and never enters the
 * scene.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>The camp's windows, opened from the camp itself.</summary>
public sealed class CampWindowSceneTests : IDisposable
{
    private readonly TestGame _game = TestGame.AtHub(25);

    /// <summary>
    /// The field above is already set when this runs. Entering the camp is left to the tests, so
    /// they can prepare stock first.
    /// </summary>
    public CampWindowSceneTests() => _game.SettleCamp(25);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_broken_building_is_mended_from_its_own_sign()
    {
        var clock = _game.Data.GetCampNpcBehaviorMgr();
        // A full day of online time wears out all four buildings; the loop below asserts that
        // before it mends each one.
        clock.AddOnlineTime(TimeSpan.FromHours(24).TotalMilliseconds);
        clock.CalcCampFightTime();
        _game.SetAmount(VEX, 100);
        _game.EnterCamp();
        (string Sign, Func<bool> IsBroken)[] buildings =
        [
            ("RepariBonFire", clock.GetNeedRepairBonFire), ("RepariMovie", clock.GetNeedRepairMovie),
            ("RepariSlider", clock.GetNeedRepairSlider), ("RepairCook", clock.GetNeedRepairCook),
        ];
        // IsBroken is a delegate, so the same entry gives the state before and after the repair.
        foreach (var (sign, isBroken) in buildings)
        {
            Assert.True(isBroken(), sign);
            _game.TapThrough(sign, "RootNode/Btn2");
            _game.Run(2f);
            Assert.False(isBroken() || _game.IsShown(sign), sign);
        }
    }

    [Fact]
    public void Ninety_minutes_a_day_find_what_the_repairs_take()
    {
        var clock = _game.Data.GetCampNpcBehaviorMgr();
        var drops = _game.Data.GetCampResDropMgr();
        // Stock starts at nothing, so the repairs live on what the camp drops.
        Array.ForEach([WOOD, STONE, IRON, VEX], item => _game.SetAmount(item, 0));
        for (int day = 1; day <= 60; day++)
        {
            _game.Clock.Advance(TimeSpan.FromDays(1));
            // Of the 24 hours just passed 22.5 are taken back, which leaves 1.5 hours, the ninety
            // minutes.
            clock.AddOnlineTime(-TimeSpan.FromHours(22.5).TotalMilliseconds);
            clock.AfterInit();
            Func<bool, bool>[] activities =
                [clock.CalcWarmReward, clock.CalcDanceReward, clock.CalcTaletellingReward, clock.CalcMovieReward, clock.CalcSlideRward, clock.CalcCookReward];
            Array.ForEach(activities, pay => pay(false));
            // The loop walks a copy, so picking a drop may change the manager's own collection.
            foreach (var drop in drops.GetCampRes().ToList())
            {
                drops.PickDropRes(drop, false);
                _game.Grant(drop.itemId, 1);
            }

            // The chain stops at the first repair that fails, and the message names the day.
            Assert.True(clock.RepairBonFire() && clock.RepairSlider() && clock.RepairMovie() && clock.RepairCook(), $"day {day}");
        }

        Assert.All([WOOD, STONE, IRON], material => Assert.True(_game.Amount(material) > 50));
    }

    [Fact]
    public void The_costume_claimed_on_the_board_is_put_on_and_presented_after_its_dialogue()
    {
        int worn = _game.Data.GetMiscMgr().CurSkin;
        _game.EnterCamp();
        _game.Data.GetNpcMgr().GetAchievementById((int)SpecialAchievement.ACHIEVEMENT_CLOTH)!.state = NpcState.UnReceived;
        _game.Open(Wndid.CampTaskDetails);
        _game.Tap("Claim");
        Assert.True(_game.IsOpen(Wndid.DialogueUI));
        // The costume is already on while the dialogue is open; only its presentation waits until
        // the dialogue has been read.
        Assert.NotEqual(worn, _game.Data.GetMiscMgr().CurSkin);

        _game.ReadDialogues();
        Assert.Equal(Wndid.CampGetClothUI, _game.TopPanel);
    }

    [Fact]
    public void Supplies_fly_to_their_own_counter_where_it_is_shown()
    {
        _game.EnterCamp();
        Assert.Contains("ResourceBtn", CommonUI.Current!.GetIconById(WATER)!.Path);
        _game.Tap("TabCombat");
        // The same id has to lead to a visible counter after the tab has changed, not just to the
        // button found in the camp.
        Assert.True(CommonUI.Current.GetIconById(WATER)!.ActiveInTree);
    }

    [Fact]
    public void A_buff_bought_in_the_camp_counts_in_the_next_fight()
    {
        // Hearts for the unlocking and no more, so the fight below sees level 1.
        _game.SetAmount(RED_HEART, _game.Tables.CampBuffConfig.items.First(buff => buff.id == "buff_atk").unlockCost);
        _game.EnterCamp();
        _game.TapThrough("Buff", "buff_atk", "ItemDetail/Button");
        _game.EnterFight(_game.Data.GetPassMgr().GetCurNormalMaxPassedItem()!.id);
        // The table holds a factor and the hero an increase: 1.05 in the table would be 0.05 here.
        Assert.Equal(_game.Tables.CampBuffDataConfig[1].buff_atk[0] - 1, _game.Hero.GetBuffMgr().CampIncAtkB, 0.0001f);
    }
}
