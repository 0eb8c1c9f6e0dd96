namespace Grimlet.Game;

/// <summary>The reach of the robot's spin. It stays below the robot, and so goes along with it.</summary>
public sealed class Robot001Skill02Bullet : AreaBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        InitImp();
        InitBulletPose(damage, firePoint, dtAngleZ, offset);
    }

    protected override void OnMonster(Monster monster) => Strike(monster, effectOnBody: true);
}
