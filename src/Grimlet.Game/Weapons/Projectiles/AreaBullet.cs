namespace Grimlet.Game;

/// <summary>A damage area that stays where it was put until its age ends it. By default it strikes each monster that enters.</summary>
public abstract class AreaBullet : BaseBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f) =>
        Launch(damage, firePoint, dtAngleZ, offset);

    protected override void OnUpdate()
    {
        if (!m_IsInDelayDestroy && AgeTo(m_LiveTime))
            Recycle();
    }

    protected override void OnMonster(Monster monster) => Strike(monster);
}
