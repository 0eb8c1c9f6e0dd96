namespace Grimlet.Game;

/// <summary>
/// Closes a won daily challenge with a list of all that the run has brought: what its checkpoints have paid, the last finds, and a few
/// more gems, which are the player's already.
/// </summary>
public sealed class FightWin_Challenge : BaseUi
{
    [Bind(".")] private ChallengeRewardList m_List = null!;

    private List<ItemDTO> m_Gems = [];

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        var run = FightScene.Current as ChallengeFightScene;
        m_Gems = run?.FinishGems() ?? [];
        List<ItemDTO> rewards = [.. m_Gems, .. run?.PaidItems ?? [], .. FightResultManager.Finds(win: true)];
        if (run is { PaidGold: > 0 })
            rewards.Insert(0, new ItemDTO(SpecialItemIdConstVal.GOLD, run.PaidGold, BehaviorTypeConstVal.OPT_BALANCE_CHALLENGE));
        m_List.Show(rewards, TouchClose);
    }

    public override void TouchClose()
    {
        if (m_Gems.Count > 0)
            RewardFlight.Launch(m_Gems[0].itemId, m_Gems.Count, m_List.ButtonPosition);
        Global.gApp.gGameCtrl.ChangeToMainScene(false);
        base.TouchClose();
    }
}
