using System.Globalization;

namespace Grimlet.Game;

/// <summary>
/// Fills texts in the manner of their language: with its decimal sign, and with the form of a word that goes with a number.
/// "{0} {0:day|days}" reads "1 day" and "2 days"; Russian has a third form, for five and more.
/// </summary>
public sealed class Wording(string language) : IFormatProvider, ICustomFormatter
{
    private const char FormSeparator = '|';

    private static readonly NumberFormatInfo s_commas = new() { NumberDecimalSeparator = "," };
    private static readonly PerGame<Wording> s_current = new(() => new Wording("en"));

    public static Wording Current { get => s_current.Value; set => s_current.Value = value; }

    private NumberFormatInfo Numbers => language is "de" or "fr" or "ru" ? s_commas : NumberFormatInfo.InvariantInfo;

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : Numbers.GetFormat(formatType);

    public string Format(string? format, object? arg, IFormatProvider? formatProvider) =>
        format?.Split(FormSeparator) is { Length: > 1 } forms
            ? forms[Math.Min(FormFor(Convert.ToInt64(arg, CultureInfo.InvariantCulture)), forms.Length - 1)]
            : arg is IFormattable value ? value.ToString(format, Numbers) : $"{arg}";

    /// <summary>"$0.99", or "0,99 $" where the sign follows the amount.</summary>
    public string Dollars(double amount) =>
        Numbers == s_commas ? amount.ToString("0.00\u00a0$", Numbers) : amount.ToString("$0.00", Numbers);

    private int FormFor(long count) => language switch
    {
        "fr" => count < 2 ? 0 : 1,
        "ru" when count % 100 is >= 11 and <= 14 => 2,
        "ru" => (count % 10) switch { 1 => 0, 2 or 3 or 4 => 1, _ => 2 },
        _ => count == 1 ? 0 : 1,
    };
}
