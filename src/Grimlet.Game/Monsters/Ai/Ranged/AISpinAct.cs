namespace Grimlet.Game;

/// <summary>Shoots webs that hold the hero fast.</summary>
public class AISpinAct() : CastAct(delayTime: 1f, endTime: 1.67f)
{
    /// <summary>The web.</summary>
    [Tunable] public Template m_CobweblBullet = null!;

    protected override Template Bullet => m_CobweblBullet;
}
