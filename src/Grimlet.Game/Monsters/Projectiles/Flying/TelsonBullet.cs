namespace Grimlet.Game;

/// <summary>A sting. It is tagged "MonsterBullet", and bursts on the hero whether or not it hurts him.</summary>
public class TelsonBullet : HostileFlyer
{
    protected override void TouchHero(Player hero, Node damageRange) => Burst(ShownPosition);
}

/// <summary>A pistol's bullet, which behaves as a sting does.</summary>
public sealed class DesertEagleBullet : TelsonBullet;
