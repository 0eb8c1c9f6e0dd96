namespace Grimlet.Game;

/// <summary>A crystal that simply breaks.</summary>
public sealed class NormalCrystal : BaseCrystal
{
    protected override void DestroyByMonster() => BroadDestroy();
}
