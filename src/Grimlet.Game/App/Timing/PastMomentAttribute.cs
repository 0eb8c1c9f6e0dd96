using System.Collections;
using System.Reflection;

namespace Grimlet.Game;

/// <summary>
/// Marks a saved time from which something counts. When the clock was set back, and the time lies ahead of it, it counts as now.
/// </summary>
/// <param name="waitDays">Up to so many days ahead the time is waited for instead, so that going back and forth pays no day twice.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PastMomentAttribute(int waitDays = 0) : Attribute
{
    private readonly double _waitMills = waitDays * DateTimeUtil.m_Day_Mills;

    /// <summary>Corrects the marked times of a record and of all that it holds, and tells whether there was anything to correct.</summary>
    public static bool Correct(object? record, double now) => record switch
    {
        null or string => false,
        IDictionary map => CorrectEntries(map.Values, now),
        IEnumerable list => CorrectEntries(list, now),
        _ => CorrectFields(record, now),
    };

    private static bool CorrectEntries(IEnumerable entries, double now)
    {
        bool corrected = false;
        foreach (object? entry in entries)
            corrected |= Correct(entry, now);
        return corrected;
    }

    private static bool CorrectFields(object record, double now)
    {
        bool corrected = false;
        foreach (FieldInfo field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            object? value = field.GetValue(record);
            if (field.GetCustomAttribute<PastMomentAttribute>() is not { } past)
            {
                corrected |= Correct(value, now);
            }
            else if (value is double moment && moment > now + past._waitMills)
            {
                field.SetValue(record, now);
                corrected = true;
            }
        }

        return corrected;
    }
}
