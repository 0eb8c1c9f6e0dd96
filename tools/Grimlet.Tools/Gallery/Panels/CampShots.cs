/*
 * Lists shots of the camp, each a name with the steps that bring a running game to that picture.
 * Visit, Watch, Open and EarnBadge start from Settle, which enters the hub, settles a number of
 * survivors and grants supplies. MoveIn and Found set up an early camp by hand instead. Whatever
 * shapes the camp is done in the hub before EnterCamp, and the game then runs for some seconds
 * before the picture.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>The camp at each stage of its life, and the windows that belong to its page.</summary>
public sealed class CampShots : IPanelShots
{
    /// <summary>
    /// Shared by the shots that go through Watch.
    /// </summary>
    private const string CloseView = "CampViewNode";

    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.CampsiteUI, game => Visit(game, 70)),
        new(Wndid.CampsiteUI + "-hideout", game => Visit(game, 8)),
        new(Wndid.CampsiteUI + "-settlement", game => Visit(game, 25, () => game.Clock.Advance(TimeSpan.FromMinutes(31)))),
        new(Wndid.CampsiteUI + "-night", game => Visit(game, 70, game.TurnCampDay)),
        new(Wndid.CampsiteUI + "-heaped", game => Visit(game, 70, () => game.Clock.Advance(TimeSpan.FromHours(2)))),
        new(Wndid.CampsiteUI + "-ruined", game => Visit(game, 25, () => game.Data.GetCampNpcBehaviorMgr().SetCampBuildActive(0))),
        new(Wndid.CampsiteUI + "-threatened", game => Visit(game, 70, () => PutOffDefence(game))),
        new(Wndid.CampsiteUI + "-bare", MoveIn),
        new(Wndid.CampsiteUI + "-founded", Found),
        new(Wndid.CampsiteUI + "-story", game => Watch(game, "TaletellingEye")) { Sheet = CloseView },
        new(Wndid.CampsiteUI + "-film", game => Watch(game, "MovieEye")) { Sheet = CloseView },
        new(Wndid.CampsiteUI + "-supper", game => Watch(game, "CookEye")) { Sheet = CloseView },
        new(Wndid.CampsiteUI + "-slide", game => Watch(game, "SliderEye")) { Sheet = CloseView },
        new(Wndid.CampResourcesDetailUI, game => Open(game, Wndid.CampResourcesDetailUI)),
        new(Wndid.RoadTripUI, game => Open(game, Wndid.RoadTripUI)),
        new(Wndid.CampBadgeUI, game => Open(game, Wndid.CampBadgeUI)),
        new(Wndid.CampBadgeSuccessUI, EarnBadge),
    ];

    private static void Settle(GameDriver game, int survivors)
    {
        game.EnterQuietHub();
        game.SettleCamp(survivors);
        game.Grant(BREAD, 42);
        game.Grant(WATER, 18);
        game.Grant(RED_HEART, 260);
    }

    private static void Visit(GameDriver game, int survivors, Action? before = null)
    {
        Settle(game, survivors);
        // Runs between settling and entering, so the camp is entered with the change already made.
        // Advancing the clock here lets hours pass without running a frame.
        before?.Invoke();
        game.EnterCamp();
        game.Run(12f);
    }

    private static void PutOffDefence(GameDriver game)
    {
        // Declines the defence through its own confirmation window, as a player would, while still
        // in the hub.
        game.Open(Wndid.ConfirmCampFightUI);
        game.TapThrough("GiveUpBtn");
    }

    private static void MoveIn(GameDriver game)
    {
        // Leaves out Settle, whose survivors and supplies would spoil the bare look.
        game.EnterQuietHub();
        game.Grant(NPC_OLDWOMAN, 1);
        game.Grant(NPC_BOY, 1);
        game.Shelter(5);
        game.EnterCamp();
        // The dialogues are read away first, so that they do not cover the camp.
        game.ReadDialogues();
        game.Run(2f);
    }

    /// <summary>The builder and the mason have done their work, and nothing else has been earned yet.</summary>
    private static void Found(GameDriver game)
    {
        game.EnterQuietHub();
        Array.ForEach([NPC_OLDWOMAN, NPC_BOY, NPC_WORKER01, NPC_WORKER], npc => game.Grant(npc, 1));
        game.Shelter(6);
        // The guide's step is set before the camp is entered, so that entering finds it there.
        game.Data.GetCampGuidMgr().SetData(new CampGuidDTO { curStep = CampNpcBehaviorMgr.WorkerStep });
        game.EnterCamp();
        game.Run(6f);
    }

    private static void Watch(GameDriver game, string eye)
    {
        Settle(game, 70);
        game.TurnCampDay();
        game.EnterCamp();
        // The eye can be tapped only at some point of the camp's day, so the wait is far longer
        // than the usual 20 seconds of game time. If it never comes, RunUntil throws and the shot
        // fails.
        game.RunUntil(() => game.CanTap(eye), 400f);
        game.Tap(eye);
        game.Run(10f);
    }

    private static void Open(GameDriver game, string panel)
    {
        // The camp is not entered; the panel opens over the hub.
        Settle(game, 25);
        game.Open(panel);
    }

    private static void EarnBadge(GameDriver game)
    {
        Settle(game, 25);
        // No step here opens the badge window by name. The shot relies on it coming up after this
        // grant, once the camp is entered and the dialogues are read.
        game.Grant(NPC_PHOTO1, 1);
        game.EnterCamp();
        game.ReadDialogues();
        game.Run(1f);
    }
}
