/*
 * Plays the campaign by tapping through menus and letting a FightBot fight, and keeps one
 * PassRecord for each pass. Play is a loop of short steps: each looks at what is open and does one
 * thing, such as fight, wait for energy, answer a popup, or act in the hub. In the hub it checks
 * in turn whether the plan is done, whether the day is over, and whether something can be
 * collected or bought, and only then starts a pass. Fight fills the record that BeginTry prepared,
 * and the records in turn decide when to seek help, sleep or stop.
 */
using static Grimlet.Game.Shortcuts;

namespace Grimlet.Tools;

/// <summary>
/// Plays the game from its first launch with keys and taps. It reads the scene and waits on the clock, but changes nothing itself.
/// </summary>
public sealed class Autoplayer(GameDriver game, AutoplayPlan plan)
{
    private const float SecondsBetweenTaps = 0.25f;
    private const float LongestHandDelay = 0.6f;
    /// <summary>
    /// Each step takes at least a quarter of a second of game time, so the player gives up after no
    /// less than 375 seconds without a fight.
    /// </summary>
    private const int MostStepsBetweenFights = 1500;

    /// <summary>A careful player needs ten minutes for a daily challenge of ten stretches.</summary>
    private const float LongestFightSeconds = 900f;

    private const float WinPopupSeconds = 4f;
    /// <summary>
    /// A fight that still goes on after this gets its picture. The time comes on top of
    /// LongestFightSeconds, so a fight may last 20 + 900 = 920 seconds.
    /// </summary>
    private const float ShotSeconds = 20f;
    private const int PassesADay = 10;

    /// <summary>After so many lost tries at one pass even a thrifty player takes what costs a tap, and uses it.</summary>
    private const int LossesBeforeHelp = 2;

    private readonly PopupAnswers _popups = new(game);
    private readonly Collector _collector = new(game);
    private readonly Outfitter _outfitter = new(game);
    private readonly Spender _spender = new(game, plan.TendsCamp);
    /// <summary>
    /// Null unless the plan has days, and then Diary is null too; that is how the rest of the class
    /// tells the two kinds of run apart.
    /// </summary>
    private readonly Regular? _regular = plan.Days > 0 ? new Regular(game, plan.MinutesADay) : null;
    private readonly List<PassRecord> _records = [];
    private DateTimeOffset _launched;
    /// <summary>
    /// The last scene given to Fight. It can still be the current scene while the result panels are
    /// answered, and this keeps the loop from fighting it again.
    /// </summary>
    private FightScene? _fought;
    /// <summary>
    /// Waits since the last try began. BeginTry moves them to the record of the pass they were for
    /// and sets this to 0.
    /// </summary>
    private double _minutesWaited;
    private int _daysAway;

    /// <summary>Raised after each try.</summary>
    public event Action<PassRecord>? Tried;

    /// <summary>The passes in the order of their first tries, story branches included.</summary>
    public IReadOnlyList<PassRecord> Records => _records;

    /// <summary>Kept by one who comes back every day.</summary>
    public Diary? Diary => _regular?.Diary;

    private static bool HasWonBothLines => Passes.GetHasPassedMaxPass() && Passes.GetHasPassedHardMaxPass();

    /// <summary>
    /// True while the tutorial is at a step but its guide is not there yet. Play then holds back
    /// for up to LongestHandDelay, so that it does not tap something else first.
    /// </summary>
    private bool IsHandDue => game.IsOpen(Wndid.CommonPanel) && Managers.GetNewbieGuideMgr().GetCurGuideId() > 0
        && !game.App.gGameCtrl.GameGuideMgr.IsHaveGuide();

    /// <summary>
    /// A diary is done by days alone. Otherwise the target is found by its id, so winning the same
    /// number on the other line does not count.
    /// </summary>
    private bool IsDone => _regular is not null
        ? _daysAway == plan.Days
        : _records.Exists(record => record.Won && record.PassId == (int)plan.Line * PassMgr.LineSize + plan.Passes);

