using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>Feeds a <see cref="Mixer"/> to the speakers from the device's own thread, so that a slow frame is never heard.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    private const int BitsPerSample = 32;
    private const int Channels = 2;

    // The system's sound server may hang or be gone, and would then keep whoever asks it waiting for good.
    private static readonly TimeSpan s_openingTime = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan s_closingTime = TimeSpan.FromSeconds(1);

    // The device's callback carries no state of its own.
    private static Mixer? s_mixer;

    private readonly AudioStream _stream;

    private SoundDevice(Mixer mixer)
    {
        s_mixer = mixer;
        _stream = Raylib.LoadAudioStream(Engine.Sound.SampleRate, BitsPerSample, Channels);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
    }

    /// <summary>Gives the world sound until it is disposed. On a machine without a sound device the game runs silent.</summary>
    public static void Install(World world)
    {
        HushAlsa();
        if (!Task.Run(Raylib.InitAudioDevice).Wait(s_openingTime) || !Raylib.IsAudioDeviceReady())
        {
            Log.Info("There is no sound device; the game runs silent.");
            return;
        }

        world.Provide(new SoundDevice(world.Provide(new Mixer(world))));
        world.Content.Catalog<SoundCatalog>().PrepareEffects();
    }

    public void Dispose()
    {
        Task.Run(Close).Wait(s_closingTime);
        s_mixer = null;
    }

    private void Close()
    {
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    // On a Linux machine without a sound card, the system's library would print pages of complaints to the console.
    private static void HushAlsa()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint set))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)set)(&IgnoreComplaint);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void IgnoreComplaint()
    {
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames) => s_mixer?.Fill(new Span<Vector2>(buffer, (int)frames));
}
