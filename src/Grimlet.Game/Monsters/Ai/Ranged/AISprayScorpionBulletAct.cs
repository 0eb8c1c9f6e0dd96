namespace Grimlet.Game;

/// <summary>Lobs venom onto a circle around the hero, whoever its target is.</summary>
public sealed class AISprayScorpionBulletAct : SprayAct
{
    /// <summary>The radius of that circle.</summary>
    [Tunable] public float LockRadio = 2f;

    protected override string Anim => MonsterAnim.Skill02;

    protected override void Fire()
    {
        var hero = m_Monster.GetTargetNode(forcePlayer: true).Position.XY();
        for (int shot = 0; shot < FireCurve; shot++)
        {
            var landing = hero + Maths.Direction(Rng.Range(0f, 360f)) * LockRadio;
            Arena.Spawn<ScorpionBullet>(BulletPrefab).Init(1, FirePoint.Position, landing.WithZ());
        }
    }
}
