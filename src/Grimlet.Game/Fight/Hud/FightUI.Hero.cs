/*
 * Shows the hero's side of the HUD: hearts, item timers, skill buttons, the gun gauge and buff
 * tips. InitHero hides the skill buttons and subscribes the handlers, and from then on broadcasts
 * change what is shown. Two things run by the frame instead: OnLateUpdate keeps the hearts above
 * the hero, and RotateBuffTips moves the tip queue on. A timer that runs out takes itself away
 * through RemoveCountItem.
 */
namespace Grimlet.Game;

public sealed partial class FightUI
{
    /// <summary>How far above the hero's feet the hearts float.</summary>
    public const float HeartHeight = 4.6f;

    private const float BuffTipSeconds = 4f;

    [Bind] private UiRect m_HeartRow = null!;
    [Bind] private FightUI_HeartItem m_HeartItem = null!;
    [Bind] private FightUI_Itemtime m_Itemtime = null!;
    [Bind] private Node m_GunPowerProgress = null!, m_SkillNode = null!, m_FightBuffTips = null!;
    [Bind] private Image m_PowerBg = null!;
    [Bind("GunPowerProgress/Itemicon")] private Image m_Itemicon = null!;
    [Bind] private Text m_FightBuffTipsTitle = null!, m_FightBuffTipsDec = null!;

    /// <summary>
    /// Oldest copy first, which is the reverse of their sibling order, as each copy goes in right
    /// after the sample.
    /// </summary>
    private readonly List<FightUI_HeartItem> m_Hearts = [];
    private readonly Dictionary<string, FightUI_Itemtime> m_ItimeItems = [];
    private readonly Dictionary<string, FightUI_SkillButton> m_SkillButtons = [];
    /// <summary>
    /// The head is the tip on screen; it stays queued until its time is up.
    /// </summary>
    private readonly Queue<int> m_FightBuff = [];
    /// <summary>
    /// How long the head of the queue has been shown.
    /// </summary>
    private float m_FightBuffTime;

    /// <summary>The weapon that the gauge showed has gone, so that the next to report takes it over.</summary>
    private bool m_GaugeIsFree;

    /// <summary>Queues the tips of granted fight buffs; 0 stands for none.</summary>
    public void SetFightBuff(int buff1, int buff2, int buff3)
    {
        foreach (int id in (int[])[buff1, buff2, buff3])
        {
            if (id != 0)
                m_FightBuff.Enqueue(id);
        }

        // This peeks at the head, so new ids neither displace the tip on screen nor restart its
        // time.
        ShowBuffTip();
    }

    public void RemoveCountItem(FightUI_Itemtime item)
    {
        // The key under which AddTimeItem stored the timer is the one it handed to Init, so Key
        // finds the entry.
        m_ItimeItems.Remove(item.Key);
        item.Node.Destroy();
    }

    protected override void OnLateUpdate()
    {
        if (FightTally.Hero.OrNull() is not { } hero)
            return;

        // He is out of the fight once he has boarded what flies him off.
        m_HeartRow.Node.Active = hero.Enabled;
        m_HeartRow.AnchoredPosition = UiTools.WorldToRectPos(Node, hero.Node.Position + Maths.Up * HeartHeight, Rect);
    }

    private void InitHero()
    {
        foreach (var button in m_SkillNode.GetAllInChildren<FightUI_SkillButton>(includeInactive: true))
        {
            m_SkillButtons[button.SkillId] = button;
            // A button stays hidden until the first UpdatePlayerSkill for its skill, whose Show
            // activates it.
            button.Node.Active = false;
        }

        ShowBuffTip();
        Listeners.Add(MsgIds.MainRoleHpChange, MainRoleHpChange);
        Listeners.Add(MsgIds.AddFightUICountItem, AddTimeItem);
        Listeners.Add(MsgIds.UpdatePlayerEnergy, UpdatePlayerEnergy);
        Listeners.Add(MsgIds.UpdatePlayerSkill, UpdatePlayerSkill);
        Listeners.Add(MsgIds.FreshGunPower, FreshGunPower);
    }

    private void MainRoleHpChange(float curHp, float maxHp)
    {
        while (m_Hearts.Count < (int)maxHp)
            m_Hearts.Add(HudSamples.Copy(m_HeartItem));
        // Places count from the newest copy, the first sibling. With 2 of 3 hearts left,
        // m_Hearts[2] and m_Hearts[1] are full and m_Hearts[0] is broken. Hearts are only ever
        // added, so after a drop of maxHp the surplus ones stay and show as broken.
        for (int place = 1; place <= m_Hearts.Count; place++)
            m_Hearts[^place].Show(full: curHp >= place);
    }

    private void AddTimeItem(string keyName, string itemName, float time)
    {
        var item = Tables.GetItemDataByName(itemName);
        if (m_ItimeItems.TryGetValue(keyName, out var running))
        {
            // A time of 0 or less, or an unknown item, makes ResetTime remove the running timer.
            // Without a running timer the same input does nothing.
            running.ResetTime(time, keyName, item);
        }
        else if (time > 0f && item is { image_time.Length: > 0 })
        {
            m_ItimeItems[keyName] = HudSamples.Copy(m_Itemtime);
            m_ItimeItems[keyName].Init(time, keyName, this, item);
        }
    }

    /// <summary>
    /// A percentage for a key without a timer is ignored.
    /// </summary>
    private void UpdatePlayerEnergy(string keyName, string itemName, float percent) =>
        m_ItimeItems.GetValueOrDefault(keyName)?.SetFill(percent);

    /// <summary>
    /// The key must be the SkillId of a button found by InitHero; the lookup throws for any other.
    /// </summary>
    private void UpdatePlayerSkill(string keyName, string cd, float percent) => m_SkillButtons[keyName].Show(cd, percent);

    private void FreshGunPower(float progress, ItemItem? itemData)
    {
        m_GunPowerProgress.Active = progress >= 0f;
        if (progress < 0f)
        {
            m_GaugeIsFree = true;
            return;
        }

        m_PowerBg.Fill = progress;
        // The fill follows each report, but the icon changes only at progress 0 or on the first
        // report with an item after a negative one. So a report of 0.4 in mid-use keeps the icon
        // that is there.
        if (itemData is null || (progress > 0f && !m_GaugeIsFree))
            return;

        m_GaugeIsFree = false;
        string form = Weapons.GetFightSecondWeaponStep(itemData.name) >= 1 ? FightWeaponMgr.SuperSuffix : "";
        m_Itemicon.Sprite = Global.gApp.gResMgr.LoadSprite(itemData.image_time + form, EffectConfig.FightUiAtlas);
    }

    private void RotateBuffTips()
    {
        if (m_FightBuff.Count == 0)
            return;

        // Time counts only while a tip is shown and restarts at 0 for the next, so three queued
        // tips get a little over 4 seconds each.
        m_FightBuffTime += BaseScene.GetDtTime();
        if (m_FightBuffTime <= BuffTipSeconds)
            return;

        m_FightBuff.Dequeue();
        m_FightBuffTime = 0f;
        ShowBuffTip();
    }

    private void ShowBuffTip()
    {
        // An empty queue hides the panel, which is also how InitHero's call clears it at the
        // start.
        m_FightBuffTips.Active = m_FightBuff.TryPeek(out int id);
        if (!m_FightBuffTips.Active)
            return;

        m_FightBuffTipsTitle.Tip = Tables.FightBuff[id].fightBuffTips;
        m_FightBuffTipsDec.Tip = Tables.FightBuff[id].fightBuffDesc;
    }
}
