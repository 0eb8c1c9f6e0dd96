/*
 * Runs two clocks in OnUpdate: one counts the wait and starts a turn, the other times the
 * fireballs while the turn lasts. A turn takes EruptionDtTime * EruptionTimes, so 0.5 * 4 = 2
 * seconds, and RotateNode ends it at the full circle. The wait keeps counting during a turn, so
 * SkillDt runs from start to start.
 */
namespace Grimlet.Game;

/// <summary>An emplacement that every few seconds turns once about itself and lobs a fireball in each quarter of the turn.</summary>
public sealed class FlamethrowerCtrl : Component
{
    private const float RevealDelay = 0.1f;
    private const float EruptionDtTime = 0.5f;
    private const int EruptionTimes = 4;

    /// <summary>Seconds between two turns.</summary>
    [Tunable] public float SkillDt = 8f;

    /// <summary>The factor on the level's damage.</summary>
    [Tunable] public double DamageCoefficient = 1;

    [Bind] private Node m_FireNode = null!;

    private Animator? m_Animator;
    private double m_Damage;
    private float m_CurTime;
    private float m_CruEruptionTime;
    private float m_SkilCurTime;
    private float m_DtRandomVal;
    private int m_CurEruptionTimes;
    private bool m_IsErupting;

    public void SetMeshRenderEnable(bool show) => Node.GetAllInChildren<MeshRenderer>().ForEach(mesh => mesh.Enabled = show);

    protected override void OnCreate()
    {
        SetMeshRenderEnable(false);
        DelayCallBack.On(Node, RevealDelay, () => SetMeshRenderEnable(true));
    }

    protected override void OnStart()
    {
        m_DtRandomVal = Rng.Value;
        m_Animator = Node.GetInChildren<Animator>();
        m_Damage = Global.gApp.CurScene.GetGunPassDataItem().Office_flamethrower[0] * DamageCoefficient;
    }

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        m_CurTime += dt;
        if (m_CurTime > SkillDt)
        {
            // Subtracts instead of zeroing, so the overshoot of a frame counts toward the next
            // turn.
            m_CurTime -= SkillDt;
            StartEruption();
        }

        if (!m_IsErupting || dt <= 0f)
            return;

        // Fires before turning, so a fireball due in the frame that completes the circle still
        // leaves.
        Eruption(dt);
        RotateNode(dt);
    }

    private void StartEruption()
    {
        if (m_IsErupting)
            return;

        m_IsErupting = true;
        m_CruEruptionTime = 0f;
        m_SkilCurTime = 0f;
        m_CurEruptionTimes = EruptionTimes;
        m_Animator?.Play(GameConstVal.Attack);
    }

    private void Eruption(float dt)
    {
        m_CruEruptionTime += dt;
        // The random share places each shot within its own half second: with 0.4 the first leaves
        // at 0.2 seconds. Taking off the full 0.5 then leaves -0.3, so a next draw of 0.6 fires at
        // 0.8, inside the second half second.
        if (m_CruEruptionTime < EruptionDtTime * m_DtRandomVal)
            return;

        m_CruEruptionTime -= EruptionDtTime;
        m_DtRandomVal = Rng.Value;
        if (m_CurEruptionTimes > 0)
            EruptionImp();
    }

    private void EruptionImp()
    {
        m_CurEruptionTimes--;
        var fireball = Projectile.Make<FlamethrowerFly>(EffectConfig.Shirenhua_dandao);
        fireball.Node.Position = m_FireNode.Position;
        fireball.Node.Rotation = m_FireNode.Rotation;
        fireball.SetDamage(m_Damage);
    }

    private void RotateNode(float dt)
    {
        m_SkilCurTime += dt;
        float turned = Maths.Clamp01(m_SkilCurTime / (EruptionDtTime * EruptionTimes));
        Node.LocalAngle = turned * 360f;
        if (turned < 1f)
            return;

        m_IsErupting = false;
        m_Animator?.Play(GameConstVal.Idle);
    }
}
