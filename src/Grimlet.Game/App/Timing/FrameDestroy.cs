namespace Grimlet.Game;

/// <summary>Destroys its node after a number of frames.</summary>
public sealed class FrameDestroy : Component
{
    /// <summary>The frame of its life in which the node goes.</summary>
    [Tunable] public int DestroyFrame = 1;

    private int m_CurFrame;

    protected override void OnUpdate()
    {
        if (++m_CurFrame >= DestroyFrame)
            Node.Destroy();
    }
}
