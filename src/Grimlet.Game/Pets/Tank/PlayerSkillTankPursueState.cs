namespace Grimlet.Game;

/// <summary>Holds the tank at a post of its own beside the hero, for its whole life.</summary>
public sealed class PlayerSkillTankPursueState : PetPursueState
{
    private const string AnchorPath = "ModelNode/PlayerSkillPetNode/";

    protected override float? GaitInterval => 0.1f;

    public override bool CheckCanEnterOtherState() => TryFlash();

    /// <summary>Puts the tank on the post of that number, and keeps it there.</summary>
    public void SetLockTsf(int idx)
    {
        var anchor = m_PlayerGo.Find(AnchorPath + idx);
        if (anchor is null)
            Log.Warning($"The hero has no {AnchorPath}{idx}; the tank follows the hero instead.");

        anchor ??= m_PlayerGo;
        Node.Position = anchor.Position;
        Follow(anchor);
    }

    /// <summary>The tank waits until it is given its post.</summary>
    protected override void StartFollowing()
    {
    }
}
