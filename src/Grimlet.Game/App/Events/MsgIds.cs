namespace Grimlet.Game;

/// <summary>The events of the bus. Each summary says what the arguments mean.</summary>
public static partial class MsgIds
{
    /// <summary>Number of waves started so far (from 1), wave count.</summary>
    public static readonly MsgId<int, int> WaveStart = new(1002);

    /// <summary>Wave instance id, wave record id.</summary>
    public static readonly MsgId<int, int> WaveEnded = new(1003);

    /// <summary>Hero health, maximum health.</summary>
    public static readonly MsgId<float, float> MainRoleHpChange = new(1004);

    /// <summary>Gold gained in the fight.</summary>
    public static readonly MsgId<double> FightGainGold = new(1005);

    /// <summary>New gold amount.</summary>
    public static readonly MsgId<double> GoldChanged = new(1006);

    /// <summary>New diamond amount.</summary>
    public static readonly MsgId<double> DiamondChanged = new(1007);

    /// <summary>Monster instance id, health ratio.</summary>
    public static readonly MsgId<int, float> MonsterHpChanged = new(1009);

    /// <summary>Monster instance id, the monster's health-bar node.</summary>
    public static readonly MsgId<int, Node> AddMonsterHpUi = new(1010);

    /// <summary>Group text (such as "Carrier" or "Pet"), item name, duration in seconds.</summary>
    public static readonly MsgId<string, string, float> AddFightUICountItem = new(1011);

    /// <summary>Tip id.</summary>
    public static readonly MsgId<int> ShowGameTipsByID = new(1012);

    /// <summary>Text.</summary>
    public static readonly MsgId<string> ShowGameTipsByStr = new(1013);

    /// <summary>Tip id, parameter text.</summary>
    public static readonly MsgId<int, string> ShowGameTipsByIDAndParam = new(1014);

    /// <summary>Whole seconds of fight time elapsed, sent when it grows.</summary>
    public static readonly MsgId<int> TimeCoolDown = new(1015);

    public static readonly MsgId AllWaveEnded = new(1016);

    /// <summary>Prop id.</summary>
    public static readonly MsgId<int> ActiveProp = new(1017);

    /// <summary>Text, first-time flag.</summary>
    public static readonly MsgId<string, bool> FightUiTopTips = new(1018);

    /// <summary>Trigger id, node of what entered.</summary>
    public static readonly MsgId<int, Node> TriggerCollider = new(1019);

    /// <summary>Objective index.</summary>
    public static readonly MsgId<int> TaskModeBegin = new(1021);

    /// <summary>Objective index.</summary>
    public static readonly MsgId<int> TaskModeEnd = new(1022);

    /// <summary>Text id.</summary>
    public static readonly MsgId<int> ShowFightPlotByID = new(1023);

    /// <summary>Text.</summary>
    public static readonly MsgId<string> ShowFightPlotByStr = new(1024);

    /// <summary>Two texts.</summary>
    public static readonly MsgId<string, string> FightUiModeCountDownTips = new(1026);

    /// <summary>New energy.</summary>
    public static readonly MsgId<double> EnergyChanged = new(1027);

    /// <summary>New premium-currency amount.</summary>
    public static readonly MsgId<double> VEXChanged = new(1028);

    /// <summary>The texts "PlayerEnergyProp" and "PlayerEnergyProp", the energy buff's value / 100.</summary>
    public static readonly MsgId<string, string, float> UpdatePlayerEnergy = new(1029);

    /// <summary>Item id, amount, start position.</summary>
    public static readonly MsgId<int, double, Vector3> ShowRewardGetEffect = new(1030);

    /// <summary>
    /// Node, true to light a circle around it in the darkening screen effect (false to drop it), circle radius (the fight sends the hero
    /// with 355).
    /// </summary>
    public static readonly MsgId<Node, bool, int> FocusGameObject = new(1031);

    public static readonly MsgId UIFresh = new(1033);

    /// <summary>Node of the guided button.</summary>
    public static readonly MsgId<Node> AddGameGuideUi = new(1034);

    /// <summary>Node of the guided button.</summary>
    public static readonly MsgId<Node> rmGameGuideUi = new(1035);

    /// <summary>Tip id, vertical place of the text, two flags.</summary>
    public static readonly MsgId<int, float, bool, bool> AddGuidePlotUi = new(1036);

    public static readonly MsgId RmGuidePlotUi = new(1037);

    public static readonly MsgId ChangeScrollView4Guide = new(1038);

    /// <summary>Charge ratio 0 to 1, the second weapon's ItemItem.</summary>
    public static readonly MsgId<float, ItemItem> FreshGunPower = new(1039);

    public static readonly MsgId AfterAD = new(1040);

    /// <summary>Flag (true when a panel closes, false when one opens).</summary>
    public static readonly MsgId<bool> HideGameGuideAD = new(1041);

    /// <summary>Tab index.</summary>
    public static readonly MsgId<int> CommonUIIndexChange = new(1042);

    public static readonly MsgId ShowAni = new(1043);

    /// <summary>Tab index, parameter text.</summary>
    public static readonly MsgId<int, string> CommonUIIndexChange4Param = new(1044);

    /// <summary>Progress 0 to 1.</summary>
    public static readonly MsgId<float> FightUiProgress = new(1045);

    public static readonly MsgId DogeAdTimesChanged = new(1046);

    public static readonly MsgId EnergyAdTimesChanged = new(1047);

