namespace Grimlet.Tools;

/// <summary>The panels that the hero meets in the middle of a fight.</summary>
public sealed class FightShopShots : IPanelShots
{
    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.ShopGamingUI, game =>
        {
            game.EnterArena();
            game.Open(Wndid.ShopGamingUI);
        }),
        new(Wndid.ShopGamingUI + "-rescue", game =>
        {
            game.EnterArena();
            var misc = game.Data.GetMiscMgr();
            misc.Rescue = 1;
            misc.RescueLv = 4;
            misc.RescueSkillTime = game.Data.GetCampNpcBehaviorMgr().GetCampCurTime();
            game.Fight.GetShopGamingInfo()[0].UseTimes = 1;
            game.Open(Wndid.ShopGamingUI);
        }),
        new(Wndid.FightNpcPlotUi, game =>
        {
            game.EnterArena();
            var boy = game.App.gResMgr.Instantiate<FightNpcPlayer>("Prefabs/Campsite/NpcFight/Npc_boy");
            boy.Node.Position = new Vector3(5, 9, 0);
            boy.Init(null);
            boy.SetBehavior(FightNpcPlayer.NpcBehaviorType.FoolAppear);
            game.WaitFor(Wndid.FightNpcPlotUi);
        }),
    ];
}
