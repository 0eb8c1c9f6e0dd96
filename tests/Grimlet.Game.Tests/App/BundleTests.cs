/*
 * Tests how a downloaded content bundle is taken into use or refused. Publish writes a bundle that
 * changes the text of one tip, and reading that tip after a restart tells which content the game
 * runs on. One test fetches the bundle from an embedded server, the other copies its files
 * straight into place and damages one. The test class is created anew for each case, so each has
 * its own folder, deleted at the end.
 */
using Grimlet.Platform;
using Grimlet.Server;

namespace Grimlet.Game.Tests;

public sealed class BundleTests : IDisposable
{
    private const int ExitTip = 5228;

    private readonly string _folder = Directory.CreateTempSubdirectory("grimlet-bundles-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData(0, 1, false, true)]
    [InlineData(0, 0, false, false)]
    [InlineData(1, 1, false, false)]
    [InlineData(0, 1, true, false)]
    public void Only_a_whole_newer_bundle_for_this_app_is_in_use_at_the_next_start(
        int engineAhead, int dataAhead, bool cutShort, bool adopted)
    {
        string channel = Publish(engineAhead, dataAhead);
        if (cutShort)
        {
            // Only the data loses its last 100 bytes; the version file still describes the whole
            // of it, so the two disagree.
            string data = Path.Combine(channel, DataDownTools.RemoteDataAdName);
            File.WriteAllBytes(data, File.ReadAllBytes(data)[..^100]);
        }

        using var server = EmbeddedServer.Start(new ServerOptions(Path.Combine(_folder, "server.db")) { BundleFolder = _folder });
        using var game = TestGame.Started(new DriveOptions { Platform = PlatformOptions.Unattended(server.Url) });
        game.AwaitServer(() => !game.App.gKeepNode.Require<DataDownTools>().IsBusy);
        // The download is over, but the running game must keep the content it started with.
        Assert.NotEqual("Fresh words", Tip.Text(ExitTip));
        if (cutShort)
            game.ExpectError("version is wrong");

        // Without a connection, the restart can only use what was fetched before.
        game.Platform.Options.Offline = true;
        game.Restart();
        Assert.Equal(adopted, Tip.Text(ExitTip) == "Fresh words");
    }

    [Theory]
    [InlineData("versiondata", 0)]
    [InlineData("wbndata", 0)]
    [InlineData("wbndata", 500)]
    [InlineData("versiondata", 60)]
    public void A_damaged_bundle_is_thrown_away_and_the_game_starts(string damaged, int randomBytes)
    {
        // One data version ahead on the same engine is what the other test sees adopted, so only
        // the damage can lead to a refusal here.
        string channel = Publish(0, 1);
        using var game = TestGame.Started();
        File.Copy(Path.Combine(channel, DataDownTools.RemoteDataAdName), ResMgr.RealDataPath);
        File.Copy(Path.Combine(channel, DataDownTools.RemoteVersionAdName), ResMgr.VersionDataPath);
        // Zero bytes make an empty file. The fixed seed gives the same noise in each run.
        byte[] noise = new byte[randomBytes];
        new Random(1).NextBytes(noise);
        File.WriteAllBytes(IoUtils.GetDocumentPath() + damaged, noise);

        game.Restart();
        Assert.NotEqual("Fresh words", Tip.Text(ExitTip));
        // Both files must go, though only one was damaged.
        Assert.False(File.Exists(ResMgr.RealDataPath) || File.Exists(ResMgr.VersionDataPath));
    }

    /// <summary>
    /// Versions are counted from the shipped ones, so the cases still hold when those rise. Returns
    /// the folder that holds the bundle's data and version files.
    /// </summary>
    private string Publish(int engineAhead, int dataAhead)
    {
        var shipped = ContentLibrary.Shipped;
        var version = shipped.Catalog<TableCatalog>().Get<GameVersion>().items[0];
        return BundleVerb.Write(shipped.With(
            ("tables/GameVersion/version.csv",
                $"EngineVersion,ResVersion\n{version.EngineVersion + engineAhead},{version.ResVersion + dataAhead}\n"),
            ("tables/Tips/app.csv", $"id,txtcontent\n{ExitTip},Fresh words\n")), _folder);
    }
}
