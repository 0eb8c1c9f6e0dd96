namespace Grimlet.Game;

/// <summary>The monster is on screen, so that nothing strikes from where the player cannot see.</summary>
public sealed class AIHeadInCameraView : AIBaseCondition
{
    public override bool CheckOK() => m_Monster.InCameraView;
}
