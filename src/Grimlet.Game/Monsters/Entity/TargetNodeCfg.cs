namespace Grimlet.Game;

/// <summary>A monster's target slots, numbered from 1 in order of precedence.</summary>
public static class TargetNodeCfg
{
    public const int TargetMineNode = 1;
    public const int TargetPetNode = 2;

    /// <summary>A decoy of the hero.</summary>
    public const int PlayerGo = 3;

    public const int CrystalNode = 4;
    public const int MaxCount = 4;
}
