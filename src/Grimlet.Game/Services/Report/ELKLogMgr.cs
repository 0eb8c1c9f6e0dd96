/*
 * Fills behaviour records with the player's current state and writes them to the log as JSON. Each
 * Send method takes or creates a record, has the common fields filled by FillBase, directly or
 * through MakeELKLog4Destroy, and ends in Write. The values are read from the managers at the time
 * of the call, so a record of a grant or spend must be sent after the change.
 */
using System.Text.Json;

namespace Grimlet.Game;

/// <summary>Builds the behaviour records. No service takes them, so they go only to the diagnostic log.</summary>
public sealed class ELKLogMgr
{
    public const int PASS_FAIL = 0;
    public const int PASS_SUCCESS = 1;
    public const int PASS_QUIT = 2;

    private static readonly ELKLogMgr s_instance = new();

    public static ELKLogMgr GetInstance() => s_instance;

    public void SendELKLog4Pass(int optType, int reviveTimes, int duration)
    {
        var log = new ELKLog4Pass
        {
            behaviorType = BehaviorTypeConstVal.LOG_FINISH_PASS,
            optType = optType,
            times = Passes.GetPassEnterTimes(),
            reviveTimes = reviveTimes,
            duration = duration,
        };
        FillBase(log);
        Write(log);
    }

    /// <summary>The snapshot, joined with the level of every weapon and talent.</summary>
    public void SendELKLog4Destroy()
    {
        var log = new ELKLog4Destroy { behaviorType = BehaviorTypeConstVal.LOG_DESTROY };
        MakeELKLog4Destroy(log);
        // Turned into a node first because the names of weapons and talents are known only at run
        // time. They become keys beside the record's own fields, and a name that is already there
        // replaces the earlier value.
        var joined = JsonSerializer.SerializeToNode(log, GameJson.Options)!;
        foreach (var (name, weapon) in Weapons.GetData().weaponMap)
            joined[name] = weapon.level;
        foreach (var (name, talent) in Managers.GetSkillMgr().GetData().itemMap)
            joined[name] = talent.level;
        Write(joined);
    }

    /// <summary>
    /// The caller sets behaviorType, as nothing here fills it in; the other item fields come from
    /// the record's constructor.
    /// </summary>
    public void SendELKLog4Item(ELKLog4Item log)
    {
        MakeELKLog4Destroy(log);
        Write(log);
    }

    /// <summary>
    /// Adds the balances to the common fields; shared by the quit snapshot and the item records,
    /// which derive from it.
    /// </summary>
    public void MakeELKLog4Destroy(ELKLog4Destroy log)
    {
        var attr = Managers.GetBaseAttrMgr();
        FillBase(log);
        log.gold = attr.GetGold();
        log.diamond = attr.GetDiamond();
        log.exp = attr.GetExp();
        log.energy = attr.GetEnergy();
        log.vex = attr.GetVEX();
        log.online = (long)(NowMills - Misc.GetLastLoginTime());
    }

    private static void FillBase(ELKLogBase log)
    {
        // One reading of the clock serves both fields, so they are equal.
        log.behaviorTime = log.reportTime = (long)NowMills;
        log.hardId = OrbisNativeUtil.Instance.GetDeviceId();
        log.roleLevel = Managers.GetBaseAttrMgr().GetLevel();
        log.passId = Passes.GetCurPassId();
        log.weaponId = Weapons.GetCurMainWeaponId();
        log.weaponLv = Weapons.GetWeaponLevel(Weapons.GetCurMainWeapon());
        log.retainDays = Misc.GetRetainDays();
    }

    /// <summary>
    /// Generic, so that a record is passed on under its own type and not as ELKLogBase. The text
    /// goes through ServerLog.Masked before it reaches the log.
    /// </summary>
    private static void Write<T>(T record) => Log.Info(ServerLog.Masked(GameJson.ToJson(record)));
}
