/*
 * Slows the pet's clip, releases the whirlwind at the pet's node if there is a template for it,
 * and then only counts time until m_AnimTime is over.
 */
namespace Grimlet.Game;

/// <summary>A whirlwind that rages where the pet stands.</summary>
public sealed class WindLordSkill3Act : CooldownAct
{
    private const float ClipSpeed = 0.54f;

    /// <summary>The whirlwind.</summary>
    [Tunable] public Template? BulletNode;

    /// <summary>Seconds that the pet stands in it.</summary>
    [Tunable] private float m_AnimTime = 5f;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Third;

    public override void StartSkill()
    {
        base.StartSkill();
        m_Pet.PlayAnim(GameConstVal.Skill02);
        m_Pet.SetAnimSpeed(ClipSpeed);
        if (BulletNode is not null)
            NewBullet<WindLordSuperBullet>(BulletNode).Init(m_Damage, Node, 0f, 0f, 0f);
    }

    public override void MUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime > m_AnimTime)
            Finish();
    }

    public override void EndSkill()
    {
        base.EndSkill();
        // The speed is kept by the pet's animation clock, not by the clip, so without this later
        // clips would run at 0.54 too.
        m_Pet.SetAnimSpeed(1f);
    }
}
