namespace Grimlet.Game;

/// <summary>The hero's ride in a vehicle: mounting, driving, and getting off when its time is up.</summary>
public sealed class CarrieMgr(Player player)
{
    private const string BodyName = "Carrier";
    private const float BlinkTime = 3;
    private const float DismountProtectOffset = 0.1f;

    private readonly Node m_RoleNode = player.RoleNode.Child("HeroNode");

    private Node? m_CarrierRootNode;
    private Node? m_Carrier;
    private Body? m_Rigidbody2D;
    private float m_TimeLeft;
    private float m_MoveSpeed;

    public bool HasCarrier() => m_CarrierRootNode != null;

    /// <summary>Puts the hero inside the vehicle's root, so that whatever follows the hero follows the vehicle.</summary>
    public void SetCarrier(Node carrier, float liveTime, float moveSpeed, float damageCoefficient)
    {
        DestroyCarrier(false);
        m_MoveSpeed = moveSpeed;
        m_TimeLeft = liveTime;
        player.SetCircleCollider2DEnable(false, carrier);
        m_RoleNode.Active = false;

        // Added before the hero gets in, so that only the vehicle blinks.
        carrier.GetOrAdd<BlinkTools>().SetStartTime(liveTime - BlinkTime);
        carrier.SetParent(player.Node.Parent);
        carrier.Position = player.Node.Position;
        carrier.Rotation = player.RoleNode.Rotation;
        player.Node.SetParent(carrier);
        player.Node.LocalPosition = Vector3.Zero;
        player.RoleNode.LocalAngle = 0;

        m_CarrierRootNode = carrier;
        m_Rigidbody2D = carrier.Get<Body>();
        m_Carrier = carrier.Child(BodyName);
        m_Carrier.SetParent(player.RoleNode);
        m_Carrier.LocalPosition = Vector3.Zero;
        carrier.Require<BaseCarrie>().Init(damageCoefficient);
    }

    public void DestroyCarrier(bool stopAudio)
    {
        if (m_CarrierRootNode is not { } root)
            return;

        player.Node.SetParent(root.Parent);
        player.Node.Position = root.Position;
        player.RoleNode.Rotation = root.Rotation;
        player.SetCircleCollider2DEnable(true, null);
        m_RoleNode.Active = true;
        root.Active = false;
        RemoveVehicle(stopAudio);
    }

    /// <summary>The hero is going: the vehicle goes too, and nobody gets off.</summary>
    public void Destroy()
    {
        if (HasCarrier())
            RemoveVehicle(true);
    }

    public void Move(float sx, float sy)
    {
        if (m_Rigidbody2D != null)
            m_Rigidbody2D.Velocity = new Vector2(sx, sy).Normalized() * m_MoveSpeed * BaseScene.TimeScale;
    }

    public void Update(float dt)
    {
        m_TimeLeft -= dt;
        if (!HasCarrier() || m_TimeLeft > 0)
            return;

        DestroyCarrier(true);
        player.GetPlayerData().ResetProtectTime(DismountProtectOffset);
    }

    private void RemoveVehicle(bool stopAudio)
    {
        m_CarrierRootNode?.Destroy();
        m_Carrier?.Destroy();
        m_CarrierRootNode = null;
        m_Carrier = null;
        m_Rigidbody2D = null;
        if (stopAudio)
            Global.gApp.gAudioSource.StopPlayLoopAudio();
    }
}
