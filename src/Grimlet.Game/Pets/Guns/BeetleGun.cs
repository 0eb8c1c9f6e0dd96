/*
 * Holds back the first shot after each enable, and plays the pet's fire animation with every shot.
 */
namespace Grimlet.Game;

/// <summary>The beetle's cannon.</summary>
public sealed class BeetleGun : PetGun
{
    protected override void OnEnable()
    {
        base.OnEnable();
        DelayFirstShot();
    }

    protected override void Fire()
    {
        m_Pet.PlayFireAnim();
        base.Fire();
    }
}
