namespace Grimlet.Game;

/// <summary>The gun of a pet. It fires on its own timer while the pet's skill keeps it switched on.</summary>
public abstract class PetGun : SecondPetGun
{
    private const float FirstShotDelay = 0.25f;

    protected GunPet m_Pet = null!;

    public void SetPet(GunPet pet) => m_Pet = pet;

    public override void Init(FightWeaponMgr? mgr)
    {
        base.Init(mgr);
        InitDamage();
        FirePoint = Node.Find(GameConstVal.FirePoint) ?? Node.Parent;
        MountFireEffect();
    }

    protected override void InitDamage()
    {
        m_DtTime = m_Pet.Item.dtime;
        m_Damage = PetDamage.Of(m_Pet.ItemName);
    }

    protected override void Fire()
    {
        PlayFireClip();
        InstanceNormalBullet();
    }

    protected void PlayFireClip() => Audio.PlayOneShot(FireClip, AudioConfig.PetFireAudioScale);

    /// <summary>Gives a turning gun the time to come round before its first shot.</summary>
    protected void DelayFirstShot() => m_CurTime = m_DtTime - FirstShotDelay;
}
