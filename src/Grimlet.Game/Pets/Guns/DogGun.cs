/*
 * Replaces the base gun's single bullet with one from each bound barrel, under one shared fire
 * sound and pet animation.
 */
namespace Grimlet.Game;

/// <summary>The dog's twin barrels: always one shot from each.</summary>
public sealed class DogGun : PetGun
{
    [Bind("FirePoint")] private Node[] m_Barrels = [];

    private Particles?[] m_Flashes = [];

    public override void Init(FightWeaponMgr? mgr)
    {
        base.Init(mgr);
        // Entry i belongs to barrel i, which Fire relies on when it indexes both arrays; without a
        // FireEffect the entries are null and the shots go without a flash.
        m_Flashes = Array.ConvertAll(m_Barrels, barrel => FireEffect?.Instantiate(barrel).GetInChildren<Particles>());
    }

    protected override void OnEnable()
    {
        FreshOffsetTime(true);
        DelayFirstShot();
    }

    protected override void OnDisable() => FreshOffsetTime(false);

    protected override void Fire()
    {
        PlayFireClip();
        m_Pet.PlayFireAnim();
        for (int i = 0; i < m_Barrels.Length; i++)
        {
            m_Flashes[i]?.Play();
            GetBullet().Init(GetDamage(), m_Barrels[i]);
        }
    }
}
