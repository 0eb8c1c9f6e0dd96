/*
 * Plays short staged scenes around the hero and takes one picture at the end of each. Scenes maps
 * every name to an action: Items reads only the names, while Show starts a new game, runs the one
 * action and reports the game's errors as faults. Each action enters the arena itself, because
 * looks, trial weapons, skills and gems are set in the player's data before the fight begins.
 * Pickup pages are made from the templates found, so a new prop gets a picture without a change
 * here.
 */
namespace Grimlet.Tools;

/// <summary>The hero in a real fight: each look, the vehicles, the skills, the rescue team, and every pickup laid out around him.</summary>
public sealed class HeroSection : IGallerySection
{
    private const string PropFolder = "Prefabs/Prop/";
    private const int SentryGemKind = 909;
    private const int Columns = 4;
    private const int PropsOnAPage = 24;

    public string Name => "hero";

    public IEnumerable<string> Items(ContentLibrary content) => Scenes(content).Keys;

    public void Show(string item, Gallery gallery)
    {
        using var game = new GameDriver();
        game.SkipLogoAndTutorial();
        // The scenes are built again from this game's content, so a name from Items must be found
        // there too; an unknown one throws.
        Scenes(game.World.Content)[item](game);
        game.TakeErrors().ForEach(gallery.Fault);
        gallery.Shoot(item);
    }

    private static Dictionary<string, Action<GameDriver>> Scenes(ContentLibrary content)
    {
        var scenes = new Dictionary<string, Action<GameDriver>>
        {
            ["car"] = game => Drive(game, nameof(GameProp.CarProp)),
            ["tank"] = game => Drive(game, nameof(GameProp.Car003Prop)),
            ["frenzy"] = game => Cast(game, GameConstVal.PlayerSkillHormone, [0.5, 0.5, 0.5], 1),
            ["support-tanks"] = game => Cast(game, GameConstVal.PlayerSkillTank, [1, 10, 3], 1.2f),
            ["bombing-run"] = game => Cast(game, GameConstVal.PlayerSkillRepeatBomb, [1, 0.3, 0.3], 1.15f),
            ["heavy-bomb"] = game => Cast(game, GameConstVal.PlayerSkillAOEBomb, [1, 2, 1], 1.3f),
            ["rescue-landing"] = game => CallRescue(game, 1.3f),
            ["rescue-fighting"] = game => CallRescue(game, 3.3f),
            ["gem-turret"] = DropGemTurret,
            ["clearing"] = Clear,
            ["hurt"] = game => Hurt(game, 1, 0.1f),
            ["fallen"] = game => Hurt(game, 100, 2.6f),
            ["oracle"] = game => Try(game, GameConstVal.WDeadbyfuture, ""),
            ["wyrmrider"] = game => Try(game, GameConstVal.WWinterwyvern, ""),
            ["riding"] = game => Try(game, "", GameConstVal.WWeapoSnowleopard),
        };
        // Each lambda keeps the skin of its own turn of the loop, although it runs much later.
        foreach (int skin in (int[])[90049, 90050, 90056, 90057])
            scenes[$"skin-{skin}"] = game => Wear(game, skin);

        // People share the folder with the pickups and are kept out by their name.
        var props =
            content.Catalog<TemplateCatalog>().Definitions.Names.Where(path => path.StartsWith(PropFolder) && !path.Contains("_Npc_"));
        // Fifty props would give pickups-1 and pickups-2 with 24 each and pickups-3 with two.
        foreach (var (page, paths) in props.Chunk(PropsOnAPage).Index())
            scenes[$"pickups-{page + 1}"] = game => LayOut(game, paths);
        return scenes;
    }

    private static void SendHorde(GameDriver game, float radius)
    {
        // Steps of 24 degrees make a full ring of 15 monsters around the place where the hero
        // stands now.
        for (int angle = 0; angle < 360; angle += 24)
        {
            var spot = game.Hero.Node.Position.XY() + Maths.Direction(angle) * radius;
            game.Spawn(GameDriver.Shambler, spot.X, spot.Y);
        }
    }

