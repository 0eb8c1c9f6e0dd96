/*
 * Builds a subcommand from each verb class that Plugins finds, runs the one the arguments name and
 * returns its exit code.
 */
using System.CommandLine;
using Grimlet.Desktop;
using Grimlet.Tools;

var root = new RootCommand("Grimlet's development tools. Each exits non-zero when it finds a fault.");
foreach (var verb in Plugins.All<IVerb>())
    root.Subcommands.Add(verb.Describe());

try
{
    // With the default handler left on, exceptions would end there and not reach the catch below.
    return root.Parse(args).Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false });
}
catch (Exception fault) when (fault is ContentException or WindowException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
