/*
 * Counts m_BulletCount down from BulletCount, dropping bolts at even gaps once the first delay is
 * over, and finishes only when none is left and AnimTime has passed.
 */
namespace Grimlet.Game;

/// <summary>A storm: bolt after bolt on random monsters on screen.</summary>
public sealed class ThunderLordSkill3Act : CooldownAct
{
    private const float AnimTime = 2.5f;
    private const float FirstBoltDelay = 0.3f;
    private const float StormTime = 1.2f;

    /// <summary>Bolts in a storm.</summary>
    [Tunable] public int BulletCount = 10;

    private int m_BulletCount;
    private float m_AddBulletTime;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Third;

    public override void StartSkill()
    {
        base.StartSkill();
        PlaySound(AudioConfig.ThunderLord2);
        m_Pet.PlayAnim(GameConstVal.Skill02);
        m_AddBulletTime = 0f;
        m_BulletCount = BulletCount;
    }

    public override void MUpdate()
    {
        float dt = BaseScene.GetDtTime();
        m_CurTime += dt;
        if (m_BulletCount > 0 && m_CurTime > FirstBoltDelay)
            DropBoltWhenDue(dt);
        else if (m_BulletCount <= 0 && m_CurTime > AnimTime)
            Finish();
    }

    private void DropBoltWhenDue(float dt)
    {
        m_AddBulletTime += dt;
        if (m_AddBulletTime < StormTime / BulletCount)
            return;

        // Subtracting the gap instead of zeroing the timer carries the surplus over and keeps the
        // beat: 10 bolts give a gap of 1.2 / 10 = 0.12 seconds, so 0.13 leaves 0.01. One update
        // drops at most one bolt.
        m_AddBulletTime -= StormTime / BulletCount;
        m_BulletCount--;
        ThunderLordNormalBullet.DropOn(m_LockState.SerachRandomMonster(), m_Damage);
    }
}
