/*
 * Strike arms the ring and resets its count and clock, and ExecuteStep then throws the boomerangs
 * on later frames, even once the target has fallen.
 */
namespace Grimlet.Game;

/// <summary>The ninja's ring of boomerangs, thrown one after another.</summary>
public sealed class NinJaSkill3Act : StrikeAct
{
    /// <summary>Seconds over which a ring is thrown.</summary>
    [Tunable] public float AtkTime = 1f;

    /// <summary>Boomerangs in a ring.</summary>
    [Tunable] public int BoomerangCount = 10;

    private float m_AtkTime;
    private int m_CurBoomRangeCount;
    private bool m_StartThrowBullet;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Third;

    protected override float AnimTime => 1.5f;

    public override void StartSkill()
    {
        base.StartSkill();
        // Drops a ring that an earlier use left unfinished, so that nothing is thrown before the
        // new Strike.
        m_StartThrowBullet = false;
    }

    protected override void Strike()
    {
        m_Pet.PlayAnimAbs(GameConstVal.Skill03);
        m_Pet.Face(m_LockMonsterTsf!.Position);
        m_CurBoomRangeCount = 0;
        m_AtkTime = 0f;
        m_StartThrowBullet = true;
    }

    protected override void ExecuteStep(float dt)
    {
        if (!m_StartThrowBullet)
            return;

        m_AtkTime += dt;
        if (m_AtkTime < AtkTime / BoomerangCount)
            return;

        // Keeps the remainder, so that a late frame does not delay the rest. The defaults give one
        // throw per 0.1 s, and at most one per frame.
        m_AtkTime -= AtkTime / BoomerangCount;
        InstanceBoomRangeBullet();
        m_StartThrowBullet = ++m_CurBoomRangeCount < BoomerangCount;
    }

    private void InstanceBoomRangeBullet()
    {
        var boomerang = Global.gApp.gResMgr.Instantiate<NinJaBoomerangeBullet>(BulletConfig.NinJaSkill3Bullet);
        boomerang.Init(m_Damage, Node, 0f, 0f, 0f);
        // The count rises only after the throw, so ten boomerangs leave at 0, 36 and so on up to
        // 324 degrees from the pet's present angle.
        boomerang.Node.Angle = Node.Angle + 360f / BoomerangCount * m_CurBoomRangeCount;
    }
}