    /// <summary>
    /// The diary decides if there is one. Otherwise the day ends by whole tens of passes won: the
    /// 10th win gives 10 / 10 = 1 &gt; 0, and after that night 19 / 10 = 1 is not more than 1, so
    /// the next day ends at 20.
    /// </summary>
    private bool IsDayOver => Diary?.IsDayOver
        ?? (plan.TakesAll && _records.Count(record => record is { Won: true, Line: "normal" or "hard" }) / PassesADay > _daysAway);

    /// <summary>
    /// A thrifty player seeks help only while a pass stands lost after two or more tries. Winning
    /// it sets Won on the same record, and the help stops.
    /// </summary>
    private bool SeeksHelp => plan.TakesAll
        || (!plan.NoUpgrades && _records.Exists(record => record is { Won: false, Tries: >= LossesBeforeHelp } && record.Line != "daily"));

    /// <summary>A hard pass is tried once the normal line has got as far as a pass that is as hard.</summary>
    private PassLine NextLine => HasWonBothLines ? plan.Line
        : (plan.Line == PassLine.Hard || plan.Days > 0)
        && (Passes.GetHasPassedMaxPass() || Passes.GetPassSerial() > Economy.HardPassAsNormal(Passes.GetCurHardPassId() % PassMgr.LineSize))
        ? PassLine.Hard
        : PassLine.Normal;

    /// <summary>Plays until the plan's last pass is won and the hub is back.</summary>
    /// <exception cref="DriveException">An error was logged, or the player gets no further.</exception>
    public void Play()
    {
        _launched = game.Clock.GetUtcNow();
        // The consent button is tapped only if it shows up within a second; otherwise the player
        // goes straight on to the logo panel.
        if (game.TryRunUntil(() => game.IsShown("Accept"), 1f))
            game.Tap("Accept");
        game.WaitFor(Wndid.LogoPanel);
        for (int steps = 0; steps < MostStepsBetweenFights; steps++)
        {
            // Set anew at each step, because a win or a loss changes what SeeksHelp answers.
            _popups.TakesGifts = SeeksHelp;
            game.Run(SecondsBetweenTaps);
            game.TryRunUntil(() => !IsHandDue, LongestHandDelay);
            if (game.Errors.Count > 0)
                throw game.Failure("an error was logged");

            if (game.App.CurScene is FightScene fight && fight != _fought && game.IsOpen(Wndid.FightPanel))
            {
                Fight(fight);
                steps = 0;
            }
            else if (game.IsOpen(Wndid.EnergyShowPanel))
            {
                WaitForEnergy();
            }
            else if (!_popups.Answer() && game.IsOpen(Wndid.CommonPanel))
            {
                // The plan's end is checked before the day's, so nobody sleeps once more after the
                // target is won, and a diary stops as soon as its last night is over.
                if (IsDone)
                    return;
                // Prepare makes at most one tap and returns true, so the next step looks at the
                // screen again. It collects before it spends, so that gifts can be spent at once,
                // and a pass starts only when nothing is left to do.
                if (IsDayOver)
                    SleepOverIt();
                else if (!Prepare())
                    StartNextPass();
            }
        }

        Shoot("stuck");
        throw game.Failure($"found no way into the next fight; the last taps were on {string.Join(", ", game.Tapped.TakeLast(6))}, "
            + $"the last tip was '{game.FloatingTips.LastOrDefault()}' "
            + $"and the tutorial is at step {Managers.GetNewbieGuideMgr().GetCurGuideId()}");
    }

    /// <summary>Makes a tap before the next fight; false when there is nothing left to do.</summary>
    private bool Prepare() => !plan.NoUpgrades
        && ((SeeksHelp && _collector.Act()) || _spender.Act() || (SeeksHelp && _outfitter.Act()) || _regular?.Act() is true);

    private static int CountOnScreen(FightScene fight)
    {
        int count = 0;
        foreach (var monster in fight.GetWaveMgr().Monsters)
            count += monster.InCameraView ? 1 : 0;
        return count;
    }

