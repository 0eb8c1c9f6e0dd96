using Grimlet.Desktop;

namespace Grimlet.Tools;

/// <summary>What a section works with: a window that opens on first use, a folder for its pictures, and a place for faults.</summary>
public sealed class Gallery(string folder, string? language, WindowSize size) : IDisposable
{
    private readonly List<(string Name, Bitmap Picture)> _sheet = [];
    private readonly HashSet<string> _faults = [];
    private GameWindow? _window;
    private string _section = "";
    private string _item = "";
    private int _sheetCount;

    /// <summary>The square in the middle of the screen.</summary>
    public static ScreenRect Square { get; } =
        new(new Vector2(0, (Screen.Height - Screen.Width) / 2f), new Vector2(Screen.Width, (Screen.Height + Screen.Width) / 2f));

    /// <summary>The language that was asked for, or none.</summary>
    public string? Language => language;

    /// <summary>The folder of the running section; it exists.</summary>
    public string Folder => Path.Combine(folder, _section);

    public GameWindow Window => _window ??= new GameWindow(size);

    public int FaultCount => _faults.Count;

    /// <summary>A new, empty world with a camera and the light of a mood. Aim the camera with <see cref="Camera.LookAt"/>.</summary>
    public static Camera NewStage(string mood = "studio")
    {
        var world = new World();
        new Node("Sun").Add<Sunlight>(sun => sun.Mood = world.Content.Catalog<MoodCatalog>().Find(mood) ?? Mood.Plain);
        return new Node("Camera").Add<Camera>();
    }

    /// <summary>A path in the section's folder for an item's file.</summary>
    public string FileFor(string name, string extension) => Path.Combine(Folder, name.Replace('/', '_') + extension);

    /// <summary>A picture of the current world as it stands, or of a part of the screen.</summary>
    public Bitmap Capture(ScreenRect? area = null)
    {
        var picture = new GameHost(World.Current, Window).Capture();
        return area is { } part ? picture.Cropped(part) : picture;
    }

    /// <summary>Saves a picture of the current world.</summary>
    public void Shoot(string name, ScreenRect? area = null) => Save(name, Capture(area));

    /// <summary>Saves a picture as a file of its own and on the section's contact sheets.</summary>
    public void Save(string name, Bitmap picture)
    {
        picture.SavePng(FileFor(name, ".png"));
        _sheet.Add((name, picture));
        if (_sheet.Count == ContactSheet.Capacity(_sheet[0].Picture))
            SaveSheet();
    }

    /// <summary>Reports something wrong with the item being shown; the tool will exit non-zero.</summary>
    public void Fault(string reason)
    {
        string line = $"{_section} {_item}: {reason}";
        if (_faults.Add(line))
            Console.Error.WriteLine(line);
    }

    public void Dispose() => _window?.Dispose();

    internal void Run(IGallerySection section, IEnumerable<string> items)
    {
        (_section, _sheetCount) = (section.Name, 0);

        // The first screens are laid out before the window opens.
        Screen.FitTo(size.Width, size.Height);
        Directory.CreateDirectory(Folder);
        Log.Written += OnLogged;
        foreach (string item in items)
        {
            _item = item;
            try
            {
                section.Show(item, this);
            }
            catch (Exception exception) when (exception is not WindowException)
            {
                Fault(exception is ContentException ? exception.Message : exception.ToString());
            }
        }

        Log.Written -= OnLogged;
        SaveSheet();
    }

    private void OnLogged(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            Fault(message);
    }

    private void SaveSheet()
    {
        if (_sheet.Count > 1 || _sheet.Count == 1 && _sheetCount > 0)
        {
            string path = Path.Combine(folder, $"{_section}-{++_sheetCount}.png");
            ContactSheet.Save(_sheet, path);
            Console.WriteLine(path);
        }

        _sheet.Clear();
    }
}
