namespace Grimlet.Game;

/// <summary>Hides its node as soon as no finger is down: a tip that shows only while something is held.</summary>
public class CommonBubble : Component
{
    protected override void OnUpdate()
    {
        if (!Input.PointerHeld)
            Node.Active = false;
    }
}

/// <summary>The held tip of a gem.</summary>
public sealed class GemBubble : CommonBubble;
