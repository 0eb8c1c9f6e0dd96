namespace Grimlet.Game;

/// <summary>A volley for which the monster keeps turning after its target until it fires.</summary>
public abstract class AimedAct(float delayTime, float animTime) : VolleyAct(cooldown: 2f, delayTime)
{
    /// <summary>When the act ends.</summary>
    [Tunable] public float m_AnimTime = animTime;

    protected override float EndTime => m_AnimTime;

    protected virtual bool IsRooted => true;

    protected virtual bool TracksTarget => true;

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        FacePlayer();
    }

    protected override void Begin()
    {
        base.Begin();
        if (IsRooted)
            Root();
    }

    protected override void Run()
    {
        if (!HasFired && TracksTarget)
            FacePlayer();
        base.Run();
    }

    /// <summary>Throws a fan of balls from a point straight at the target.</summary>
    protected void HurlFan(Template ball, Node from)
    {
        foreach (float angle in Fan)
        {
            var bullet = Arena.Spawn<RugbyBullet>(ball);
            bullet.Node.LocalScale *= m_Monster.Node.LocalScale;
            bullet.Init(1, from, GetTargetPos() - from.Position, angle);
        }
    }
}
