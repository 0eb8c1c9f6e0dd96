namespace Grimlet.Game;

/// <summary>No condition: always met.</summary>
public sealed class NoneFilter : BaseFilter
{
    public override bool Filter(float[] condition) => true;
}
