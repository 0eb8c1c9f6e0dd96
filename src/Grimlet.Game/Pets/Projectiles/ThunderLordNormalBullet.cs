namespace Grimlet.Game;

/// <summary>A bolt from the sky, which hits whatever stands where it comes down.</summary>
public sealed class ThunderLordNormalBullet : AreaBullet
{
    /// <summary>Drops a bolt on a monster, if there is one.</summary>
    public static void DropOn(Monster? monster, double damage)
    {
        if (monster is null)
            return;

        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.ThunderLord1, AudioConfig.PetFireAudioScale);
        var bolt = Global.gApp.gGameCtrl.BulletCache.GetBullet(BulletConfig.Bullet_Thunderload_Normal);
        bolt.SetBulletId(WeaponBulletId.ThunderLord);
        bolt.Init(damage, monster.Node);
    }
}
