/*
 * Draws one day of the login calendar from its quest, its distance from today and its record.
 * Weapons get a picture, a rank badge and a backdrop; other rewards get an icon and the amount
 * that Amount words. The slot claims nothing and keeps no state, so the calendar calls Show again
 * after a claim.
 */
namespace Grimlet.Game;

/// <summary>One day of the login calendar.</summary>
public sealed class LoginDaySlot : Widget
{
    private const int TipClaimed = 5452;
    private const int TipMissed = 136376;
    private const int TipAmountUnknown = 10090;
    private const int TipDay = 136370;

    [Bind] private Image m_reward = null!, m_quality = null!;
    [Bind("getMask/Mark")] private Image m_Mark = null!;
    [Bind] private Text m_Day = null!, m_Num = null!;
    [Bind] private RankBadge m_WeaponQua = null!;
    [Bind] private Node m_getMask = null!, m_current = null!, m_effect = null!;

    /// <param name="daysAhead">0 for today, negative for a day gone by.</param>
    public void Show(QuestItem quest, int daysAhead, QuestItemDTO record)
    {
        bool isOver = record.state == QuestStateConstVal.RECEIVED;
        var item = Tables.ItemData[(int)quest.award[0]];
        bool isWeapon = ItemTypeConstVal.isWeapon(item.showtype);
        m_Day.Value = Tip.Text(TipDay, (int)quest.condition[1]);
        m_reward.SetSprite(isWeapon ? WeaponLook.Picture(item) : quest.awardIcon);
        m_Num.Value = Amount(quest, daysAhead, record.missed);
        m_Num.Node.Active = !isWeapon;
        m_WeaponQua.Node.Active = m_quality.Node.Active = isWeapon;
        m_getMask.Active = isOver;
        // The mark lies under m_getMask, so it is seen only once the state is RECEIVED. A missed
        // day then gets the cross and a claimed one the check.
        m_Mark.SetSprite(record.missed ? "Icon/close" : "Icon/check");
        m_current.Active = daysAhead == 0;
        // The glow is for a weapon that has not been claimed yet.
        m_effect.Active = isWeapon && !isOver;
        // What follows needs a weapon item.
        if (!isWeapon)
            return;

        m_WeaponQua.Show(item);
        WeaponGrade.ShowBackdrop(m_quality, item);
        WeaponGrade.AddGlow(m_effect, item);
    }

    /// <summary>Gold follows the pass that a day begins on, so only today's is known.</summary>
    private static string Amount(QuestItem quest, int daysAhead, bool missed)
    {
        // Amounts other than gold stand in the table as they are.
        if (quest.award[0] != SpecialItemIdConstVal.GOLD)
            return UiTools.FormateMoney(quest.award[1]);
        // Tomorrow's gold is unknown, and a past day says whether it was missed or claimed.
        if (daysAhead != 0)
            return Tip.Text(daysAhead > 0 ? TipAmountUnknown : missed ? TipMissed : TipClaimed);
        // The award is a factor on the gold of today's first pass: 0.5 of 2000 shows as 1000.
        return UiTools.FormateMoney(quest.award[1] * Tables.PassData[Misc.GetTodayInitPassId()].totalGold);
    }
}
