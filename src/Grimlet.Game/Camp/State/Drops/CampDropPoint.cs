namespace Grimlet.Game;

/// <summary>The places in the camp where drops lie.</summary>
public enum CampDropPoint
{
    None,
    Ad,
    Warm,
    Taletelling,
    Dance,
    Movie,
    Slider,
    Cook,
}
