namespace Grimlet.Game;

/// <summary>A pass of the hard line, fought with the six best pets.</summary>
public sealed class HartFightScene(PassItem passData, int passMode) : OnFootFightScene(passData, passMode)
{
    protected override ModeEnum InitPassMode() => ModeByLine;

    protected override void InitWaves() => m_WaveMgr.InitNormalPassInfo();

    protected override void InitPlayerData() => m_MainPlayerComp.InitHardPlayerInfo();
}
