namespace Grimlet.Engine;

/// <summary>Something an <see cref="Animator"/> can play: the movement of a model's bones, or of plain nodes.</summary>
public abstract class AnimationClip
{
    private protected AnimationClip(string name, ClipSource source)
    {
        Name = name;
        Length = source.Length;
        Loops = source.Loops;
        Next = source.Next;
        Events = source.Events is { } events ? Numbers.Read(events, text => ClipMoment.Read(text, Length)) : [];
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public bool Loops { get; }

    /// <summary>The state that follows when this one has played to its end; without one the last pose holds.</summary>
    public string? Next { get; }

    public ClipMoment[] Events { get; }

    /// <summary>Where in the clip a normalised time lies: a loop wraps round, any other clip holds its ends.</summary>
    public float Wrap(float normalizedTime) => Loops ? normalizedTime - MathF.Floor(normalizedTime) : Math.Clamp(normalizedTime, 0, 1);
}
