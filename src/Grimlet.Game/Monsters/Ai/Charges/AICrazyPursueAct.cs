namespace Grimlet.Game;

/// <summary>One short charge, without turning for it.</summary>
public sealed class AICrazyPursueAct() : ChargeAct(skillTime: 1f, distance: 3f)
{
    protected override bool TurnsToTarget => false;
}
