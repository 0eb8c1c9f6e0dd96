/*
 * Stages the in-fight shop, the camp skill's details and a survivor's plot popup. The shop and the
 * survivor need an arena first, while the skill details open straight from the save that
 * PanelShot.Stage prepared. State is written before the window opens.
 */
namespace Grimlet.Tools;

/// <summary>The in-fight shop, the rescue team and the survivors in fights.</summary>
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
            // Read from the camp's own clock, so no camp time lies between this moment and the
            // shop's opening.
            misc.RescueSkillTime = game.Data.GetCampNpcBehaviorMgr().GetCampCurTime();
            game.Fight.GetShopGamingInfo()[0].UseTimes = 1;
            game.Open(Wndid.ShopGamingUI);
        }),
        new(Wndid.CampSkillDetail, game => game.Open(Wndid.CampSkillDetail)),
        new(Wndid.CampSkillDetail + "-raise", game =>
        {
            game.Grant(SpecialItemIdConstVal.NPC_HUMAN00, 100);
            game.Grant(SpecialItemIdConstVal.RED_HEART, 500);
            game.Data.GetMiscMgr().RescueLv = 2;
            game.Open(Wndid.CampSkillDetail);
        }),
        new(Wndid.FightNpcPlotUi, game =>
        {
            game.EnterArena();
            var boy = game.App.gResMgr.Instantiate<FightNpcPlayer>("Prefabs/Campsite/NpcFight/Npc_boy");
            boy.Node.Position = new Vector3(5, 9, 0);
            boy.Init(null);
            boy.SetBehavior(FightNpcPlayer.NpcBehaviorType.FoolAppear);
            // The popup is not opened by hand: the survivor's FoolAppear behaviour has to bring it
            // up, hence the wait.
            game.WaitFor(Wndid.FightNpcPlotUi);
        }),
    ];
}
