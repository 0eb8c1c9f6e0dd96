namespace Grimlet.Game;

/// <summary>A sprint without a lane, begun the moment that it can be; status effects slow it.</summary>
public sealed class AIGallopAct : SprintAct
{
    public AIGallopAct() => CheckFailedDtTime = 0f;

    protected override void Move(Vector2 velocity) => m_Monster.SetSpeed(velocity);
}
