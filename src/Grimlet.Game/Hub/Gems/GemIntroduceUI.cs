namespace Grimlet.Game;

/// <summary>Tells a player who owned guns before there were gems what they have been given for them.</summary>
public sealed class GemIntroduceUI : BaseUi
{
    private const int IconsPerItem = 2;

    [Bind] private Button m_Btn2 = null!;

    public override void TouchClose()
    {
        var gifts = Tables.ItemTypeMapData[ItemTypeConstVal.BASE_MAIN_WEAPON]
            .Where(gun => Weapons.IsOwned(gun.name) && gun.itemParam.Length % 2 == 0)
            .SelectMany(gun => gun.itemParam.Chunk(2));
        foreach (float[]? gift in gifts)
            RewardFlight.Launch((int)Math.Round(gift[0]), IconsPerItem, m_Btn2.Node.Position);
        base.TouchClose();
    }

    protected override void InitOnceInfo() => m_Btn2.OnClick(TouchClose);
}
