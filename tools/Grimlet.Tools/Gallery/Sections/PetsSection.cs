/*
 * Puts one pet, turret or trap to work in a live arena and saves a strip of captures taken as
 * damage is dealt. The dummies are spawned before the item is staged, and the strip is finished
 * before anything is measured. For most pets the same game then runs on, with those dummies as the
 * first of a stream of walkers, to print a figure for the pet's damage.
 */
namespace Grimlet.Tools;

/// <summary>Each pet, turret and trap at work on a few monsters: four moments, each just after it has done damage.</summary>
internal sealed class PetsSection : IGallerySection
{
    private const string PetFolder = "Prefabs/Pet/";
    private const int Moments = 4;
    private const float Patience = 14f;
    private const float MeasuredSeconds = 120f;
    private const float SpawnGap = 0.4f;
    private const float SpawnDistance = 11f;
    private const int CrowdSize = 12;

    private static readonly string[] s_folders = [PetFolder, "Prefabs/Support/S_", "Trap/", "Prefabs/MapData/Pitfall/Office_flame"];
    private static readonly Vector2[] s_spots = [new(1.5f, 7f), new(4f, 6f), new(6f, 7.5f), new(-2f, 7f), new(3.2f, -2.4f)];
    private static readonly ScreenRect s_area = new(Screen.Size / 2 - new Vector2(440, 300), Screen.Size / 2 + new Vector2(440, 580));

    public string Name => "pets";

    public IEnumerable<string> Items(ContentLibrary content) => content.Catalog<TemplateCatalog>().Definitions.Names.Where(name =>
        s_folders.Any(name.StartsWith) && !name.Contains("/Effects/") && !content.Catalog<TemplateCatalog>().IsAbstract(name));

    public void Show(string item, Gallery gallery)
    {
        using var game = new GameDriver();
        game.SkipLogoAndTutorial();
        game.EnterArena();
        game.WatchHelpers();
        var dummies = Array.ConvertAll(s_spots, spot => game.SpawnDummy(spot.X, spot.Y));
        var acts = Stage(game, item).Get<PetAtkState>();

        var frames = new List<Bitmap>();
        // Null is in the set from the start, so Add returns false while no skill is active and the
        // wait ends only on a skill not seen before. It also counts as one entry: with two skills
        // that are not passive, the loop waits for a new one at counts 1 and 2, and no longer at
        // 3.
        var shown = new HashSet<PetBaseAct?> { null };
        while (frames.Count < Moments)
        {
            // A skill that has not been shown yet is worth waiting for.
            if (acts is not null && shown.Count <= acts.Node.GetAll<PetBaseAct>().Count(act => act is not PassiveAct))
                game.TryRunUntil(() => shown.Add(acts.CurSkillAct), Patience);
            double before = game.DamageDealt;
            // The result is ignored, so a frame is taken even if no damage comes within 14 / 4 =
            // 3.5 seconds, and the loop still ends.
            game.TryRunUntil(() => game.DamageDealt > before, Patience / 4);
            game.Step(2);
            frames.Add(gallery.Capture(s_area));
            game.Run(0.3f);
        }
        gallery.Save(item, ContactSheet.Strip(frames));
        if (acts?.Node.Get<BasePet>() is { } pet and not (LuckCatPet or PlayerSkillTankPet))
            Console.WriteLine($"{item}: showParam {MeasureShowParam(game, pet, dummies):0.0}");
    }

    /// <summary>
    /// How many plain hits the pet lands in one interval of its item, on a stream of walkers that fall as they reach the hero.
    /// </summary>
    private static double MeasureShowParam(GameDriver game, BasePet pet, Monster[] dummies)
    {
        // DamageDealt already holds the damage done for the pictures, so only the difference from
        // here on is measured.
        double before = game.DamageDealt;
        var walkers = new Queue<Monster>(dummies);
        for (float time = 0f; time < MeasuredSeconds; time += SpawnGap)
        {
            var from = Maths.Direction(Rng.Range(0f, 120f)) * SpawnDistance;
            walkers.Enqueue(game.Spawn(GameDriver.Shambler, from.X, from.Y));
            // The queue starts with the five dummies, so they are the first to fall; from then on
            // each new walker beyond twelve removes the oldest.
            if (walkers.Count > CrowdSize)
                walkers.Dequeue().DeadthSimple(ingoreBroad: true);
            game.Run(SpawnGap);
        }

        double plainHit = pet is Robot001Pet ? PetDamage.OfRobot(1) : PetDamage.Of(pet.ItemName);
        // For example, 600 damage at 10 a plain hit is 60 hits; over 120 seconds that is 0.5 a
        // second, and a dtime of 4 makes it 2.
        return (game.DamageDealt - before) / plainHit / MeasuredSeconds * pet.Item.dtime;
    }

    private static Node Stage(GameDriver game, string item)
    {
        // Summon takes the name without its folder, while Place takes the whole path.
        if (item.StartsWith(PetFolder))
            return game.Summon(item[PetFolder.Length..]).Node;

        var placed = item.StartsWith("Trap/") ? game.Place(item, 3f, 5.5f) : game.Place(item, -3f, 2f);
        placed.Get<S_FireTurret>()?.StartBorn();
        placed.Get<CElement>()?.SetEleState(EleState.Open);
        return placed;
    }
}
