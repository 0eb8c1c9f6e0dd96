namespace Grimlet.Game;

/// <summary>A slow main gun: it starts nearly charged, and every shot kicks the hero anew.</summary>
public abstract class HeavyGun : MainGun
{
    protected override float StartCharge => HeadStart;

    protected override void Fire()
    {
        RestartFireAnim();
        base.Fire();
    }
}
