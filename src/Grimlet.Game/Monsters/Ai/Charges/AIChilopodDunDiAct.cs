namespace Grimlet.Game;

/// <summary>Dives into the ground, and after a moment bursts out where its target was.</summary>
public sealed class AIChilopodDunDiAct : BurrowAct
{
    /// <summary>Seconds that sinking takes.</summary>
    [Tunable] public float m_StepOneAnimTime = 1.4f;

    /// <summary>Seconds underground.</summary>
    [Tunable] public float m_DunDiTime = 1.2f;

    /// <summary>Seconds that emerging takes.</summary>
    [Tunable] public float m_StepTwoAnimTime = 1f;

    /// <summary>Shown where it goes down and where it comes up.</summary>
    [Tunable] public Template? EarthEffect;

    private Vector3 m_LockPos;

    protected override void Begin()
    {
        PlaySkillAnim(MonsterAnim.Skill02);
        m_Monster.SetCollisionEnable(false);
        ShowHealthBar(false);
        BreakGround();
        Enter(ActStep.DunDi);
    }

    protected override void Run()
    {
        switch (Step)
        {
            case ActStep.DunDi when m_CurTime >= m_StepOneAnimTime:
                SetSpeedSymbol(0f);
                m_LockPos = GetTargetPos();
                DangerCircle.Show(m_LockPos, m_DunDiTime + m_StepTwoAnimTime, m_DunDiTime + m_StepTwoAnimTime, this);
                Enter(ActStep.ToPlayer);
                break;
            case ActStep.ToPlayer when m_CurTime >= m_DunDiTime:
                SurfaceAt(m_LockPos);
                BreakGround();
                break;
            case ActStep.DrillOut when m_CurTime >= m_StepTwoAnimTime:
                ShowHealthBar(true);
                m_Monster.SetCollisionEnable(true);
                Finish();
                break;
        }
    }

    private void BreakGround()
    {
        if (EarthEffect is not null)
            Arena.Spawn(EarthEffect, MonsterPosition);
    }
}
