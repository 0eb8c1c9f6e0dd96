namespace Grimlet.Game;

// Who waits to be freed in a fight, and who of them moves into the camp.
public sealed partial class PropMgr
{
    private readonly HashSet<string> m_MetSurvivors = [];

    /// <summary>
    /// The survivor to show in place of the one that was planned, so that nobody is met twice in a fight while others are left.
    /// The story's people are always themselves.
    /// </summary>
    public string Meet(string planned, bool preferNewcomers)
    {
        if (Tables.CampNpcConfig.Get(planned) is not { notFresh: 0 })
            return planned;

        string[] others = [.. Tables.CampNpcConfig.items.Where(row => row.notFresh == 0).Select(row => row.id).Except(m_MetSurvivors)];
        string[] newcomers = preferNewcomers ? [.. others.Where(IsNewcomer)] : [];
        string[] choice = newcomers.Length > 0 ? newcomers : others;
        string met = choice.Length == 0 || choice.Contains(planned) ? planned : Rng.Pick(choice);
        m_MetSurvivors.Add(met);
        return met;
    }

    /// <summary>Whether a survivor who belongs to the level moves in. A pass that was won before brings the camp only those it lacks.</summary>
    public bool CanJoin(string survivor) => m_CanDropCampNpc && (!IsReFight() || IsNewcomer(survivor));

    private static bool IsNewcomer(string survivor) => Tables.GetItemDataByName(survivor) is { } item && Inventory.GetItem(item.id) == 0;
}
