namespace Grimlet.Game;

/// <summary>Who decides where the hero faces.</summary>
public enum FaceToEnemyType
{
    /// <summary>The hero's own lock.</summary>
    FaceToEnemy,

    /// <summary>A gun that aims by itself, through <see cref="Fight.SetSpecialCheckDtTime"/>.</summary>
    GunControlToEnemy,
}
