namespace Grimlet.Game;

/// <summary>One phase of a <see cref="SunLoop"/>'s day.</summary>
public sealed class TimeState
{
    /// <summary>Its span within the cycle.</summary>
    [Tunable] public float m_StartSecond, m_EndSecond;

    /// <summary>The colour of the darkness at both ends.</summary>
    [Tunable] public Color m_StartColor, m_EndColor;

    /// <summary>The factor on the hero's sight at both ends.</summary>
    [Tunable] public float m_StartScale = 1f, m_EndScale = 1f;

    /// <summary>Whether colour and sight move from start to end; otherwise they keep their start.</summary>
    [Tunable] public bool m_IsLinear;

    /// <summary>Whether it is dark at all.</summary>
    [Tunable] public bool m_IsShowClip;
}
