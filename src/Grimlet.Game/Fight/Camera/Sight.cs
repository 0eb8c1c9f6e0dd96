namespace Grimlet.Game;

/// <summary>What the player can see of the map.</summary>
public static class Sight
{
    /// <summary>How far the headline reaches down with the bars and icons below it, and whoever stands behind them.</summary>
    private const float HeadlineHeight = 380f;

    /// <summary>Whether a spot is on the screen and clear of the headline.</summary>
    public static bool IsClear(Vector3 spot)
    {
        if (Camera.Main is not { } camera)
            return false;

        var shown = camera.WorldToScreen(spot);
        return shown.X >= 0f && shown.X <= Screen.Width && shown.Y >= 0f && shown.Y <= Screen.Height - HeadlineHeight;
    }
}
