namespace Grimlet.Game;

/// <summary>One offer of a fight's shop, and how often it was bought.</summary>
public sealed class ShopGamingInfo
{
    /// <summary>The offer's number, from 1.</summary>
    public int Index { get; set; }

    public int UseTimes { get; set; }

    public double Cost { get; set; }

    public string SkillName { get; set; } = "";

    public Shop_gaming_dataItem? GamingDataItem { get; set; }
}

/// <summary>A bought offer as the stage report lists it.</summary>
public sealed class ShopGamingSkill
{
    public string SkillName = "";
    public int Index;
    public double Cost;
}
