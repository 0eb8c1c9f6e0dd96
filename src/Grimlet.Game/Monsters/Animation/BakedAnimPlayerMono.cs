namespace Grimlet.Game;

/// <summary>Animates the model on its node from baked frames, on the fight clock. It is what makes a horde affordable.</summary>
public sealed class BakedAnimPlayerMono : Component
{
    private const float DeadTimeWithoutClip = 0.1f;

    /// <summary>The clip that it starts in.</summary>
    [Tunable] public string DefaultClip = MonsterAnim.Idle;

    /// <summary>Animates it out of view too, for a model that no monster watches over.</summary>
    [Tunable] public bool AlwaysAnimate;

    private bool m_IgnoreTimeScale;
    private bool m_InShadowView;

    /// <summary>None until <see cref="Init"/>, and for a model without a rig.</summary>
    public BakedAnimPlayer? Player { get; private set; }

    public void Init()
    {
        if (Player is not null || Node.Get<ModelRenderer>() is not { Model.Rig: { } rig } renderer)
            return;

        Player = new BakedAnimPlayer(renderer, rig) { Visible = AlwaysAnimate || m_InShadowView };
        Player.Play(DefaultClip, 0f);
    }

    public void PlayAnim(string animName, float normalize = 0f) => Player?.Play(animName, normalize);

    public void SetSpeed(float speed) => Player?.AnimSpeed = speed;

    public void SetOnceAnimSpeedSymble(float symble) => Player?.OnceAnimSpeedSymbol = symble;

    public void ShadowViewStateChanged(bool inShadowView)
    {
        m_InShadowView = inShadowView;
        Player?.Visible = AlwaysAnimate || inShadowView;
    }

    public float GetDeadTime() => Player?.GetAnimTime(MonsterAnim.Death) ?? DeadTimeWithoutClip;

    public void SetIngoreTimeScale(bool tag) => m_IgnoreTimeScale = tag;

    public void Born() => m_IgnoreTimeScale = false;

    public float GetDtTime() => m_IgnoreTimeScale ? Time.Delta : BaseScene.GetDtTime();

    protected override void OnStart() => Init();

    protected override void OnUpdate() => Player?.Update(GetDtTime());
}
