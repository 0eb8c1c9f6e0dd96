namespace Grimlet.Game;

/// <summary>A crossbow, whose limbs snap at each shot.</summary>
public abstract class BaseCrossbowGun : MainGun
{
    private Animator? m_Animator;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_Animator = Node.GetInChildren<Animator>();
    }

    protected override void Fire()
    {
        m_Animator?.Play(GameConstVal.GunAtk);
        base.Fire();
    }
}
