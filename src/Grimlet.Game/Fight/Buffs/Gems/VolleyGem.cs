namespace Grimlet.Game;

/// <summary>A gem that adds bullets to each volley, and in return cuts the gun's damage to its second number in percent.</summary>
public abstract class VolleyGem(BuffType buff) : BuffGem(buff, divisor: 1)
{
    public override void Init(InlaidSkillMgr inlaidSkillMgr)
    {
        base.Init(inlaidSkillMgr);
        if (Hero != null)
            m_InlaidSkillMgr.MultiplyAtkWeak(Params[1] / 100);
    }
}
