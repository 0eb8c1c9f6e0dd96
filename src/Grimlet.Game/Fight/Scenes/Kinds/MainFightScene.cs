/*
 * Files the fight as a first run only while its pass is the current one, and as a replay
 * otherwise.
 */
namespace Grimlet.Game;

/// <summary>A pass of the normal line.</summary>
public sealed class MainFightScene(PassItem passData, int passMode) : OnFootFightScene(passData, passMode)
{
    protected override bool HasHints => true;

    protected override ModeEnum InitPassMode() =>
        m_PassData.id == Passes.GetCurPassId() ? ModeEnum.NORMAL : ModeEnum.RE_NORMAL;

    protected override void InitWaves() => m_WaveMgr.InitNormalPassInfo();
}
