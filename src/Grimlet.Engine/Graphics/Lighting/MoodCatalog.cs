/*
 * Builds the moods that Mood's content reader looks up, filling each from its definition's fields.
 */
namespace Grimlet.Engine;

/// <summary>The moods of content/moods.</summary>
public sealed class MoodCatalog(ContentLibrary content) : AssetCatalog<Mood>(content, "moods")
{
    protected override Mood Build(string name, ContentNode definition) => new ValueReader(Content).ReadFields<Mood>(definition);
}
