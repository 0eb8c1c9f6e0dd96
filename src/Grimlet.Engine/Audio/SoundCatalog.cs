namespace Grimlet.Engine;

/// <summary>Every sound and instrument in content/sounds.</summary>
public sealed class SoundCatalog(ContentLibrary content) : AssetCatalog<Sound>(content, "sounds")
{
    /// <summary>Renders the effects in the background, one at a time, so that none is late the first time it is played.</summary>
    public Task PrepareEffects() => Task.Run(async () =>
    {
        foreach (string name in Definitions.Names)
        {
            Sound? sound = null;
            Log.Guard(() => sound = Find(name));
            if (sound is { IsMusic: false })
                await sound.Prepare();
        }
    });

    protected override Sound Build(string name, ContentNode definition) => new(name, new RecipeReader(this, definition).Read());
}
