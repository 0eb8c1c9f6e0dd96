/*
 * Gathers the faults of a content library into one report and makes an exit code of it. Run
 * registers the components, lets each catalog check itself and then applies each rule by way of
 * Apply. The command picks the folder given or else the shipped content, prints the faults to the
 * error stream and the verdict to standard output.
 */
using System.CommandLine;

namespace Grimlet.Tools;

/// <summary>Loads all content and applies every <see cref="ICheckRule"/>.</summary>
public sealed class CheckVerb : IVerb
{
    public static ContentReport Run(ContentLibrary content)
    {
        // Comes first, so that the component types are registered by the time that catalogs and
        // rules look at content.
        Array.ForEach(Plugins.GameAssemblies, ComponentRegistry.Register);
        var report = new ContentReport();
        foreach (var catalog in Plugins.ClassesOf<IContentCatalog>(Plugins.GameAssemblies))
            report.Try(() => content.Catalog(catalog).Check(report));
        foreach (var rule in Plugins.All<ICheckRule>())
            Apply(rule, content, report);
        return report;
    }

    /// <summary>A rule that trips over a missing row or the like is named with it, and the others still have their say.</summary>
    private static void Apply(ICheckRule rule, ContentLibrary content, ContentReport report)
    {
        try
        {
            report.Try(() => rule.Check(content, report));
        }
        catch (Exception fault)
        {
            // Catches what Try lets through. The rest of this rule is skipped, but the loop in Run
            // goes on to the next one.
            report.Add("content", $"{rule.GetType().Name} had to stop: {fault.Message}");
        }
    }

    public Command Describe()
    {
        var folder = new Option<DirectoryInfo>("--content") { Description = "Check this folder instead of the game's own content." }
            .AcceptExistingOnly();
        var command = new Command("check", "Load all content and report what is wrong with it, with file and line.") { folder };
        command.SetAction(result =>
        {
            var report = Run(result.GetValue(folder) is { } other ? new ContentLibrary(other.FullName) : ContentLibrary.Shipped);
            foreach (string fault in report.Faults)
                Console.Error.WriteLine(fault);
            Console.WriteLine(report.Faults.Count == 0 ? "The content is sound." : $"{report.Faults.Count} faults in the content.");
            // Scripts can rely on the code: a single fault is enough for 1.
            return report.Faults.Count == 0 ? 0 : 1;
        });
        return command;
    }
}
