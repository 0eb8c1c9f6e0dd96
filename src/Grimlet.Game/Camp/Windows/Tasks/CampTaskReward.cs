/*
 * Shows the icon and amount of a task's first reward, read from the text pair of item id and
 * amount. Parsing is culture-invariant, so "1.5" reads alike on every device.
 */
using System.Globalization;

namespace Grimlet.Game;

/// <summary>The first reward of a camp task, which stands for them all.</summary>
public sealed class CampTaskReward : Widget
{
    [Bind] private Image m_AwardIcon = null!;
    [Bind] private Text m_AwardAmount = null!;

    public void Show(CampTasksItem task)
    {
        int itemId = int.Parse(task.reward[0], CultureInfo.InvariantCulture);
        double amount = double.Parse(task.reward[1], CultureInfo.InvariantCulture);
        m_AwardIcon.SetSprite(CampGoods.PictureOf(itemId));
        // Only gold is scaled: 20 at a factor of 3 shows as 60.
        m_AwardAmount.Value = UiTools.FormateMoney(itemId == SpecialItemIdConstVal.GOLD ? amount * CampGoods.GoldFactor : amount);
    }
}
