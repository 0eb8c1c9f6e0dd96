namespace Grimlet.Game;

/// <summary>Dresses the figure of a closing popup like the hero who fought, with the equipped gun if it has a hand for one.</summary>
public sealed class HeroLikeness : Component
{
    private const string GunFolder = "Prefabs/Weapon/MainUI/";

    [Bind(".")] private ModelRenderer m_Figure = null!;
    [Bind] private Node? m_GunHand;

    protected override void OnCreate()
    {
        if (Global.gApp?.CurScene is not FightScene fight)
            return;

        m_Figure.Model = fight.GetMainPlayerComp().Figure.Get<ModelRenderer>()?.Model ?? m_Figure.Model;
        if (m_GunHand is not null)
            UiTools.GetEffect(GunFolder + Weapons.GetCurMainWeapon(), m_GunHand);
    }
}
