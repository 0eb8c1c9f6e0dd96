/*
 * Runs the hero's fall, from health reaching 0 to defeat or revival. SetHp enters at
 * ShowNormalModelAdvertising, which either loses the fight or pauses it and schedules the fall, a
 * drop and the popup. The popup's answer comes back to OnReviveAnswered, which resumes the scene
 * and then restores the hero or ends the fight. Whatever the first step takes away, such as touch
 * input, scene time and the collider, a later step has to give back.
 */
namespace Grimlet.Game;

// Death, the revive offer and coming back.
public sealed partial class PlayerData
{
    private const float DeathProtectOffset = -2;
    private const float ReviveProtectOffset = 1;
    private const float FallDelay = 0.1f;
    private const float DropDelay = 2;
    private const float PopupDelay = 3.2f;
    private const float DefeatDelay = 2f;
    private const float GetUpTime = 0.7f;

    private static readonly Vector3 s_dropOffset = new(0.5f, 0.5f, 0);

    private int m_ReviveTimes;

    private static int MaxReviveTimes => GeneralSetting.Int(GeneralConfigConstVal.MAX_REVIVE_TIMES);

    public int GetLeftReviveTimes() => m_ReviveTimes;

    public void SetLeftRebornTimes(int leftRebornTimes) => m_ReviveTimes = leftRebornTimes;

    /// <summary>The revives used.</summary>
    public int GetReviveTimes() => MaxReviveTimes - m_ReviveTimes;

    public void ShowAdvertising() => ShowNormalModelAdvertising();

    /// <summary>The hero falls: a revive is offered if one is left, otherwise the fight is lost.</summary>
    public void ShowNormalModelAdvertising()
    {
        if (m_ReviveTimes <= 0)
        {
            // On foot the defeat waits 2 s, which leaves time for the fall that starts after 0.1
            // s. A rider loses without delay.
            m_FightScene.GameLose(m_Player.HasCarrier() ? 0f : DefeatDelay);
            AfterRealTime(FallDelay, Fall);
            return;
        }
        // Gives 3 + 2 = 5 s without a sign, and so also ends the blink that OnHit has just
        // started.
        ResetProtectTime(DeathProtectOffset);
        Global.gApp.gGameCtrl.AddGlobalTouchMask(m_Player);
        m_FightScene.Pause();
        m_Player.SetColliderState(false);
        // The delays count real time because the scene is paused. They run as fall at 0.1 s, drop
        // at 2 s and popup at 3.2 s, whatever the order of these calls.
        AfterRealTime(PopupDelay, ShowNormalModelAdvertisingImp);
        AfterRealTime(DropDelay, () => m_FightScene.GetPropMgr().AddProp(m_Player.Node.Position + s_dropOffset, m_ResurgenceDropId, 1));
        AfterRealTime(FallDelay, Fall);
        Global.gApp.gCameraActs.StartRoleDead();
    }

    private void Fall()
    {
        m_Player.GetFight().SetAnimSpeed(1);
        m_Player.GetFight().PlayAnim(GameConstVal.Death, GameConstVal.Death);
        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.HeroFalls);
    }

    private void ShowNormalModelAdvertisingImp()
    {
        // Done before the check below, so that touch input comes back on both paths.
        Global.gApp.gGameCtrl.RemoveGlobalTouchMask(m_Player);

        // A shot that was still in the air may have won the fight.
        if (m_FightScene.Ended)
        {
            m_FightScene.Resume();
            return;
        }

        Hud?.PauseFromAd();
        FightResultManager.instance.ShowReivePopup(OnReviveAnswered);
    }

    private void OnReviveAnswered(bool revived)
    {
        m_FightScene.Resume();
        Hud?.ResumeFromAd();

        // The fall's own protection is longer, but was only for the fall.
        SetProtectTime(0);
        // Gives 4 s with a bubble. Had the clock not been reset first, Protect would ignore this
        // whenever the fall's 5 s still had longer to run.
        ResetProtectTime(ReviveProtectOffset);
        if (!revived)
        {
            FightResultManager.instance.SetRetryType(FightResultManager.RetryType.NONE);
            m_FightScene.GameLose();
            return;
        }
        // Set directly, since AddFullHp does nothing for a hero at 0.
        m_Hp = m_MaxHp;
        m_ReviveTimes--;
        Events.Broadcast(MsgIds.MainRoleHpChange, m_Hp, m_MaxHp);
        Global.gApp.gCameraActs.StartReborn();
        m_Player.GetFight().PlayAnim(GameConstVal.Idle, GameConstVal.Idle);
        m_Player.LockMove(GetUpTime);
        // The body comes back only when he is up. For a rider it stays off, as the vehicle has
        // taken over.
        AfterRealTime(GetUpTime, () => m_Player.SetColliderState(!m_Player.HasCarrier()));
    }

    private void AfterRealTime(float seconds, Action action) =>
        DelayCallBack.On(m_Player.Node, seconds, action, ignoreSceneTimeScale: true);
}
