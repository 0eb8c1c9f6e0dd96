namespace Grimlet.Game;

/// <summary>The timer of one temporary item: its icon in a ring that empties on the fight clock.</summary>
public sealed class FightUI_Itemtime : Widget
{
    private const int TipSeconds = 128001;

    /// <summary>The one timer whose fill is set from outside.</summary>
    private const string EnergyKey = "PlayerEnergyProp";

    [Bind] private Image m_Timepro = null!, m_Itemicon = null!;
    [Bind] private Node m_SecondsPlate = null!;
    [Bind] private Text m_Seconds = null!;

    private float m_EffectTime;
    private float m_CurTime;
    private int m_ShownSeconds;
    private FightUI m_FightUi = null!;
    private string m_KeyName = "";

    /// <summary>What its broadcaster calls this timer.</summary>
    public string Key { get; private set; } = "";

    public void Init(float effectTime, string name, FightUI fightUi, ItemItem itemData)
    {
        m_FightUi = fightUi;
        Enabled = m_SecondsPlate.Active = name != EnergyKey;
        ResetTime(effectTime, name, itemData);
    }

    /// <summary>Starts again, never shorter than before for the same item; a time of 0 or less ends the timer.</summary>
    public void ResetTime(float effectTime, string name, ItemItem? itemData)
    {
        if (effectTime <= 0f || itemData is null)
        {
            m_FightUi.RemoveCountItem(this);
            return;
        }

        m_CurTime = 0f;
        m_EffectTime = itemData.name == m_KeyName ? Math.Max(effectTime, m_EffectTime) : effectTime;
        Key = name;
        m_KeyName = itemData.name;
        m_Itemicon.Sprite = Global.gApp.gResMgr.LoadSprite(itemData.image_time, EffectConfig.FightUiAtlas);
    }

    public void SetFill(float percent) => m_Timepro.Fill = percent;

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime > m_EffectTime)
        {
            m_FightUi.RemoveCountItem(this);
            return;
        }

        SetFill(1f - m_CurTime / m_EffectTime);
        int seconds = (int)MathF.Ceiling(m_EffectTime - m_CurTime);
        if (seconds != m_ShownSeconds)
            m_Seconds.Value = Tip.Text(TipSeconds, seconds);
        m_ShownSeconds = seconds;
    }
}
