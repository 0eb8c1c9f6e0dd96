namespace Grimlet.Engine;

/// <summary>Draws a model into a bitmap without a window or a graphics card: the maker of icons.</summary>
public static class ModelRasteriser
{
    /// <summary>Samples along each side of a pixel; large pictures need fewer to look smooth.</summary>
    private const int Samples = 3;
    private const int LargePicture = 180;

    /// <summary>How far the eye is from the model, in lengths of the model.</summary>
    private const float EyeDistance = 5;

    private const float FrameShare = 0.94f;

    public static Bitmap Draw(Model model, ModelView view, int width, int height)
    {
        int samples = Math.Max(width, height) > LargePicture ? Samples - 1 : Samples;
        var points = InView(model, view);
        var frame = new Vector2(width, height) * samples;
        var projected = Fit(points, view, frame);
        var colors = new Color32[points.Length / 3];
        for (int i = 0; i < points.Length; i += 3)
        {
            var normal = Vector3.Normalize(Vector3.Cross(points[i + 1] - points[i], points[i + 2] - points[i]));
            colors[i / 3] = Shade(model.Mesh.Vertices[i], normal);
        }

        var picture = new Bitmap(width, height);
        var canvas = new DepthCanvas(picture, samples);
        for (int row = 0; row < height; row += DepthCanvas.Rows)
        {
            canvas.Begin(row);
            for (int i = 0; i < points.Length; i += 3)
                canvas.Fill(projected[i], projected[i + 1], projected[i + 2], colors[i / 3]);
            canvas.Finish();
        }

        return picture;
    }

    /// <summary>The posed vertices with x to the right, y up and z away from the viewer.</summary>
    private static Vector3[] InView(Model model, ModelView view)
    {
        var clip = model.Rig?.FindClip(view.Clip);
        var bones = clip?.BakedFrame(clip.FrameAt(view.Time)) ?? default;
        var toView = Matrix4x4.CreateFromQuaternion(ModelRenderer.Upright * AuthorSpace.ToGame(AuthorSpace.Turn(view.Turn)))
            * Matrix4x4.CreateRotationX(-float.DegreesToRadians(view.Pitch));
        return Array.ConvertAll(model.Mesh.Vertices, vertex =>
            Vector3.Transform(bones.IsEmpty ? vertex.Position : Vector3.Transform(vertex.Position, bones.Span[vertex.Bone]), toView));
    }

    /// <summary>Projects to samples, y down. The z is minus the nearness, which unlike depth is linear across a face.</summary>
    private static Vector3[] Fit(Vector3[] points, ModelView view, Vector2 frame)
    {
        var bounds = BoundsOf(points);
        float distance = bounds.Size.Length() * EyeDistance;
        var projected = Array.ConvertAll(points, point =>
        {
            var offset = point - bounds.Center;
            return new Vector3(offset.X, offset.Y, -1) * (distance / (distance + offset.Z));
        });

        var outline = BoundsOf(projected);
        float scale = MathF.Min(frame.X / outline.Size.X, frame.Y / outline.Size.Y) * FrameShare * view.Zoom;
        var focus = outline.Min.AsVector2() + outline.Size.AsVector2() * view.Focus;
        return Array.ConvertAll(projected, point =>
            new Vector3(frame / 2 + (point.AsVector2() - focus) * new Vector2(scale, -scale), point.Z));
    }

    private static Color32 Shade(MeshVertex vertex, Vector3 normal)
    {
        if (vertex.Unlit)
            return vertex.Color;

        var light = Light.Studio;
        float sun = Light.SunStrength * MathF.Max(0, Vector3.Dot(normal, light.ToSun));
        var own = Color.FromBytes(vertex.Color.R, vertex.Color.G, vertex.Color.B);
        return (own * Color.FromVector(light.Ambient.ToVector() + light.Sun.ToVector() * sun)).WithAlpha(1);
    }

    private static Bounds BoundsOf(Vector3[] points) => points.Aggregate(Bounds.Empty, (bounds, point) => bounds.Including(point));
}
