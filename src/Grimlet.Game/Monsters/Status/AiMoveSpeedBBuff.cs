namespace Grimlet.Game;

/// <summary>Fury: the monster is faster, and red with rage.</summary>
public sealed class AiMoveSpeedBBuff : AiSpeedBuff
{
    public override Color Glaze => Color.FromBytes(0xFF, 0x18, 0x18).WithAlpha(0.3f);
}