    /// <summary>
    /// Does one part of the way into a fight and leaves the rest to later steps. If the main page
    /// shows the other line, this call only switches, and the start button is tapped once
    /// MainPassType matches.
    /// </summary>
    private void StartNextPass()
    {
        if (!game.ShowPage(Wndid.MainPanel))
            return;

        if (Passes.MainPassType == (int)NextLine)
        {
            Shoot($"{Passes.GetCurPassTypeId()}-hub");
            // The taps are tried in order and stop at the first that succeeds, as only one of
            // these buttons needs to be there.
            _ = game.TryTap("Btnstart") || game.TryTap("Btnstartbranch") || game.TryTap("BtnstartHard");
        }
        else if (game.TryTap("levelshow"))
        {
            game.Run(0.5f);
            game.TryTap(NextLine == PassLine.Hard ? "HardBtn" : "EasyBtn");
        }
    }

    private void SleepOverIt()
    {
        // The diary's day is closed before the clock moves on by 24 hours, and the helpers begin
        // anew only after it.
        Diary?.EndDay();
        _daysAway++;
        game.Leave(TimeSpan.FromDays(1));
        _collector.Renew();
        _regular?.BeginDay();
    }

    /// <summary>
    /// Waits a single minute. The loop tries the pass again and comes back here while the energy
    /// panel still opens, so a wait of 12 minutes is 12 calls.
    /// </summary>
    private void WaitForEnergy()
    {
        game.PressBack();
        game.Leave(TimeSpan.FromMinutes(1));
        _minutesWaited++;
        Diary?.NoteWait();
    }

    private void Fight(FightScene fight)
    {
        _fought = fight;
        var record = BeginTry(fight.GetPassData()!.id);
        var bot = new FightBot(game) { StandsStill = plan.StandsStill, IsClumsy = plan.IsClumsy, Rescues = plan.TendsCamp };
        var health = game.Hero.GetPlayerData();
        float hearts = health.GetHp();
        var crowds = new List<int>();
        var bosses = new BossWatch(fight);
        var wounds = new WoundWatch(game);

        // False means that the fight still goes on, and the second call below carries on with it.
        if (!bot.Play(ShotSeconds, TakeNotes))
            Shoot($"{record.PassId}-fight");
        if (!bot.Play(LongestFightSeconds, TakeNotes))
        {
            Shoot("stuck");
            throw game.Failure($"pass {record.PassId} does not end: {DescribeStalemate(fight)}");
        }

        // Catches what changed since the bot's last look, and makes sure that crowds holds at
        // least one count for the median below.
        TakeNotes();

        // The last shot of a fallen hero can still win.
        game.TryRunUntil(() => fight.Ended || game.IsOpen(Wndid.FightRespawnPanel), WinPopupSeconds);
        // The median, or the upper of the two middle values: 3, 5, 8, 9 gives index 4 / 2 = 2,
        // which is 8.
        record.Crowd = crowds.Order().ElementAt(crowds.Count / 2);
        record.Won = fight.Ended && FightResultManager.instance.GetFightState() == (int)FightResultManager.FightState.SUCCESS;
        if (record.Won)
            game.TryRunUntil(() => game.IsOpen(Wndid.FightWinPanel), WinPopupSeconds);
        else
            record.Defeats.Add($"{fight.DefeatCause} ({wounds})");
        record.HurtBy = wounds.ToString();
        (record.BossSeconds, record.BossMoves, record.BossAlone) = (bosses.ShortestLife, bosses.FewestMoves, bosses.ShareAlone);
        // Minutes since launch without the nights: 25.5 hours after launch with one day away is
        // minute 90. Waits for energy are still in it, and BalanceTargets takes them off.
        record.Minute = (game.Clock.GetUtcNow() - _launched - TimeSpan.FromDays(_daysAway)).TotalMinutes;
        _collector.Renew();
        _outfitter.Renew();
        _regular?.NoteFight(record);
        // Raised before the patience check, so the last lost try is reported too.
        Tried?.Invoke(record);
        if (!record.Won && record.Line != "daily" && record.Tries >= plan.Patience)
            throw game.Failure($"pass {record.PassId} was lost {record.Tries} times");

        bool TakeNotes()
        {
            // Healing must not cancel out a wound, so a gain counts as 0: from 5 hearts to 3 adds
            // 2 hits, and from 3 to 4 adds none but makes 4 the new starting point.
            int lost = (int)Math.Max(0, hearts - health.GetHp());
            wounds.Look(lost);
            record.Hits += lost;
            record.Seconds = fight.GetCurTime();
            hearts = health.GetHp();
            bosses.Look();
            crowds.Add(CountOnScreen(fight));
            return game.Errors.Count > 0;
        }
    }

