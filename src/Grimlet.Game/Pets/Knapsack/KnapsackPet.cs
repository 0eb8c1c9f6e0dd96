namespace Grimlet.Game;

/// <summary>The pet that rides on the hero's back, and is always in its attack state.</summary>
public sealed class KnapsackPet : BasePet
{
    [Bind(".")] private KnapsackAtkState m_AtkState = null!;

    public override string ItemName => GameConstVal.WKnapsack;

    public override WeaponBulletId BulletId => WeaponBulletId.Knapsack;

    public override void ChangeToAtkState(Node? monsterTsf, Monster? monster, float monsterRadio) => ChangeState(m_AtkState);

    protected override void InitStates(Node playerGo) => m_AtkState.Init(playerGo, this);

    protected override void Appear()
    {
        Node.SetParent(GetPlayer().RoleNode);
        Node.LocalPosition = Vector3.Zero;
        ChangeToAtkState(null, null, 0f);
    }
}
