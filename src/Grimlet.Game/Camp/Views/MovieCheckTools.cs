namespace Grimlet.Game;

/// <summary>The switch by which nightfall starts the film, always muted, and daybreak ends it.</summary>
public sealed class MovieCheckTools : Component
{
    /// <summary>The cinema's projector.</summary>
    [Tunable] public CampVidioTools MCampVidioTools = null!;

    public void StartMovie()
    {
        MCampVidioTools.SetVolum(0f);
        MCampVidioTools.StartMovie();
    }

    public void PauseMovie() => MCampVidioTools.PauseMovie();

    public void ResumeMovie() => MCampVidioTools.ResumeMovie();

    public void EndMovie() => MCampVidioTools.EndMovie();

    protected override void OnEnable() => MCampVidioTools.SetVolum(0f);

    protected override void OnDisable() => MCampVidioTools.SetVolum(0f);
}
