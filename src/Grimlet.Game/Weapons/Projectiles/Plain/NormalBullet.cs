namespace Grimlet.Game;

/// <summary>The straight bullet of the ordinary guns.</summary>
public class NormalBullet : StraightBullet
{
    /// <summary>Whether it ends at its first monster or flies on.</summary>
    [Tunable] public NormalBulletTriggerType BulletType = NormalBulletTriggerType.Normal;

    /// <summary>What a monster does to a bullet's flight.</summary>
    public enum NormalBulletTriggerType
    {
        None,
        Normal,
        Penetrate,
    }

    protected override void OnMonster(Monster monster)
    {
        Hit(monster);
        if (BulletType == NormalBulletTriggerType.Normal)
            Recycle();
    }

    protected virtual void Hit(Monster monster) => Strike(monster);
}
