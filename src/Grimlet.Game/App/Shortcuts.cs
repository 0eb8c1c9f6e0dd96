namespace Grimlet.Game;

/// <summary>Short names for what nearly every rule reaches for. The whole game can use them as they stand.</summary>
public static class Shortcuts
{
    public static GameDatas Tables => Global.gApp.gGameData;

    public static SystemMgr Managers => Global.gApp.gSystemMgr;

    public static MsgDispatcher Events => Global.gApp.gMsgDispatcher;

    public static UiMgr Panels => Global.gApp.gUiMgr;

    public static GameItemFactory Inventory => GameItemFactory.GetInstance();

    public static MiscMgr Misc => Managers.GetMiscMgr();

    public static PassMgr Passes => Managers.GetPassMgr();

    public static WeaponMgr Weapons => Managers.GetWeaponMgr();

    public static CampNpcBehaviorMgr Camp => Managers.GetCampNpcBehaviorMgr();

    public static NpcMgr Survivors => Managers.GetNpcMgr();

    public static EvilOriginMgr Evil => Managers.GetEvilOriginMgr();

    /// <inheritdoc cref="DateTimeUtil.NowMills"/>
    public static double NowMills => DateTimeUtil.NowMills;

    /// <summary>The last midnight in the same milliseconds.</summary>
    public static double TodayMills => DateTimeUtil.GetMills(DateTimeUtil.Now.Date);

    /// <summary>The day of quests, offers and logins, which turns at midnight.</summary>
    public static GameDay Today => Misc.Today;

    /// <summary>The day of the camp, the challenge and the vehicle passes, which turns at six in the morning.</summary>
    public static GameDay CampDay => Misc.CampDay;

    /// <summary>Reads a time argument for which 0 stands for now.</summary>
    public static double OrNow(double mills) => mills == 0 ? NowMills : mills;
}
