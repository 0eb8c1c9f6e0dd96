namespace Grimlet.Tools;

/// <summary>Follows the bosses of one fight: how long each lives from its first wound, and how many moves it makes.</summary>
public sealed class BossWatch(FightScene fight)
{
    private readonly List<Boss> _bosses = [];
    private double _lastLook;
    private double _seconds;
    private double _secondsAlone;

    /// <summary>The life of the boss that fell first, in seconds of the fight clock; null without a boss.</summary>
    public double? ShortestLife => _bosses.Count == 0 ? null : _bosses.Min(boss => boss.Life);

    /// <summary>The moves of the boss that made the fewest; null without a boss.</summary>
    public int? FewestMoves => _bosses.Count == 0 ? null : _bosses.Min(boss => boss.Moves);

    /// <summary>The share of the bosses' time in which nobody else was on the screen; null without a boss.</summary>
    public double? ShareAlone => _seconds > 0 ? _secondsAlone / _seconds : null;

    /// <summary>Call it every frame.</summary>
    public void Look()
    {
        double passed = fight.GetCurTime() - _lastLook;
        _lastLook += passed;
        bool isBossThere = false, hasCompany = false;
        foreach (var monster in fight.GetWaveMgr().Monsters)
        {
            if (!Aiming.IsLive(monster))
                continue;
            if (monster.GetMonsterItem().type != (int)Monster.MonsterType.Boss)
            {
                hasCompany |= monster.InCameraView;
                continue;
            }

            isBossThere = true;

            if (_bosses.Find(boss => boss.Monster == monster) is not { } known)
                _bosses.Add(known = new Boss(monster));
            known.Look(fight.GetCurTime());
        }

        _seconds += isBossThere ? passed : 0;
        _secondsAlone += isBossThere && !hasCompany ? passed : 0;
    }

    private sealed class Boss(Monster monster)
    {
        private readonly AITriggerSkill[] _skills = [.. monster.Node.GetAllInChildren<AITriggerSkill>(includeInactive: true)];
        private readonly HashSet<AITriggerSkill> _acting = [];
        private double? _wounded;
        private double _lastSeen;

        public Monster Monster => monster;

        public double Life => _lastSeen - (_wounded ?? _lastSeen);

        public int Moves { get; private set; }

        public void Look(double now)
        {
            _lastSeen = now;
            if (monster.GetHpRate() < 1)
                _wounded ??= now;

            foreach (var skill in _skills)
            {
                if (!skill.IsActing)
                    _acting.Remove(skill);
                else if (_acting.Add(skill))
                    Moves++;
            }
        }
    }
}
