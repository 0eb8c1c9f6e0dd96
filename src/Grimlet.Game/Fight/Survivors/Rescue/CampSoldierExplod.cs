namespace Grimlet.Game;

/// <summary>One bomb of the rescue team's air strike.</summary>
public sealed class CampSoldierExplod : DelayedBomb
{
    private const float MaxDelay = 0.5f;
    private const int RocketsWorth = 3;

    /// <summary>Seconds from showing to the blast.</summary>
    [Tunable] public float ExplodeTime = 0.5f;

    /// <summary>The blast.</summary>
    [Tunable] public RocketExplode MRocketExplode = null!;

    protected override float FuseTime => ExplodeTime;

    protected override void OnStart() => DelayTime = Rng.Range(0, MaxDelay);

    protected override void OnFuseBurnt()
    {
        MRocketExplode.Node.Active = true;
        MRocketExplode.AddExplodeEffect(RocketsWorth * Global.gApp.CurScene.GetGunPassDataItem().S_Soldier05[0]);
    }
}
