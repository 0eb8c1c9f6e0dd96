/*
 * Slides from the start to the goal in a time fixed by Init. Reaching the goal or hurting the hero
 * ends the run through Arrive, which reports the current position to the act. Arrive also sets
 * m_IsInDelayDestroy, which stops both OnUpdate and the trigger handling of HostileBullet, so
 * there is no second report.
 */
namespace Grimlet.Game;

/// <summary>The ridge of earth over a burrowing monster. It tells its act, once, where the monster comes up.</summary>
public sealed class DunDiBullet : HostileBullet
{
    private const float ShortestRun = 0.1f;
    private const float LingerTime = 1.2f;

    private AIDunLandAct m_dunDiAct = null!;
    private Vector3 m_StartPos;
    private Vector3 m_LockPos;
    private float m_ActTime = 1f;

    public void Init(double damage, AIDunLandAct act, Vector3 from, Vector3 to)
    {
        m_dunDiAct = act;
        m_StartPos = from;
        m_LockPos = to;
        // A distance of 6 at speed 12 takes 0.5 seconds. The lower bound keeps the division in
        // OnUpdate from being by zero when both points coincide.
        m_ActTime = Math.Max(ShortestRun, Vector3.Distance(from, to) / m_Speed);
        InitBulletPose(damage, act.Node, 0f, 0f);
        InitBulletEffect(act.Node, false);
        DangerCircle.Show(to, m_ActTime, m_ActTime, null);
    }

    protected override void OnUpdate()
    {
        if (m_IsInDelayDestroy)
            return;

        m_CurTime += BaseScene.GetDtTime();
        Node.Position = Maths.Lerp(m_StartPos, m_LockPos, m_CurTime / m_ActTime);
        if (m_CurTime <= m_ActTime)
            return;

        Arrive();
        Node.GetInChildren<Particles>()?.Stop();
        Node.Add<DelayDestroy>().SetLiveTime(LingerTime);
    }

    protected override void OnHeroHurt(Player hero, Node damageRange)
    {
        hero.StartBackActOnPos(Node);
        Arrive();
        Vanish();
    }

    private void Arrive()
    {
        m_IsInDelayDestroy = true;
        PlayHitClip();
        // The act may be gone before the ridge arrives, and then nobody is told.
        m_dunDiAct.OrNull()?.ArriveAtDst(Node.Position);
    }
}
