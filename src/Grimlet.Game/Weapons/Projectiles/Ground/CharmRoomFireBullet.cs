namespace Grimlet.Game;

/// <summary>The flames that a charm mine leaves.</summary>
public sealed class CharmRoomFireBullet : MineField
{
    private const float FlameScale = 1.5f;

    protected override void ShowEffect() =>
        Global.gApp.gResMgr.InstantiateObj(EffectConfig.JiGuan_huoyan_1, Root).LocalScale = new Vector3(FlameScale);
}
