/*
 * Runs from the opening dialogue to Build, which calls Celebrate when the shelters appear and then
 * plays the second dialogue. Celebrate already records the step, so the end calls EndCampRender
 * alone; Finish would record it twice.
 */
namespace Grimlet.Game;

/// <summary>The builder puts up the first shelters, and everyone cheers.</summary>
public sealed class CampNewGuidTwo : CampNewGuidBase
{
    private SoundSource? m_CheerAudioSource;

    public override void BrageClose()
    {
        Panel.FreshBadgeByGuid();
        base.BrageClose();
    }

    protected override void AfterOpening() => Build(Guide.GetBuidPoss(), Celebrate, () => AddPlot(1, () =>
    {
        Panel.ResetOriAnim();
        StopCheer();
        EndCampRender();
    }));

    protected override void EndCampStep()
    {
        base.EndCampStep();
        Survivors.ResetHeartTime();
    }

    /// <summary>
    /// Ends the looping cheer also when the script goes before the second dialogue is over.
    /// </summary>
    protected override void OnDisable() => StopCheer();

    private void Celebrate()
    {
        m_CheerAudioSource = Global.gApp.gAudioSource.PlayLoopSource(AudioConfig.Camp_Guid_Cheer);
        Panel.PlayNPCheerAnimAndAddDropRes();
        EndCampStep();
        Panel.FreshBuild(true);
    }

    private void StopCheer()
    {
        Global.gApp.gAudioSource.DestroyLoopSource(m_CheerAudioSource);
        m_CheerAudioSource = null;
    }
}
