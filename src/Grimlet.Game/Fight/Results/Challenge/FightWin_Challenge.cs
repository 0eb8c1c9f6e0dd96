namespace Grimlet.Game;

/// <summary>Closes a won daily challenge with a few more gems, which are the player's already.</summary>
public sealed class FightWin_Challenge : BaseUi
{
    [Bind(".")] private ChallengeRewardList m_List = null!;

    private List<ItemDTO> m_ItemDTOs = [];

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_ItemDTOs = (FightScene.Current as ChallengeFightScene)?.FinishGems() ?? [];
        m_List.Show(m_ItemDTOs, TouchClose);
    }

    public override void TouchClose()
    {
        if (m_ItemDTOs.Count > 0)
            RewardFlight.Launch(m_ItemDTOs[0].itemId, m_ItemDTOs.Count, m_List.ButtonPosition);
        Global.gApp.gGameCtrl.ChangeToMainScene(false);
        base.TouchClose();
    }
}
