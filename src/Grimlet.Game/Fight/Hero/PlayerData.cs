/*
 * Keeps the hero's health and decides when a hit may cost some. Player.OnHitted asks CanBeHitted
 * and then calls OnHit, which starts protection and lowers health through AddHp and SetHp; SetHp
 * tells the listeners and, at 0, starts the fall. Protection is a single moment on the fight
 * clock, m_DamageTime, which Protect moves forward and shows by a blink, a bubble or nothing.
 * Player creates this object in Init and calls Destroy at its own end, so that no blink timer is
 * left behind.
 */
namespace Grimlet.Game;

/// <summary>The hero's state in one fight: health, the protection clock, revives, and what was picked up.</summary>
public sealed partial class PlayerData
{
    private const int TipShopHint = 5229;
    private const float ProtectTime = 3;
    private const float BlinkTime = 2.8f;
    private const float BlinkSpeed = 20;
    private const float PauseGrace = 0.1f;

    private readonly Player m_Player;
    private readonly FightScene m_FightScene;
    private readonly float m_MaxHp;
    private readonly float m_Lv;

    private List<MeshRenderer> m_Blinking = [];
    private float m_Hp;
    /// <summary>
    /// The fight time from which the hero can be hit. It starts far in the past, so a new hero is
    /// unprotected.
    /// </summary>
    private float m_DamageTime = -11000;
    private int? m_TimerId;
    private Node? m_Bubble;

    public PlayerData(Player player)
    {
        m_Player = player;
        m_FightScene = FightScene.Current;
        m_ReviveTimes = MaxReviveTimes;
        m_MaxHp = Managers.GetSkillMgr().CalSkillParam(GameConstVal.SExHp);
        // Broadcasts while the constructor is still running, when Player.GetPlayerData() does not
        // yet return this object.
        SetHp(m_MaxHp);
        m_Lv = Managers.GetBaseAttrMgr().GetLevel();
    }

    private static FightUI? Hud => Panels.GetPanelCompent<FightUI>(Wndid.FightPanel);

    public float GetLv() => m_Lv;

    public float GetHp() => m_Hp;

    public float GetMaxHp() => m_MaxHp;

    /// <summary>The health that is missing.</summary>
    public int GetHitHp() => (int)(m_MaxHp - m_Hp);

    public bool CheckCanAddHp() => m_Hp > 0 && m_Hp < m_MaxHp;

    /// <summary>
    /// Takes the value as it is; AddHp is what clamps to between 0 and the maximum.
    /// </summary>
    public void SetHp(float hp)
    {
        m_Hp = hp;
        Events.Broadcast(MsgIds.MainRoleHpChange, hp, m_MaxHp);
        if (hp <= 0)
            ShowNormalModelAdvertising();
        else if (hp == 1 && ShopHasUnsoldOffer())
            Events.Broadcast(MsgIds.ShowFightPlotByID, TipShopHint);
    }

    public void AddHp(float hp) => SetHp(Math.Clamp(m_Hp + hp, 0, m_MaxHp));

    public void AddFullHp()
    {
        // A fallen hero has to come back through the revive, which uses one up and restores his
        // body.
        if (m_Hp > 0)
            SetHp(m_MaxHp);
    }

    public bool CanBeHitted() => m_FightScene.GetCurTime() >= m_DamageTime;

    public void OnHit(float damage)
    {
        // Without the health check, a hit on a fallen hero would bring SetHp to 0 again and start
        // a second fall.
        if (m_Hp <= 0 || !CanBeHitted())
            return;

        ResetProtectTime(0);
        AddHp(-damage);
        Global.gApp.gResMgr.InstantiateObj(EffectConfig.MainRoleHittedEffect, Panels.GetUiCanvasTsf()).MoveToFirst();
        // Only a survivor cries out here; Fall plays the sound for a fallen hero.
        if (m_Hp > 0)
            Global.gApp.gAudioSource.PlayOneShot(AudioConfig.FemaleBeHitted);
        if (Global.gApp.gAudioSource.vibe == 1)
            World.Current.Service<IVibrator>().Vibrate();
    }

    /// <summary>Protects for 3 s plus the offset's size. At 0 the hero blinks, above 0 a bubble shows, below 0 nothing does.</summary>
    public void ResetProtectTime(float offset) => Protect(ProtectTime + MathF.Abs(offset), offset);

    /// <summary>Protects for at least so many seconds, without a sign of it. 0 ends all protection.</summary>
    public void SetProtectTime(float protectTime)
    {
        float end = m_FightScene.GetCurTime() + protectTime;
        // A positive time can only extend the protection, while 0 cuts it to now. A blink or
        // bubble already showing is not touched.
        m_DamageTime = protectTime > 0 ? MathF.Max(m_DamageTime, end) : end;
    }

    public void SetProtectTimeWithEffect(float protectTime) => Protect(protectTime, protectTime);

    /// <summary>Physics goes on during a pause, so the hero is protected until just after it.</summary>
    public void PausePrtect()
    {
        if (CanBeHitted())
            SetProtectTime(PauseGrace);
    }

    public void Destroy() => RemoveBlinkTimer();

    private bool ShopHasUnsoldOffer() =>
        Hud is { } hud && hud.gameShop.Node.Active && m_FightScene.GetShopGamingInfo().Any(offer => offer.UseTimes == 0);

    /// <summary>The protection that lasts longest holds, and only that one shows.</summary>
    private void Protect(float seconds, float offset)
    {
        // With protection until 14, a 3 s request at 10.5 would end at 13.5 and is dropped. At 11
        // it ends at 14 too, and its sign replaces the old one.
        if (m_FightScene.GetCurTime() + seconds < m_DamageTime)
            return;

        SetProtectTime(seconds);
        m_Bubble.OrNull()?.Destroy();
        RemoveBlinkTimer();
        // Has to come before the list is replaced below, or a renderer that has since left the
        // figure would go on blinking.
        SetBlinkSpeed(0);
        if (offset == 0)
        {
            // Inactive renderers are included, so that a part shown during the blink blinks too.
            m_Blinking = m_Player.Figure.GetAllInChildren<MeshRenderer>(includeInactive: true);
            SetBlinkSpeed(BlinkSpeed);
            // After a hit the blink stops at 2.8 s, 0.2 s before the protection does.
            m_TimerId = m_FightScene.GetTimerMgr().After(BlinkTime, () => SetBlinkSpeed(0));
        }
        else if (offset > 0)
        {
            m_Bubble = Global.gApp.gResMgr.InstantiateObj(EffectConfig.InvincibleEffect, m_Player.Node);
            m_Bubble.GetOrAdd<DelayDestroy>().SetLiveTime(seconds);
        }
    }

    private void SetBlinkSpeed(float speed)
    {
        foreach (var renderer in m_Blinking)
            renderer.BlinkSpeed = speed;
    }

    private void RemoveBlinkTimer()
    {
        // The id stays set after the timer has fired, so this may name a timer that has already
        // run.
        if (m_TimerId is { } id)
            m_FightScene.GetTimerMgr().RemoveTimer(id);
        m_TimerId = null;
    }
}
