namespace Grimlet.Game;

public sealed partial class AudioSourceController
{
    private const string SoundKey = "audio_stgate";
    private const string MusicKey = "music_state";
    private const string VibeKey = "vibe_state";
    private const string PendingSoundKey = "audio_stgate_tmp";
    private const string PendingMusicKey = "music_stgate_tmp";
    private const float NonePending = -1;

    private float mAudioVolumn = 1;
    private float mMusicVolumn = 1;
    private int mVibe = 1;

    /// <summary>The factor that the music now playing was started with, which in a fight is its scene's.</summary>
    private float m_MusicScale = 1;

    /// <summary>The stored sound volume, from 0 to 1.</summary>
    public float audioVolumn
    {
        get => mAudioVolumn;
        set
        {
            ApplySoundVolume(value);
            Settings.Set(SoundKey, value);
        }
    }

    /// <summary>The stored music volume, from 0 to 1.</summary>
    public float musicVolumn
    {
        get => mMusicVolumn;
        set
        {
            ApplyMusicVolume(value);
            Settings.Set(MusicKey, value);
        }
    }

    /// <summary>The stored vibration switch: 1 on, 0 off.</summary>
    public int vibe
    {
        get => mVibe;
        set
        {
            mVibe = value;
            Settings.Set(VibeKey, value);
        }
    }

    /// <summary>A sound volume that takes effect at the next start; -1 for none.</summary>
    public float audioVolumnTmp
    {
        get => Settings.GetFloat(PendingSoundKey, NonePending);
        set => Settings.Set(PendingSoundKey, value);
    }

    /// <summary>A music volume that takes effect at the next start; -1 for none.</summary>
    public float musicVolumnTmp
    {
        get => Settings.GetFloat(PendingMusicKey, NonePending);
        set => Settings.Set(PendingMusicKey, value);
    }

    public void OpenAudioClip() => audioVolumn = 1;

    public void CloseAudioClip()
    {
        audioVolumn = 0;
        Silence(gAudioSource);
        Silence(gMainGunAudioSource);
    }

    public void OpenBgm() => musicVolumn = 1;

    public void CloseBgm() => musicVolumn = 0;

    private static float StoredVolume(string key, string pendingKey)
    {
        float pending = Settings.GetFloat(pendingKey, NonePending);
        if (pending != NonePending)
        {
            Settings.Set(key, pending);
            Settings.Set(pendingKey, NonePending);
        }

        return Settings.GetFloat(key, 1);
    }

    private void LoadSettings()
    {
        ApplySoundVolume(StoredVolume(SoundKey, PendingSoundKey));
        ApplyMusicVolume(StoredVolume(MusicKey, PendingMusicKey));
        mVibe = Settings.GetInt(VibeKey, 1);
    }

    private void ApplySoundVolume(float volume)
    {
        mAudioVolumn = volume;
        gAudioSource.Volume = volume;
        gMainGunAudioSource.Volume = volume;
    }

    private void ApplyMusicVolume(float volume)
    {
        mMusicVolumn = volume;
        gMusicSource.Volume = volume * m_MusicScale;
        gSecondAudioSource.Volume = volume;
    }
}
