namespace Grimlet.Game;

/// <summary>The heavy bomb's explosion and, if the skill gives it a duration, the stunning field that follows.</summary>
public sealed class PlayerSkillAOEBombBullet : DelayedBomb
{
    /// <summary>The blast.</summary>
    [Tunable] public DizzyRocketExplode MRocketExplode = null!;

    /// <summary>The visual of the field.</summary>
    [Tunable] public Node DizzyEffect = null!;

    /// <summary>Seconds that the bomb stays when no field follows.</summary>
    [Tunable] public float ExplodeTime = 1.2f;

    /// <summary>Seconds from the explosion to the field.</summary>
    [Tunable] public float DizzyTime = 0.7f;

    /// <summary>Seconds that the camera shakes.</summary>
    [Tunable] public float ShakeTime = 1;

    /// <summary>How hard it shakes.</summary>
    [Tunable] public float ShakeAmp = 1;

    private double m_Damage;
    private float m_Effect;
    private float m_EffectTime;

    protected override float FuseTime => DizzyTime;

    protected override void OnStart()
    {
        float[] values = SkillParams(GameConstVal.PlayerSkillAOEBomb);
        m_Damage = (Weapons.GetMaxFightConfigAtk()?.skillBomb ?? 0) * values[0];
        m_EffectTime = values[1];
        m_Effect = values[2];
    }

    protected override void OnShown()
    {
        MRocketExplode.SetDamageExplode(m_Damage, m_EffectTime > 0, m_Effect, ExplodeTime);
        MRocketExplode.AddExplodeEffectImp();
        if (ShakeTime > 0 && ShakeAmp > 0)
            Global.gApp.gShakeCompt.StartShakeTime(0, ShakeTime, ShakeAmp);
    }

    protected override void OnFuseBurnt()
    {
        if (m_EffectTime <= 0)
            return;

        DizzyEffect.Active = true;
        MRocketExplode.SetDamageAndBuff(m_Damage, m_Effect, m_EffectTime);
    }
}
