namespace Grimlet.Game;

/// <summary>One gem, coloured by its quality and marked with its level.</summary>
public sealed class GemNode : Widget
{
    private const int FirstGreenBackground = 2;
    private const int FirstGlowing = 4;
    private const int Rainbow = 5;
    private const string EmblemSuffix = "_emblem";

    private static readonly Color s_greenBackground = Color.FromBytes(153, 203, 114);

    [Bind] private Image m_GemIconBG = null!, m_GemLight = null!, m_GemIcon = null!, m_Emblem = null!;
    [Bind] private Text m_GemLvTxt = null!, m_GemLvNum = null!;

    /// <summary>Shines through where the gem of the highest quality is left untinted and clear.</summary>
    [Bind] private Image m_Prism = null!;

    /// <summary>Shows a gem under a holder, in the widget that is there already or in a new one.</summary>
    public static void ShowUnder(Node holder, int gemId)
    {
        var gem = holder.GetInChildren<GemNode>(includeInactive: true)
            ?? Global.gApp.gResMgr.Instantiate<GemNode>(EffectConfig.GemNode, holder);
        gem.Init(gemId);
    }

    public void Init(int gemId)
    {
        var gem = Tables.ItemData.Get(gemId);
        Node.Active = gem is not null;
        if (gem is null)
            return;

        int quality = gem.qualevel;
        m_GemIcon.SetSprite(gem.image_icon);
        m_GemIcon.Color = quality < Rainbow ? ColorOf(GeneralConfigConstVal.QUALITY_COLOR) : Color.White.WithAlpha(0f);
        m_Emblem.Node.Active = gem.showtype != ItemTypeConstVal.RANDOM_GEM;
        if (m_Emblem.Node.Active)
            m_Emblem.SetSprite(gem.image_icon + EmblemSuffix);
        m_Prism.Sprite = m_GemIcon.Sprite;
        m_Prism.Node.Active = quality >= Rainbow;
        m_GemIconBG.SetSprite(gem.image_grow);
        m_GemIconBG.Color = quality < FirstGreenBackground ? Color.Black : s_greenBackground;
        m_GemLight.Color = ColorOf(GeneralConfigConstVal.QUALITY_LIGHT_COLOR);
        m_GemLight.Node.Active = quality >= FirstGlowing;
        m_GemLvNum.Value = $"{gemId % 100}";
        m_GemLvTxt.OutlineColor = m_GemLvNum.OutlineColor = ColorOf(GeneralConfigConstVal.QUALITY_OUTLINE_COLOR);

        Color ColorOf(string setting) => ColorUtil.GetColor(GeneralSetting.Texts(setting)[quality]);
    }
}
