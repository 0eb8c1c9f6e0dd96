/*
 * Walks straight towards the point given in Init and dies of the first hit that reaches
 * OnHittedDeath, whatever its damage. Dying sets InDeath, which ends the walk and turns away later
 * hits, and sends a coin to that same point.
 */
namespace Grimlet.Game;

/// <summary>A stray that shuffles towards the camp's guard and falls to his first hit.</summary>
public sealed class CampsiteMonster : Monster
{
    public const string Path = "Prefabs/Campsite/Role/Enemy10000001";

    /// <summary>Shown where it is hit.</summary>
    [Tunable] public Template DeadDeffect = null!;

    /// <summary>The coin that it leaves.</summary>
    [Tunable] public Template CampsiteGoldProp = null!;

    /// <summary>Units a second.</summary>
    [Tunable] private float m_Speed = 1f;

    private Vector3 m_PlayerPos;

    public void Init(Vector3 playerPos)
    {
        m_PlayerPos = playerPos;
        m_MonsterItem = new MonsterItem { type = (int)MonsterType.Normal };
        SkinePlayerAnim?.Init();
        InCameraView = InShadowView = true;
        SetFullHp(1);
        PlayAnim(MonsterAnim.Run, normalize: Rng.Cosmetic.NextSingle());
    }

    public override void OnHittedDeath(double damage, bool ingnoreEffect = false, bool hitByCarrier = false)
    {
        if (InDeath)
            return;

        DeadDeffect.Instantiate(Node);
        PlayAnim(MonsterAnim.Death);
        DeadthOnHit();
    }

    public void DeadthOnHit()
    {
        InDeath = true;
        // The body stays for m_DeadTime while the death animation plays, so it must no longer
        // collide.
        SetCollisionEnable(false);
        DelayCallBack.On(Node, m_DeadTime, () => Node.Destroy());
        // The coin hangs on the parent, not on this node, and so outlives the body.
        CampsiteGoldProp.Instantiate(Node.Parent).Require<CampsiteGoldProp>().Init(m_PlayerPos, Node.Position);
    }

    protected override void OnUpdate()
    {
        if (InDeath || BaseScene.GetDtTime() <= 0f)
        {
            // Returning alone would leave the last speed set, both in death and while the scene's
            // time stands still.
            SetAbsSpeed(Vector2.Zero);
            return;
        }

        var direction = (m_PlayerPos - Node.Position).XY().Normalized();
        Face(direction);
        SetAbsSpeed(direction * m_Speed);
    }
}
