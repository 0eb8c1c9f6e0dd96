namespace Grimlet.Game;

/// <summary>The hero on the main screen, in his skin, with the weapons and pets that he would take into the next fight.</summary>
public sealed class HeroStage : Component
{
    private const string GunModels = "Prefabs/Weapon/MainUI/";
    private const string SecondWeaponModels = GunModels + "Sub/";
    private const string SuperSecondWeaponModels = SecondWeaponModels + "Super/";
    private const string PetModels = GunModels + "pet/";

    /// <summary>A special gun's skin gets its aura above this step.</summary>
    private const int LastPlainStep = 4;

    private readonly List<Node> m_AllPetGo = [];

    /// <summary>Holds a model for each skin, under the name that the skin's record gives.</summary>
    [Bind] private Node m_Hero = null!;

    [Bind] private Node m_rideWeapon = null!;
    [Bind("PetNode")] private Node[] m_PetNodes = [];

    /// <summary>The size of a rider and his mount, which would otherwise tower over the screen.</summary>
    [Tunable] private float m_RidingScale = 0.78f;

    /// <summary>Degrees by which they turn aside, so that the mount does not hide him.</summary>
    [Tunable] private float m_RidingTurn = 30f;

    private (string Main, string Second) m_ShownGuns;
    private List<string> m_ShownPets = [];
    private Node? m_ShowWeapon;
    private Node? m_ShowSubWeapon;

    /// <summary>The figure in the skin that he wears.</summary>
    public Node? Body { get; private set; }

    /// <summary>A gun as the hero holds it on a screen.</summary>
    public static string GunModel(string gun, bool super) => GunModels + gun + (super ? FightWeaponMgr.SuperSuffix : "");

    private static (string Main, string Second) Guns => (Weapons.GetCurMainWeapon(), Weapons.GetCurSubWeapon());

    /// <summary>Follows what was bought or given over the main screen.</summary>
    public void Refresh()
    {
        if (m_ShownGuns != Guns)
            GenerateHeroNode();
        FreshPetModel();
    }

    public void GenerateHeroNode()
    {
        m_ShownGuns = Guns;
        var specialSkin = Weapons.GetSpecialGunAndIsTrial(out bool isTrial);
        var skin = specialSkin ?? Tables.ItemData.Get(Misc.CurSkin) ?? Tables.ItemTypeMapData[ItemTypeConstVal.SKIN][0];
        var body = Body = m_Hero.Child(skin.closeBoxImg);
        foreach (var model in m_Hero.Children)
            model.Active = model == body || model == m_rideWeapon;
        if (specialSkin is not null)
            body.Find(skin.propEffect)?.Active = isTrial || Weapons.GetWeaponStep(skin.gamename) > LastPlainStep;

        string gun = isTrial ? Weapons.GetTrialWeapon() : Weapons.GetCurMainWeapon();
        m_ShowWeapon?.DestroyNow();
        m_ShowWeapon = UiTools.GetEffect(GunModel(gun, isTrial || Weapons.GetIsSuperGun(gun)), body.Child("weapon_bip"));
        ShowSecondWeapon(body);
    }

    public void FreshPetModel()
    {
        var pets = Weapons.GetCurEquipPet();
        if (pets.SequenceEqual(m_ShownPets))
            return;

        m_ShownPets = pets;
        m_AllPetGo.ForEach(pet => pet.Destroy());
        m_AllPetGo.Clear();
        foreach (var (pet, place) in pets.Where(name => !string.IsNullOrEmpty(name)).Zip(m_PetNodes))
            m_AllPetGo.Add(UiTools.GetEffect(PetModels + pet, place));
    }

    private void ShowSecondWeapon(Node body)
    {
        m_ShowSubWeapon?.DestroyNow();
        m_ShowSubWeapon = null;
        body.LocalPosition = Vector3.Zero;
        (m_Hero.LocalScale, m_Hero.LocalAngle) = (Vector3.One, 0f);

        bool isTrial = !string.IsNullOrEmpty(Weapons.GetTrialSecondWeapon());
        string name = isTrial ? Weapons.GetTrialSecondWeapon() : Weapons.GetCurSubWeapon();
        if (string.IsNullOrEmpty(name))
            return;

        string folder = isTrial || Weapons.GetSecondWeaponStep(name) > 0 ? SuperSecondWeaponModels : SecondWeaponModels;
        m_ShowSubWeapon = UiTools.GetEffect(folder + name, body.Child("thigh"));
        if (m_ShowSubWeapon.Get<MainUISubWeapon>() is not { GunType: Gun.SecondGunType.Ride } mount)
            return;

        m_ShowSubWeapon.SetParent(m_rideWeapon);
        body.LocalPosition = Maths.Up * mount.UpPos;
        (m_Hero.LocalScale, m_Hero.LocalAngle) = (new Vector3(m_RidingScale), m_RidingTurn);
    }
}
