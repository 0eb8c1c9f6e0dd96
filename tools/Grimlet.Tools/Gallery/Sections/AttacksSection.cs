/*
 * Stages one monster against a passive hero and saves a strip of frames for each of its attacks.
 * Show turns all the chosen skills off, then has Provoke set up the conditions for one at a time
 * and wait for it to start. Skills that do not start are left out of the gallery. Stage is shared
 * with DeathsSection, and its caller must dispose the driver it returns.
 */
namespace Grimlet.Tools;

/// <summary>Each attack of each monster in a real fight: a strip of frames from its warning to its end.</summary>
public sealed class AttacksSection : IGallerySection
{
    /// <summary>
    /// Six frames at 0.33 seconds cover about two seconds of an attack.
    /// </summary>
    private const int Frames = 6;
    private const float FrameSeconds = 0.33f;

    public string Name => "attacks";

    public IEnumerable<string> Items(ContentLibrary content) => new BestiarySection().Items(content);

    public void Show(string item, Gallery gallery)
    {
        using var game = Stage(gallery);
        var monster = game.Spawn(int.Parse(item), 2f, 6f);
        // The fight's time scale is zero at first, so nothing would move until this wait is over.
        game.RunUntil(() => BaseScene.TimeScale > 0f);
        monster.NoDamage = true;

        var skills = monster.Node.GetAllInChildren<AITriggerSkill>().FindAll(skill => skill is not (AIFurySkillAct or AIStaticMoveAct));
        skills.ForEach(skill => skill.Enabled = false);
        foreach (var skill in skills)
        {
            if (!Provoke(game, monster, skill))
                continue;

            // Provoke set this to zero to make the skill fire at once; the largest value keeps it
            // from firing again within the strip.
            skill.DtTime = float.MaxValue;
            List<Bitmap> frames = [];
            while (frames.Count < Frames)
            {
                game.Run(FrameSeconds);
                frames.Add(gallery.Capture(Gallery.Square));
            }
            gallery.Save($"{item} {skill.Node.Name}", ContactSheet.Strip(frames));
            // A long attack gets up to ten seconds more to finish, and the two seconds below let
            // its shots and effects clear before the next one.
            game.TryRunUntil(() => !skill.IsActing, 10f);
            skill.Enabled = false;
            game.Run(2f);
        }
    }

    /// <summary>An arena in which the hero neither shoots nor is hurt.</summary>
    internal static GameDriver Stage(Gallery gallery)
    {
        var game = new GameDriver(new DriveOptions { Window = gallery.Window });
        game.SkipLogoAndTutorial();
        game.EnterArena();
        game.Hero.GetFight().SetRadiusScaleAndSynRadius(0f);
        game.Hero.GetPlayerData().SetProtectTime(float.MaxValue);
        return game;
    }

    private static bool Provoke(GameDriver game, Monster monster, AITriggerSkill skill)
    {
        // Attacks kept for a wounded monster are allowed at full health, as this one takes no
        // damage.
        foreach (var condition in skill.Node.GetAll<AIMonsterHpRate>())
            condition.MaxHpRate = 1f;
        skill.Node.Get<AIToRoleDis>()?.MinDis = 0f;
        skill.Node.Get<AIBornTimeToWorld>()?.MinTime = 0f;
        // A healing skill needs another monster nearby to act on.
        if (skill is AIAddHpAct)
            game.SpawnDummy(4f, 5f);
        // Stays half a unit inside the skill's reach and never beyond 5.5: a MaxDis of 4 gives
        // 3.5, and a skill without a limit counts as 6 and gives 5.5.
        float distance = Math.Min(5.5f, (skill.Node.Get<AIToRoleDis>()?.MaxDis ?? 6f) - 0.5f);
        game.Hero.Node.Position = Vector3.Zero;
        monster.Node.Position = (Maths.Direction(20f) * distance).WithZ();
        monster.Face(-monster.Node.Position.XY());
        // Two steps let the new places and facing take effect before the skill is switched on.
        game.Step(2);
        (skill.DtTime, skill.Enabled) = (0f, true);
        return game.TryRunUntil(() => skill.IsActing, 3f);
    }
}
