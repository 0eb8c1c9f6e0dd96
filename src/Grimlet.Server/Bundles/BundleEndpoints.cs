namespace Grimlet.Server;

/// <summary>The content server: hands out the published data bundles.</summary>
internal static class BundleEndpoints
{
    public static IResult Download(string stage, string name, ServerOptions options)
    {
        // Only these words ever become part of a path.
        bool known = stage is "prod" or "qa" or "dev" && name is "versiondata_ad" or "wbndata_ad" or "versiondata_ios" or "wbndata_ios";
        if (!known || options.BundleFolder == null)
            return Results.NotFound();
        string path = Path.GetFullPath(Path.Combine(options.BundleFolder, "2005", "config", stage, "foreign", name));
        return File.Exists(path) ? Results.Stream(File.OpenRead(path), "application/octet-stream") : Results.NotFound();
    }
}
