/*
 * Plays a main gun's shots and fades the main gun volume once the gun is disabled. PlayAudio sets
 * full volume before each shot, OnDisable starts a repeating callback that lowers it, and OnEnable
 * cancels that callback. m_CurVolum carries the level from one step to the next.
 */
namespace Grimlet.Game;

public abstract partial class MainGun
{
    /// <summary>
    /// Steps times LossPerStep must reach 1 for the fade to end in silence: 60 * 0.017 = 1.02, and
    /// ReduceAudioVolum cuts the overshoot to 0.
    /// </summary>
    private static readonly SoundFade s_shotFade = new(Steps: 60, Seconds: 2f, LossPerStep: 0.017f);
    private static readonly SoundFade s_loopFade = new(Steps: 15, Seconds: 0.5f, LossPerStep: 0.067f);

    private DelayCallBack? m_AudioDelayCallBack;
    private float m_CurVolum = 1f;

    /// <summary>Its sound runs on while it fires, rather than once a shot.</summary>
    protected virtual bool LoopsAudio => false;

    protected virtual float FireVolume => AudioConfig.MainWpnFireAudioScale;

    private SoundFade Fade => LoopsAudio ? s_loopFade : s_shotFade;

    protected void PlayAudio()
    {
        SetVolume(1f);
        if (LoopsAudio)
            Audio.PlayByMainGun(FireClip, FireVolume);
        else
            Audio.PlayOneShotByMainGun(FireClip, FireVolume);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        DestroyAudioDelayCall();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        DestroyAudioDelayCall();
        // Release clears m_HasInit, so a released gun starts no fade.
        if (!m_HasInit)
            return;

        // The fade lives on the gun's node, so a gun that is put away must fall silent at once.
        if (Node.IsAlive() && Node.ActiveInTree)
            m_AudioDelayCallBack = DelayCallBack.On(Node, Fade.Seconds / Fade.Steps, ReduceAudioVolum, true, Fade.Steps);
        else
            StopLoopAudio();
    }

    private void StopLoopAudio()
    {
        if (LoopsAudio)
            Audio.OrNull()?.StopMainGunAudio();
    }

    private void ReduceAudioVolum() => SetVolume(MathF.Max(0f, m_CurVolum - Fade.LossPerStep));

    /// <summary>
    /// Also restores full volume, so OnDisable has to call it before starting a new fade.
    /// </summary>
    private void DestroyAudioDelayCall()
    {
        m_AudioDelayCallBack?.Destroy();
        m_AudioDelayCallBack = null;
        SetVolume(1f);
    }

    private void SetVolume(float volume)
    {
        m_CurVolum = volume;
        Audio.OrNull()?.SetMainGunAudioVolum(volume);
    }

    private readonly record struct SoundFade(int Steps, float Seconds, float LossPerStep);
}
