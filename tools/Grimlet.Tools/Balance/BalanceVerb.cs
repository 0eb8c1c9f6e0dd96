/*
 * Builds the tables of all balance sheets in memory, compares each with the shipped content, and
 * has the command write just those that are missing or differ.
 */
using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>Writes the per-level tables.</summary>
public sealed class BalanceVerb : IVerb
{
    /// <summary>The files whose text is not what the formulas give.</summary>
    public static List<TableFile> OutOfDate(ContentLibrary content) =>
    [
        .. Plugins.All<IBalanceSheet>().SelectMany(sheet => sheet.Build(content))
            .Where(file => !content.Exists(file.Path) || content.ReadText(file.Path) != file.Text),
    ];

    public Command Describe()
    {
        var command = new Command("balance", "Write the per-level tables from the economy's formulas.");
        command.SetAction(_ =>
        {
            var content = ContentLibrary.Shipped;
            // The list is complete before the first write, so no sheet is built from a
            // half-replaced set of tables.
            var files = OutOfDate(content);
            foreach (var file in files)
            {
                string path = Path.Combine(content.Folder, file.Path);
                // A listed table may not exist yet, nor its folder, and WriteAllText does not
                // create folders.
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllText(path, file.Text);
                Console.WriteLine(file.Path);
            }

            Console.WriteLine($"{files.Count} tables written.");
        });
        return command;
    }
}
