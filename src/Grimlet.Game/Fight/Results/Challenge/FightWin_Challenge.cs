namespace Grimlet.Game;

/// <summary>Closes a won daily challenge with a few more gems, which are the player's already, and with the last finds.</summary>
public sealed class FightWin_Challenge : BaseUi
{
    [Bind(".")] private ChallengeRewardList m_List = null!;

    private List<ItemDTO> m_Gems = [];

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_Gems = (FightScene.Current as ChallengeFightScene)?.FinishGems() ?? [];
        m_List.Show([.. m_Gems, .. FightResultManager.Finds(win: true)], TouchClose);
    }

    public override void TouchClose()
    {
        if (m_Gems.Count > 0)
            RewardFlight.Launch(m_Gems[0].itemId, m_Gems.Count, m_List.ButtonPosition);
        Global.gApp.gGameCtrl.ChangeToMainScene(false);
        base.TouchClose();
    }
}
