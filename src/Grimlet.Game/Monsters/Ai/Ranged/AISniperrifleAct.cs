namespace Grimlet.Game;

/// <summary>Marks the ground at and around its target; a moment later each mark is struck.</summary>
public sealed class AISniperrifleAct() : AimedAct(delayTime: 2f, animTime: 1f)
{
    private const float MuzzleTime = 0.2f;

    /// <summary>One mark.</summary>
    [Tunable] public Template m_BulletPrefab = null!;

    /// <summary>The muzzle flash.</summary>
    [Tunable] public Template m_FireEffectPrefab = null!;

    /// <summary>The muzzle.</summary>
    [Tunable] public Node FirePoint = null!;

    /// <summary>When the marks appear.</summary>
    [Tunable] public float m_FireDelay = 1.5f;

    /// <summary>How many there are: one on the target, the rest evenly around it.</summary>
    [Tunable] public int FireCount = 1;

    /// <summary>The least distance of an outer mark.</summary>
    [Tunable] public float MinLockRadio = 2f;

    /// <summary>The greatest distance of an outer mark.</summary>
    [Tunable] public float MaxLockRadio = 4f;

    /// <summary>Seconds that a mark lasts.</summary>
    [Tunable] public float BulletLiveTime = 1.35f;

    /// <summary>Seconds after which a mark hurts.</summary>
    [Tunable] public float BulletDelayDamageTime = 1.3f;

    private readonly List<Node> m_BulletList = [];
    private DelayCallBackUpByAct? m_DelayCallBackUpByAct;

    protected override float CooldownStep => GetDtTime();

    protected override bool TracksTarget => false;

    public override void Death()
    {
        base.Death();
        CancelStrike();
        foreach (var mark in m_BulletList)
            mark.OrNull()?.Destroy();
        m_BulletList.Clear();
    }

    protected override void Begin()
    {
        base.Begin();
        FacePlayer();
        CancelStrike();
        m_DelayCallBackUpByAct = Node.Add<DelayCallBackUpByAct>();
        m_DelayCallBackUpByAct.SetAction(Strike, m_FireDelay, this);
    }

    protected override void Fire() => DelayDestroyUpByAct.On(m_FireEffectPrefab.Instantiate(FirePoint), MuzzleTime, this);

    private void CancelStrike() => m_DelayCallBackUpByAct.OrNull()?.Destroy();

    private void Strike()
    {
        if (m_Monster.InDeath)
            return;

        m_BulletList.Clear();
        Mark(0f, 0f, 0f);
        for (int i = 0; i < FireCount - 1; i++)
            Mark(MinLockRadio, MaxLockRadio, MathF.Tau * i / (FireCount - 1));
    }

    private void Mark(float minRadio, float maxRadio, float angle)
    {
        var mark = Arena.Spawn<SniperrifleBullet>(m_BulletPrefab);
        mark.Init(this, GetTargetPos(), minRadio, maxRadio, angle, BulletLiveTime, BulletDelayDamageTime);
        m_BulletList.Add(mark.Node);
    }
}
