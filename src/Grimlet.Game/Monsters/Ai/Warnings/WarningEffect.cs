namespace Grimlet.Game;

/// <summary>The lane that warns of a charge or a shot. It lies along its act's x axis, and waits while the monster is frozen.</summary>
public sealed class WarningEffect : Component
{
    public const string ChargeLane = "Prefabs/Effect/enemy/3001_yujing";
    public const string ShotLane = "Prefabs/Effect/enemy/bullet_yujing";

    /// <summary>The lane's length at scale 1.</summary>
    [Tunable] public float BaseLength = 1f;

    [Bind(GameConstVal.ParticleName)] private Node m_ParticleTsf = null!;

    /// <summary>The scale that makes a charge lane, which is one unit wide, as wide as a monster.</summary>
    public static float LaneScaleFor(Monster monster) => 2f * monster.Radius;

    /// <summary>Lays a lane that is full after <paramref name="windUp"/> seconds and gone after <paramref name="liveTime"/>.</summary>
    public static WarningEffect Show(string path, AiBase aiBase, float windUp, float liveTime, float length, float scaleY)
    {
        var warning = Arena.Attach(path, Global.gApp.gBulletNode).Require<WarningEffect>();
        warning.Init(liveTime, length, aiBase, scaleY);
        WarningFill.On(warning.Node, windUp, aiBase).Linger = liveTime;
        return warning;
    }

    public void Init(float liveTime, float length, AiBase aiBase, float? scaleY = null)
    {
        var scale = m_ParticleTsf.LocalScale;
        m_ParticleTsf.LocalScale = scale with { X = length / BaseLength, Y = scaleY ?? scale.Y };
        Node.Position = aiBase.Node.Position;
        Node.Rotation = aiBase.Node.Rotation;
        DelayDestroyUpByAct.On(Node, liveTime, aiBase);
    }
}
