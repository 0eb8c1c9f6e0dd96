namespace Grimlet.Engine;

/// <summary>Echo and reverb for one ear; the two ears use delays of slightly different lengths, which gives the sound width.</summary>
internal sealed class Room
{
    /// <summary>How long the reverb can be heard after the sound.</summary>
    public const float TailSeconds = 0.9f;

    private const float WallFeedback = 0.8f;
    private const float WallInput = 0.16f;
    private const float Brightness = 0.55f;
    private const float Diffusion = 0.5f;

    private readonly Delay[] _walls;
    private readonly Delay[] _diffusers;
    private readonly Delay _echo;
    private readonly float _echoFeedback;
    private readonly float _reverb;

    public Room(SoundRecipe recipe, int ear)
    {
        int spread = ear * 29;
        _walls = [new(1109 + spread), new(1231 + spread), new(1361 + spread), new(1487 + spread), new(1619 + spread)];
        _diffusers = [new(547 + spread), new(337 + spread), new(211 + spread)];
        _echo = new Delay(Sound.FramesIn(recipe.Echo.X) + 1 + spread * 8);
        _echoFeedback = recipe.Echo.Y;
        _reverb = recipe.Reverb;
    }

    /// <summary>What the room adds to this sample.</summary>
    public float Reflect(float sample)
    {
        float echo = _echo.Dulled() * _echoFeedback;
        _echo.Push(sample + echo);

        float hall = 0;
        foreach (var wall in _walls)
        {
            hall += wall.Oldest;
            wall.Push((sample + echo) * WallInput + wall.Dulled() * WallFeedback);
        }

        foreach (var diffuser in _diffusers)
        {
            float held = diffuser.Oldest;
            float fed = hall + held * Diffusion;
            diffuser.Push(fed);
            hall = held - fed * Diffusion;
        }

        return echo + hall * _reverb;
    }

    /// <summary>A ring of past samples.</summary>
    private sealed class Delay(int length)
    {
        private readonly float[] _samples = new float[length];
        private int _index;
        private float _dulled;

        public float Oldest => _samples[_index];

        public float Dulled() => _dulled += (Oldest - _dulled) * Brightness;

        public void Push(float sample)
        {
            _samples[_index] = sample;
            _index = _index + 1 == _samples.Length ? 0 : _index + 1;
        }
    }
}
