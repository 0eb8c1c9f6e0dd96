namespace Grimlet.Game.Tests;

/// <summary>Measures, by playing, what a rifleman can do in the arena. Each measure clears its monsters away again.</summary>
public sealed class FightProbe
{
    public const int Walker = 1001;
    public const int Boss = 3001;

    /// <summary>The tries from which a chance is estimated.</summary>
    public const int Tries = 1000;

    private const double Unkillable = 1e6;
    private const double Blow = 100;
    private const float InRange = 5f;
    private const float OutOfRange = 13f;

    private readonly TestGame _game;

    public FightProbe(TestGame game)
    {
        _game = game;
        _ = new FiringRange(game, GameConstVal.WAK47, 0, Unkillable);
    }

    public BuffMgr Buffs => _game.Hero.GetBuffMgr();

    /// <summary>A player whose camp adds nothing to his fights.</summary>
    public static TestGame NewPlayer()
    {
        var game = TestGame.AtPass(2);
        foreach (var campBuff in game.Data.GetNpcMgr().CampBuffMap.Values)
            campBuff.level = 0;
        return game;
    }

    /// <summary>What one bullet of the rifle takes from a monster.</summary>
    public double BulletDamage(int kind) => Against(kind, InRange, monster =>
    {
        _game.RunUntil(() => monster.GetCurHp() < monster.GetMaxHp());
        return monster.GetMaxHp() - monster.GetCurHp();
    });

    /// <summary>The headings of the bullets of one volley.</summary>
    public List<double> Volley() => Against(Walker, InRange, _ =>
    {
        _game.RunUntil(() => InFlight().Count > 0);
        return InFlight().ConvertAll(bullet => Math.Round(bullet.Node.Angle));
    });

    /// <summary>The damage that one bullet of a volley carries.</summary>
    public double ShotDamage() => Against(Walker, InRange, _ =>
    {
        _game.RunUntil(() => InFlight().Count > 0);
        return InFlight()[0].GetDamage();
    });

    public double HitsInTenSeconds() => Against(Walker, InRange, monster =>
    {
        _game.RunUntil(() => monster.GetCurHp() < monster.GetMaxHp());
        double hit = monster.GetMaxHp() - monster.GetCurHp();
        _game.Run(10f);
        return (monster.GetMaxHp() - monster.GetCurHp()) / hit - 1;
    });

    /// <summary>The first damage that a helper deals, once it has been called.</summary>
    public double HelperDamage(WeaponBulletId source, Action<TestGame> call) => Against(Walker, InRange, _ =>
    {
        _game.Run(0.5f);
        call(_game);
        _game.RunUntil(() => _game.DamageBy(source) > 0);
        return _game.DamageBy(source);
    });

    public double RunningDistance()
    {
        _game.HoldKey(Key.S, 1f);
        _game.Run(0.3f);
        double distance = _game.Hero.Node.Position.Length();
        _game.Hero.Node.Position = Vector3.Zero;
        return distance;
    }

    /// <summary>How many of so many attacks on the unprotected hero do him no harm.</summary>
    public int Escapes(int attacks)
    {
        var health = _game.Hero.GetPlayerData();
        int escapes = 0;
        for (int i = 0; i < attacks; i++)
        {
            health.SetProtectTime(0f);
            escapes += _game.Hero.OnHitted(1) ? 0 : 1;
            health.AddFullHp();
        }

        health.SetProtectTime(float.MaxValue);
        return escapes;
    }

    public double CritShare() =>
        Against(Walker, OutOfRange, monster => Enumerable.Range(0, Tries).Count(_ => Strike(monster) > 2 * Blow) / (double)Tries);

    /// <summary>The damage of a critical hit, as a multiple of a plain one.</summary>
    public double CritFactor() => Against(Walker, OutOfRange, monster => StrikeCritically(monster) / Blow);

    public double SecondsFrozenByCrit() => Against(Walker, OutOfRange, monster =>
    {
        StrikeCritically(monster);
        return SecondsWhile(() => monster.GetBuff(AiBuffType.FrozenD) is not null);
    });

    /// <summary>What a critical hit does to a neighbour, as a share of a plain hit.</summary>
    public double CritSplash() => Against(Walker, OutOfRange, monster => Against(Walker, OutOfRange + 1f, neighbour =>
    {
        StrikeCritically(monster);
        _game.Run(0.2f);
        return (neighbour.GetMaxHp() - neighbour.GetCurHp()) / Blow;
    }));

    /// <summary>The first tick of the burning that a critical hit lights, as a share of a plain hit.</summary>
    public double CritBurn() => Against(Walker, OutOfRange, monster =>
    {
        StrikeCritically(monster);
        return NextLoss(monster) / Blow;
    });

    public double BurnTick() => Against(Walker, OutOfRange, monster => NextLoss(Lit(monster)));

    public double BurnSeconds() => Against(Walker, OutOfRange, monster => SecondsWhile(Lit(monster).CheckHasFireBuff));

    /// <summary>The share of unhurt walkers that one light hit kills.</summary>
    public double InstantKillShare()
    {
        int kills = 0;
        for (int i = 0; i < Tries; i++)
        {
            var walker = _game.Spawn(Walker, 0f, OutOfRange);
            Strike(walker);
            if (walker.InDeath)
                kills++;
            else
                walker.DeadthSimple();
            _game.Step();
        }

        return kills / (double)Tries;
    }

