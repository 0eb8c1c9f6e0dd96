namespace Grimlet.Game;

// Animation and colour. A monster plays through its animator if it has one, else through its baked player.
public partial class Monster
{
    private static readonly Color s_hitFlash = Color.White.WithAlpha(0.85f);

    /// <summary>Tough monsters are under fire for long, and would be white throughout.</summary>
    private static readonly Color s_toughHitFlash = Color.White.WithAlpha(0.2f);

    /// <summary>The model's animator, which blends between clips.</summary>
    [Tunable] public Animator? MAnimator;

    /// <summary>The model's baked player, which is the cheap way.</summary>
    [Tunable] public BakedAnimPlayerMono? SkinePlayerAnim;

    [Bind("Model")] private ModelRenderer m_Model = null!;

    private Vector3 m_OriScale;
    private float m_OriSpeed = 1f;
    private float m_CurSpeed = 1f;

    /// <summary>The scale at which flames or ice wrap it: about 1 for a walker, and 2 for a boss.</summary>
    public Vector3 EffectScale => new(0.55f + Radius);

    public ModelRenderer GetMeshRender() => m_Model;

    public void PlayAnim(string anim, int layer = -1, float normalize = 0f)
    {
        if (MAnimator is not null)
            MAnimator.Play(anim, layer, normalize);
        else
            SkinePlayerAnim?.PlayAnim(anim, normalize);
    }

    public void SetAnimFloat(string name, float val)
    {
        if (MAnimator is not null)
            MAnimator.SetFloat(name, val);
        else
            SkinePlayerAnim?.SetOnceAnimSpeedSymble(val);
    }

    public void SetAbsAnimSpeed(float speed)
    {
        if (MAnimator is not null)
            MAnimator.Speed = speed;
        else
            SkinePlayerAnim?.SetSpeed(speed);
    }

    /// <summary>Sets the walking animation's rate; a running act keeps its own until it ends.</summary>
    public void SetAnimSpeed(float factor)
    {
        m_CurSpeed = m_OriSpeed * factor;
        if (!m_UsingSkill && !m_InDeath)
            ResetSpeed();
    }

    /// <summary>As <see cref="SetAnimSpeed"/>, but it reaches into a running act too.</summary>
    public void SetAnimSpeedByFrozen(float factor)
    {
        m_CurSpeed = m_OriSpeed * factor;
        if (!m_InDeath)
            ResetSpeed();
    }

    public void ResetSpeed() => SetAbsAnimSpeed(m_CurSpeed);

    public void ResetAllSpeed()
    {
        SetAnimFloat(MonsterAnim.SpeedSymbol, 1f);
        ResetSpeed();
    }

    /// <summary>Keeps it moving while the fight is paused for its entrance.</summary>
    public void SetBossShowAnimSpeed() => SkinePlayerAnim?.SetIngoreTimeScale(true);

    public void ResetBossShowSpeed() => SkinePlayerAnim?.SetIngoreTimeScale(false);

    /// <summary>Glazes the model with a colour, by as much as its alpha.</summary>
    public void SetMeshColor(Color color) => m_Model.Flash = color;

    /// <summary>Turns its +y along a direction.</summary>
    public void Face(Vector2 direction)
    {
        if (direction != Vector2.Zero)
            Node.LocalAngle = direction.Angle() - 90f;
    }

    private void FlashHit() => m_Model.FlashOnce(GetIsNormalMonster() ? s_hitFlash : s_toughHitFlash);

    private void ResetLook()
    {
        m_Model.Node.LocalScale = m_OriScale;
        SetMeshColor(default);
        SkinePlayerAnim?.Enabled = true;
        SkinePlayerAnim?.Born();
        SetAnimFloat(MonsterAnim.SpeedSymbol, 1f);
        PlayAnim(MonsterAnim.Run, normalize: Rng.Cosmetic.NextSingle());
    }
}
