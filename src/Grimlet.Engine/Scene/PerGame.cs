namespace Grimlet.Engine;

/// <summary>
/// The only way for a static to hold state: the value lasts as long as its <see cref="World"/>, so games can run one after another in
/// a process without seeing anything of each other.
/// </summary>
public sealed class PerGame<T>(Func<T> create)
{
    private int _generation = -1;
    private T _value = default!;

    public T Value
    {
        get => _generation == World.Generation ? _value : Create();
        set
        {
            _generation = World.Generation;
            _value = value;
        }
    }

    private T Create() => Value = create();
}
