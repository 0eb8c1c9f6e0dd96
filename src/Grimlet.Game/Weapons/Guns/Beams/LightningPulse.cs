namespace Grimlet.Game;

/// <summary>The rhythm of a lightning gun, which draws a beam every frame: one real shot an interval, and a token one between.</summary>
public sealed class LightningPulse
{
    private const double TokenDamage = 1;

    private float m_EffectTime;

    /// <summary>The next frame without a real shot fires a token one.</summary>
    public bool TokenDue { get; set; } = true;

    /// <summary>This frame's shot is the real one.</summary>
    public bool IsReal { get; private set; }

    /// <summary>Advances the gun's timer by a frame and gives that frame's damage.</summary>
    public double Step(ref float timer, float interval, double realDamage)
    {
        timer += BaseScene.GetDtTime();
        m_EffectTime += BaseScene.GetDtTime();
        IsReal = timer >= interval;
        bool halfWay = m_EffectTime > interval / 2f;
        double damage = IsReal ? realDamage : halfWay || TokenDue ? TokenDamage : 0;

        if (IsReal)
            timer -= interval;
        if (IsReal || halfWay)
            m_EffectTime = 0f;
        TokenDue = false;
        return damage;
    }
}
