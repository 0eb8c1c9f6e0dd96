/*
 * StartSkill plays the clip, and each Strike switches the spin effect on and hangs a pooled hit
 * area on the robot. EndEffect swaps to the vanishing effect, both when the act ends and when
 * MUpdate sees the target dying. The two flags remember which effect is on, so repeated calls do
 * not restart it.
 */
namespace Grimlet.Game;

/// <summary>The robot's spin: a hit area that goes along with it.</summary>
public sealed class Robot001Skill2Act : RobotAct
{
    private const float ClipStart = 0.1f;

    /// <summary>The factor on the item's interval between two spins of one use.</summary>
    [Tunable] public float AtkDtTimeParam = 1f;

    /// <summary>Plays while the robot spins.</summary>
    [Tunable] private Particles m_ChuXianEffect = null!;

    /// <summary>Plays when it stops.</summary>
    [Tunable] private Particles m_XiaoShiEffect = null!;

    private bool m_ChiXuSate;
    private bool m_XiaoShiState;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Second;

    protected override float AnimTime => 1f;

    protected override float WindUp => 0.5f;

    /// <summary>
    /// Replaces the base interval, so AnimTime is not added. Init reads it once, and a later change
    /// of the factor has no effect on that act.
    /// </summary>
    protected override float Interval => m_Pet.Item.dtime * AtkDtTimeParam;

    /// <summary>
    /// MUpdate sets m_EndSkill only after this check, so the dying test stops the watch in the very
    /// frame in which the target falls.
    /// </summary>
    protected override bool WatchesTarget => !m_EndSkill && !IsTargetDying;

    public override void StartSkill()
    {
        base.StartSkill();
        m_Pet.PlayAnim(GameConstVal.Skill02, -1, ClipStart);
    }

    public override void EndSkill() => EndEffect();

    public override void EndEffect() => SetEffectState(false, true, false);

    /// <summary>
    /// Forced, because both flags start as false and the effects would otherwise not be told to
    /// stop.
    /// </summary>
    protected override void OnCreate() => SetEffectState(false, false, true);

    protected override void Strike()
    {
        SetEffectState(true, false, false);
        var spin = PooledBullet(BulletConfig.Bullet_RobotSkill02);
        spin.Node.SetParent(Node);
        spin.Node.LocalScale = Vector3.One;
        spin.Init(m_Damage, Node, 0f, 0f, 0f);
    }

    private static void Switch(Particles effect, ref bool isOn, bool wanted, bool force)
    {
        if (isOn == wanted && !force)
            return;

        isOn = wanted;
        if (wanted)
            effect.Play();
        else
            effect.Stop();
    }

    private void SetEffectState(bool chuxian, bool xiaoshi, bool forceEffect)
    {
        Switch(m_ChuXianEffect, ref m_ChiXuSate, chuxian, forceEffect);
        Switch(m_XiaoShiEffect, ref m_XiaoShiState, xiaoshi, forceEffect);
    }
}
