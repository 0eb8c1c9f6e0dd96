namespace Grimlet.Game;

/// <summary>A gem that gives the hero a buff for as long as its gun is in use.</summary>
/// <param name="buff">The buff it gives.</param>
/// <param name="divisor">Turns the gem's first number into the buff's value: 100 for a percentage.</param>
public abstract class BuffGem(BuffType buff, float divisor = 100) : BaseInlaidSkill
{
    private const float WholeFight = 999999;

    protected virtual (float First, float Second) Values => (Params[0] / divisor, 0);

    public override void Init(InlaidSkillMgr inlaidSkillMgr)
    {
        base.Init(inlaidSkillMgr);
        Hero?.GetBuffMgr().AddBuff(buff, WholeFight, Values.First, Values.Second);
    }

    public override void Destroy() => Hero?.GetBuffMgr().RemoveBuff(buff);
}
