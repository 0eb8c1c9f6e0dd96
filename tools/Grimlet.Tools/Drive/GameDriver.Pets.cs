namespace Grimlet.Tools;

// Trying pets, turrets and traps in the arena.
public partial class GameDriver
{
    private const double DummyToughness = 1e5;

    /// <summary>The damage that monsters have taken so far, from any source.</summary>
    public double DamageDealt => Fight.GetWaveMgr().GetFightDamageDetails().Values.Sum() * WaveMgr.DamageUnit;

    /// <summary>Holds the hero's fire and makes the hero and all later monsters last, so that only helpers do damage.</summary>
    public void WatchHelpers()
    {
        Hero.GetWeaponMgr().GetFirstGun().Node.Active = false;
        var health = Hero.GetPlayerData();
        BeforeFrame += () => health.SetProtectTime(1f);
        Fight.GetWaveMgr().UpdateUnNormalPassInfo(DummyToughness);
    }

    public BasePet Summon(string pet)
    {
        if (pet != GameConstVal.WPlayerSkillTank)
            return Hero.ChangePet(pet, float.MaxValue).Require<BasePet>();

        var tank = Hero.ChangePlayerSkillPet(pet, float.MaxValue);
        tank.GetInChildren<PlayerSkillTankGun>()!.Init(null);
        tank.Require<PlayerSkillTankPursueState>().SetLockTsf(0);
        return tank.Require<BasePet>();
    }

    public Node Place(string template, float x, float y)
    {
        var node = App.gResMgr.InstantiateObj(template, App.gMapNode);
        node.Position = new Vector3(x, y, 0f);
        return node;
    }

    /// <summary>A monster that is put back on its spot before every frame.</summary>
    public Monster SpawnDummy(float x, float y, int kind = Shambler)
    {
        var dummy = Spawn(kind, x, y);
        BeforeFrame += Pin;
        return dummy;

        void Pin()
        {
            if (dummy.IsAlive() && !dummy.InDeath)
                dummy.Node.Position = new Vector3(x, y, 0f);
            else
                BeforeFrame -= Pin;
        }
    }

    public double DamageBy(WeaponBulletId source) =>
        Fight.GetWaveMgr().GetFightDamageDetails().GetValueOrDefault((int)source) * WaveMgr.DamageUnit;
}
