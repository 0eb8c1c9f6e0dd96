using System.Globalization;
using System.Text;

namespace Grimlet.Game;

/// <summary>A row of a report table: name=value pairs joined by "&amp;".</summary>
public sealed class ReportRow
{
    private readonly StringBuilder m_text = new();

    public ReportRow Add(string name, long value) => Add(name, value.ToString(CultureInfo.InvariantCulture));

    public ReportRow Add(string name, double value) => Add(name, value.ToString("G15", CultureInfo.InvariantCulture));

    /// <summary>Characters that could end the pair or the row are percent-escaped: a player's name may hold any of them.</summary>
    public ReportRow Add(string name, string? value)
    {
        if (m_text.Length > 0)
            m_text.Append('&');
        m_text.Append(name).Append('=');
        foreach (char character in value ?? "")
        {
            if (character is '&' or '=' or '%' or < ' ')
                m_text.Append('%').Append(((int)character).ToString("X2"));
            else
                m_text.Append(character);
        }
        return this;
    }

    public override string ToString() => m_text.ToString();
}
