namespace Grimlet.Game;

/// <summary>Makes a fight's hero and monsters, and numbers them.</summary>
public sealed class PlayerMgr
{
    private const string RoleFolder = "Prefabs/Role/";
    private const string SkinEffectFolder = "ModelNode/HeroNode/hero/";
    private const int LastPlainStep = 4;

    private readonly Dictionary<int, Node> m_Players = [];
    private readonly MonsterCache m_MonsterCache = new();
    private int m_GuidRef = GameConstVal.MonsterStartGuid;

    /// <summary>Makes the hero in the right skin, and has the camera follow.</summary>
    public Node CreatePlayer()
    {
        var gunSkin = Weapons.GetSpecialGunAndIsTrial(out bool onTrial);
        var skin = gunSkin ?? Tables.ItemData[Misc.CurSkin];
        var hero = Global.gApp.gResMgr.InstantiateObj(RoleFolder + skin.openBoxImg, Global.gApp.gRoleNode);
        if (gunSkin is not null)
            hero.Find(SkinEffectFolder + gunSkin.propEffect)?.Active = onTrial || Weapons.GetWeaponStep(gunSkin.gamename) > LastPlainStep;

        Global.gApp.gCamCompt.Enabled = true;
        Global.gApp.gCamCompt.SetTarget(hero);
        AddPlayer(hero, ++m_GuidRef);
        return hero;
    }

    public void AddPlayer(Node player, int guid) => m_Players[guid] = player;

    /// <summary>A monster from the pool, or a new one.</summary>
    public Monster CreateMonster(MonsterItem monsterItem) => Numbered(m_MonsterCache.GetMonster(monsterItem));

    /// <summary>Always a new monster, to fill the pool with.</summary>
    public Monster CreateMonsterForceCreate(MonsterItem monsterItem) => Numbered(m_MonsterCache.GetMonsterForceCreate(monsterItem));

    public void Recycle(MonsterItem monsterItem, Monster monster) => m_MonsterCache.Recycle(monsterItem, monster);

    public void Destroy()
    {
        Global.gApp.gCamCompt.Enabled = false;
        Global.gApp.gCamCompt.SetTarget(null);
        foreach (var hero in m_Players.Values)
            hero.DestroyNow();
        m_MonsterCache.ClearMonsters();
    }

    private Monster Numbered(Monster monster)
    {
        monster.SetGuid(++m_GuidRef);
        return monster;
    }
}
