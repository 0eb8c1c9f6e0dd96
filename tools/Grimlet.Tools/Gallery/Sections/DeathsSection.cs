/*
 * Kills one monster with a single blow in the arena from AttacksSection.Stage and saves its fall
 * as a strip of six frames, one before the blow and one after each pause.
 */
namespace Grimlet.Tools;

/// <summary>Each kind of monster in a real fight, from its last step to the end of its fall.</summary>
public sealed class DeathsSection : IGallerySection
{
    /// <summary>
    /// The pauses add up, so the frames fall 0.07, 0.22, 0.42, 0.67 and 1.07 seconds after the
    /// blow, closest together at the start where most changes.
    /// </summary>
    private static readonly float[] s_pauses = [0.07f, 0.15f, 0.2f, 0.25f, 0.4f];
    private static readonly ScreenRect s_area = new(Screen.Size / 2 - new Vector2(300, -60), Screen.Size / 2 + new Vector2(300, 760));

    public string Name => "deaths";

    public IEnumerable<string> Items(ContentLibrary content) => new BestiarySection().Items(content);

    public void Show(string item, Gallery gallery)
    {
        using var game = AttacksSection.Stage(gallery);
        var monster = game.Spawn(int.Parse(item), 3f, 6f);
        game.RunUntil(() => BaseScene.TimeScale > 0f);
        game.Run(0.3f);

        List<Bitmap> frames = [gallery.Capture(s_area)];
        // Damage equal to full health is meant to kill at once.
        monster.OnDamage(monster.GetMaxHp(), WeaponBulletId.FireBuff);
        foreach (float pause in s_pauses)
        {
            game.Run(pause);
            frames.Add(gallery.Capture(s_area));
        }
        gallery.Save(item, ContactSheet.Strip(frames));
    }
}
