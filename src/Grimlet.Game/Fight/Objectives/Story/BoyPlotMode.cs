/*
 * Step and a chain of callbacks share the work. Step brings the boy in, his arrival opens the
 * first dialogue, and its follow-up sets m_WayToBoy, which makes Step walk the hero. When the walk
 * is over the second dialogue leads to the boy's exit, and the third ends the objective. The hero
 * is locked from BeginTask until OnEnding.
 */
namespace Grimlet.Game;

/// <summary>A scene: the boy runs up and talks, the hero steps closer, they talk again and he runs off. Plot tip: at the end.</summary>
public sealed class BoyPlotMode : BaseTaskMode
{
    private const string BoyPath = "Prefabs/Campsite/NpcFight/Npc_boy";
    private const float LeavingSeconds = 5f;

    /// <summary>Seconds that the hero walks towards him.</summary>
    [Tunable] public float MoveTime = 0.3f;

    /// <summary>The dialogues as he arrives, after the hero's step, and as he leaves.</summary>
    [Tunable] private int m_NewPlotId = -1, m_NewPlotId2 = -1, m_NewPlotId3 = -1;

    private FightNormalNpcPlayer? m_Boy;
    private Vector3? m_WayToBoy;
    private float m_CurMoveTime;

    protected override bool HiddenUntilBegun => true;

    private static Player Hero => Scene.GetMainPlayerComp();

    public static FightNormalNpcPlayer CreateBoy(Vector3 position)
    {
        var boy = Global.gApp.gResMgr.Instantiate<FightNormalNpcPlayer>(BoyPath, Global.gApp.gRoleNode);
        boy.Node.Position = position.WithZ(0f);
        return boy;
    }

    public override void BeginTask()
    {
        Hero.GetFight().Move(0f, 0f);
        Hero.SetLockState(true);
        base.BeginTask();
    }

    protected override void Step()
    {
        // The two nullable fields serve as the state: no boy means that he is still to come, and a
        // set way means that the hero is walking. With a boy but no way, Step waits for a
        // callback.
        if (m_Boy is null)
            SendBoyIn();
        else if (m_WayToBoy is { } way)
            StepCloser(way);
    }

    protected override void OnEnding()
    {
        BroadPlotTips(0);
        Hero.SetLockState(false);
        Node.Active = false;
    }

    private void SendBoyIn()
    {
        // With no usable spot m_Boy stays null, so the next step tries again.
        if (BornNode.FirstUsable(Scene.GetOutCameraBornNodes()) is not { } spot)
            return;

        m_Boy = CreateBoy(spot.Node.Position);
        // The callback is set before the behaviour starts, so it is in place when he reaches the
        // hero.
        m_Boy.FightCloseToRoleBehavior?.SetPursueCallBack(() => Talk(m_NewPlotId, StartWalking));
        m_Boy.Init(m_PlayerTsf);
        m_Boy.SetBehavior(FightNpcPlayer.NpcBehaviorType.CloseToRole);
        HoldTouchMask(true);
    }

    private void Talk(int plotId, Action then)
    {
        HoldTouchMask(false);
        ShowNewPlot(plotId, then);
    }

    private void StartWalking()
    {
        HoldTouchMask(true);
        // The way is measured once, from hero to boy, and stays fixed during the walk: from (1, 2)
        // to (4, 6) it is (3, 4).
        m_WayToBoy = m_Boy!.Node.Position - m_PlayerTsf.Position;
    }

    private void StepCloser(Vector3 way)
    {
        m_CurMoveTime += BaseScene.GetDtTime();
        // With MoveTime 0.3 and steps of 0.125 s, the first two (0.125, 0.25) move the hero and
        // the third (0.375) stops him.
        if (m_CurMoveTime < MoveTime)
        {
            Hero.GetFight().Move(way.X, way.Y);
            return;
        }

        Hero.GetFight().Move(0f, 0f);
        // Without this reset the next step would come here again and open the second dialogue once
        // more.
        m_WayToBoy = null;
        Talk(m_NewPlotId2, SendBoyOff);
    }

    private void SendBoyOff()
    {
        m_Boy!.SetBehavior(FightNpcPlayer.NpcBehaviorType.FarAwayRole);
        // m_Boy is not set to null here, because Step would then send in another boy.
        m_Boy.Node.Destroy(LeavingSeconds);
        Talk(m_NewPlotId3, EndTask);
    }
}
