namespace Grimlet.Game;

/// <summary>Spikes that never rest.</summary>
public sealed class AlPrickPitfallBullet : PrickPitfall
{
    /// <summary>Seconds before they first move, so that a row of plates can rise as a wave.</summary>
    [Tunable] public float AnimDelayTime;

    protected override WeaponBulletId? LastingId => WeaponBulletId.Office_prick;

    protected override void OnCreate()
    {
        base.OnCreate();
        SetMoving(AnimDelayTime <= 0f);
        if (AnimDelayTime > 0f)
            DelayCallBack.On(Node, AnimDelayTime + 0.1f, EnableAnimator);
    }
}
