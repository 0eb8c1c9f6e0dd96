/*
 * Runs the server as a program of its own, with settings from the builder's configuration, which
 * includes the command line. It exits with 0 after help or a normal shutdown, and with 1 when an
 * exception ends it.
 */
using Grimlet.Server;

if (args.Intersect(["--help", "-h", "-?"]).Any())
{
    Console.WriteLine("""
        Grimlet's server: accounts, saves, mail and leaderboards.

          --urls URL          where it listens; http://localhost:5000 unless given
          --db FILE           its database; grimlet.db unless given
          --bundles DIR       the tables to send out
          --announce VERSION  asks apps older than this to update...
          --update-url URL    ...from here
        """);
    return 0;
}

var builder = WebApplication.CreateSlimBuilder(args);
var settings = builder.Configuration;
builder.Logging.AddFilter("Microsoft.AspNetCore", LogLevel.Warning);

// What stops a start is told below, without a stack trace.
builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
// The slim builder leaves HTTPS out, so an https address in --urls needs this call.
builder.WebHost.UseKestrelHttpsConfiguration();
try
{
    // Build and the settings are inside the try, so a damaged database or an --announce that is no
    // number ends in a one-line message. Run blocks until shutdown.
    GameServer.Build(builder, new ServerOptions(settings["db"] ?? "grimlet.db")
    {
        BundleFolder = settings["bundles"],
        AnnouncedVersion = settings.GetValue("announce", 0),
        UpdateUrl = settings["update-url"] ?? "",
    }).Run();
    return 0;
}
catch (Exception fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
