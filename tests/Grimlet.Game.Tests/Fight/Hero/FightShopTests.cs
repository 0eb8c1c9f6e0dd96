/*
 * Tests the shop that opens during a fight and the rescue team that can be called from it. Offer
 * loads a chosen record into the first slot and opens the panel, which pauses the fight, and the
 * test then taps Prop1. The outcome is read from the money left, the pause count and what the hero
 * has gained. The later tests cover the team's price, its training and how its soldiers land and
 * fight.
 */
namespace Grimlet.Game.Tests;

public class FightShopTests
{
    private const int Vex = SpecialItemIdConstVal.VEX;
    /// <summary>
    /// These are record ids of ShopGamingDataConfig, which Offer puts into the first slot whatever
    /// the fight would have offered.
    /// </summary>
    private const int HeartOffer = 101;
    private const int AttackOffer = 104;
    private const int SpeedOffer = 105;
    private const int WeaponOffer = 205;
    private const int TurretOffer = 208;
    private const string Tank = "Prefabs/Carrie/Car_003";

    [Fact]
    public void Every_offer_is_paid_once_protects_the_hero_and_lets_the_fight_go_on()
    {
        using var game = TestGame.InArena();
        foreach (var record in game.Tables.ShopGamingDataConfig.items)
        {
            // Money, vehicle, health and protection are reset for each record. No offer is then
            // useless to him, and any protection found afterwards comes from the purchase.
            game.SetAmount(Vex, 50);
            game.Hero.DestroyCarrier(true);
            game.Hero.GetPlayerData().SetHp(1);
            game.Hero.GetPlayerData().SetProtectTime(0);
            Offer(game, record.id);
            game.Tap("Prop1");
            Assert.Equal(50 - record.buffCost[1], game.Amount(Vex));
            // No pause is left, so the shop has closed and the fight runs on.
            Assert.Equal(0, game.Fight.GetPauseRef());
            Assert.False(game.Hero.GetPlayerData().CanBeHitted());
            game.Run(0.5f);
            // Healing and turrets show no remaining time. Any other offer must show its keepTime,
            // such as 30s.
            if (record.SkillType is not (ShopSkill.Heal or ShopSkill.Turret))
                Assert.Contains($"{record.keepTime}s", game.Widgets("Itemtime/Seconds").Select(seconds => seconds.Require<Text>().Value));
            game.Run(0.6f);
        }
        game.SetAmount(Vex, 50);
        // The shop is opened without Offer, which would reset UseTimes. The slot still counts as
        // used, and a tap must cost nothing.
        game.Open(Wndid.ShopGamingUI);
        game.Tap("Prop1");
        Assert.True(game.IsShown("Prop1/HasUse"));
        Assert.Equal(50, game.Amount(Vex));
    }

    [Fact]
    public void Without_the_money_the_shop_stays_open_and_the_fight_paused()
    {
        using var game = TestGame.InArena();
        game.SetAmount(Vex, 0);
        Offer(game, WeaponOffer);
        game.Tap("Prop1");
        game.ExpectTip(1002);
        // The refused purchase keeps the shop's pause. Going back closes the shop and releases it.
        Assert.Equal(1, game.Fight.GetPauseRef());

        game.PressBack();
        Assert.Equal(0, game.Fight.GetPauseRef());
    }

