namespace Grimlet.Engine;

/// <summary>Which way a flat picture in the world is turned.</summary>
public enum Facing
{
    /// <summary>Squarely at the camera.</summary>
    Camera,

    /// <summary>Lying in its node's xy plane, as a mark on the ground does.</summary>
    Flat,

    /// <summary>Along its node's x axis, and rolled about that towards the camera: a tracer.</summary>
    Axis,

    /// <summary>Standing on the ground, and turned towards the camera: a pillar of light.</summary>
    Upright,

    /// <summary>At the camera, with its x along the way a particle moves: a spark.</summary>
    Motion,

    /// <summary>Flat, with its x along a particle's heading.</summary>
    Outward,
}
