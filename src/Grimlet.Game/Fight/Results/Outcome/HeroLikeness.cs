namespace Grimlet.Game;

/// <summary>Dresses a popup's figure like the hero who fights or stands in the hub, with the equipped gun if it has a hand for one.</summary>
public sealed class HeroLikeness : Component
{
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
        string gun = Weapons.GetCurMainWeapon();
        if (m_GunHand is not null)
            UiTools.GetEffect(HeroStage.GunModel(gun, Weapons.GetIsSuperGun(gun)), m_GunHand);
    }
}
