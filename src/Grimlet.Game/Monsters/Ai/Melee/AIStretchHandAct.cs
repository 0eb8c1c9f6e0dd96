namespace Grimlet.Game;

/// <summary>A punch on an arm that stretches.</summary>
public class AIStretchHandAct : ReachAct
{
    /// <summary>The flying hand.</summary>
    [Tunable] public Template m_StretchHandBullet = null!;

    /// <summary>Where it leaves from, with the warning as its child "Effect"; the monster's "FireNode" if not set.</summary>
    [Tunable] public Node? m_FirePoint;

    /// <summary>The hand's speed.</summary>
    [Tunable] public float BulletSpeed = 12f;

    protected override string Anim => MonsterAnim.Skill01;

    private Node FirePoint => m_FirePoint ??= m_Monster.Node.Child("FireNode");

    protected override void Begin()
    {
        base.Begin();
        ShowEffect(true);
    }

    protected override void Shoot()
    {
        var hand = m_StretchHandBullet.Instantiate(FirePoint).Require<StretchHandBullet>();
        SetSpeedOf(hand);
        hand.SetAiBase(this);
        hand.SetCollisionMapAct(PlayBackAnim);
        hand.Init(1, FirePoint, 0f, 0f, 0f);
    }

    protected virtual void SetSpeedOf(StretchHandBullet hand) => hand.SetBulletSpeed(BulletSpeed);

    protected override void Restore() => ShowEffect(false);

    private void ShowEffect(bool shown) => FirePoint.Find("Effect")?.Active = shown;
}
