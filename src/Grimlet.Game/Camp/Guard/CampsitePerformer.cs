namespace Grimlet.Game;

/// <summary>The guard at the gate, who shoots the strays in the order in which they came. It is only a show.</summary>
public sealed class CampsitePerformer : Component
{
    private const float TurnRate = 15f;

    [Bind] private Gun m_Gun = null!;

    private List<Monster> m_AllMonster = [];

    public void SetMonsterList(List<Monster> list) => m_AllMonster = list;

    public void SetLockMonster(Monster? monster)
    {
        m_Gun.Enabled = monster.IsAlive();
        if (!monster.IsAlive())
            return;

        float target = WJMath.SignedAngleBetween(monster.Node.Position - Node.Position, Vector3.UnitY);
        Node.LocalAngle = Maths.LerpAngle(Node.LocalAngle, target, BaseScene.GetDtTime() * TurnRate);
    }

    protected override void OnStart() => m_Gun.Init(null);

    protected override void OnUpdate() => SetLockMonster(m_AllMonster.Count > 0 ? m_AllMonster[0] : null);
}