    /// <summary>
    /// The rows cover a heart at full health, speed or a gun while in a tank, attack in one
    /// vehicle, and a gun for a hero bound to his trial weapon. Attack in the tank is the one row
    /// that does sell.
    /// </summary>
    [Theory]
    [InlineData(HeartOffer, "", "")]
    [InlineData(SpeedOffer, "", Tank)]
    [InlineData(AttackOffer, "", "Prefabs/Carrie/Car_002")]
    [InlineData(AttackOffer, "", Tank, true)]
    [InlineData(WeaponOffer, "", Tank)]
    [InlineData(WeaponOffer, GameConstVal.WDeadbyfuture, "")]
    public void An_offer_that_would_do_nothing_now_is_not_sold(int offer, string boundGun, string vehicle, bool isSold = false)
    {
        using var game = TestGame.AtPass(2);
        // The bound gun has to be chosen before the arena opens, as the hero enters with it.
        game.Data.GetWeaponMgr().SetTrialWeapon(boundGun);
        game.EnterArena();
        game.SetAmount(Vex, 50);
        if (vehicle.Length > 0)
            game.Hero.SetCarrier(game.App.gResMgr.InstantiateObj(vehicle), 20, 10, 1);

        Offer(game, offer);
        game.Tap("Prop1");

        // If nothing is sold, all 50 remain and the shop stays open. A sale reverses both.
        Assert.Equal((!isSold, !isSold), (game.Amount(Vex) == 50, game.IsOpen(Wndid.ShopGamingUI)));
        Assert.Equal(isSold ? 1 : 0, game.Fight.GetShopGamingInfo()[0].UseTimes);
    }

    [Fact]
    public void A_bought_buff_lasts_longer_for_the_talented_and_a_bought_tank_rams_by_its_factor()
    {
        const int tankOffer = 203;
        using var game = TestGame.AtPass(2);
        game.Learn(GameConstVal.SExBuffTime);
        game.EnterArena();
        game.WatchHelpers();
        game.SetAmount(Vex, 50);
        Offer(game, AttackOffer);
        game.Tap("Prop1");
        // One second past the listed time the buff would be gone without the talent.
        game.Run(game.Tables.ShopGamingDataConfig[AttackOffer].keepTime + 1);
        Assert.True(game.Hero.GetBuffMgr().CheckHasBuff(BuffType.AtkX));

        // No gun that would raise the tank to its own power.
        game.Hero.GetWeaponMgr().GetFirstGun().SetRealDamage(0);
        Offer(game, tankOffer);
        game.Tap("Prop1");
        game.SpawnDummy(0, 5);
        game.HoldKey(Key.W, 1);
        // The blow is the offer's factor times the tank's base value for this pass, and the damage
        // may differ from it by one percent.
        double blow = game.Tables.ShopGamingDataConfig[tankOffer].incVal[0] * game.Fight.GetGunPassDataItem().Tank_carrier[0];
        Assert.Equal(blow, game.DamageBy(WeaponBulletId.Car003), 0.01 * blow);
    }

    [Fact]
    public void A_bought_gun_is_a_match_for_the_pass_however_low_the_players_level()
    {
        using var game = TestGame.InFight(100030);
        game.SetAmount(Vex, 50);
        Offer(game, WeaponOffer);
        game.Tap("Prop1");

        // The gun's base damage follows the health factor of the pass and not the player's level.
        // A factor of 100 and an offer value of 2 require 200, give or take 2.
        double needed = game.Fight.GetPassData()!.hpParam * game.Tables.ShopGamingDataConfig[WeaponOffer].incVal[0];
        Assert.Equal(needed, game.Hero.GetWeaponMgr().GetFirstGun().GetBaseDamage(), 0.01 * needed);
    }

    [Fact]
    public void The_rescue_team_comes_free_once_a_cycle_and_then_climbs_the_ladder()
    {
        using var game = TestGame.AtPass(20);
        game.EnterArena();
        game.Data.GetMiscMgr().Rescue = 1;
        // The last free call lies far in the past, so the cycle is over and the next call is free.
        // The two purchases already counted must not push the first paid price up the ladder.
        game.Data.GetMiscMgr().RescueSkillTime = -1e6;
        game.Data.GetMiscMgr().RescueBuyTimes = 2;
        int[] ladder = GeneralSetting.Ints(GeneralConfigConstVal.CAMP_GAMINGSKILLTAKEDIAMONDS);
        // The free call comes first, then each step, then the last step again, because the price
        // stays at the top. A ladder of 5 and 10 gives 0, 5, 10, 10.
        foreach (int price in (int[])[0, .. ladder, ladder[^1]])
        {
            game.SetAmount(Vex, 50);
            game.Run(3f);
            Assert.Equal(price == 0, game.IsShown("FreeCall"));
            game.Open(Wndid.ShopGamingUI);
            game.Tap("CampRescue");
            Assert.Equal(50 - price, game.Amount(Vex));
        }
    }

