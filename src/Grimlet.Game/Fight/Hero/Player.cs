namespace Grimlet.Game;

/// <summary>The hero. It owns the player's managers for one fight and steps them in a fixed order.</summary>
public sealed partial class Player : Component
{
    private const int BossResurgenceDropId = 110002;
    private const float EndlessRide = 1e9f;
    private const float VehiclePassSpeed = 6;

    /// <summary>The node that turns towards the target.</summary>
    [Tunable] public Node RoleNode = null!;

    /// <summary>The parent of the effects of buffs and skills.</summary>
    [Tunable] public Node EffectNode = null!;

    /// <summary>The marker shown while an enemy is locked.</summary>
    [Tunable] public Node DangerEffect1 = null!;

    /// <summary>The marker shown while nothing is locked.</summary>
    [Tunable] public Node SafeEffect1 = null!;

    /// <summary>Divides the speed of a knock-back.</summary>
    [Tunable] private float m_Weight = 1;

    /// <summary>Metres a second, before talents and buffs.</summary>
    [Tunable] private float m_Speed = 10;

    /// <summary>The speed at which the legs run at their authored rate.</summary>
    [Tunable] private float m_BaseSpeed = 6;

    [Bind(".")] private Body m_Rigidbody2D = null!;
    [Bind(".")] private CircleCollider m_CircleCollider2D = null!;
    [Bind(".")] private BeatBackAct m_BackAct = null!;
    [Bind("ModelNode/Damage")] private Node m_DamageRange = null!;
    [Bind("ModelNode/HeroNode/ride")] private Node m_Ride = null!;

    private WaveMgr m_WaveMgr = null!;
    private CarrieMgr m_Carrier = null!;
    private FightWeaponMgr m_WeaponMgr = null!;
    private FightPetMgr m_PetMgr = null!;
    private BuffMgr m_BuffMgr = null!;
    private PlayerData m_PlayerData = null!;
    private PlayerSkillMgr m_PlayerSkillMgr = null!;
    private Fight m_Fight = null!;
    private bool m_HasInit;
    private bool m_EnableVIT;
    private bool m_InNormalScene = true;

    /// <summary>The animated figure, which carries the weapons and the fire point.</summary>
    [Bind("ModelNode/HeroNode/hero")]
    public Node Figure { get; private set; } = null!;

    /// <summary>The aim angle of the last move request in degrees; -1 when standing.</summary>
    public float angle { get; set; } = -1;

    public bool Idle => angle < 0;

    public void Init()
    {
        var scene = FightScene.Current;
        m_WaveMgr = scene.GetWaveMgr();
        m_Carrier = new CarrieMgr(this);
        m_WeaponMgr = new FightWeaponMgr(this);
        m_PetMgr = new FightPetMgr(this);
        m_BuffMgr = new BuffMgr(this);
        m_PlayerData = new PlayerData(this);
        m_Fight = new Fight(this);
        m_PlayerSkillMgr = new PlayerSkillMgr(this);
        m_HasInit = true;

        m_Speed *= Managers.GetSkillMgr().CalSkillParam(GameConstVal.SExSpeed);
        m_BackAct.Init(this, m_Weight);
        m_Fight.SetRotateNode(RoleNode);
        m_WeaponMgr.InitGun();

        m_EnableVIT = scene.GetPassData() is { enableVIT: not 0 };
        if (m_EnableVIT)
            m_BuffMgr.AddBuff(BuffType.PlayerEnergy, 10, 10);

        m_InNormalScene = scene.IsNormalHandlePass();
        SetSafe(true, false);
    }

    public void InitNormalPlayerInfo() => SetUpPass(m_PetMgr.ChangePet, () => m_PlayerData.InitMainPassData(-1));

    public void InitHardPlayerInfo() => SetUpPass(m_PetMgr.GenerateTopSixPet, () => m_PlayerData.InitMainPassData(-1));

    public void InitBranchPlayerInfo() => SetUpPass(m_PetMgr.ChangePet, m_PlayerData.InitBranchData);

    public void InitChallengePlayerInfo() => SetUpPass(m_PetMgr.ChangePet, m_PlayerData.InitChallengeData);

