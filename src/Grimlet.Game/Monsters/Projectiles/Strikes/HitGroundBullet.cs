namespace Grimlet.Game;

/// <summary>The shock of a slam or a landing, which lasts a moment, or until its monster thaws.</summary>
public sealed class HitGroundBullet : HostileBullet
{
    private const float ShockTime = 0.1f;
    private const float CraterTime = 2f;

    public void Init(Vector3 position, AiBase aiBase)
    {
        Node.Position = position.WithZ(0f);
        PlayHitClip();
        DelayDestroyUpByAct.On(Node, ShockTime, aiBase);
        if (BulletEffect is null)
            return;

        var crater = Arena.Spawn(BulletEffect, Node.Position);
        crater.LocalScale = Node.LocalScale;
        DelayDestroyUpByAct.On(crater, CraterTime, aiBase);
    }

    protected override void OnHeroHurt(Player hero, Node damageRange) => hero.StartBackActOnPos(Node);
}