    [Fact]
    public void The_team_is_trained_for_hearts_as_far_as_the_camp_allows()
    {
        using var game = TestGame.AtHub();
        game.Open(Wndid.CampSkillDetail);
        Assert.False(game.IsShown("UpBtn"));
        Assert.Equal(Tip.Text(4963, 2), game.TextOf("activeTip"));

        game.Grant(SpecialItemIdConstVal.NPC_HUMAN00, 100);
        game.SetAmount(SpecialItemIdConstVal.RED_HEART, 200);
        // The panel is opened again so that it shows the new camp member and the hearts.
        game.Open(Wndid.CampSkillDetail);
        game.Run(0.5f);
        game.Tap("CampSkillDetail/UpBtn");
        game.Tap("CampSkillDetail/UpBtn");
        Assert.Equal(2, game.Data.GetMiscMgr().RescueLv);
        // The two taps together have used 150 of the 200 hearts.
        Assert.Equal(50, game.Amount(SpecialItemIdConstVal.RED_HEART));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void Each_soldier_lands_kills_and_leaves(int number)
    {
        using var game = TestGame.InArena();
        // The hero neither shoots nor can be hurt, so only the remaining soldier can kill the
        // monster.
        game.Hero.GetFight().SetRadius(0);
        game.Hero.GetPlayerData().SetProtectTime(100);
        var team = game.App.gResMgr.Instantiate<CampRescueCtrl>(CampRescueCtrl.Path);
        team.Init(3);
        var soldiers = team.Node.GetAllInChildren<CampSoldier>();
        // Numbers start at 1 and indexes at 0, so number 3 keeps the soldier at index 2 and
        // removes the rest.
        soldiers.Where((_, index) => index != number - 1).ToList().ForEach(team.DestroySoldier);
        game.Run(2);

        // The monster is placed in the soldier's direction from the centre but farther out: a
        // soldier at (0, 5) gets one at (0, 8).
        var spot = soldiers[number - 1].Node.Position * 1.6f;
        var monster = game.Spawn(1001, spot.X, spot.Y);
        game.RunUntil(() => monster.InDeath, 4);
        // With his work done, the soldier has 12 seconds to leave, after which the team must no
        // longer be alive.
        game.RunUntil(() => !team.IsAlive(), 12);
    }

    [Fact]
    public void Soldiers_land_where_the_hero_can_walk()
    {
        using var game = TestGame.AtPass(2);
        game.ArenaScene = "office_03";
        game.EnterArena();
        var ground = game.World.Get<NavigationSystem>();
        // A point far outside is pulled to the nearest spot within reach, which puts the hero in a
        // corner where part of the landing circle falls on walls.
        var corner = game.Fight.NearestWithinReach(new Vector3(-100f, 100f, 0f));
        game.Hero.Node.Position = corner;
        var team = game.App.gResMgr.Instantiate<CampRescueCtrl>(CampRescueCtrl.Path);
        team.Init(3);

        Assert.All(team.Node.GetAllInChildren<CampSoldier>(), soldier =>
        {
            Assert.True(game.Fight.IsInsideBorder(soldier.Node.Position));
            Assert.True(ground.IsWalkable(soldier.Node.Position.XY()));
        });
    }

    /// <summary>
    /// Loads a record into the first slot, the one behind Prop1, and opens the shop. UseTimes is
    /// set back to 0 so that the slot can be sold again.
    /// </summary>
    private static void Offer(TestGame game, int recordId)
    {
        var offer = game.Fight.GetShopGamingInfo()[0];
        offer.GamingDataItem = game.Tables.ShopGamingDataConfig[recordId];
        offer.UseTimes = 0;
        game.Open(Wndid.ShopGamingUI);
    }
}
