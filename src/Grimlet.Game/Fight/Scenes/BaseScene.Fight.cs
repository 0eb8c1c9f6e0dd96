namespace Grimlet.Game;

// What only a fight has. The hub answers none.
public abstract partial class BaseScene
{
    private const int EvilOriginRows = 70000;
    private const int LastEvilOriginRow = 71000;
    private const int HardRows = 5000;

    public virtual PassType GetSceneType() => PassType.Main;

    public virtual GameWinType GetGamePlayType() => GameWinType.None;

    public virtual Player? GetMainPlayerComp() => null;

    public virtual PropMgr? GetPropMgr() => null;

    public virtual WaveMgr? GetWaveMgr() => null;

    public virtual PlayerMgr? GetPlayerMgr() => null;

    public virtual Map? GetMap() => null;

    /// <summary>The row that scales the damage of turrets, traps, drums, vehicles and soldiers in this fight.</summary>
    public GunsPass_dataItem GetGunPassDataItem()
    {
        var rows = Tables.GunPassDataConfig;
        return GetPassData() switch
        {
            { passType: PassTypeConstVal.Normal } pass => rows[pass.id % PassMgr.LineSize],
            { passType: PassTypeConstVal.Hard } pass => rows[pass.id % PassMgr.LineSize + HardRows],
            { passType: PassTypeConstVal.EvilChallenge or PassTypeConstVal.EvilDominate } =>
                rows.Get(EvilOriginRows + Evil.GetData().m_MaxGunLevel) ?? rows[LastEvilOriginRow],
            _ => rows[Passes.GetPassSerial()],
        };
    }

    /// <summary>The row that scales the damage of pets, by the level of the main gun.</summary>
    public GunsSecond_dataItem GetGunSecondPassDataItem() =>
        Tables.GunSecondPassDataConfig[Weapons.GetWeaponLevel(Weapons.GetCurMainWeapon())];
}
