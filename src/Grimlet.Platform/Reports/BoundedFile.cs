namespace Grimlet.Platform;

/// <summary>A log file that never outgrows its limit: a full one becomes the ".old" file, which replaces the one before.</summary>
public sealed class BoundedFile(string path, long maxBytes = 1 << 20) : IDisposable
{
    private StreamWriter? _writer;
    private bool _broken;

    /// <summary>A disk that refuses ends the log, not the game.</summary>
    public void WriteLine(string line)
    {
        if (_broken)
            return;
        try
        {
            if (Open().BaseStream.Position + line.Length >= maxBytes)
            {
                Dispose();
                File.Move(path, path + ".old", overwrite: true);
            }
            Open().WriteLine(line);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _broken = true;
            _writer = null;
            Log.Warning($"{path} cannot be written: {error.Message}");
        }
    }

    public void Dispose()
    {
        _writer?.Dispose();
        _writer = null;
    }

    private StreamWriter Open()
    {
        if (_writer == null)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            _writer = new StreamWriter(path, append: true) { AutoFlush = true };
        }
        return _writer;
    }
}
