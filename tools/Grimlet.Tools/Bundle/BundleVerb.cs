/*
 * Turns every table class into CSV text and packs the texts into two bundles in one channel
 * folder. The command passes the shipped content and the chosen folder to Write, which does all
 * the work and returns the channel's full path for printing.
 */
using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>Packs the tables for the content server.</summary>
public sealed class BundleVerb : IVerb
{
    /// <summary>
    /// Writes the version bundle and the data bundle into the production channel's folder below <paramref name="folder"/>.
    /// </summary>
    public static string Write(ContentLibrary content, string folder)
    {
        var catalog = content.Catalog<TableCatalog>();
        // The class name is the key under which a table is packed, so renaming a table class
        // changes the bundle's contents.
        var tables = Plugins.ClassesOf<Table>(typeof(Table).Assembly)
            .ToDictionary(type => type.Name, type => TableCsv.Write(catalog.Get(type)));
        // This table goes into both bundles, from the same text, so the two cannot disagree about
        // it.
        var version = new Dictionary<string, string> { [nameof(GameVersion)] = tables[nameof(GameVersion)] };

        // Creates the missing folders on the way and accepts one that is already there.
        string channel = Directory.CreateDirectory(Path.Combine(folder, DataDownTools.ProdFolder)).FullName;
        AssetBundleContainer.Pack(Path.Combine(channel, DataDownTools.RemoteDataAdName), tables);
        AssetBundleContainer.Pack(Path.Combine(channel, DataDownTools.RemoteVersionAdName), version);
        return channel;
    }

    public Command Describe()
    {
        var output = new Argument<DirectoryInfo>("OUT") { Description = "The server's bundle folder." };
        var command = new Command("bundle", "Pack the tables as data and version bundles, which games fetch once ResVersion rises.")
        {
            output,
        };
        command.SetAction(result => Console.WriteLine(Write(ContentLibrary.Shipped, result.GetRequiredValue(output).FullName)));
        return command;
    }
}
