namespace Grimlet.Game;

/// <summary>The root of a vehicle: it makes its entrance, starts its engine and sets its rams and guns up.</summary>
public sealed class BaseCarrie : Component
{
    /// <summary>The effect it arrives in: a key of <see cref="EffectConfig.EffectPath"/>.</summary>
    [Tunable] private string m_AppearEffectName = "";

    /// <summary>The exhaust in an ordinary pass.</summary>
    [Tunable] private Node? m_Smoke01;

    /// <summary>The exhaust in the vehicle pass.</summary>
    [Tunable] private Node? m_Smoke02;

    /// <summary>The engine's sound.</summary>
    [Tunable] private Sound? m_LoopClip;

    /// <summary>Seconds that the sound plays before it first winds back.</summary>
    [Tunable] private float m_StartClipLength = 1;

    /// <summary>The time in the sound that it winds back to.</summary>
    [Tunable] private float m_LoopStartTime = 0.5f;

    /// <summary>Seconds between two windings.</summary>
    [Tunable] private float m_LoopClipDt = 0.3f;

    /// <summary>How much that gap may vary.</summary>
    [Tunable] private float m_LoopClipRange = 0.3f;

    public void Init(float damageCoefficient)
    {
        if (EffectConfig.EffectPath.ContainsKey(m_AppearEffectName)
            && Global.gApp.gGameCtrl.EffectCache.GetEffect(m_AppearEffectName) is { } effect)
        {
            effect.Node.Position = Node.Position;
        }

        Global.gApp.gAudioSource.PlayLoop(m_LoopClip, m_StartClipLength, m_LoopStartTime, m_LoopClipDt, m_LoopClipRange);
        foreach (var ram in Node.GetAllInChildren<BaseCarrierWeapon>())
            ram.init(damageCoefficient);

        // The hero's own guns are below this node too, but hidden.
        foreach (var gun in Node.GetAllInChildren<Gun>())
        {
            gun.Init(null);
            gun.SetDamageCoefficient(damageCoefficient);
        }
    }

    public void SelectCarModeEffect()
    {
        m_Smoke01?.Active = false;
        m_Smoke02?.Active = true;
    }
}
