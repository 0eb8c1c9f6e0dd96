/*
 * Shows one reward in a box and pays it out once, as it is or multiplied by m_ADTimes. Init fills
 * the labels from the argument and keeps it in m_ItemDTO. Both buttons end in OnOpen, the second
 * by way of the video's reward callback, and OnOpen adds the item to the inventory, plays the
 * opening and closes the window after it.
 */
namespace Grimlet.Game;

/// <summary>A box with one reward, its argument, that is opened as it is or tripled after a video.</summary>
public sealed class CampCoinBox : BaseUi
{
    private const int m_ADTimes = 3;

    [Bind] private Image m_ConsumeIcon = null!, m_CmIcon = null!, m_CmIconAd = null!;
    [Bind] private Text m_ConsumeValue = null!, m_CmNum = null!, m_CmNumAd = null!;
    [Bind] private Node m_UI_openbox = null!;
    [Bind(".")] private RewardBox m_Box = null!;
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!;

    private ItemDTO m_ItemDTO = new();

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        if (arg is not ItemDTO content)
        {
            // Without a reward there is nothing to open, so the window closes before any label is
            // filled.
            TouchClose();
            return;
        }

        m_ItemDTO = content;
        foreach (var icon in (Image[])[m_ConsumeIcon, m_CmIcon, m_CmIconAd])
            icon.SetSprite(Tip.Format(CommonResourceConstVal.RESOURCE_PATH, content.itemId));

        m_Box.DressFor(Tables.ItemData.Get(content.itemId));
        m_UI_openbox.Active = content.itemId == SpecialItemIdConstVal.GOLD;
        m_CmNum.Value = UiTools.FormateMoney(content.num);
        m_CmNumAd.Value = UiTools.FormateMoney(content.num * m_ADTimes);
        ShowAmount();
    }

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(() => OnOpen(1));
        m_Btn2.OnClick(() => AdManagerMediator.ShowForReward(AdShowSceneType.CampCoinBox, () => OnOpen(m_ADTimes)));
    }

    private void ShowAmount() => m_ConsumeValue.Value = "×" + UiTools.FormateMoney(m_ItemDTO.num);

    private void OnOpen(int times)
    {
        // Multiplied first, because the inventory, the label and the opening box all read this
        // field: 50 coins after a video become 150 in all three.
        m_ItemDTO.num *= times;
        Inventory.AddItem(m_ItemDTO);
        Camp.CoinBoxWaits = false;
        // Hidden while the box opens, so that a second press cannot add the reward again.
        m_Btn1.Node.Active = m_Btn2.Node.Active = false;
        ShowAmount();
        m_Box.Open(m_ItemDTO, AudioConfig.Coin_Box, TouchClose);
    }
}
