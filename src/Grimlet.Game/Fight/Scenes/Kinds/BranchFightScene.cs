namespace Grimlet.Game;

/// <summary>A story or side pass, as tough as the player's current normal pass.</summary>
public sealed class BranchFightScene(PassItem passData, int passMode) : OnFootFightScene(passData, passMode)
{
    protected override bool HasHints => true;

    protected override void InitWaves() => m_WaveMgr.InitBranchPassInfo();

    protected override void InitPlayerData() => m_MainPlayerComp.InitBranchPlayerInfo();

    protected override void PlanDrops() => m_PassResDropMgr.InitBranch(m_PassData, m_MapBornNode);
}
