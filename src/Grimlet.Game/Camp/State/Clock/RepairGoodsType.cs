namespace Grimlet.Game;

/// <summary>The buildings that host group activities, as their repair windows name them.</summary>
public enum RepairGoodsType
{
    None,
    Slider,
    BoneFire,
    Cook,
    Movie,
}
