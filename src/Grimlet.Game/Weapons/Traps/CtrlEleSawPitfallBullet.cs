namespace Grimlet.Game;

/// <summary>A saw that a switch sets going. Switched off, it stops at the end of its run, and is still sharp there.</summary>
public sealed class CtrlEleSawPitfallBullet : MovingPitfall, ICtrlElementNode
{
    private const float StopsAfter = 0.98f;
    private const float StopsBefore = 0.05f;

    private bool m_IsOpen;

    protected override string ItemName => GameConstVal.WOfficeSaw;

    public void SetEleOpen() => SyncStartEleState(EleState.Open);

    public void SetEleClose() => SyncStartEleState(EleState.Close);

    public void SyncStartEleState(EleState state) => m_IsOpen = state == EleState.Open;

    protected override void Step() =>
        SetMoving(m_IsOpen || Maths.Repeat(Root.Require<Animator>().NormalizedTime(), 1f) is > StopsBefore and < StopsAfter);
}
