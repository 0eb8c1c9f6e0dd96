namespace Grimlet.Engine;

/// <summary>The geometry that all shapes are made of: rings of points, the skin between rings, and triangles.</summary>
internal static class Polygons
{
    /// <summary>Points along the normal, as long as twice the area.</summary>
    public static Vector3 Area(ReadOnlySpan<Vector3> corners)
    {
        var area = Vector3.Zero;
        for (int i = 1; i < corners.Length - 1; i++)
            area += Vector3.Cross(corners[i] - corners[0], corners[i + 1] - corners[0]);
        return area;
    }

    /// <summary>A regular ring from <paramref name="across"/> towards <paramref name="along"/>; one point when it has no radius.</summary>
    public static Vector3[] Ring(Vector3 center, Vector3 across, Vector3 along, float radius, int sides)
    {
        if (radius < 1e-5f)
            return [center];

        var ring = new Vector3[sides];
        for (int i = 0; i < sides; i++)
        {
            var (sin, cos) = float.SinCos(MathF.Tau * (i + 0.5f) / sides);
            ring[i] = center + (across * cos + along * sin) * radius;
        }

        return ring;
    }

    /// <summary>The faces that join each ring to the next and close both ends, all facing outward.</summary>
    public static List<Vector3[]> Loft(IReadOnlyList<Vector3[]> rings)
    {
        var faces = new List<Vector3[]> { Enumerable.Reverse(rings[0]).ToArray(), rings[^1].ToArray() };
        faces.RemoveAll(cap => cap.Length < 3);
        for (int level = 1; level < rings.Count; level++)
        {
            var (low, high) = (rings[level - 1], rings[level]);
            int sides = Math.Max(low.Length, high.Length);
            for (int i = 0; i < sides; i++)
            {
                int next = (i + 1) % sides;
                var lowEdge = low.Length > 1 ? [low[i], low[next]] : low;
                var highEdge = high.Length > 1 ? [high[next], high[i]] : high;
                faces.Add([.. lowEdge, .. highEdge]);
            }
        }

        // A negative volume means the rings ran the other way round.
        if (faces.Sum(face => Vector3.Dot(Area(face), face[0] - rings[0][0])) < 0)
            faces.ForEach(Array.Reverse);
        return faces;
    }

    /// <summary>Cuts a flat outline, concave or not, into triangles of the same winding by clipping its ears.</summary>
    public static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Triangulate(Vector3[] corners)
    {
        var normal = Area(corners);
        var left = corners.ToList();
        while (left.Count >= 3)
        {
            int tip = 0;
            while (left.Count > 3 && tip < left.Count - 1 && !IsEar(left, tip, normal))
                tip++;

            yield return Corner(left, tip);
            left.RemoveAt(tip);
        }
    }

    private static (Vector3 A, Vector3 B, Vector3 C) Corner(List<Vector3> outline, int tip) =>
        (outline[(tip + outline.Count - 1) % outline.Count], outline[tip], outline[(tip + 1) % outline.Count]);

    private static bool IsEar(List<Vector3> outline, int tip, Vector3 normal)
    {
        var (a, b, c) = Corner(outline, tip);
        if (!IsLeftOf(a, b, c))
            return false;

        foreach (var point in outline)
        {
            if (point != a && point != b && point != c && !IsLeftOf(b, a, point) && !IsLeftOf(c, b, point) && !IsLeftOf(a, c, point))
                return false;
        }

        return true;

        bool IsLeftOf(Vector3 from, Vector3 to, Vector3 point) => Vector3.Dot(Vector3.Cross(to - from, point - from), normal) > 0;
    }
}
