namespace Grimlet.Game;

/// <summary>Dresses a popup's figure like the hero who fights or stands in the hub, with the equipped gun if it has a hand for one.</summary>
public sealed class HeroLikeness : Component
{
    private const string GunFolder = "Prefabs/Weapon/MainUI/";

    [Bind(".")] private ModelRenderer m_Figure = null!;
    [Bind] private Node? m_GunHand;

    protected override void OnCreate()
    {
        if (Global.gApp is null)
            return;

        var hero = Global.gApp.CurScene is FightScene fight
            ? fight.GetMainPlayerComp().Figure
            : Panels.GetPanelCompent(Wndid.MainPanel)?.Node.GetInChildren<HeroStage>()?.Body;
        m_Figure.Model = hero?.Get<ModelRenderer>()?.Model ?? m_Figure.Model;
        if (m_GunHand is not null)
            UiTools.GetEffect(GunFolder + Weapons.GetCurMainWeapon(), m_GunHand);
    }
}
