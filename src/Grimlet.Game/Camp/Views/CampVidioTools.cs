namespace Grimlet.Game;

/// <summary>The cinema's projector: shows one randomly drawn film after another until it is ended.</summary>
public sealed class CampVidioTools : Component
{
    /// <summary>The films. Each is a template whose root animator plays it once.</summary>
    [Tunable] private Template[] m_Clip = [];

    [Bind(".")] private SoundSource MAudioSource = null!;

    private Node? m_Film;
    private bool m_StartState;

    public void StartMovie()
    {
        m_StartState = true;
        Node.Active = true;
    }

    public void PauseMovie()
    {
        SetFilmSpeed(0f);
        MAudioSource.Pause();
    }

    public void ResumeMovie()
    {
        SetFilmSpeed(1f);
        MAudioSource.Resume();
    }

    public void EndMovie() => Node.Active = false;

    public void SetVolum(float volum) => MAudioSource.Volume = volum * Global.gApp.gAudioSource.audioVolumn;

    protected override void OnEnable() => m_StartState = true;

    protected override void OnUpdate()
    {
        if (!m_StartState)
            return;

        m_StartState = false;
        m_Film?.Destroy();
        m_Film = Rng.Pick(m_Clip).Instantiate(Node);
        m_Film.Require<Animator>().Finished += _ => m_StartState = true;
    }

    private void SetFilmSpeed(float speed) => m_Film?.GetAllInChildren<Animator>().ForEach(animator => animator.Speed = speed);
}
