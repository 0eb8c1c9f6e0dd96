/*
 * Turns a hit on a drum into a delayed blast. OnTriggerEnter lets Ignites judge what touched it,
 * then sets IsBurning, which starts the clock in OnUpdate and makes later hits count for nothing.
 * When BurnTime is up, the drum spawns a bullet that carries the damage and destroys its own node.
 */
namespace Grimlet.Game;

/// <summary>A drum that catches fire from the main gun, a flame, a blast or a kick, and then blows up.</summary>
public sealed class OilDrum : Component, ITriggerEnter
{
    private const int LastMainGunId = 1000;
    private const int FlameTrapId = 3005;
    private const int DrumBlastId = 3006;
    private const int TrapShotId = 5001;
    private const float WarningHeight = -0.2f;
    private const float WarningScale = 1.9f;

    /// <summary>A factor on the pass's drum damage.</summary>
    [Tunable] public double DamageCoefficient = 1;

    /// <summary>Seconds from catching fire to the blast.</summary>
    [Tunable] public float BurnTime = 5f;

    [Bind] private Node m_Effect = null!;

    private float m_CurBurnTime;

    public bool IsBurning { get; private set; }

    /// <summary>
    /// Read only when the drum blows up, so a value set while it burns still counts.
    /// </summary>
    public void SetDamageCoefficient(double value) => DamageCoefficient = value;

    public void OnTriggerEnter(Collider other)
    {
        if (IsBurning || !Ignites(other.Node))
            return;

        IsBurning = true;
        m_Effect.Active = true;
        var warning = Global.gApp.gResMgr.InstantiateObj(EffectConfig.HarmRangeEffect, Global.gApp.gBulletNode);
        warning.Position = Node.Position.WithZ(WarningHeight);
        warning.LocalScale = new Vector3(WarningScale);
        warning.GetInChildren<GroundWarning>()?.Seconds = BurnTime;
        // Given the same BurnTime as the fuse, so that the warning goes when the blast comes.
        warning.GetOrAdd<DelayDestroy>().SetLiveTime(BurnTime);
    }

    protected override void OnUpdate()
    {
        if (!IsBurning)
            return;

        m_CurBurnTime += BaseScene.GetDtTime();
        if (m_CurBurnTime < BurnTime)
            return;

        var blast = Global.gApp.gResMgr.Instantiate<BaseBullet>(BulletConfig.Bullet_OilDrum, Global.gApp.gBulletNode);
        // Ignites accepts this id, which lets one drum's blast set fire to another.
        blast.SetBulletId((WeaponBulletId)DrumBlastId);
        blast.Init(Global.gApp.CurScene.GetGunPassDataItem().Office__oilDrum[0] * DamageCoefficient, Node);
        Node.Destroy();
    }

    private static bool Ignites(Node other)
    {
        if (other.Tag is not (GameConstVal.MainRoleBulletTag or GameConstVal.AlBulletTag or GameConstVal.MonsterBulletTag))
            return other.Tag == GameConstVal.DamageRangeTag;
        // "and" binds tighter than "or", so ids 1 to 1000 pass, and beyond them just the three
        // named ones; 0 and 1001 do not. A node with a bullet tag but no BaseBullet ignites
        // nothing.
        return other.GetInChildren<BaseBullet>() is { } bullet
            && (int)bullet.GetBulletId() is >= 1 and <= LastMainGunId or FlameTrapId or DrumBlastId or TrapShotId;
    }
}
