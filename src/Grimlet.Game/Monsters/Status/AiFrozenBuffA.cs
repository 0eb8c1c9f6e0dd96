namespace Grimlet.Game;

/// <summary>A plain freeze. It can hit a whole crowd, so only so many get a block of ice.</summary>
public sealed class AiFrozenBuffA : AiHoldBuff
{
    private const int MostIceBlocks = 12;

    protected override bool CanShowEffect => Global.gApp.gGameCtrl.EffectCache.GetUsedEffectCount(EffectName) < MostIceBlocks;
}
