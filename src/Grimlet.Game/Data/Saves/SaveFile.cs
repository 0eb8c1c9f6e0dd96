using System.Text;

namespace Grimlet.Game;

/// <summary>One scrambled text file. It is replaced in a single step, so a crash or a full disk leaves the previous text.</summary>
public sealed class SaveFile
{
    private const string KeySuffix = "\u0047\u0012\u006D\u0035\u0029";

    private readonly char[] m_key;
    private string? m_lastWritten;

    public SaveFile(string folder, string name)
    {
        FullPath = Path.Combine(folder, name);
        m_key = (name + KeySuffix).ToCharArray();
        for (int i = 0; i < m_key.Length; i++)
            m_key[i] ^= m_key[^(i + 1)];
    }

    public string FullPath { get; }

    /// <summary>The plain text, or null when there is no file.</summary>
    public string? Read()
    {
        m_lastWritten = null;
        return File.Exists(FullPath) ? Scramble(Encoding.UTF8.GetString(File.ReadAllBytes(FullPath))) : null;
    }

    public void Write(string text)
    {
        if (text != m_lastWritten && SafeFile.Write(FullPath, Encoding.UTF8.GetBytes(Scramble(text))))
            m_lastWritten = text;
    }

    /// <summary>Keeps an unreadable file under another name, which is returned.</summary>
    public string SetAside()
    {
        string kept = FullPath + ".bad";
        File.Move(FullPath, kept, overwrite: true);
        return kept;
    }

    public void Delete()
    {
        m_lastWritten = null;
        File.Delete(FullPath);
    }

    /// <summary>Its own inverse.</summary>
    private string Scramble(string text) => string.Create(text.Length, (text, key: m_key), static (result, from) =>
    {
        for (int i = 0; i < result.Length; i++)
            result[i] = (char)(from.text[i] ^ from.key[i % from.key.Length]);
    });
}
