namespace Grimlet.Game;

public sealed partial class AudioSourceController
{
    private float m_StartTime;
    private float m_DtTime;
    private float m_DtRange;
    private float m_CurTime;
    private float m_CurDtTime;

    /// <summary>
    /// Plays an engine's sound on the loop channel, jumping back to <paramref name="startTime"/> after every <paramref name="dtTime"/>
    /// plus up to <paramref name="dtRange"/> seconds so that it never repeats exactly. The delay has no effect.
    /// </summary>
    public void PlayLoop(Sound? clip, float delay, float startTime, float dtTime, float dtRange)
    {
        if (clip is null)
            return;

        m_StartTime = startTime;
        m_DtTime = dtTime;
        m_DtRange = dtRange;
        gSecondAudioSource.Clip = clip;
        gSecondAudioSource.Loop = true;
        gSecondAudioSource.Play();
        RewindLoop();
    }

    public void StopPlayLoopAudio() => Silence(gSecondAudioSource);

    /// <summary>Loops a clip on a source of its own, which ends with its node; none while sound is off.</summary>
    public SoundSource? PlayLoopSource(string clipName, Node? effectGo = null)
    {
        if (mAudioVolumn <= 0)
            return null;

        return (effectGo.OrNull() ?? Node).Add<SoundSource>(source =>
        {
            source.Clip = Load(clipName);
            source.Loop = true;
            source.PlayOnEnable = true;
        });
    }

    public void DestroyLoopSource(SoundSource? source)
    {
        if (source.IsAlive())
        {
            source.Stop();
            source.Destroy();
        }
    }

    protected override void OnUpdate()
    {
        if (!gSecondAudioSource.IsPlaying)
            return;

        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime >= m_CurDtTime)
            RewindLoop();
    }

    private void RewindLoop()
    {
        m_CurTime = 0;
        m_CurDtTime = m_DtTime + Rng.Cosmetic.Range(0, m_DtRange);
        gSecondAudioSource.Position = m_StartTime;
    }
}
