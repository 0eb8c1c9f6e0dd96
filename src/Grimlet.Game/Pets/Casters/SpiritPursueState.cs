namespace Grimlet.Game;

/// <summary>The following of a caster without feet, which floats along in its standing clip.</summary>
public abstract class SpiritPursueState : CasterPursueState
{
    protected override float? GaitInterval => null;

    public override void StartState()
    {
        base.StartState();
        m_Pet.PlayAnim(GameConstVal.Idle);
    }
}
