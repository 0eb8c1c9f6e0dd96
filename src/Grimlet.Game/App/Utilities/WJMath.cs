using System.Runtime.CompilerServices;

namespace Grimlet.Game;

/// <summary>Facing angles, clock texts and the account code.</summary>
public static class WJMath
{
    /// <summary>The digits of an account code, without those that are easily mistaken for one another.</summary>
    private const string m_Strs = "23456789ABCDEFGHJKMNPQRTVWXYZ";

    private const int m_CodeLength = 7;

    /// <summary>The clockwise angle from one direction to another, above 0 and up to 360.</summary>
    public static float SignedAngleBetween(Vector3 from, Vector3 to)
    {
        float angle = Maths.AngleBetween(from, to);
        return Vector3.Cross(from, to).Z >= 0f ? 360f - angle : angle;
    }

    /// <summary>Seconds as "1:05".</summary>
    public static string FormateTime(int time) => $"{time / 60}:{time % 60:00}";

    /// <summary>Seconds as "1:05", or from an hour on as "1:01:05".</summary>
    public static string FormateTimePlus(int time) => time < 3600 ? FormateTime(time) : $"{time / 3600}:{FormateTimeMMSS(time % 3600)}";

    /// <summary>Seconds as "01:05".</summary>
    public static string FormateTimeMMSS(int time) => $"{time / 60:00}:{time % 60:00}";

    public static string ConvertIdToStr(long id)
    {
        string code = "";
        for (; id > 0; id /= m_Strs.Length)
            code = m_Strs[(int)(id % m_Strs.Length)] + code;
        return code.PadLeft(m_CodeLength, m_Strs[0]);
    }

    /// <summary>The id of an account code, at most the largest long; -1 for a text that is no code.</summary>
    public static long ConvertStrToID(string str)
    {
        Int128 id = 0;
        foreach (char character in str.ToUpperInvariant())
        {
            int digit = m_Strs.IndexOf(character);
            if (digit < 0)
                return -1;
            id = Int128.Min(id * m_Strs.Length + digit, long.MaxValue);
        }
        return (long)id;
    }

    /// <summary>Milliseconds from 1970 to the local clock reading, with no regard to the time zone.</summary>
    public static long GetCurTime() => (long)(Clock.Now - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>A text that tells objects apart in a log.</summary>
    public static string GetMemory(object o) => $"0x{RuntimeHelpers.GetHashCode(o):X}";
}
