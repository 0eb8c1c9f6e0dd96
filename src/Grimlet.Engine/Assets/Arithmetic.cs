/*
 * Parses by recursive descent: Sum calls Product, Product calls Factor, and Factor goes back to
 * Sum for a bracket, so * and / bind tighter than + and -. They share the cursor _at, which only
 * moves forward. Malformed text becomes NaN instead of an exception, and TryEvaluate turns that
 * into false.
 */
using System.Globalization;

namespace Grimlet.Engine;

/// <summary>Evaluates + - * / and brackets, so that content can derive one number from another.</summary>
internal struct Arithmetic(string text)
{
    private int _at;

    public static bool TryEvaluate(string text, out double value)
    {
        text = text.Replace(" ", "");
        var reader = new Arithmetic(text);
        value = reader.Sum();
        // Text left unread, such as the bracket in "1)", fails here, and so does the infinity from
        // "1/0".
        return reader._at == text.Length && double.IsFinite(value);
    }

    private double Sum()
    {
        double value = Product();
        while (true)
        {
            if (Take('+'))
                value += Product();
            else if (Take('-'))
                value -= Product();
            else
                return value;
        }
    }

    /// <summary>
    /// Works from left to right, so 8/4/2 is 1.
    /// </summary>
    private double Product()
    {
        double value = Factor();
        while (true)
        {
            if (Take('*'))
                value *= Factor();
            else if (Take('/'))
                value /= Factor();
            else
                return value;
        }
    }

    private double Factor()
    {
        if (Take('-'))
            return -Factor();
        if (Take('('))
        {
            double inner = Sum();
            return Take(')') ? inner : double.NaN;
        }

        int start = _at;
        while (_at < text.Length && (char.IsAsciiDigit(text[_at]) || text[_at] == '.'))
            _at++;
        // Without digits at the cursor the span is empty and does not parse, so "2*" ends as NaN.
        return double.TryParse(text.AsSpan(start, _at - start), CultureInfo.InvariantCulture, out double number) ? number : double.NaN;
    }

    private bool Take(char symbol)
    {
        if (_at >= text.Length || text[_at] != symbol)
            return false;
        _at++;
        return true;
    }
}
