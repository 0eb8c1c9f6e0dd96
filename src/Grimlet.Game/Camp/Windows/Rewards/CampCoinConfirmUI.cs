using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>
/// Hands over the guard's gold, tripled for a video. The gold is collected as the popup opens, so every way out of it pays.
/// </summary>
public sealed class CampCoinConfirmUI : BaseUi
{
    private const int m_ADTimes = 3;

    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!;
    [Bind] private Text m_Itemvaluetxt = null!;
    [Bind] private Node m_Itemvalueicon = null!;

    /// <summary>Null once it has been paid.</summary>
    private ItemDTO? m_ItemDTO;

    public override void TouchClose()
    {
        if (m_ItemDTO is { } gold)
            RewardFlight.Launch(gold.itemId, gold.num, m_Itemvalueicon.Position);

        base.TouchClose();
    }

    public override void Release()
    {
        Pay();
        base.Release();
    }

    protected override void InitOnceInfo()
    {
        m_ItemDTO = Managers.GetNpcMgr().GetGuardRewardItemDTO();
        m_Itemvaluetxt.Value = UiTools.FormateMoneyUP(m_ItemDTO?.num ?? 0);
        m_Btn2.Node.Active = m_ItemDTO is not null;
        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(() => AdManagerMediator.ShowForReward(AdShowSceneType.CampCoinBox, CompleteAd));
    }

    protected override void OnQuit() => Pay();

    private void CompleteAd()
    {
        if (m_ItemDTO is null)
            return;

        m_ItemDTO.num *= m_ADTimes;
        TouchClose();
    }

    private void Pay()
    {
        if (m_ItemDTO is not { } gold)
            return;

        m_ItemDTO = null;
        Inventory.AddItem(gold);
    }
}
