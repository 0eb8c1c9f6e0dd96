namespace Grimlet.Game;

/// <summary>A boss's entrance: the fight pauses, the camera flies over, the boss roars under its name, and the camera flies back.</summary>
public sealed class AIBossShow3001 : Component
{
    private const float FacingTheCamera = 148.7f;
    private const float ApproachTime = 1f;
    private const float ShowTime = 3.67f;
    private const float ReturnTime = 0.67f;
    private const string Roar = "Monsters/Roar";

    private Node m_PlayerGo = null!;
    private Monster m_Monster = null!;
    private Action? m_ShowCallBack;
    private BossTitle? m_Title;

    private static MoveToBoss CameraActs => Global.gApp.gCameraActs;

    /// <summary>Shows the banner that announces a boss, behind every panel.</summary>
    public static void AddAppearWarningEffect()
    {
        var banner = Arena.Attach(EffectConfig.BossWarning, Panels.GetUiCanvasTsf());
        banner.Get<DelayDestroy>()?.SetIgnoreSceneTimeScale(true);
        banner.MoveToFirst();
    }

    public void Init(Node playerGo, Monster monster)
    {
        m_PlayerGo = playerGo;
        m_Monster = monster;
    }

    /// <summary>Something for the boss to do as its show begins.</summary>
    public void SetShowCall(Action action) => m_ShowCallBack = action;

    /// <summary>Starts the entrance.</summary>
    public void AddApperaEffect()
    {
        Global.gApp.gGameCtrl.AddGlobalTouchMask(this);
        m_Monster.SetBossShowAnimSpeed();
        m_Monster.PlayAnim(MonsterAnim.Show);
        Global.gApp.CurScene.Pause();
        Global.gApp.gAudioSource.gMusicSource.Resume();
        CameraActs.StartAct(Node, ActStartCallBack, ApproachTime);
        Events.Broadcast(MsgIds.ChangeShadeModeState, false);
        Events.Broadcast(MsgIds.FocusGameObject, Node, true, FightScene.LimitedViewRadius);
    }

    // Not before now, because the boss's acts turn it to the hero as they are set up.
    protected override void OnStart() => Node.LocalAngle = FacingTheCamera;

    // Also when the fight is left in the middle of the entrance.
    protected override void OnDestroy()
    {
        Global.gApp.gGameCtrl.RemoveGlobalTouchMask(this);
        HideTitle();
    }

    private void ShowBossCallBack()
    {
        if (!this.IsAlive())
            return;

        m_Monster.SetAnimSpeed(1f);
        m_Title = BossTitle.Show(m_Monster.NameTip);
        Global.gApp.gAudioSource.PlayOneShot(Roar);
        DelayCallBack.On(Node, ShowTime, MonsterShowAnimEnd, ignoreSceneTimeScale: true);
        m_ShowCallBack?.Invoke();
    }

    private void MonsterShowAnimEnd()
    {
        HideTitle();
        CameraActs.StartShowBossEndAnim(ShowBossEndCallBack);
    }

    private void ActEndedllBack()
    {
        if (!this.IsAlive())
            return;

        m_Monster.ResetBossShowSpeed();
        m_Monster.PlayAnim(MonsterAnim.Run);
        Global.gApp.CurScene.Resume();
        CameraActs.Ended();
        Destroy();
        Events.Broadcast(MsgIds.ChangeShadeModeState, true);
        Events.Broadcast(MsgIds.FocusGameObject, Node, false, FightScene.LimitedViewRadius);
    }

    private void HideTitle() => m_Title.OrNull()?.Node.Destroy();

    private void ActStartCallBack() => CameraActs.StartShowBossAnim(ShowBossCallBack);

    private void ShowBossEndCallBack() => CameraActs.StartAct(m_PlayerGo, ActEndedllBack, ReturnTime);
}
