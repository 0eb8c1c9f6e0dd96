namespace Grimlet.Game;

/// <summary>The account, the count of uploads, and every other manager's record as of the last upload.</summary>
public sealed class RemoteSaveDTO
{
    public const long NoAccount = -1;

    public string? token;
    public long index;
    public double saveTime;

    /// <summary>0 while an upload is pending.</summary>
    public double receiveTime;

    public long accountId = NoAccount;
    public AttrDTO? attr;
    public CampDropDTO? campDrop;
    public MiscDTO? misc;
    public NewbieGuideDTO? newbieGuide;
    public NpcDTO? npc;
    public NPCBhvrDTO? npcBhvr;
    public PassDTO? pass;
    public Dictionary<string, QuestDTO>? questMap;
    public SkillDTO? skill;
    public WeaponDTO? weapon;
    public CampGuidDTO? campGuid;
    public WeaponGiftBgDTO? weaponGiftBg;
    public GemDTO? gemDTO;
    public WeaponCoreDTO? weaponCoreDTO;
    public EvilOriginDTO? evilOriginDTO;
    public SaleActivityDTO? saleActivityDTO;
    public LotteryDTO? lotteryDTO;
    public ADDTO? adDTO;
    public RobotLotteryDTO? robotLotteryDTO;
    public SevenDaysRewardDTO? sevenDaysRewardDTO;
    public WinterSaleDTO? winterSaleDTO;

    /// <summary>The save files of which this device had no copy left. They wait for the server's, which is not replaced meanwhile.</summary>
    public List<string> lostFiles = [];

    /// <summary>The copy of a record. There is one of each type.</summary>
    public T? PartOf<T>() where T : class =>
        (T?)typeof(RemoteSaveDTO).GetFields().Single(field => field.FieldType == typeof(T)).GetValue(this);
}

/// <summary>The content of a save upload and of its reply.</summary>
public sealed class RoleDTO
{
    public long accountId;
    public RemoteSaveDTO? other;
}
