/*
 * Gives one status effect to three kinds of monster in a staged fight and shoots them half a
 * second later.
 */
namespace Grimlet.Tools;

/// <summary>Each status effect, on a small, a middling and a large monster in a real fight.</summary>
public sealed class StatusSection : IGallerySection
{
    private static readonly (int Kind, float X, float Y)[] s_victims = [(1001, -3.5f, 2.5f), (2004, 0.5f, 5.5f), (20072, 4.5f, -1.5f)];

    public string Name => "status";

    /// <summary>
    /// Show parses these names back into the enum, so they have to stay its plain member names.
    /// </summary>
    public IEnumerable<string> Items(ContentLibrary content) =>
        Enum.GetValues<AiBuffType>().Except([AiBuffType.None, AiBuffType.FireBuffD]).Select(kind => $"{kind}");

    public void Show(string item, Gallery gallery)
    {
        using var game = AttacksSection.Stage(gallery);
        var effect = Enum.Parse<AiBuffType>(item);
        // MoveSpeed alone gets a negative amount; the other effects get 0.5.
        foreach (var (kind, x, y) in s_victims)
            game.Spawn(kind, x, y).AddBuff(effect, 10f, effect == AiBuffType.MoveSpeed ? -0.5 : 0.5, 1f);
        game.Run(0.5f);
        gallery.Shoot(item, Gallery.Square);
    }
}
