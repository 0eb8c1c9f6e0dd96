namespace Grimlet.Game;

/// <summary>Words over a survivor's head, on a plate whose tail keeps pointing at the speaker.</summary>
public abstract class SpeechBubble : OverheadBubble
{
    /// <summary>How far from its end a plate still has its tail.</summary>
    private const float TailRoom = 32f;

    [Bind] protected Node m_TaskBg = null!;
    [Bind] protected Text m_TaskText = null!;

    protected override Node Plate => m_TaskBg;

    protected override float Reach => m_TaskBg.Rect!.Size.X / 2 - TailRoom;
}
