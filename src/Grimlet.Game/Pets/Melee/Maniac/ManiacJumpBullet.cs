/*
 * Puts the blast at a given point with its damage, and hits monsters through OnMonster.
 */
namespace Grimlet.Game;

/// <summary>The blast of the maniac pet's landing. Its template removes it.</summary>
public sealed class ManiacJumpBullet : BaseBullet
{
    private const float CraterTime = 2f;

    public void Init(double damage, Vector3 position)
    {
        BulletDamage = damage;
        Node.SetParent(Global.gApp.gBulletNode);
        Node.Position = position;
        PlayHitClip();
        // The crater is spawned apart from the blast, so its two seconds do not depend on how long
        // the blast's template lives.
        if (BulletEffect is not null)
            Arena.Spawn(BulletEffect, position).GetOrAdd<DelayDestroy>().SetLiveTime(CraterTime);
    }

    protected override void OnMonster(Monster monster) => monster.OnHit_Vec(GetDamage(monster), Node);
}
