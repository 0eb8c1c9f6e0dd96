/*
 * Each strike plays the swing and hangs a new hit area on FirePoint, so that it moves with that
 * node. A dying target does not end the act at once: BreakCall only raises a flag, and the next
 * strike clears m_AtkTimes but still swings.
 */
namespace Grimlet.Game;

/// <summary>The maniac's swing.</summary>
public sealed class ManiacSkill1Act : StrikeAct
{
    /// <summary>The node that carries the swing's hit area.</summary>
    [Tunable] public Node FirePoint = null!;

    /// <summary>The hit area.</summary>
    [Tunable] public Template SwingArmBullet = null!;

    /// <summary>Played at each swing.</summary>
    [Tunable] public Particles? SkillEffect;

    private bool m_IsLastSwing;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.First;

    protected override float AnimTime => 1f;

    protected override float WindUp => 0.01f;

    public override void StartSkill()
    {
        base.StartSkill();
        // The flag outlives a use; left set, it would clear m_AtkTimes at a strike of the next
        // one.
        m_IsLastSwing = false;
    }

    protected override void BreakCall() => m_IsLastSwing |= IsTargetDying && !m_EndSkill;

    protected override void Strike()
    {
        m_Pet.PlayAnimAbs(GameConstVal.Skill01);
        PlaySound(AudioConfig.Maniac_1);
        SkillEffect?.Play();
        if (m_IsLastSwing)
            m_AtkTimes = 0;

        var swing = NewBullet<ManiacSwingArmBullet>(SwingArmBullet);
        swing.Node.SetParent(FirePoint);
        swing.Init(m_Damage, FirePoint, 0f, 0f, 0f);
    }
}
