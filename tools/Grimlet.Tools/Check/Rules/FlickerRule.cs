namespace Grimlet.Tools;

/// <summary>
/// No model shows faces of two colours in one plane: they flicker as the camera moves. Such a model looks different when its faces are drawn
/// in the opposite order.
/// </summary>
public sealed class FlickerRule : ICheckRule
{
    private const int Side = 160;

    /// <summary>As many bytes of a picture that the model fills may differ; nobody sees them at its size in the game.</summary>
    private const int Tolerance = 20;

    /// <summary>How far two bytes of a colour have to be apart for an eye to tell them from each other.</summary>
    private const int VisibleStep = 16;

    private static readonly ModelView[] s_views = [new() { Turn = new(0, 24, 0), Pitch = 40 }, new() { Turn = new(0, 204, 0), Pitch = 40 }];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var models = content.Catalog<ModelCatalog>();
        foreach (string name in models.Definitions.Names)
        {
            report.Try(() =>
            {
                if (models.Find(name) is { PlayArea: null, Mesh.TriangleCount: > 0 } model && Flickers(model))
                    throw models.Definitions.Find(name)!.Error($"'{name}' has faces of two colours in one plane: move one of them by .006");
            });
        }
    }

    private static bool Flickers(Model model)
    {
        var reversed = new Model(model.Name, new Mesh([.. model.Mesh.Vertices.Chunk(3).Reverse().SelectMany(face => face)]), model.Rig)
        {
            Sockets = model.Sockets,
            Solids = model.Solids,
            Glows = model.Glows,
        };
        return Array.Exists(s_views, view => Differences(Draw(model, view), Draw(reversed, view)) > Tolerance);
    }

    private static byte[] Draw(Model model, ModelView view) => ModelRasteriser.Draw(model, view, Side, Side).Pixels;

    private static int Differences(byte[] one, byte[] other)
    {
        int count = 0;
        for (int i = 0; i < one.Length; i++)
        {
            if (Math.Abs(one[i] - other[i]) > VisibleStep)
                count++;
        }

        return count;
    }
}
