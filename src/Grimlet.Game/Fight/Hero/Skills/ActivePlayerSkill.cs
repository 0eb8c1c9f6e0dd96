namespace Grimlet.Game;

/// <summary>A skill with a button and a countdown on the HUD. It casts itself only when the player's setting says so.</summary>
public abstract class ActivePlayerSkill : PlayerSkill
{
    public override bool GetAuto() => Managers.GetWeaponCoreMgr().AutoPlayerSkill == 1;

    public override void Update(float dt)
    {
        base.Update(dt);
        ShowCD();
    }

    protected static Node Create(string path) => Global.gApp.gResMgr.InstantiateObj(path, Global.gApp.gBulletNode);

    protected static void DropBomb(string path, Vector3 position)
    {
        var bomb = Create(path);
        bomb.Position = position.WithZ(0);
        bomb.Get<DelayedBomb>()?.SetDelayTime(0);
    }
}
