/*
 * Keeps the books of a simulated player: a look after each frame follows his stocks, and clock,
 * taps and videos together give the minutes of the day. The constructor begins the first day
 * itself. EndDay prints the row and raises the day number but leaves the day's counters alone, so
 * BeginDay has to follow before the next day is counted.
 */
using Grimlet.Platform;
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>Counts the minutes that a player spends each day, and notes every evening what he has and what he found no use for.</summary>
public sealed class Diary
{
    // An autoplayer is faster than a person, and its videos last no time.
    private const double SecondsPerTap = 0.5;
    private const double SecondsPerVideo = 30;

    private readonly GameDriver _game;
    private readonly double _minutesADay;
    /// <summary>
    /// Gold has to stay first: it has a column of its own, and the headings, the rows and the idle
    /// days skip one entry to leave it out. The order of the rest is the order of the columns.
    /// </summary>
    private readonly List<Stock> _stocks =
    [
        new("gold", GOLD), new("diamonds", DIAMOND), new("Vex", VEX), new("tickets", LOTTERYTICKET), new("parts", WEAPON_CHIP),
        new("green", GREENCHIP), new("blue", BLUECHIP), new("purple", PURPLECHIP), new("orange", ORANGECHIP), new("prism", COLORCHIP),
        new("moss", SPARID_1), new("tide", SPARID_2), new("ember", SPARID_3),
    ];

    private readonly HashSet<string> _known = [];
    private DateTimeOffset _morning;
    private int _day = 1, _tapsBefore, _videosBefore, _wins;
    private double? _firstWait;

    public Diary(GameDriver game, double minutesADay)
    {
        (_game, _minutesADay) = (game, minutesADay);
        game.AfterFrame += Look;
        BeginDay();
    }

    /// <summary>"Waits" is the minute in which energy first ran out, "paid" the gold at hand as a share of the next gun level.</summary>
    public string Heading => "day normal hard level gun/cap  paid wins waits energy badges robot"
        + string.Concat(_stocks.Skip(1).Select(stock => $"{stock.Name,9}")) + "  new weapons and pets";

    /// <summary>The most days for which he held something without spending any, below its column.</summary>
    public string LongestUnspent => $"{$"longest unspent: gold {_stocks[0].LongestIdle} days",-66}"
        + string.Concat(_stocks.Skip(1).Select(stock => $"{stock.LongestIdle,9}"));

    public bool IsDayOver => Minutes >= _minutesADay;

    /// <summary>
    /// Adds to the game clock what a person would have needed for the taps and videos since the
    /// morning. Ten minutes on the clock with 120 taps and 4 videos make 10 + (60 + 120) / 60 = 13.
    /// </summary>
    private double Minutes => (_game.Clock.GetUtcNow() - _morning).TotalMinutes
        + ((_game.Tapped.Count - _tapsBefore) * SecondsPerTap + (Videos - _videosBefore) * SecondsPerVideo) / 60;

    private int Videos => _game.App.IsRunning && _game.Platform.Options.Video == VideoMode.Reward ? Misc.SumAdTimes : 0;

    public void BeginDay()
    {
        _morning = _game.Clock.GetUtcNow();
        (_tapsBefore, _videosBefore, _wins, _firstWait) = (_game.Tapped.Count, Videos, 0, null);
    }

    /// <summary>
    /// Only the first wait of a day is kept; BeginDay clears it. Without one the column stays
    /// blank.
    /// </summary>
    public void NoteWait() => _firstWait ??= Minutes;

    public void NoteFight(PassRecord fight) => _wins += fight.Won ? 1 : 0;

    public void EndDay()
    {
        Console.WriteLine(DescribeDay());
        _day++;
    }

    private string DescribeDay()
    {
        string gun = Weapons.GetCurMainWeapon();
        string normal = Passes.GetHasPassedMaxPass() ? "won" : $"{Passes.GetPassSerial()}";
        string hard = Passes.GetHasPassedHardMaxPass() ? "won" : $"{Passes.GetCurHardPassId() % PassMgr.LineSize}";
        int cap = Weapons.GetCurQualityMaxLv(Weapons.GetWeaponStepMinZero(gun));
        // The second number of the cost is the gold. Where the list has none, the infinite price
        // makes the share 0%; otherwise 300 gold against a price of 1200 shows as 25%.
        double price = Weapons.GetLevelUpCost(Tables.GetItemDataByName(gun)!) is [_, var gold, ..] ? gold : double.PositiveInfinity;
        // The filter also remembers each name, so a name is reported once and the first evening
        // lists everything owned. The query runs only when the row joins it; running it twice
        // would give nothing the second time.
        var news = ItemTypeConstVal.WeaponTypes.SelectMany(Weapons.OwnedWeapons).Select(item => item.gamename).Where(_known.Add);
        // The widths here have to match the columns of Heading.
        return $"{_day,3}{normal,7}{hard,5}{Managers.GetBaseAttrMgr().GetLevel(),6}{Weapons.GetWeaponLevel(gun),4}/{cap,-3}"
            + $"{100 * _game.Amount(GOLD) / price,5:0}%{_wins,5}{_firstWait,6:0}{_game.Amount(ENERGY),7}"
            + $"{_game.Amount(SURVIVAL_BADGE_ID),7}{_game.Amount(BATTLEFORTRESSCHIP),6}"
            + string.Concat(_stocks.Skip(1).Select(stock => $"{_game.Amount(stock.Item),9:0}")) + $"  {string.Join(", ", news)}";
    }

    private void Look()
    {
        if (_game.App.IsRunning && _game.App.CurScene is not FightScene)
            _stocks.ForEach(stock => stock.Look(_game.Amount(stock.Item), _day));
    }

    /// <summary>Something that is earned to be spent.</summary>
    private sealed class Stock(string name, int item)
    {
        private double _held;
        private int _idleSince = 1;

        public string Name => name;

        public int Item => item;

        public int LongestIdle { get; private set; }

        /// <summary>
        /// A smaller amount means something was spent, and an empty stock has nothing to spend, so
        /// both restart the count; earning more does not. Last spent on day 3 and still held on day
        /// 8 makes 5 idle days.
        /// </summary>
        public void Look(double held, int day)
        {
            if (held < _held || held == 0)
                _idleSince = day;
            LongestIdle = Math.Max(LongestIdle, day - _idleSince);
            _held = held;
        }
    }
}
