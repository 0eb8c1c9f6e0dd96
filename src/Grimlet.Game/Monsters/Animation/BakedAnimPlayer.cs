namespace Grimlet.Game;

/// <summary>
/// Keeps the time of one model's clip and shows the frame for it. A clip's frames are baked into bone matrices once and shared by
/// every model of that rig, so a step costs one index; the skinning is done on the GPU.
/// </summary>
public sealed class BakedAnimPlayer(ModelRenderer renderer, Rig rig)
{
    private const int NoFrame = -1;

    private RigClip? m_PlayingClip;
    private float m_AnimTime;
    private int m_ShownFrame = NoFrame;

    /// <summary>The rate of every clip; 0 holds the pose.</summary>
    public float AnimSpeed { get; set; } = 1f;

    /// <summary>Multiplies the rate of clips that do not loop; below 0 they play backwards.</summary>
    public float OnceAnimSpeedSymbol { get; set; } = 1f;

    /// <summary>While false the time runs on, but the model keeps its last frame.</summary>
    public bool Visible { get; set; }

    public string? PlayingClipName => m_PlayingClip?.Name;

    /// <summary>Starts a clip at a share of its length, also when it is playing already. An unknown name changes nothing.</summary>
    public void Play(string clipName, float normalize)
    {
        if (rig.FindClip(clipName) is not { } clip)
            return;

        m_PlayingClip = clip;
        m_AnimTime = clip.Length * normalize;
        m_ShownFrame = NoFrame;
    }

    /// <summary>The length of a clip in seconds; none when there is no such clip.</summary>
    public float? GetAnimTime(string clipName) => rig.FindClip(clipName)?.Length;

    public void Update(float timeDelta)
    {
        if (m_PlayingClip is not { } clip)
            return;

        float step = AnimSpeed * timeDelta;
        m_AnimTime = clip.Loops ? (m_AnimTime + step) % clip.Length : Math.Min(m_AnimTime + step * OnceAnimSpeedSymbol, clip.Length);
        if (!Visible)
            return;

        int frame = clip.FrameAt(m_AnimTime / clip.Length);
        if (frame == m_ShownFrame)
            return;

        m_ShownFrame = frame;
        renderer.ShowFrame(clip, frame);
    }
}
