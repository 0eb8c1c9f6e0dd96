using Grimlet.Server;

// dotnet run --project src/Grimlet.Server -- --urls http://127.0.0.1:5205 --db grimlet.db [--bundles DIR]
// To ask older apps to update, add --announce VERSION --update-url URL.
var builder = WebApplication.CreateSlimBuilder(args);
var settings = builder.Configuration;
builder.Logging.AddFilter("Microsoft.AspNetCore", LogLevel.Warning);

// What stops a start is told below, without a stack trace.
builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
builder.WebHost.UseKestrelHttpsConfiguration();
try
{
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
