namespace Grimlet.Game.Tests;

/// <summary>An arena in which the hero holds his fire and cannot die, and his wounds are counted.</summary>
public sealed class Sparring : IDisposable
{
    /// <summary>On bare ground, or on the map of a pass.</summary>
    public Sparring(int? passId = null)
    {
        if (passId is { } id)
            Game.ArenaScene = Game.Tables.PassData[id].scene;
        Game.EnterArena();
        Game.Hero.GetFight().SetRadiusScaleAndSynRadius(0f);
        Game.BeforeFrame += Mend;
    }

    public TestGame Game { get; } = TestGame.AtPass(2);

    public int Wounds { get; set; }

    public Vector3 HeroPosition { get => Game.Hero.Node.Position; set => Game.Hero.Node.Position = value; }

    /// <summary>Everything of one kind that flies or lies about in the fight.</summary>
    public List<T> Loose<T>() where T : class => Game.App.gBulletNode.GetAllInChildren<T>();

    /// <summary>Puts a monster on the field and sits out its entrance.</summary>
    public Monster Spawn(int kind, float x = 0f, float y = 6f)
    {
        var monster = Game.Spawn(kind, x, y);
        if (BaseScene.TimeScale == 0f)
            Game.RunUntil(() => BaseScene.TimeScale > 0f, 8f);
        return monster;
    }

    /// <summary>A hit from a source, by a projectile that flies along +x.</summary>
    public static void Shoot(Monster monster, double damage, int source = 1)
    {
        var bullet = new Node("Shot").Add<BaseBullet>();
        bullet.SetBulletId((WeaponBulletId)source);
        (bullet.BackStartSpeed, bullet.BackEndSpeed, bullet.BackTime) = (4f, 2f, 0.5f);
        monster.OnHit_Vec(damage, bullet.Node);
        bullet.Node.Destroy();
    }

    public static void Kill(Monster monster) => monster.OnDamage(monster.GetCurHp() + 1, WeaponBulletId.FireBuff);

    public float DistanceTo(Monster monster) => Vector2.Distance(monster.Node.Position.XY(), HeroPosition.XY());

    public void Dispose() => Game.Dispose();

    private void Mend()
    {
        var data = Game.Hero.GetPlayerData();
        Wounds += data.GetHitHp();
        data.SetHp(data.GetMaxHp());
        data.SetProtectTime(0f);
    }
}
