/*
 * Offers cheats that act on the running fight: protection, killing monsters, switching off the
 * gun, logging figures and changing the game speed. Toggle opens or closes the panel, and
 * InitOnceInfo binds the buttons through BindInFight, which hands each cheat the fight that is
 * current at the click. FirstGun and LiveMonsters then find the cheat's targets in that fight.
 */
namespace Grimlet.Game;

/// <summary>The testers' cheats for a fight, which runs on behind them.</summary>
public sealed class DebugUIFight : BaseUi
{
    private const float ForEver = 9999999f;

    [Bind] private Button m_Invincible = null!, m_KillAllMonster = null!, m_MainDamage = null!, m_Property = null!;
    [Bind] private Button m_Twenty = null!, m_Ten = null!, m_Two = null!, m_One = null!;

    /// <summary>Shows the panel during a fight, or puts it away again.</summary>
    public static void Toggle()
    {
        // Closing is tried first and does not ask for a fight, so a panel left open can still be
        // put away after the scene has changed.
        if (Panels.CheckPanelExit(Wndid.DebugUIFight))
            Panels.ClosePanel(Wndid.DebugUIFight);
        else if (Global.gApp.CurScene is FightScene)
            Panels.OpenPanel(Wndid.DebugUIFight);
    }

    protected override void InitOnceInfo()
    {
        BindInFight(m_Invincible, OnInvincible);
        BindInFight(m_KillAllMonster, OnKillAllMonster);
        BindInFight(m_MainDamage, OnNoDamage);
        BindInFight(m_Property, OnProperty);
        foreach (var (button, speed) in ((Button, float)[])[(m_One, 1f), (m_Two, 2f), (m_Ten, 10f), (m_Twenty, 20f)])
            BindInFight(button, _ => BaseScene.TimeScale = speed);
    }

    /// <summary>
    /// The scene is looked up at each click and not while binding, so no cheat holds on to a
    /// finished fight. Outside a fight the click does nothing.
    /// </summary>
    private static void BindInFight(Button button, Action<FightScene> cheat) => button.OnClick(() =>
    {
        if (Global.gApp.CurScene is FightScene fight)
            cheat(fight);
    });

    private static Gun FirstGun(FightScene fight) => fight.GetMainPlayerComp().GetWeaponMgr().GetFirstGun();

    /// <summary>
    /// Builds a new list across all waves. OnKillAllMonster walks this copy, so a wave may drop a
    /// dying monster from its own collection without disturbing the loop.
    /// </summary>
    private static List<Monster> LiveMonsters(FightScene fight) =>
        [.. fight.GetWaveMgr().GetWaves().Values.SelectMany(wave => wave.GetMonsters())];

    private static void OnProperty(FightScene fight)
    {
        Log.Warning("Scene Property");
        foreach (var kind in Enum.GetValues<Monster.MonsterType>())
            Log.Warning($"MonsterType.{kind} {fight.GetWaveMgr().GetHpParam(kind)}");

        Log.Warning("Player Property");
        Log.Warning($"WeaponDamage {FirstGun(fight).GetDebugDamage()}");

        Log.Warning("Monster Property");
        foreach (var monster in LiveMonsters(fight))
        {
            var record = monster.GetMonsterItem();
            // A monster without a wave gives null, which prints as nothing after HpParam.
            double? factor = monster.Wave?.GetHpParam(record.type);
            Log.Warning($"Name {monster.Node.Name} BaseHp {record.baseHp} HpParam {factor} MaxHp {monster.GetMaxHp()}");
        }
    }

    private static void OnInvincible(FightScene fight) => fight.GetMainPlayerComp().GetPlayerData().ResetProtectTime(ForEver);

    private static void OnKillAllMonster(FightScene fight) => LiveMonsters(fight).ForEach(monster => monster.OnHittedDeath(1.0));

    /// <summary>
    /// Deactivates the node of the first gun and leaves its damage figure alone; no other cheat
    /// here switches the node on again.
    /// </summary>
    private static void OnNoDamage(FightScene fight) => FirstGun(fight).Node.Active = false;
}
