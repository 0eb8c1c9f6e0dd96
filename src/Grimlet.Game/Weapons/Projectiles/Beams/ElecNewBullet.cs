namespace Grimlet.Game;

/// <summary>
/// The lightning gun's beam, which gives its chain <c>Param1</c> links and the overload of <c>Param2</c> and <c>Param3</c>.
/// </summary>
public sealed class ElecNewBullet : ElecBullet
{
    protected override void Prepare(ElecPopBullet chain)
    {
        if (Param1 <= 0)
            return;

        chain.SetLinkTimes((int)Param1);
        chain.Param2 = Param2;
        chain.Param3 = Param3;
    }
}