    /// <summary>
    /// One record serves all tries at a pass. Tries, Defeats and the waits add up, while hits, gun
    /// and time are those of the latest try.
    /// </summary>
    private PassRecord BeginTry(int passId)
    {
        if (_records.Find(known => known.PassId == passId) is not { } record)
            _records.Add(record = new PassRecord(passId) { Player = plan.Player });

        record.Tries++;
        record.Hits = 0;
        record.Gun = Weapons.GetCurMainWeapon();
        record.GunLevel = Weapons.GetWeaponLevel(record.Gun);
        record.Power = Passes.GetPowerA();
        // This is the health parameter of normal monsters in this fight, not the hero's health.
        record.Health = game.Fight.GetWaveMgr().GetHpParam(Monster.MonsterType.Normal);
        NotePossessions(record);
        record.MinutesWaitedForEnergy += _minutesWaited;
        _minutesWaited = 0;
        return record;
    }

    private void NotePossessions(PassRecord record)
    {
        var cores = Managers.GetWeaponCoreMgr();
        record.GunCap = Weapons.GetMaxQualityLv();
        // Gold is measured in passes' worth at the level the economy expects here, so that early
        // and late passes compare: 2000 gold where a pass pays 500 gives 4.
        record.GoldInPasses = game.Amount(SpecialItemIdConstVal.GOLD) / Economy.PassGold(Economy.ParLevel(Passes.GetPassSerial()));
        // The part before the dot is the id's thousands and hundreds: 20314 gives 314 / 100 = 3.
        record.Gems = string.Join(' ', Weapons.GetInlaidGemList(record.Gun).Select(gem => $"{gem % 10000 / 100}.{GemMgr.LevelOf(gem)}"));
        record.CoresCarried = Enumerable.Range(0, WeaponCoreMgr.SlotCount).Count(slot => cores.GetEquipCoreDTOByIndex(slot).id > 0);
        record.CoreLevels = cores.m_GrowCoreIdList.Concat(cores.m_AbilityCoreIdList).Concat(cores.m_SkillCoreIdList).Sum(core => core.level);
    }

    private string DescribeStalemate(FightScene fight)
    {
        var objective = fight.GetTaskMgr().GetCurTaskMode();
        var monsters = new List<string>();
        foreach (var monster in fight.GetWaveMgr().Monsters)
            monsters.Add($"{monster.GetMonsterId()} at {monster.Node.Position.XY():0} with {monster.GetHpRate():P0}");
        // The count covers all living monsters, but only the first four are described, to keep the
        // message short.
        return $"the hero is at {game.Hero.Node.Position.XY():0}, the objective is {objective?.GetType().Name} at "
            + $"{objective?.Target?.Position.XY():0}, and {monsters.Count} monsters live: {string.Join(", ", monsters.Take(4))}";
    }

    /// <summary>
    /// Does nothing without a folder. Names are made from the pass id, so a later try at a pass
    /// uses the same name again.
    /// </summary>
    private void Shoot(string name)
    {
        if (plan.ShotsFolder is { } folder)
            game.Screenshot(Path.Combine(folder, name + ".png"));
    }
}
