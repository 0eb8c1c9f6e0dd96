namespace Grimlet.Tools;

/// <summary>An arena in which a hero who cannot be hurt stands at the origin and tries one weapon.</summary>
public sealed class FiringRange
{
    private const int HordeSize = 14;
    private const float HordeDistance = 10.5f;
    private const float HordeSpread = 55f;
    private const float HordeBearing = 10f;
    private const float Reached = 1.4f;

    /// <summary>Long enough for a charged weapon to fire.</summary>
    private const float LettingGo = 0.2f;

    private static readonly Vector2 s_stick = new(540, 500);

    private readonly GameDriver _game;
    private bool _holdsStick;

    /// <summary>
    /// Arms the hero and enters the arena. Beside a second weapon the rifle is harmless; a step above 0 raises that weapon.
    /// </summary>
    public FiringRange(GameDriver game, string weapon, int step, double health = 1, int level = 1)
    {
        _game = game;
        Item = game.Tables.GetItemDataByName(weapon)!;
        var weapons = game.Data.GetWeaponMgr();
        weapons.SetWeaponOpenState(weapon, WeaponStateConstVal.EXIST);
        weapons.SetWeaponLevel(weapon, level);
        weapons.SetWeaponStep(weapon, step);
        if (IsMain)
            weapons.SetCurMainWeapon(weapon);
        else
            weapons.SetCurSubWeapon(weapon);

        game.EnterArena();
        game.Fight.GetWaveMgr().UpdateUnNormalPassInfo(health);
        game.Hero.GetPlayerData().SetProtectTime(float.MaxValue);
        if (!IsMain)
            game.Hero.GetWeaponMgr().GetFirstGun().SetRealDamage(0);
        if (Gun is SecondGun { ChargesOnTheMove: true })
            game.BeforeFrame += WindUp;
    }

    public ItemItem Item { get; }

    public bool IsMain => Item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON;

    public Gun Gun => IsMain ? _game.Hero.GetWeaponMgr().GetFirstGun() : _game.Hero.GetWeaponMgr().GetSecondWeapon()!;

    /// <summary>The main guns and second weapons in the order of the weapon screens.</summary>
    public static IEnumerable<ItemItem> Weapons(ContentLibrary content) => content.Catalog<TableCatalog>().Get<Item>().items
        .Where(item => item.showtype is ItemTypeConstVal.BASE_MAIN_WEAPON or ItemTypeConstVal.SUB_WEAPON)
        .OrderBy(item => (item.showtype, item.showorder));

    /// <summary>Keeps walkers coming from one side. One that reaches the hero starts again, as if the hero had backed away.</summary>
    public void FaceHorde(float seconds)
    {
        var horde = new List<Monster>();
        for (double end = Time.ElapsedExact + seconds; Time.ElapsedExact < end; _game.Step())
        {
            horde.RemoveAll(monster => !Aiming.IsLive(monster));
            foreach (var monster in horde.Where(monster => monster.Node.Position.XY().Length() < Reached))
                monster.Node.Position = Entrance().WithZ();
            if (horde.Count < HordeSize && Time.Frame % 3 == 0 && Entrance() is var spot)
                horde.Add(_game.Spawn(GameDriver.Shambler, spot.X, spot.Y));
        }
    }

    /// <summary>Rests a finger on the stick, which charges the weapon on the spot, and lets go for a moment whenever it is charged.</summary>
    private void WindUp()
    {
        bool holds = _game.Fight.GetCurTime() % (Item.dtime + LettingGo) < Item.dtime;
        if (holds == _holdsStick)
            return;

        _holdsStick = holds;
        Input.Feed.MovePointer(s_stick);
        if (holds)
            Input.Feed.PressPointer();
        else
            Input.Feed.ReleasePointer();
    }

    private static Vector2 Entrance() => Maths.Direction(HordeBearing + Rng.Range(-HordeSpread, HordeSpread)) * HordeDistance;
}
