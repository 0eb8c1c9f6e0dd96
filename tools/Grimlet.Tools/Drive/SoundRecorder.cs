namespace Grimlet.Tools;

/// <summary>Stands in for the sound device and keeps what a player would hear, so that a mix can be measured or listened to.</summary>
public sealed class SoundRecorder
{
    private readonly Mixer _mixer;
    private readonly List<Vector2> _heard = [];
    private readonly List<string> _starts = [];

    /// <summary>Sounds that are playing already are not heard.</summary>
    public SoundRecorder(GameDriver game)
    {
        _mixer = game.World.Provide(new Mixer(game.World) { WaitsForRendering = true });
        foreach (var channel in game.App.gAudioSource.Node.GetAll<SoundSource>())
            channel.Played += (sound, _) => _starts.Add(sound.Path);
        game.AfterFrame += Listen;
    }

    /// <summary>Writes a WAV file, and prints how often each sound was started.</summary>
    public void Save(string path)
    {
        WavFile.Write(path, [.. _heard]);
        foreach (var (sound, count) in _starts.CountBy(sound => sound).OrderByDescending(pair => pair.Value))
            Console.WriteLine($"{count,6} {sound}");
    }

    private void Listen()
    {
        var frames = new Vector2[Sound.SampleRate / Time.TargetRate];
        _mixer.Fill(frames);
        _heard.AddRange(frames);
    }
}
