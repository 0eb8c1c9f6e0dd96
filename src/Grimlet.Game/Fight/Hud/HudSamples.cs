namespace Grimlet.Game;

/// <summary>Hearts, timers and story lines are copies of a hidden sample in their template.</summary>
internal static class HudSamples
{
    /// <summary>A shown copy right after its sample, so that the newest comes first.</summary>
    public static T Copy<T>(T sample) where T : Component
    {
        var copy = sample.Node.Clone(sample.Node.Parent);
        copy.SiblingIndex = sample.Node.SiblingIndex + 1;
        copy.Active = true;
        return copy.Require<T>();
    }
}
