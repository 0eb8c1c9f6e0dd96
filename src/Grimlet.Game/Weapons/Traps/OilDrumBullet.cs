/*
 * Hurts what the blast area touches: monsters through OnMonster, the hero through an added check
 * in the trigger handler. OnStart plays the clip and places an enlarged effect at the blast.
 */
namespace Grimlet.Game;

/// <summary>The blast of an oil drum, which throws monsters and the hero alike.</summary>
public sealed class OilDrumBullet : AreaBullet
{
    private const string BlastEffect = "Prefabs/Effect/weapon/hgrenade_baozha";
    private const float BlastScale = 3.5f;

    public override void OnTriggerEnter(Collider other)
    {
        base.OnTriggerEnter(other);
        // The tests run left to right, so OnHitted is called only for the hero's damage range, and
        // he is thrown back only if it returns true.
        if (other.Node.Tag == GameConstVal.DamageRangeTag && other.Node.GetInParents<Player>() is { } hero && hero.OnHitted(1))
            hero.StartBackActOnPos(Node);
    }

    protected override void OnCreate() => m_BulletId = WeaponBulletId.Office__oilDrum;

    protected override void OnStart()
    {
        PlayHitClip();
        var effect = Global.gApp.gResMgr.InstantiateObj(BlastEffect, BulletNode);
        effect.Position = Node.Position;
        effect.LocalScale = new Vector3(BlastScale);
    }

    protected override void OnMonster(Monster monster) => monster.OnHit_VecAbs(GetDamage(monster), Node, ingnoreEffect: true);
}
