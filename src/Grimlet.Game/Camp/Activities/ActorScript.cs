namespace Grimlet.Game;

/// <summary>
/// Steps a sequence that yields the seconds to wait. Unlike a routine it survives while the camp is hidden, and goes on where it stood.
/// </summary>
public sealed class ActorScript
{
    /// <summary>Yield this to wait for one frame.</summary>
    public const float NextFrame = 0f;

    private IEnumerator<float>? m_Steps;
    private float m_Wait;

    public bool IsRunning => m_Steps is not null;

    /// <summary>Moves a node in a straight line.</summary>
    public static IEnumerable<float> Move(Node node, Vector3 to, float seconds, Action<float>? progressed = null)
    {
        var from = node.Position;
        for (float done = 0f; done < 1f;)
        {
            yield return NextFrame;
            done = MathF.Min(1f, done + Time.Delta / seconds);
            node.Position = Vector3.Lerp(from, to, done);
            progressed?.Invoke(done);
        }
    }

    /// <summary>Replaces what was running, and runs up to the first wait.</summary>
    public void Start(IEnumerable<float> steps)
    {
        m_Steps = steps.GetEnumerator();
        Advance();
    }

    public void Update(float dt)
    {
        m_Wait -= dt;
        if (m_Wait < 0f)
            Advance();
    }

    private void Advance()
    {
        if (m_Steps?.MoveNext() == true)
            m_Wait = m_Steps.Current;
        else
            m_Steps = null;
    }
}
