namespace Grimlet.Game;

/// <summary>A challenge stage of the evil-origin event. Its chapter may ask for a camera that looks straight along the map.</summary>
public sealed class EOChallengeFightScene(PassItem passData, int passMode) : OnFootFightScene(passData, passMode)
{
    private const int PopupKind = 0;

    protected override string CameraPath { get; } =
        Evil.GetEvilOriginChallengeData() is { bttleCamera.Length: > 0 } chapter
            ? chapter.bttleCamera
            : MainCameraPath;

    private string ClipPrefix => IsTaFangCamera() ? "TF" : "";

    /// <summary>Whether the camera is one of the two that are not turned, so that the stick is not turned either.</summary>
    public bool IsTaFangCamera() => CameraPath is CameraFolder + "TaFangCamera" or CameraFolder + "TuWeiCamera";

    public override string GetRoleDeadAnimatorName() => ClipPrefix + base.GetRoleDeadAnimatorName();

    public override string GetRoleRebornAnimatorName() => ClipPrefix + base.GetRoleRebornAnimatorName();

    public override string GetShowBossStartName() => ClipPrefix + base.GetShowBossStartName();

    public override string GetShowBossEndName() => ClipPrefix + base.GetShowBossEndName();

    public override void DelayWin() => ShowWinPopup(gold => Result.ShowEvilFightWinPopup(gold, PopupKind));

    protected override ModeEnum InitPassMode() => ModeByLine;

    protected override void InitWaves() => m_WaveMgr.UpdatePassHpByWeaponInfo();

    protected override void InitPlayerData() => m_MainPlayerComp.InitEODominateAndChallengePlayerInfo();

    protected override void Win()
    {
        base.Win();
        Evil.EOChallengeGameSucess();
    }
}
