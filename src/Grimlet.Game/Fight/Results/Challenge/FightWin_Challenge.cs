using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>Closes a won daily challenge with two more gems, which are granted as it opens.</summary>
public sealed class FightWin_Challenge : BaseUi
{
    private const int FinishGems = 2;
    private const int FinishDropId = 700003;

    [Bind(".")] private ChallengeRewardList m_List = null!;

    private readonly List<ItemDTO> m_ItemDTOs = [];

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        (FightScene.Current as ChallengeFightScene)?.GenerateFinishReward(FinishGems, FinishDropId, m_ItemDTOs);
        m_List.Show(m_ItemDTOs, TouchClose);
        Inventory.AddItem(m_ItemDTOs);
    }

    public override void TouchClose()
    {
        if (m_ItemDTOs.Count > 0)
            RewardFlight.Launch(m_ItemDTOs[0].itemId, FinishGems, m_List.ButtonPosition);
        Global.gApp.gGameCtrl.ChangeToMainScene(false);
        base.TouchClose();
    }
}
