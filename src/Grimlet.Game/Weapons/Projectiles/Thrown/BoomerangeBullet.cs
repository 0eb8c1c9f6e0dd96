/*
 * Flies out and back in two legs, told apart by m_InBackState and timed by m_CurTime. OnUpdate
 * moves it straight ahead until its time is up or a wall or shield calls TurnBack. It then closes
 * in on the hero until it is near enough, out of time or without a hero.
 */
namespace Grimlet.Game;

/// <summary>A blade that cuts on its way out and again on its way back to the hero. Each way takes at most the effect time.</summary>
public sealed class BoomerangeBullet : BaseBullet
{
    private const float CatchDistance = 0.5f;

    private bool m_InBackState;
    private Node? m_PlayerTsf;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        m_PlayerTsf = Global.gApp.CurScene.GetMainPlayer();
        Launch(damage, firePoint, dtAngleZ, offset);
    }

    protected override void OnUpdate()
    {
        // The return step depends on m_CurTime, not on the frame's time, so without this check the
        // blade would creep on while time stands still.
        if (BaseScene.GetDtTime() <= 0f)
            return;

        bool timeIsUp = AgeTo(m_EffectTime);
        if (!m_InBackState && timeIsUp)
            TurnBack();
        else if (!m_InBackState)
            Node.Position += Node.AxisX * (m_Speed * BaseScene.GetDtTime());
        else if (timeIsUp || !m_PlayerTsf.IsAlive() || Vector3.Distance(Node.Position, m_PlayerTsf.Position) <= CatchDistance)
            Recycle();
        else
            Node.Position = Maths.Lerp(Node.Position, m_PlayerTsf.Position, m_CurTime / m_EffectTime);
    }

    protected override void OnWall()
    {
        Clang();
        TurnBack();
    }

    protected override void OnMonster(Monster monster)
    {
        monster.OnHit_Pos(GetDamage(monster), Node);
        Clang();
    }

    protected override void OnShield(Collider shield)
    {
        SparkOn(shield);
        TurnBack();
    }

    private void Clang()
    {
        PlayHitClip();
        AddHittedEffect(null, forceToBullet: true);
    }

    private void TurnBack()
    {
        // Only the first turn restarts the clock, so walls touched on the way back cannot prolong
        // the return.
        if (!m_InBackState)
            m_CurTime = 0f;
        m_InBackState = true;
    }
}
