/*
 * Runs a stage whose waves report their count through a message, and keeps the latest count in
 * CurWaveIndex. Winning and losing share one path: Lose calls Win, which hands that count to Evil
 * before the base's win handling.
 */
namespace Grimlet.Game;

/// <summary>The endless stage of the evil-origin event. However it ends, it is scored by the waves cleared.</summary>
public sealed class EODominateFightScene(PassItem passData, int passMode) : OnFootFightScene(passData, passMode)
{
    private const int PopupKind = 1;

    private readonly Subscriptions m_Listeners = new();

    public int CurWaveIndex { get; private set; }

    protected override string CameraPath => CameraFolder + "ZhiBaCamera";

    public override void DelayWin() => ShowWinPopup(gold => Result.ShowEvilFightWinPopup(gold, PopupKind));

    public override void OnDestroy()
    {
        base.OnDestroy();
        m_Listeners.Clear();
    }

    protected override ModeEnum InitPassMode() => ModeByLine;

    protected override void InitWaves()
    {
        // Subscribed during Init; OnDestroy must clear it, or the message would go on reaching a
        // destroyed scene.
        m_Listeners.Add(MsgIds.FightEvilOriginWaveUpdate, cleared => CurWaveIndex = cleared);
        m_WaveMgr.UpdateUnNormalPassInfo(1);
    }

    protected override void InitPlayerData() => m_MainPlayerComp.InitEODominateAndChallengePlayerInfo();

    protected override void Win()
    {
        Evil.EODominateGameSucess(CurWaveIndex);
        base.Win();
    }

    protected override void Lose() => Win();
}
