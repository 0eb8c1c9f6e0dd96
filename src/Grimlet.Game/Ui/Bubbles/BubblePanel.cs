namespace Grimlet.Game;

/// <summary>A bubble that the next touch closes, wherever it lands.</summary>
public abstract class BubblePanel : BaseUi
{
    protected override void OnUpdate()
    {
        if (Input.PointerPressed && IsOpen)
            TouchClose();
    }
}
