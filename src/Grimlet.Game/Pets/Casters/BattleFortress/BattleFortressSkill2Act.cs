namespace Grimlet.Game;

/// <summary>A long burst from all the gatlings, in the direction of the monster that was picked at its start.</summary>
public sealed class BattleFortressSkill2Act : CooldownAct
{
    private const string MuzzleFlashName = "kaihuo";

    /// <summary>The muzzles. Each may have a flash as a child.</summary>
    [Tunable] public Node[] FireNodes = [];

    /// <summary>The pool name of the bullet.</summary>
    [Tunable] public string BulletName = "";

    /// <summary>Bullets side by side in each direction.</summary>
    [Tunable] private int m_BaseCount = 1;

    /// <summary>Directions of each muzzle.</summary>
    [Tunable] private int m_BaseCurve = 1;

    /// <summary>Degrees between two directions.</summary>
    [Tunable] private float m_DtAngle = 10f;

    /// <summary>The gap between bullets side by side.</summary>
    [Tunable] private float m_Offset = 0.15f;

    /// <summary>Seconds that the skill lasts.</summary>
    [Tunable] private float m_AnimTime = 4f;

    /// <summary>Seconds between two waves.</summary>
    [Tunable] private float m_BulletTick = 0.05f;

    /// <summary>Seconds before the first wave.</summary>
    [Tunable] private float m_InstanceBulletDelayTime = 0.01f;

    private int m_BulletWave;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Second;

    public override void StartSkill()
    {
        base.StartSkill();
        EndEffect();
        m_BulletWave = 0;
        m_Pet.PlayAnim(GameConstVal.Skill02);
        FaceRandomMonster();
    }

    public override void MUpdate()
    {
        AdvanceAimed();
        if (m_BulletWave > 0 && m_CurTime > m_AnimTime)
            Finish();
        else if (m_CurTime > m_InstanceBulletDelayTime + m_BulletWave * m_BulletTick)
            InstalceBullet();
    }

    public override void EndSkill()
    {
        base.EndSkill();
        EndEffect();
    }

    public override void EndEffect() => ShowFlashes(false);

    private void InstalceBullet()
    {
        foreach (var muzzle in FireNodes)
            InstanceNormalBullet(muzzle);
        ShowFlashes(true);
        m_BulletWave++;
    }

    private void InstanceNormalBullet(Node firePoint)
    {
        var fan = new Fan(m_BaseCount, m_BaseCurve, m_Offset, m_DtAngle);
        for (int i = 0; i < fan.Size; i++)
            PooledBullet(BulletName).Init(m_Damage, firePoint, fan.AngleOf(i), fan.OffsetOf(i));
    }

    private void ShowFlashes(bool show)
    {
        foreach (var muzzle in FireNodes)
            muzzle.Find(MuzzleFlashName)?.Active = show;
    }
}
