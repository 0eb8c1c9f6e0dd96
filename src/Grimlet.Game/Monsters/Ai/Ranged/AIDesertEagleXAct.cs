namespace Grimlet.Game;

/// <summary>Takes aim and shoots a fan of three.</summary>
public sealed class AIDesertEagleXAct : AIDesertEagleAct
{
    public AIDesertEagleXAct() => FireCurve = 3f;
}
