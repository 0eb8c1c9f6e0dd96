namespace Grimlet.Game;

/// <summary>Reserved for steering a monster's acts from one place. Each act steps itself, so there is nothing for it to do.</summary>
public sealed class AiMgr(Monster monster)
{
    public Monster Monster => monster;

    public void Update(float dt)
    {
    }

    public void Destroy()
    {
    }
}
