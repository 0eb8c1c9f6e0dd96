namespace Grimlet.Game;

/// <summary>The harmless shove that every shot gives to monsters pressing on the hero.</summary>
public sealed class ExternBullet : AreaBullet
{
    private static readonly Vector3 s_inFront = new(0f, 0.8f, 0f);

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        InitImp();
        Node.SetParent(Global.gApp.CurScene.GetMainPlayerComp()?.RoleNode ?? BulletNode);
        Node.LocalPosition = s_inFront;
    }

    protected override void OnMonster(Monster monster) => monster.OnHit_Vec(GetDamage(monster), Node);
}
