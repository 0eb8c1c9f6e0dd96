namespace Grimlet.Game;

/// <summary>The root of all configuration data: the tables, the indexes over them, and the texts.</summary>
public sealed partial class GameDatas
{
    public GameDatas(ITableSource source)
    {
        source.InitBundleData();
        ActivityConfig = Load<Activity>(source);
        CampAchievement = Load<CampAchievement>(source);
        CampBadgeConfig = Load<CampBadge>(source);
        CampBuffConfig = Load<CampBuff>(source);
        CampBuffDataConfig = Load<CampBuff_data>(source);
        CampNpcConfig = Load<CampNpc>(source);
        CampRecycleConfig = Load<CampRecycle>(source);
        CampResDropParamsConfig = Load<CampResDrop_params>(source);
        CampShopConfig = Load<CampShop>(source);
        CampSkillConfig = Load<CampSkill>(source);
        CampStepConfig = Load<CampStep>(source);
        CampStoryConfig = Load<CampStory>(source);
        CampTasksConfig = Load<CampTasks>(source);
        DialogueConfig = Load<Dialogue>(source);
        DiamondOffer_data = Load<DiamondOffer>(source);
        DropData = Load<Drop>(source);
        EffectData = Load<Effect>(source);
        EvilOriginChallenge = Load<EvilOriginChallenge>(source);
        EvilOriginExtraEffect = Load<EvilOriginExtraEffect>(source);
        EvilOriginFakePlayerGlobalCfg = Load<EvilOriginFakePlayerGlobal>(source);
        EvilOriginFakePlayerGroupCfg = Load<EvilOriginFakePlayerGroup>(source);
        EvilOriginHpParam_data = Load<EvilOriginHpParam_data>(source);
        EvilOriginRankReward = Load<EvilOriginRankReward>(source);
        EvilOriginTurntable = Load<EvilOriginTurntable>(source);
        EvilOriginWeaponDisplayCfg = Load<EvilOriginWeaponDisplay>(source);
        FallBoxDataConfig = Load<FallBox_data>(source);
        FightBuff = Load<FightBuff>(source);
        ForbiddenNameConfig = Load<ForbiddenName>(source);
        GeneralConfigData = Load<GeneralConfig>(source);
        GoldParamsConfig = Load<Gold_params>(source);
        GunDataConfig = Load<Guns_data>(source);
        GunPassDataConfig = Load<GunsPass_data>(source);
        GunSecondPassDataConfig = Load<GunsSecond_data>(source);
        GunsStepUpConfig = Load<GunsStepUp>(source);
        GunSubDataConfig = Load<GunsSub_data>(source);
        HD_SevenDaysRewardConfig = Load<Data.HD_SevenDaysReward>(source);
        HeroDataConfig = Load<Hero_data>(source);
        ItemData = Load<Item>(source);
        Lottery_content = Load<Lottery_content>(source);
        Lottery_data = Load<Lottery_data>(source);
        MainUIIconConfig = Load<MainUIIcon>(source);
        MoneyBagTask = Load<MoneyBagTask>(source);
        MosterData = Load<Data.Monster>(source);
        NewbieGuideData = Load<NewbieGuide>(source);
        PassData = Load<Pass>(source);
        PassBranchConfig = Load<PassBranch>(source);
        PassRewardConfig = Load<PassReward>(source);
        PassSpecialCfg = Load<PassSpecial_data>(source);
        QuestData = Load<Quest>(source);
        RandomNameConfig = Load<RandomName>(source);
        RobotLottery_count = Load<RobotLottery_count>(source);
        RobotLottery_prizeLv = Load<RobotLottery_prizeLv>(source);
        RobotLottery_reward = Load<RobotLottery_reward>(source);
        SceneDate = Load<Scene>(source);
        ShopConfig = Load<Shop>(source);
        ShopDataConfig = Load<Shop_data>(source);
        ShopGamingConfig = Load<Shop_gaming>(source);
        ShopGamingDataConfig = Load<Shop_gaming_data>(source);
        SkillData = Load<Skill>(source);
        SkillDataConfig = Load<Skill_data>(source);
        SkillStepUpConfig = Load<SkillStepUp>(source);
        TipsData = Load<Tips>(source);
        WaveData = Load<Data.Wave>(source);
        WeaponCore = Load<WeaponCore>(source);
        WeaponCore_data = Load<WeaponCore_data>(source);
        WeaponCoreGroup = Load<WeaponCoreGroup>(source);
        WeaponCoreTotalGrade = Load<WeaponCoreTotalGrade>(source);
        WeaponLvParam_data = Load<WeaponLvParam_data>(source);

        IndexItems();
        IndexPasses();
        IndexQuests();
        IndexActivities();
        IndexShops();
        IndexUpgrades();
        IndexEvilOrigin();
        IndexCamp();
        LoadFont();
        source.DataLoadedEnded();
    }

