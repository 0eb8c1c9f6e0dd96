/*
 * Lists a row for each item of the daily upkeep, in order of item id, and sets the stock against a
 * day's use. The bar is full when the stock lasts for the configured number of days or longer.
 */
namespace Grimlet.Game;

/// <summary>What the survivors use up in a day, and how long the stock will last.</summary>
public sealed class CampResourcesDetailUI : BaseUi
{
    [Bind] private Button m_CloseBtn = null!, m_KnowBtn = null!;
    [Bind] private CampResourcesDetailUI_ResourceItemUI m_ResourceItemUI = null!;

    protected override void InitOnceInfo()
    {
        m_CloseBtn.OnClick(TouchClose);
        m_KnowBtn.OnClick(TouchClose);
        new RowPool<CampResourcesDetailUI_ResourceItemUI>(m_ResourceItemUI)
            .Fill(CampGoods.DailyUpkeep(), (row, upkeep) => row.Show(Tables.ItemData[upkeep.Key], upkeep.Value));
    }
}

/// <summary>The stock of one material.</summary>
public sealed class CampResourcesDetailUI_ResourceItemUI : Widget
{
    [Bind] private Image m_Materials = null!, m_Progress = null!;
    [Bind] private Text m_IName = null!, m_Amount = null!, m_ConsumeADayAmount = null!, m_MaintainedDaysAmount = null!;

    public void Show(ItemItem item, double perDay)
    {
        double owned = Inventory.GetItem(item.id);
        double fullDays = GeneralSetting.Double(GeneralConfigConstVal.CAMP_NPC_MAX_STORE_DAY);
        // Without daily use, as when nobody eats, the division is skipped: the bar is full and the
        // days read "-". A stock of 30 at 4 a day lasts 7.5 days.
        double days = perDay > 0 ? owned / perDay : fullDays;
        m_Materials.SetSprite(item.image_grow);
        m_Progress.Fill = Maths.Clamp01((float)(days / fullDays));
        m_IName.Value = Tip.Text(item.sourceLanguage);
        // Rounded up, so that a remainder of 0.2 shows as 1 and not as nothing.
        m_Amount.Value = UiTools.FormateMoney(Math.Ceiling(owned));
        m_ConsumeADayAmount.Value = Tip.Format("{0:0.#}", perDay);
        m_MaintainedDaysAmount.Value = perDay > 0 ? Tip.Format("{0:0.#}", days) : "-";
    }
}
