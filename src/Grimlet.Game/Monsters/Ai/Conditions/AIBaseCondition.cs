namespace Grimlet.Game;

/// <summary>Something that must hold for the skill on or above its node to begin. Bounds are inclusive.</summary>
public abstract class AIBaseCondition : Component
{
    protected Monster m_Monster = null!;
    protected Player? m_Player;

    public virtual void Init(Monster monster)
    {
        m_Monster = monster;
        m_Player = Global.gApp.CurScene.GetMainPlayerComp();
    }

    public abstract bool CheckOK();
}
