using System.Diagnostics.CodeAnalysis;

namespace Grimlet.Game;

/// <summary>The game's one sound player, with channels for effects, the main gun, a loop and music.</summary>
public sealed partial class AudioSourceController : Component
{
    /// <summary>A clip starts at most once in a window of this many seconds, however many things ask for it.</summary>
    private const float WindowSeconds = 0.1f;

    private readonly HashSet<string> m_FrameStartAudioSet = new(StringComparer.OrdinalIgnoreCase);

    private float m_CurClearTime;

    public SoundSource gMainGunAudioSource { get; private set; } = null!;

    public SoundSource gAudioSource { get; private set; } = null!;

    public SoundSource gMusicSource { get; private set; } = null!;

    public SoundSource gSecondAudioSource { get; private set; } = null!;

    private SoundSource[] Channels => [gMainGunAudioSource, gAudioSource, gSecondAudioSource, gMusicSource];

    public SoundSource GetAudioSource() => gAudioSource;

    public SoundSource GetMusicSource() => gMusicSource;

    public void PlayOneShot(Sound? clip, float audioScale = 1)
    {
        if (MayStart(clip))
            gAudioSource.PlayOneShot(clip, FactorOf(clip) * audioScale);
    }

    public void PlayOneShot(string clipName, float audioScale = 1)
    {
        if (mAudioVolumn > 0)
            PlayOneShot(Load(clipName), audioScale);
    }

    public void CommonClickAutio() => PlayOneShot(AudioConfig.Main_Click);

    /// <summary>The sound of receiving gold or the premium currency; other items have none.</summary>
    public void PlayReardClip(int rewardId)
    {
        if (rewardId == SpecialItemIdConstVal.GOLD)
            PlayOneShot(AudioConfig.Coin_Box);
        else if (rewardId == SpecialItemIdConstVal.VEX)
            PlayOneShot(AudioConfig.Box);
    }

    /// <summary>Starts the effect channel's own clip after a delay in samples.</summary>
    public void Play(ulong delay) => PlayDelayed((float)delay / Sound.SampleRate);

    public void PlayDelayed(float delay) => gAudioSource.Play(delay);

    /// <summary>Starts the effect channel's own clip at a moment of engine time.</summary>
    public void PlayScheduled(double time) => PlayDelayed((float)(time - Time.ElapsedExact));

    public void PlayOneShotByMainGun(Sound? clip, float audioScale = 1)
    {
        if (!MayStart(clip))
            return;

        gMainGunAudioSource.Loop = false;
        gMainGunAudioSource.Clip = null;
        gMainGunAudioSource.PlayOneShot(clip, FactorOf(clip) * audioScale);
    }

    /// <summary>Loops a clip on the main gun's channel, or only sets the volume when it is already playing there.</summary>
    public void PlayByMainGun(Sound? clip, float audioScale = 1)
    {
        if (!MayStart(clip))
            return;

        gMainGunAudioSource.Volume = FactorOf(clip) * audioScale;
        gMainGunAudioSource.Loop = true;
        if (gMainGunAudioSource.Clip != clip)
        {
            gMainGunAudioSource.Clip = clip;
            gMainGunAudioSource.Play();
        }
    }

    public void SetMainGunAudioVolum(float volum) => gMainGunAudioSource.Volume = mAudioVolumn * volum;

    /// <summary>Forgets the clip too, or the same gun would stay silent when it fires again.</summary>
    public void StopMainGunAudio() => Silence(gMainGunAudioSource);

    public void PlayBgMusic(string clipPath, float audioScale = 1) => PlayBgMusic(Load(clipPath), audioScale);

    public void PlayBgMusic(Sound? clip, float audioScale = 1)
    {
        if (clip is null)
            return;

        m_MusicScale = audioScale;
        gMusicSource.Clip = clip;
        gMusicSource.Loop = true;
        gMusicSource.Volume = mMusicVolumn * audioScale;
        gMusicSource.Play();
    }

    /// <summary>Like <see cref="PlayBgMusic(string, float)"/>, but lets the tune run on when it is already playing.</summary>
    public void EnsureBgMusic(string clipPath)
    {
        if (!gMusicSource.IsPlaying || gMusicSource.Clip != Load(clipPath))
            PlayBgMusic(clipPath);
    }

    public void Pause() => Array.ForEach(Channels, channel => channel.Pause());

    public void UnPause() => Array.ForEach(Channels, channel => channel.Resume());

    public void StopAllAudio() => Array.ForEach(Channels, Silence);

    protected override void OnCreate()
    {
        gMainGunAudioSource = Node.Add<SoundSource>();
        gAudioSource = Node.Add<SoundSource>();
        gMusicSource = Node.Add<SoundSource>();
        gSecondAudioSource = Node.Add<SoundSource>();
        LoadSettings();
    }

    protected override void OnLateUpdate()
    {
        m_CurClearTime += Time.UnscaledDelta;
        if (m_CurClearTime >= WindowSeconds)
        {
            m_CurClearTime -= WindowSeconds;
            m_FrameStartAudioSet.Clear();
        }
    }

    private static Sound? Load(string clipName) => Sound.Find(AudioConfig.Root + clipName);

    private static float FactorOf(Sound clip) => AudioConfig.AudioScale.GetValueOrDefault(clip.Name, 1);

    private static void Silence(SoundSource channel)
    {
        channel.Stop();
        channel.Clip = null;
    }

    /// <summary>Takes the clip's one start of this window.</summary>
    private bool MayStart([NotNullWhen(true)] Sound? clip) => clip is not null && mAudioVolumn > 0 && m_FrameStartAudioSet.Add(clip.Path);
}
