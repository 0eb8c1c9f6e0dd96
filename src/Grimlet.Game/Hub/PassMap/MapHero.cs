namespace Grimlet.Game;

/// <summary>The hero on the pass map, in the outfit that he wears.</summary>
public sealed class MapHero : Widget
{
    [Bind(".")] private Image m_Picture = null!;

    /// <summary>A side mission waits, which he sets out on first.</summary>
    [Bind] private Node m_Signal = null!;

    protected override void OnCreate()
    {
        if (Global.gApp is not null && (Weapons.GetSpecialGun() ?? Tables.ItemData.Get(Misc.CurSkin)) is { } skin)
            m_Picture.SetSprite(skin.image_time);
    }

    protected override void OnStart() => m_Signal.Active = MainUi.BranchIsDue;
}
