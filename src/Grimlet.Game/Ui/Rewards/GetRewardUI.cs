/*
 * Reads the gold for the player's level once into mCoin, shows it plain and tripled, and turns
 * either button into a claim on the base class. The plain button claims at once, the other only
 * when its video reports that it was watched.
 */
namespace Grimlet.Game;

/// <summary>The air drop of gold: free, or tripled by a video. Until it is claimed, it waits on the main screen.</summary>
public sealed class GetRewardUI : AirDropPopup
{
    private const int mAdTimes = 3;

    [Bind] private Node airdropicon_open = null!;
    [Bind] private Button Btn1 = null!;
    [Bind] private Text CmNum = null!, CmNumAd = null!;

    private float mCoin;

    protected override Node OpenIcon => airdropicon_open;

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        InitCoinInfo();
        Btn1.OnClick(OnClickOpen);
    }

    protected override void OnClickAdOpen()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.ONLINE_REWARD_AD);
        Claim(Gold(mAdTimes), AdShowSceneType.GET_REWARD);
    }

    private void OnClickOpen()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.ONLINE_REWARD_NORMAL);
        Claim(Gold(1));
    }

    /// <summary>
    /// With mCoin at 200, a claim of three times gives one entry of 600 gold whose paramStr1 is
    /// "3".
    /// </summary>
    private List<ItemDTO> Gold(int times) =>
        [new ItemDTO(SpecialItemIdConstVal.GOLD, mCoin * times, BehaviorTypeConstVal.OPT_RECEIVE_SUPPLY) { paramStr1 = $"{times}" }];

    private void InitCoinInfo()
    {
        mCoin = Box.coin;
        CmNum.Value = UiTools.FormateMoney(mCoin);
        CmNumAd.Value = UiTools.FormateMoney(mCoin * mAdTimes);
    }
}