    /// <summary>Objective index.</summary>
    public static readonly MsgId<int> TaskModeCountDown = new(1050);

    public static readonly MsgId CheckGameGuide = new(1051);

    /// <summary>Camp task index, state.</summary>
    public static readonly MsgId<int, int> TaskStateChanged = new(1052);

    public static readonly MsgId WpnChipCountChanged = new(1053);

    /// <summary>Pet instance id, name, 1, name node.</summary>
    public static readonly MsgId<int, string, int, Node> AddPetName = new(1054);

    public static readonly MsgId Language = new(1055);

    /// <summary>New amount.</summary>
    public static readonly MsgId<double> RedHeardChanged = new(1056);

    public static readonly MsgId CampRedTips = new(1057);

    /// <summary>The crystal's node.</summary>
    public static readonly MsgId<Node> CrystalDestroy = new(1058);

    /// <summary>Crystal instance id, health-bar node, health ratio.</summary>
    public static readonly MsgId<int, Node, float> CrystalHp = new(1059);

    public static readonly MsgId AllCrystalDestroy = new(1060);

    public static readonly MsgId SkinChange = new(1061);

    public static readonly MsgId PassTypeChange = new(1062);

    public static readonly MsgId FreshSkillHP = new(1063);

    /// <summary>Total-health bar id.</summary>
    public static readonly MsgId<int> CampCreateTotalCrytalHpNode = new(1064);

    /// <summary>Total-health bar id, node, health ratio.</summary>
    public static readonly MsgId<int, Node, float> CampTotalCrytalHpChange = new(1065);

    /// <summary>Crystal instance id.</summary>
    public static readonly MsgId<int> CampCrytalUiHpCreate = new(1066);

    /// <summary>Crystal instance id or total-health bar id.</summary>
    public static readonly MsgId<int> CampCrytalUiHpDestroy = new(1067);

    /// <summary>Monster instance id, shown flag.</summary>
    public static readonly MsgId<int, bool> MonsterHpStateChange = new(1068);

    /// <summary>Experience, level.</summary>
    public static readonly MsgId<double, int> ExpChanged = new(1069);

    public static readonly MsgId ChallengeBossHp = new(1070);

    /// <summary>Mail id.</summary>
    public static readonly MsgId<int> MailStatusChange = new(1072);

    /// <summary>Weapon name.</summary>
    public static readonly MsgId<string> MainWpnLvUp = new(1073);

    /// <summary>Gift id.</summary>
    public static readonly MsgId<int> BuyWpnChipBag = new(1074);

    public static readonly MsgId BuyVEXCard = new(1075);

    public static readonly MsgId BuyADCard = new(1076);

    /// <summary>New amount.</summary>
    public static readonly MsgId<double> GemChipChanged = new(1077);

    /// <summary>The server's LeaderboardDownDTO.</summary>
    public static readonly MsgId<LeaderboardDownDTO> UpdateLeaderboardScore = new(1078);

    /// <summary>The server's LeaderboardDTO.</summary>
    public static readonly MsgId<LeaderboardDTO> GetLeaderboard = new(1079);

    /// <summary>New fast-fight level.</summary>
    public static readonly MsgId<int> FastFightChange = new(1080);

    /// <summary>Core group id, level.</summary>
    public static readonly MsgId<int, int> WeaponCoreLvUp = new(1081);

    /// <summary>Equipment slot index.</summary>
    public static readonly MsgId<int> WeaponCoreEquipChange = new(1082);

    /// <summary>Wave index.</summary>
    public static readonly MsgId<int> FightEvilOriginWaveUpdate = new(1084);

    /// <summary>Text, first-time flag.</summary>
    public static readonly MsgId<string, bool> ZhiBaFightUiTopTips = new(1085);

    /// <summary>Progress 0 to 1 (-1 hides the bar).</summary>
    public static readonly MsgId<float> FightUiRedProgress = new(1086);

    public static readonly MsgId ChallengeChapterReward = new(1087);

    /// <summary>List of ItemDTO, start position.</summary>
    public static readonly MsgId<List<ItemDTO>, Vector3> ShowRewardGetEffectDTO = new(1088);

    /// <summary>Skill id, seconds-left text, value.</summary>
    public static readonly MsgId<string, string, float> UpdatePlayerSkill = new(1089);

    public static readonly MsgId FreshDiamondOffer = new(1090);

    /// <summary>Id of the bought premium-currency offer record.</summary>
    public static readonly MsgId<int> DiamondOfferPayBuy = new(1091);

    /// <summary>
    /// Flag: false while a boss makes its entrance or the hero lies dead on the way to a boss, true when the entrance ends or the hero is
    /// revived.
    /// </summary>
    public static readonly MsgId<bool> ChangeShadeModeState = new(1092);

    public static readonly MsgId LotteryBuyBoxSucceed = new(1093);

    public static readonly MsgId WatchADSucceed = new(1094);

    public static readonly MsgId MoneyBagSucceed = new(1095);

    /// <summary>Count from the product id.</summary>
    public static readonly MsgId<int> RobotLotteryBuyKey = new(1096);

    /// <summary>Item id from the product id.</summary>
    public static readonly MsgId<int> BuyWeapon = new(1097);

    public static readonly MsgId MaxID = new(1098);

    public static readonly MsgId<int> RemoveMonsterHpUi = new(1998);
    public static readonly MsgId ItemChanged = new(1999);

    public static readonly MsgId ViewAdCallBack = new(2000);
}