    public Activity ActivityConfig { get; }
    public CampAchievement CampAchievement { get; }
    public CampBadge CampBadgeConfig { get; }
    public CampBuff CampBuffConfig { get; }
    public CampBuff_data CampBuffDataConfig { get; }
    public CampNpc CampNpcConfig { get; }
    public CampRecycle CampRecycleConfig { get; }
    public CampResDrop_params CampResDropParamsConfig { get; }
    public CampShop CampShopConfig { get; }
    public CampSkill CampSkillConfig { get; }
    public CampStep CampStepConfig { get; }
    public CampStory CampStoryConfig { get; }
    public CampTasks CampTasksConfig { get; }
    public Dialogue DialogueConfig { get; }
    public DiamondOffer DiamondOffer_data { get; }
    public Drop DropData { get; }
    public Effect EffectData { get; }
    public EvilOriginChallenge EvilOriginChallenge { get; }
    public EvilOriginExtraEffect EvilOriginExtraEffect { get; }
    public EvilOriginFakePlayerGlobal EvilOriginFakePlayerGlobalCfg { get; }
    public EvilOriginFakePlayerGroup EvilOriginFakePlayerGroupCfg { get; }
    public EvilOriginHpParam_data EvilOriginHpParam_data { get; }
    public EvilOriginRankReward EvilOriginRankReward { get; }
    public EvilOriginTurntable EvilOriginTurntable { get; }
    public EvilOriginWeaponDisplay EvilOriginWeaponDisplayCfg { get; }
    public FallBox_data FallBoxDataConfig { get; }
    public FightBuff FightBuff { get; }
    public ForbiddenName ForbiddenNameConfig { get; }
    public GeneralConfig GeneralConfigData { get; }
    public Gold_params GoldParamsConfig { get; }
    public Guns_data GunDataConfig { get; }
    public GunsPass_data GunPassDataConfig { get; }
    public GunsSecond_data GunSecondPassDataConfig { get; }
    public GunsStepUp GunsStepUpConfig { get; }
    public GunsSub_data GunSubDataConfig { get; }
    public Data.HD_SevenDaysReward HD_SevenDaysRewardConfig { get; }
    public Hero_data HeroDataConfig { get; }
    public Item ItemData { get; }
    public Lottery_content Lottery_content { get; }
    public Lottery_data Lottery_data { get; }
    public MainUIIcon MainUIIconConfig { get; }
    public MoneyBagTask MoneyBagTask { get; }
    public Data.Monster MosterData { get; }
    public NewbieGuide NewbieGuideData { get; }
    public Pass PassData { get; }
    public PassBranch PassBranchConfig { get; }
    public PassReward PassRewardConfig { get; }
    public PassSpecial_data PassSpecialCfg { get; }
    public Quest QuestData { get; }
    public RandomName RandomNameConfig { get; }
    public RobotLottery_count RobotLottery_count { get; }
    public RobotLottery_prizeLv RobotLottery_prizeLv { get; }
    public RobotLottery_reward RobotLottery_reward { get; }
    public Scene SceneDate { get; }
    public Shop ShopConfig { get; }
    public Shop_data ShopDataConfig { get; }
    public Shop_gaming ShopGamingConfig { get; }
    public Shop_gaming_data ShopGamingDataConfig { get; }
    public Skill SkillData { get; }
    public Skill_data SkillDataConfig { get; }
    public SkillStepUp SkillStepUpConfig { get; }
    public Tips TipsData { get; }
    public Data.Wave WaveData { get; }
    public WeaponCore WeaponCore { get; }
    public WeaponCore_data WeaponCore_data { get; }
    public WeaponCoreGroup WeaponCoreGroup { get; }
    public WeaponCoreTotalGrade WeaponCoreTotalGrade { get; }
    public WeaponLvParam_data WeaponLvParam_data { get; }

    private static T Load<T>(ITableSource source) where T : Table, new() => source.LoadGameData<T>(typeof(T).Name) ?? new T();

    private static Dictionary<int, List<T>> Group<T>(IEnumerable<T> rows, Func<T, int> key) =>
        rows.GroupBy(key).ToDictionary(group => group.Key, group => group.ToList());

    private static int ConditionType(float[] condition) => (int)condition.FirstOrDefault();

    /// <summary>A setting for the indexes. A missing one reads as empty, so that the content check can go on to report it.</summary>
    private GeneralConfigItem Setting(string key) => GeneralConfigData.Get(key) ?? new GeneralConfigItem { id = key };
}