    /// <summary>The share of its health, in whole percent, at which a light hit first kills a monster; 0 if none does.</summary>
    public double ExecutionLine(int kind) => Against(kind, OutOfRange, monster =>
    {
        _game.RunUntil(() => !monster.IsImmune);
        for (int percent = 100; percent > 0; percent--)
        {
            Strike(monster);
            if (monster.InDeath)
                return percent / 100.0;
            monster.OnDamage(monster.GetCurHp() - monster.GetMaxHp() * Math.Max(percent - 1.001, 0.5) / 100, WeaponBulletId.None);
        }

        return 0;
    });

    /// <summary>A walker's pace after a hit, as a share of its pace before.</summary>
    public double WalkAfterHit()
    {
        var walker = _game.Spawn(Walker, 0f, OutOfRange);
        _game.Run(0.4f);
        var start = walker.Node.Position;
        _game.Run(0.3f);
        double pace = Vector3.Distance(start, walker.Node.Position);
        Strike(walker);
        _game.Run(0.1f);
        start = walker.Node.Position;
        _game.Run(0.3f);
        double share = Vector3.Distance(start, walker.Node.Position) / pace;
        walker.DeadthSimple();
        return share;
    }

    public double SecondsSlowedByHit() => Against(Walker, OutOfRange, monster =>
    {
        Strike(monster);
        return SecondsWhile(() => monster.GetBuff(AiBuffType.MoveSpeed) is not null);
    });

    public double PickupSeconds()
    {
        _game.Fight.GetPropMgr().AddAppointProp(Vector3.Zero, nameof(GameProp.AtkProp));
        _game.RunUntil(() => Buffs.CheckHasBuff(BuffType.Atk));
        return SecondsWhile(() => Buffs.CheckHasBuff(BuffType.Atk));
    }

    /// <summary>The bags of a kind that twenty kills leave.</summary>
    public int BagsDropped(GameProp bag)
    {
        int Lying() => _game.World.FindAll<BaseProp>().Count(prop => prop.Node.Name == bag.ToString());
        int before = Lying();
        for (int i = 0; i < 20; i++)
            _game.Spawn(Walker, 0f, OutOfRange).OnDamage(double.MaxValue, WeaponBulletId.None);
        _game.Step();
        return Lying() - before;
    }

    /// <summary>The seconds for which turrets deal damage under an id within a while, their pauses between shots included.</summary>
    public double TurretSeconds(WeaponBulletId source, float within) => Against(Walker, InRange, _ =>
    {
        double dealt = _game.DamageBy(source);
        if (!_game.TryRunUntil(() => _game.DamageBy(source) > dealt, within))
            return 0;

        var turret = _game.App.gBulletNode.GetInChildren<S_FireTurret>()!;
        double seconds = SecondsWhile(() => turret.Node.GetInChildren<Gun>()!.Enabled);
        _game.RunUntil(() => !turret.IsAlive(), 2f);
        return seconds;
    });

    private static Monster Lit(Monster monster)
    {
        monster.AddBuff(AiBuffType.FireBuff, 2f, Blow, 0.2f);
        return monster;
    }

    private List<NormalBullet> InFlight() => _game.App.gBulletNode.GetAllInChildren<NormalBullet>().FindAll(bullet => bullet.Enabled);

    private T Against<T>(int kind, float distance, Func<Monster, T> measure)
    {
        var monster = _game.SpawnDummy(0f, distance, kind);
        var result = measure(monster);
        if (!monster.InDeath)
            monster.DeadthSimple();
        _game.Run(1f);

        // A boss's entrance holds the fight still.
        _game.RunUntil(() => BaseScene.TimeScale > 0f);
        return result;
    }

    /// <summary>Hits a monster with a rifle bullet that does not push it, and gives the health that it lost.</summary>
    private double Strike(Monster monster)
    {
        var bullet = _game.App.gGameCtrl.BulletCache.GetBullet(BulletConfig.Bullet_Ak47);
        bullet.SetBulletId(WeaponBulletId.weapon_ak47);
        double before = monster.GetCurHp();
        monster.OnHit_Simple(Blow, bullet.Node);
        bullet.Recycle();
        return before - monster.GetCurHp();
    }

    private double StrikeCritically(Monster monster)
    {
        Buffs.AddBuff(BuffType.RpgIncCrit, 1f, 1f);
        double loss = Enumerable.Range(0, Tries).Select(_ => Strike(monster)).First(loss => loss > 2 * Blow);
        Buffs.RemoveBuff(BuffType.RpgIncCrit);
        return loss;
    }

    private double NextLoss(Monster monster)
    {
        double before = monster.GetCurHp();
        _game.TryRunUntil(() => monster.GetCurHp() < before, 1f);
        return before - monster.GetCurHp();
    }

    private double SecondsWhile(Func<bool> condition)
    {
        double start = Time.ElapsedExact;
        _game.RunUntil(() => !condition(), 60f);
        return Time.ElapsedExact - start;
    }
}
