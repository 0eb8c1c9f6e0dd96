namespace Grimlet.Game;

/// <summary>A web, or a tooth, that pins the hero for a moment.</summary>
public sealed class CobweblBullet : HostileFlyer
{
    private const string LockEffectName = "LockEffect";
    private const float EffectLinger = 0.2f;

    /// <summary>Seconds for which he cannot move.</summary>
    [Tunable] public float m_LockTime;

    /// <summary>Flies through walls.</summary>
    [Tunable] public bool CrossWall;

    protected override void TouchWall()
    {
        if (CrossWall)
            return;

        PlayHitClip();
        Vanish();
    }

    protected override void OnHeroHurt(Player hero, Node damageRange)
    {
        PlayHitClip();
        hero.LockMove(m_LockTime);
        ShowWeb(hero.Node);
        Vanish();
    }

    /// <summary>A hero who is webbed already keeps the web he has, for longer.</summary>
    private void ShowWeb(Node hero)
    {
        if ((hero.Find(LockEffectName) ?? HittedEnemyEffect?.Instantiate(hero)) is not { } web)
            return;

        web.Name = LockEffectName;
        web.GetInChildren<Particles>()?.Play();
        var removal = web.GetOrAdd<DelayDestroy>();
        removal.SetLiveTime(m_LockTime + EffectLinger);
        removal.ResetTime();
    }
}
