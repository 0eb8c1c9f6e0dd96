namespace Grimlet.Game;

/// <summary>The knapsack pet's wave: a band that widens as it flies, through walls and shields, and hurts each monster it meets.</summary>
public sealed class KnapsacBullet : BaseBullet
{
    private const float LaunchEffectTime = 1.5f;

    /// <summary>Its width when it leaves.</summary>
    [Tunable] public float StartScale = 1;

    /// <summary>Its width at the end of its life.</summary>
    [Tunable] public float EndScale = 3;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        InitImp();
        JoinBullets();
        InitBulletPose(damage, firePoint, dtAngleZ, offset);
        if (BulletEffect?.Instantiate(BulletNode) is not { } effect)
            return;

        effect.Position = firePoint.Position;
        effect.Rotation = firePoint.Rotation;
        effect.GetOrAdd<DelayDestroy>().SetLiveTime(LaunchEffectTime);
    }

    protected override void OnUpdate()
    {
        if (AgeTo(m_LiveTime))
        {
            Node.Destroy();
            return;
        }
        Node.Position += Node.AxisX * m_Speed * BaseScene.GetDtTime();
        Node.LocalScale = new Vector3(1, Maths.Lerp(StartScale, EndScale, m_CurTime / m_LiveTime), 1);
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_VecAbs(GetDamage(monster), Node);
        AddHittedEffect(monster);
    }
}
