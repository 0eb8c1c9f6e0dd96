using System.Text;

namespace Grimlet.Game;

/// <summary>One scrambled text file. It is replaced in a single step, so a crash or a full disk leaves the previous text.</summary>
public sealed class SaveFile
{
    private const string KeySuffix = "\u0047\u0012\u006D\u0035\u0029";
    private const int ReadAttempts = 20;
    private const int RetryMills = 50;

    private readonly char[] m_Key;

    /// <param name="laterName">What the file will be renamed to, since the name scrambles the text.</param>
    public SaveFile(string folder, string name, string? laterName = null)
    {
        FullPath = Path.Combine(folder, name);
        m_Key = ((laterName ?? name) + KeySuffix).ToCharArray();
        for (int i = 0; i < m_Key.Length; i++)
            m_Key[i] ^= m_Key[^(i + 1)];
    }

    public string FullPath { get; }

    public bool Exists => File.Exists(FullPath);

    public DateTime WrittenAt => File.GetLastWriteTimeUtc(FullPath);

    /// <summary>Dates it, if the disk allows that. Few do not.</summary>
    public void TryDate(DateTime time)
    {
        try
        {
            File.SetLastWriteTimeUtc(FullPath, time);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
        }
    }

    /// <summary>The plain text, or null when there is no file. A file that another program holds for a moment is waited for.</summary>
    public string? Read()
    {
        for (int attempt = 1; Exists; attempt++)
        {
            try
            {
                return Scramble(Encoding.UTF8.GetString(File.ReadAllBytes(FullPath)));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && attempt < ReadAttempts)
            {
                Thread.Sleep(RetryMills);
            }
        }

        return null;
    }

    /// <inheritdoc cref="SafeFile.Replace"/>
    public void Write(string text, bool flush = false) => SafeFile.Replace(FullPath, Encoding.UTF8.GetBytes(Scramble(text)), flush);

    /// <summary>Keeps an unreadable file under another name, which is returned.</summary>
    public string SetAside()
    {
        string kept = FullPath + ".bad";
        File.Move(FullPath, kept, overwrite: true);
        return kept;
    }

    public void Delete() => File.Delete(FullPath);

    /// <summary>Its own inverse.</summary>
    private string Scramble(string text) => string.Create(text.Length, (text, key: m_Key), static (result, from) =>
    {
        for (int i = 0; i < result.Length; i++)
            result[i] = (char)(from.text[i] ^ from.key[i % from.key.Length]);
    });
}
