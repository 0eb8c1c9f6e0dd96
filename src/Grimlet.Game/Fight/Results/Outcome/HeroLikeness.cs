namespace Grimlet.Game;

/// <summary>Dresses a popup's figure like the hero who fights or stands in the hub, with the gun that he carries if it has a hand for one.</summary>
public sealed class HeroLikeness : Component
{
    [Bind(".")] private ModelRenderer m_Figure = null!;
    [Bind] private Node? m_GunHand;

    protected override void OnCreate()
    {
        if (Global.gApp is null)
            return;

        var fighter = (Global.gApp.CurScene as FightScene)?.GetMainPlayerComp();
        var hero = fighter is not null
            ? fighter.Figure
            : Panels.GetPanelCompent(Wndid.MainPanel)?.Node.GetInChildren<HeroStage>()?.Body;
        m_Figure.Model = hero?.Get<ModelRenderer>()?.Model ?? m_Figure.Model;
        if (m_GunHand is null)
            return;

        string gun = Weapons.GetCurMainWeapon();
        UiTools.GetEffect(fighter?.GetWeaponMgr().ScreenModel ?? HeroStage.GunModel(gun, Weapons.GetIsSuperGun(gun)), m_GunHand);
    }
}
