namespace Grimlet.Game;

/// <summary>Where the save files live.</summary>
public static class IoUtils
{
    /// <summary>The save folder, ending with a slash; it is created when missing.</summary>
    public static string GetDocumentPath()
    {
        string path = World.Current.DataFolder + "/gamedata/";
        PreparePath(path);
        return path;
    }

    public static void PreparePath(string path) => Directory.CreateDirectory(path);
}
