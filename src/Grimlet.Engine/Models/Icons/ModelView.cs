namespace Grimlet.Engine;

/// <summary>How a model is shown in a picture. By default it stands upright, faces the viewer and just fills the frame.</summary>
public sealed record ModelView
{
    /// <summary>Degrees about x, y and z, as in a model file: [-30, 72, 0] shows a gun from the side, muzzle raised.</summary>
    public Vector3 Turn { get; init; }

    /// <summary>Degrees by which the viewer looks down on it.</summary>
    public float Pitch { get; init; } = 12;

    /// <summary>The clip that poses it; a model that lacks the clip stays in its rest pose.</summary>
    public string Clip { get; init; } = "idle_ui";

    /// <summary>The normalised time in the clip.</summary>
    public float Time { get; init; }

    /// <summary>Above 1 the model overflows the frame, as in a portrait.</summary>
    public float Zoom { get; init; } = 1;

    /// <summary>The point of the model's outline that is put in the middle, from [0, 0] at bottom left to [1, 1].</summary>
    public Vector2 Focus { get; init; } = new(0.5f);
}
