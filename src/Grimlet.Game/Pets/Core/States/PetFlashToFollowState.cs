namespace Grimlet.Game;

/// <summary>Puts a new pet at the hero's side, and lasts no frame.</summary>
public class PetFlashToFollowState : PetBaseState
{
    private const string LockNodePath = "ModelNode/PetNode";
    private const float Scatter = 0.1f;

    public override bool CheckState() => false;

    public override void StartState()
    {
        var place = m_PlayerGo.Find(LockNodePath) ?? m_PlayerGo;
        Node.Position = place.Position + new Vector3(Rng.Range(-Scatter, Scatter), Rng.Range(-Scatter, Scatter), 0f);
        m_Pet.ChangeToPursueState();
    }

    public override void EndState()
    {
    }
}
