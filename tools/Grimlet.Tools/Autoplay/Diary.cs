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
    private readonly List<Stock> _stocks =
    [
        .. new[]
        {
            GOLD, DIAMOND, VEX, LOTTERYTICKET, WEAPON_CHIP, GREENCHIP, BLUECHIP, PURPLECHIP, ORANGECHIP, COLORCHIP,
            SPARID_1, SPARID_2, SPARID_3,
        }.Select(id => new Stock(id)),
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

    public static string Heading => "day  normal/hard  level  gun/cap  next level paid  energy  waits at  wins  badges  Bastion"
        + "  parts  chips from green to prismatic  stones  diamonds  Vex  tickets  new weapons and pets";

    public bool IsDayOver => Minutes >= _minutesADay;

    private double Minutes => (_game.Clock.GetUtcNow() - _morning).TotalMinutes
        + ((_game.Tapped.Count - _tapsBefore) * SecondsPerTap + (Videos - _videosBefore) * SecondsPerVideo) / 60;

    private int Videos => _game.App.IsRunning && _game.Platform.Options.Video == VideoMode.Reward ? Managers.GetMiscMgr().SumAdTimes : 0;

    public void BeginDay()
    {
        _morning = _game.Clock.GetUtcNow();
        (_tapsBefore, _videosBefore, _wins, _firstWait) = (_game.Tapped.Count, Videos, 0, null);
    }

    public void NoteWait() => _firstWait ??= Minutes;

    public void NoteFight(PassRecord fight) => _wins += fight.Won ? 1 : 0;

    public void EndDay()
    {
        Console.WriteLine(DescribeDay());
        _day++;
    }

    /// <summary>What he earned, and for how long he had no use for it.</summary>
    public string DescribeUse() => string.Join('\n', _stocks.Select(stock => stock.Describe(_game)));

    private string DescribeDay()
    {
        var passes = Managers.GetPassMgr();
        var weapons = Managers.GetWeaponMgr();
        string gun = weapons.GetCurMainWeapon();
        string normal = passes.GetHasPassedMaxPass() ? "won" : $"{passes.GetPassSerial()}";
        string hard = passes.GetHasPassedHardMaxPass() ? "won" : $"{passes.GetCurHardPassId() % PassMgr.LineSize}";
        double price = weapons.GetLevelUpCost(Tables.GetItemDataByName(gun)!) is [_, var gold, ..] ? gold : 0;
        var news = ItemTypeConstVal.WeaponTypes.SelectMany(weapons.OwnedWeapons).Select(item => item.gamename).Where(_known.Add).ToList();
        return $"{_day,3}{normal,8}/{hard,-4}{Managers.GetBaseAttrMgr().GetLevel(),7}{weapons.GetWeaponLevel(gun),6}/{weapons.GetCurQualityMaxLv(weapons.GetWeaponStepMinZero(gun)),-3}"
            + $"{_game.Amount(GOLD) / price,14:P0}{_game.Amount(ENERGY),8}{_firstWait,10:0}{_wins,6}{_game.Amount(SURVIVAL_BADGE_ID),8}"
            + $"{_game.Amount(BATTLEFORTRESSCHIP),9}{_game.Amount(WEAPON_CHIP),7}  {Amounts(GREENCHIP, BLUECHIP, PURPLECHIP, ORANGECHIP, COLORCHIP)}"
            + $"  {Amounts(SPARID_1, SPARID_2, SPARID_3)}  {_game.Amount(DIAMOND),5}{_game.Amount(VEX),6}"
            + $"{_game.Amount(LOTTERYTICKET),4}  {string.Join(", ", news)}";
    }

    private string Amounts(params int[] items) => string.Join('/', items.Select(item => $"{_game.Amount(item):0}"));

    private void Look()
    {
        if (_game.App.IsRunning && _game.App.CurScene is not FightScene)
            _stocks.ForEach(stock => stock.Look(_game.Amount(stock.Item), _day));
    }

    /// <summary>Something that is earned to be spent.</summary>
    private sealed class Stock(int item)
    {
        private double _held;
        private int _idleSince, _longestIdle;

        public int Item => item;

        public void Look(double held, int day)
        {
            if (held < _held || held == 0)
                _idleSince = day;
            _longestIdle = Math.Max(_longestIdle, day - _idleSince);
            _held = held;
        }

        public string Describe(GameDriver game) => $"{game.Tables.ItemData[item].gamename,-18}{_held,12:0}  unused for up to {_longestIdle} days";
    }
}
