/*
 * Books the guard's gold as a debt on opening and settles it on release. m_Gold carries that debt
 * through the popup's life: CompleteAd swaps it for a tripled one, TouchClose reads it for the
 * coin flight, and Release settles it.
 */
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

    private DebtDTO? m_Gold;

    public override void TouchClose()
    {
        if (m_Gold is { items: [var gold] })
            RewardFlight.Launch(gold.itemId, gold.num, m_Itemvalueicon.Position);

        base.TouchClose();
    }

    public override void Release()
    {
        Owed.Settle(m_Gold);
        base.Release();
    }

    protected override void InitOnceInfo()
    {
        var gold = Survivors.GetGuardRewardItemDTO();
        m_Gold = gold is null ? null : Owed.Add(gold);
        m_Itemvaluetxt.Value = UiTools.FormateMoney(gold?.num ?? 0);
        m_Btn2.Node.Active = gold is not null;
        // With the month card the video button is the only one shown and serves as the way out;
        // without gold only the plain button remains.
        m_Btn2.IsWayOut = gold is not null && Misc.HasAdMonthCard();
        m_Btn1.Node.Active = !m_Btn2.IsWayOut;
        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(() => AdManagerMediator.ShowForReward(AdShowSceneType.CampCoinBox, CompleteAd));
    }

    private void CompleteAd()
    {
        if (m_Gold is not { items: [var gold] })
            return;

        // Replaced before TouchClose, which takes the flying amount from m_Gold. The new debt
        // supersedes the old, so 200 becomes 600, not 800.
        m_Gold = Owed.Replace(m_Gold, new DebtDTO { items = [new(gold.itemId, gold.num * m_ADTimes, gold.type)] });
        TouchClose();
    }
}
