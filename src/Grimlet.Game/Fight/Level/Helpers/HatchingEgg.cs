namespace Grimlet.Game;

/// <summary>An egg that is whole until the monster that it holds appears.</summary>
public sealed class HatchingEgg : Component
{
    /// <summary>The kind that it holds.</summary>
    [Tunable] private int m_MonsterId;

    [Bind] private Node m_Whole = null!, m_Hatched = null!;

    private readonly Subscriptions m_Listeners = new();

    protected override void OnStart() => m_Listeners.Add(MsgIds.CreateMonster, CreateMonster);

    protected override void OnDestroy() => m_Listeners.Clear();

    private void CreateMonster(Monster monster)
    {
        if (monster.GetMonsterId() != m_MonsterId)
            return;

        m_Whole.Active = false;
        m_Hatched.Active = true;
    }
}