    private static void Wear(GameDriver game, int skin)
    {
        game.Data.GetMiscMgr().CurSkin = skin;
        game.EnterArena();
        game.Spawn(GameDriver.Shambler, 3, -6);
        game.Spawn(GameDriver.Shambler, 4, -6);
        game.Run(1);
        // The gold is dropped late, so that with 0.35 seconds left it is still to be seen in the
        // picture.
        game.Fight.GetPropMgr().AddGold(new Vector3(-3, 2, 0), 8);
        game.Run(0.35f);
    }

    private static void Try(GameDriver game, string gun, string secondWeapon)
    {
        game.Data.GetWeaponMgr().SetTrialWeapon(gun);
        game.Data.GetWeaponMgr().SetTrialSecondWeapon(secondWeapon);
        game.EnterArena();
        game.HoldKey(Key.D, 0.6f);
    }

    private static void Hurt(GameDriver game, float damage, float seconds)
    {
        game.EnterArena();
        game.Hero.OnHitted(damage);
        game.Run(seconds);
    }

    private static void Drive(GameDriver game, string pickup)
    {
        game.EnterArena();
        game.Fight.GetPropMgr().AddAppointProp(Vector3.Zero, pickup);
        // The hero gets a second to take the pickup at his feet and board before the horde
        // appears.
        game.Run(1);
        SendHorde(game, 8);
        game.HoldKey(Key.D, 0.7f);
    }

    private static void Cast(GameDriver game, string skill, double[] values, float seconds)
    {
        // The skill's values are written straight into the equipped effects, so no core has to be
        // owned or worn, and the automatic setting casts it without a tap.
        game.Data.GetWeaponCoreMgr().m_EquipEffects[skill] = values;
        game.Data.GetWeaponCoreMgr().AutoPlayerSkill = 1;
        game.EnterArena();
        SendHorde(game, 8);
        game.Run(seconds);
    }

    private static void CallRescue(GameDriver game, float seconds)
    {
        game.EnterArena();
        game.App.gResMgr.Instantiate<CampRescueCtrl>(CampRescueCtrl.Path).Init(4);
        // The horde comes for the last half second of the time asked: 3.3 means 2.8 seconds alone
        // and 0.5 with monsters. The time must therefore be at least 0.5.
        game.Run(seconds - 0.5f);
        SendHorde(game, 10);
        game.Run(0.5f);
    }

    private static void DropGemTurret(GameDriver game)
    {
        // Takes the last gem listed for the kind.
        var gem = game.Tables.ItemTypeMapData[SentryGemKind][^1];
        game.Data.GetGemMgr().TryGem = gem.id;
        game.EnterArena();
        // The gem's first parameter sets how long the turret may take to appear, with five seconds
        // to spare.
        game.RunUntil(() => game.World.FindAll<S_FireTurret>().Count > 0, gem.itemParam[0] + 5);
        game.HoldKey(Key.A, 0.5f);
        game.Run(1f);
    }

    private static void Clear(GameDriver game)
    {
        game.EnterArena();
        game.Fight.GetPropMgr().AddAppointProp(new Vector3(2.4f, 0, 0), "Garbage_Prop");
        game.Fight.GetPropMgr().AddAppointProp(new Vector3(-2.4f, 0, 0), "Camp_Npc_cook");
        game.Fight.GetPropMgr().AddAppointProp(new Vector3(3, 7, 0), "Camp_Npc_human06");
        game.Run(1.8f);
    }

    private static void LayOut(GameDriver game, string[] paths)
    {
        game.EnterArena();
        // With his collider off the hero does not collect the props before the picture is taken.
        game.Hero.SetColliderState(false);
        foreach (var (index, path) in paths.Index())
        {
            // Four columns are centred on x and each row lies 4 lower: index 0 is at (-4.95, 10),
            // index 5 at (-1.65, 6) and index 23 at (4.95, -10). The division is between whole
            // numbers, so it gives the row.
            var cell = new Vector2((index % Columns - 1.5f) * 3.3f, 10 - index / Columns * 4);
            // The grid is turned by 30 degrees to match the fight camera, and the folder is cut
            // off because the props are asked for by their short names.
            game.Fight.GetPropMgr().AddAppointProp(cell.Rotated(-30).WithZ(), path[PropFolder.Length..]);
        }
        game.Run(0.6f);
    }
}
