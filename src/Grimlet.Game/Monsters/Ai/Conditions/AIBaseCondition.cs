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

    /// <summary>Its monster begins a life. <see cref="Init"/> comes only before the first.</summary>
    public virtual void OnSpawn()
    {
    }

    public abstract bool CheckOK();
}
