namespace Grimlet.Game;

/// <summary>An effect whose value is added to the monster's speed factor; the walking animation keeps pace.</summary>
public abstract class AiSpeedBuff : AiBaseBuff
{
    public override void Destroy()
    {
        m_Monster.SetAnimSpeed(m_BuffMgr.GetAnimFactor());
        base.Destroy();
    }

    protected override void SetVal(double val)
    {
        base.SetVal(val);
        m_Monster.SetAnimSpeed(m_BuffMgr.GetAnimFactor());
    }
}