    public void InitEODominateAndChallengePlayerInfo() =>
        SetUpPass(m_PetMgr.ChangePet, () => m_PlayerData.InitMainPassData(BossResurgenceDropId));

    public void InitCampPlayerInfo() => SetUpPass(m_PetMgr.GenerateAllPet, m_PlayerData.InitCampData);

    public void InitCarPlayerInfo(string carPath)
    {
        SetUpPass(null, m_PlayerData.InitCarData);
        SetCarrier(Global.gApp.gResMgr.InstantiateObj(carPath), EndlessRide, VehiclePassSpeed, 1);
    }

    public BuffMgr GetBuffMgr() => m_BuffMgr;

    public Fight GetFight() => m_Fight;

    public WaveMgr GetWaveMgr() => m_WaveMgr;

    public FightWeaponMgr GetWeaponMgr() => m_WeaponMgr;

    public PlayerSkillMgr GetPlayerSkillMgr() => m_PlayerSkillMgr;

    public PlayerData GetPlayerData() => m_PlayerData;

    public FightPetMgr GetFightPetMgr() => m_PetMgr;

    public CarrieMgr GetCarrier() => m_Carrier;

    public void ChangeWeapon(string weaponName, float keepTime, float damageCoefficient) =>
        m_WeaponMgr.ChangeWeapon(weaponName, keepTime, damageCoefficient);

    public void ChangeThirdWeapon(string weaponName, float keepTime, float damageCoefficient) =>
        m_WeaponMgr.ChangeThirdWeapon(weaponName, keepTime, damageCoefficient);

    public Node ChangePet(string petName, float keepTime) => m_PetMgr.ChangeSecondPet(petName, keepTime);

    public Node ChangePlayerSkillPet(string petName, float keepTime) => m_PetMgr.ChangePlayerSkillPet(petName, keepTime);

    public void SetCarrier(Node cardNode, float liveTime, float speed, float damageCoefficient) =>
        m_Carrier.SetCarrier(cardNode, liveTime, speed, damageCoefficient);

    public void DestroyCarrier(bool stopAudio) => m_Carrier.DestroyCarrier(stopAudio);

    public bool HasCarrier() => m_Carrier.HasCarrier();

    public int GetCurWpnQuality() => (m_WeaponMgr.GetFirstGun() as MainGun)?.GetWpnQuality() ?? 0;

    /// <summary>Seats the hero on a second weapon that is ridden; <paramref name="up"/> is the figure's z, so negative lifts it.</summary>
    public void SetUpPos(Node weapon, float up)
    {
        weapon.SetParent(m_Ride);
        Figure.LocalPosition = new Vector3(0, 0, up);
    }

    /// <summary>Shows the marker for a hero with or without an enemy in range, or neither.</summary>
    public void SetSafe(bool isSafe, bool varySafe)
    {
        SafeEffect1.Active = isSafe && !varySafe;
        DangerEffect1.Active = !isSafe && !varySafe;
    }

    /// <summary>At a win, the two bag buffs drop what they still hold.</summary>
    public void GmaeWinCheckBuffRewards()
    {
        (m_BuffMgr.GetBuff(BuffType.fightBuff_vexDrop) as BagDropBuff)?.GmaeWin();
        (m_BuffMgr.GetBuff(BuffType.fightBuff_goldDrop) as BagDropBuff)?.GmaeWin();
    }

    protected override void OnUpdate()
    {
        if (!m_HasInit)
            return;

        float dt = BaseScene.GetDtTime();
        m_Fight.Update();
        m_WeaponMgr.Update();
        m_PetMgr.Update(dt);
        m_BuffMgr.Update(dt);
        m_PlayerData.Update();
        m_PlayerSkillMgr.Update(dt);
    }

    protected override void OnDestroy()
    {
        if (!m_HasInit)
            return;

        m_PlayerData.Destroy();
        m_Fight.Destroy();
        m_PetMgr.Destroy();
    }

    private void SetUpPass(Action? bringPets, Action setUpData)
    {
        m_WeaponMgr.SetCurMainWeaponEnabled(false);
        bringPets?.Invoke();
        setUpData();
    }
}
