namespace Grimlet.Game;

/// <summary>Spits a fan of teeth, which fly and pin as webs do.</summary>
public sealed class AISpitTeethAct : AISpinAct
{
    public AISpitTeethAct() => m_EndTime = 2f;
}
