/*
 * Declares the gallery command and carries it out. Describe finds the sections among the plugins,
 * builds the arguments from them and hands the parsed values to Run. Run asks each chosen section
 * for its items, narrows them with Matching and lets the Gallery show them. The Gallery collects
 * the faults, which together with the number of items shown decide the exit code.
 */
using System.CommandLine;
using Grimlet.Desktop;

namespace Grimlet.Tools;

/// <summary>Saves a picture of everything that the <see cref="IGallerySection"/>s can show, and contact sheets of them.</summary>
public sealed class GalleryVerb : IVerb
{
    public Command Describe()
    {
        var sections = Plugins.All<IGallerySection>().ToArray();
        var output = new Argument<DirectoryInfo>("OUT") { Description = "The folder to write to." };
        var section = new Argument<string?>("SECTION") { Description = "Only this section.", Arity = ArgumentArity.ZeroOrOne };
        section.AcceptOnlyFromAmong([.. sections.Select(each => each.Name)]);
        var names =
            new Argument<string[]>("NAME") { Description = "Only the items of these names or, failing that, with this text in theirs." };
        var language = new Option<string?>("--lang") { Description = "The language code to show texts in." };
        var size = WindowSize.NewOption("The size of the pictures; 540x960 unless given.");

        var command =
            new Command("gallery", "Save a picture of every panel, model, level and effect.") { output, section, names, language, size };
        command.SetAction(result =>
        {
            using var gallery =
                new Gallery(result.GetRequiredValue(output).FullName, result.GetValue(language), result.GetValue(size) ?? WindowSize.Half);
            // Without a section given, each name is compared with itself, so all of them pass.
            return Run(gallery, sections.Where(each => each.Name == (result.GetValue(section) ?? each.Name)), result.GetValue(names) ?? []);
        });
        return command;
    }

    private static int Run(Gallery gallery, IEnumerable<IGallerySection> sections, string[] names)
    {
        Array.ForEach(Plugins.GameAssemblies, ComponentRegistry.Register);
        int shown = 0;
        foreach (var section in sections)
        {
            string[] all = section.Items(ContentLibrary.Shipped).ToArray();
            // Distinct keeps an item that several names match from being shown twice. The order
            // follows the names given, not the section.
            string[] items = names.Length == 0 ? all : [.. names.SelectMany(name => Matching(all, name)).Distinct()];
            // A section without a match still runs with no items, which creates its folder.
            gallery.Run(section, items);
            shown += items.Length;
        }

        Console.WriteLine(shown == 0 ? "There is nothing of that name." : $"{shown} shown, {gallery.FaultCount} faults.");
        // Finding nothing to show counts as a failure too, so a mistyped name does not pass for
        // success.
        return shown > 0 && gallery.FaultCount == 0 ? 0 : 1;
    }

    /// <summary>
    /// An exact match shuts out partial ones: of "camp" and "camp-night", the name "camp" picks
    /// only the first, while "night" picks the second. Case is ignored.
    /// </summary>
    private static string[] Matching(string[] items, string name) =>
        Array.FindAll(items, item => item.Equals(name, StringComparison.OrdinalIgnoreCase)) is { Length: > 0 } exact
            ? exact
            : Array.FindAll(items, item => item.Contains(name, StringComparison.OrdinalIgnoreCase));
}
