namespace Grimlet.Game;

/// <summary>Pays one step of a daily challenge: the gold gathered since the last step, and some gems.</summary>
public sealed class ChallengeStepFinishModeUI : PausingPanel
{
    /// <summary>Runs after paying, and closes the popup.</summary>
    private Action? m_CloseCall;

    [Bind(".")] private ChallengeRewardList m_List = null!;

    private readonly List<ItemDTO> m_ItemDTOs = [];

    public void GenerateFinishInfo(Action? action, int dropTimes, int dropId)
    {
        m_CloseCall = action;
        InitReward(dropTimes, dropId);
    }

    public void InitReward(int dropTimes, int dropId)
    {
        double gold = FightTally.Hero.GetPlayerData().GetGold();
        m_ItemDTOs.Add(new ItemDTO(SpecialItemIdConstVal.GOLD, gold, BehaviorTypeConstVal.OPT_BALANCE_CHALLENGE));
        (FightScene.Current as ChallengeFightScene)?.GenerateFinishReward(dropTimes, dropId, m_ItemDTOs);
        m_List.Show(m_ItemDTOs, TouchClose);
    }

    public override void TouchClose()
    {
        if (!HoldsPause)
            return;

        Inventory.AddItem(m_ItemDTOs);
        FightTally.Hero.GetPlayerData().SetGold(0);
        Resume();
        (m_CloseCall ?? base.TouchClose)();
    }
}
