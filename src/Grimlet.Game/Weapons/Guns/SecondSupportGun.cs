namespace Grimlet.Game;

/// <summary>The gun of a turret, which the hero's buffs do not reach.</summary>
public abstract class SecondSupportGun : Gun
{
    public override float GetDtTime() => m_DtTime;

    public override double GetDamage() => ShotDamage;

    protected override void Fire() => Audio.PlayOneShot(FireClip, AudioConfig.SupportAudioScale);
}
