/*
 * Extracts six clip planes from a view-projection matrix on construction, then tests boxes in the
 * matrix's source space against them.
 */
using System.Runtime.CompilerServices;

namespace Grimlet.Engine;

/// <summary>The six planes around what a camera sees.</summary>
public readonly struct Frustum
{
    private readonly Planes _planes;

    public Frustum(in Matrix4x4 viewProjection)
    {
        // Vectors multiply from the left, so clip coordinates come from the matrix's columns;
        // transposing makes those readable as rows.
        var clip = Matrix4x4.Transpose(viewProjection);
        _planes[0] = clip.W + clip.X;
        _planes[1] = clip.W - clip.X;
        _planes[2] = clip.W + clip.Y;
        _planes[3] = clip.W - clip.Y;
        _planes[4] = clip.W + clip.Z;
        _planes[5] = clip.W - clip.Z;
    }

    /// <summary>False when the box lies wholly beyond one of the planes.</summary>
    public bool Touches(in Bounds bounds)
    {
        if (bounds.IsEmpty)
            return false;

        var center = new Vector4(bounds.Center, 1);
        var half = new Vector4(bounds.Size / 2, 0);
        foreach (var plane in _planes)
        {
            // The second product is the box's greatest reach towards the inside, so a negative sum
            // puts every corner outside. Only the sign counts, so planes stay unnormalized.
            if (Vector4.Dot(plane, center) + Vector4.Dot(Vector4.Abs(plane), half) < 0)
                return false;
        }

        return true;
    }

    [InlineArray(6)]
    private struct Planes
    {
        private Vector4 _first;
    }
}
