using static Grimlet.Game.Shortcuts;

namespace Grimlet.Tools;

/// <summary>
/// Looks for everything that costs nothing but a tap or a video: he follows each red dot of the main screen once after each fight, opens
/// the free chest, claims at the camp's task board, and plays one daily challenge a day. <see cref="PopupAnswers"/> makes the claims.
/// </summary>
public sealed class Collector
{
    private const float PopupSeconds = 0.5f;

    private readonly GameDriver _game;
    private readonly Errands _errands;
    private readonly HashSet<string> _followed = [];

    public Collector(GameDriver game)
    {
        _game = game;
        _errands = new Errands(TakeSupplies, FollowRedDot, OpenFreeChest, ClaimTasks, StartChallenge);
    }

    /// <inheritdoc cref="Errands.Renew"/>
    public void Renew()
    {
        _errands.Renew();
        _followed.Clear();
    }

    /// <inheritdoc cref="Errands.Act"/>
    public bool Act() => _errands.Act();

    /// <summary>A box that only a video opens stays for who watches none.</summary>
    private bool TakeSupplies() => Once(Wndid.MainPanel, "OlItemBtn") || Once(Wndid.MainPanel, "OlcoinBtn");

    private bool FollowRedDot()
    {
        if (!_game.ShowPage(Wndid.MainPanel) || OpenDrawer("Left") || OpenDrawer("Right"))
            return true;

        var doors = _game.Panel<MainUi>().Node.GetAllInChildren<HubEntry>().FindAll(door => door.Call != EntryCall.None && !_followed.Contains(door.Node.Name));
        return doors.Exists(door => _followed.Add(door.Node.Name) && _game.TryTap(door.Node));
    }

    private bool OpenDrawer(string side)
    {
        if (!_game.TryTap($"{side}/DownBtn"))
            return false;

        _game.Run(PopupSeconds);
        return true;
    }

    private bool OpenFreeChest()
    {
        var cooldown = new VideoCooldown(Misc.lastAdBoxMills, GeneralSetting.Int(GeneralConfigConstVal.AD_ADD_BOX_CD));
        return Misc.adBoxTimes < GeneralSetting.Int(GeneralConfigConstVal.BOX_AD_ADD_TIMES) && !cooldown.IsRunning
            && Once(Wndid.ShopPanel, "AdBoxBtn");
    }

    private bool ClaimTasks() =>
        Survivors.NpcQuestList.Concat(Survivors.AchievementMap.Values).Any(task => task.state == NpcState.UnReceived)
        && Managers.GetCampGuidMgr().GetStepFinished(CampNpcBehaviorMgr.OldWomanStep) && Once(Wndid.CampsiteUI, "OldWamonIconBtn");

    private bool StartChallenge() =>
        Passes.GetChallengePassOpened() && Passes.GetChallengeTimes() == 0 && Once(Wndid.MainPanel, "DayFightBtn");

    /// <summary>Goes to a page of the hub and taps a button there; false if that has been done since the last fight.</summary>
    private bool Once(string page, string button)
    {
        if (_followed.Contains(button))
            return false;

        if (_game.ShowPage(page))
        {
            _game.Run(PopupSeconds);
            _followed.Add(button);
            _game.TryTap(button);
        }

        return true;
    }
}
