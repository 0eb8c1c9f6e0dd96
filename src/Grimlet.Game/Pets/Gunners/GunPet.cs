namespace Grimlet.Game;

/// <summary>A pet that stays by the hero and shoots from there.</summary>
public abstract class GunPet : RoamingPet
{
    /// <summary>The animator of a gun that recoils.</summary>
    [Tunable] private Animator? m_GunAnimator;

    public void PlayFireAnim() => m_GunAnimator?.Play(GameConstVal.Fire);

    protected override void Appear()
    {
        GetAutoPathComp().SetAutoInfoTypeOne();
        base.Appear();
    }
}
