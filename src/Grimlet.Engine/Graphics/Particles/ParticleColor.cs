namespace Grimlet.Engine;

/// <summary>
/// A colour in an effect: a fixed one, or "main" or "accent" for the colours that each use of the effect chooses. Those take
/// "*0.8" and "/0.5" as any colour does.
/// </summary>
public readonly record struct ParticleColor(ParticleColor.Source From, Color Factor) : IContentValue<ParticleColor>
{
    public static readonly ParticleColor Main = new(Source.Main, Color.White);

    public enum Source
    {
        Fixed,
        Main,
        Accent,
    }

    public Color Resolve(Color main, Color accent) => From switch
    {
        Source.Main => main * Factor,
        Source.Accent => accent * Factor,
        _ => Factor,
    };

    static ParticleColor IContentValue<ParticleColor>.Read(ContentNode node, ContentLibrary content)
    {
        string text = node.AsText();
        string role = text.Split('*', '/')[0];
        var from = role switch { "main" => Source.Main, "accent" => Source.Accent, _ => Source.Fixed };
        var factor = from == Source.Fixed ? node : ContentNode.Scalar("white" + text[role.Length..], node.Location);
        return new ParticleColor(from, factor.As<Color>(content));
    }
}
