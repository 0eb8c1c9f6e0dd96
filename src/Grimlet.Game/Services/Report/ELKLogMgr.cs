using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>Builds the behaviour records. No service takes them, so they go only to the diagnostic log.</summary>
public sealed class ELKLogMgr
{
    public const int PASS_FAIL = 0;
    public const int PASS_SUCCESS = 1;
    public const int PASS_QUIT = 2;

    private static readonly ELKLogMgr s_instance = new();

    public static ELKLogMgr GetInstance() => s_instance;

    public void SendELKLog4Pass(int optType, int reviveTimes, int duration) => Write(new ELKLog4Pass
    {
        behaviorType = BehaviorTypeConstVal.LOG_FINISH_PASS,
        optType = optType,
        times = Managers.GetPassMgr().GetPassEnterTimes(),
        reviveTimes = reviveTimes,
        duration = duration,
    });

    public void SendELKLog4Destroy()
    {
        var attr = Managers.GetBaseAttrMgr();
        Write(new ELKLog4Destroy
        {
            behaviorType = BehaviorTypeConstVal.LOG_DESTROY,
            gold = attr.GetGold(),
            diamond = attr.GetDiamond(),
            exp = attr.GetExp(),
            energy = attr.GetEnergy(),
            vex = attr.GetVEX(),
            online = (long)(NowMills - Managers.GetMiscMgr().GetLastLoginTime()),
        });
    }

    private static void Write<T>(T record) where T : ELKLogBase
    {
        var weapons = Managers.GetWeaponMgr();
        record.behaviorTime = record.reportTime = (long)NowMills;
        record.roleLevel = Managers.GetBaseAttrMgr().GetLevel();
        record.passId = Managers.GetPassMgr().GetCurPassId();
        record.weaponId = weapons.GetCurMainWeaponId();
        record.weaponLv = weapons.GetWeaponLevel(weapons.GetCurMainWeapon());
        record.retainDays = Managers.GetMiscMgr().GetRetainDays();
        Log.Info(GameJson.ToJson(record));
    }
}
