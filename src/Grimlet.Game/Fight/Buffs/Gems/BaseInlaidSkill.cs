namespace Grimlet.Game;

/// <summary>What one gem does in a fight. Its numbers are the <c>itemParam</c> of its item record.</summary>
public abstract class BaseInlaidSkill
{
    protected InlaidSkillMgr m_InlaidSkillMgr = null!;

    private ItemItem m_ItemItem = null!;

    /// <summary>The hero, or none outside a fight.</summary>
    protected static Player? Hero => (Global.gApp.CurScene as FightScene)?.GetMainPlayerComp();

    protected float[] Params => m_ItemItem.itemParam;

    public void SetGemItem(ItemItem itemItem) => m_ItemItem = itemItem;

    public virtual void Init(InlaidSkillMgr inlaidSkillMgr) => m_InlaidSkillMgr = inlaidSkillMgr;

    public virtual void Update(float dtTime)
    {
    }

    public virtual void Destroy()
    {
    }
}
