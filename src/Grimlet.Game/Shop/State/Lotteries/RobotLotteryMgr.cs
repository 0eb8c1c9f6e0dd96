using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>
/// The two robot slot machines. Chips won on a machine buy its robot once; from then on they feed a jackpot of premium currency.
/// </summary>
public sealed partial class RobotLotteryMgr : BaseDataMgr<RobotLotteryDTO>
{
    public const int BigPack = 10;

    private const string SaveFileName = "robotlotterydata";

    private static readonly RobotLotteryIndex[] s_machines = Enum.GetValues<RobotLotteryIndex>();

    private RobotMachineRules[] m_Rules = [];

    public RobotLotteryMgr() => OnInit();

    /// <summary>Bonus tickets of the ten-ticket pack.</summary>
    public int m_RobotLotteryExtraReward => GeneralSetting.Int(ROBOTLOTTERYEXTRAREWARD);

    /// <summary>The tickets that the store's pack of that size holds; the pack of ten comes with a bonus.</summary>
    public int TicketsInPack(int size) => size == BigPack ? size + m_RobotLotteryExtraReward : size;

    public override void OnInit()
    {
        Init(SaveFileName);
        FirstDataInit();
    }

    public void FirstDataInit()
    {
        m_Rules = Array.ConvertAll(s_machines, index => new RobotMachineRules(index));
        if (m_Data is null)
        {
            m_Data = new RobotLotteryDTO { m_LastResetTime = NowMills };
            ResetMachinesOfOtherRobots();
        }
    }

    public void AfterInit() => CheckResetData();

    /// <summary>Restarts a machine whose robot has changed, and the daily counts on a new day.</summary>
    public void CheckResetData()
    {
        ResetMachinesOfOtherRobots();
        if (!Today.HasTurnedSince(m_Data.m_LastResetTime))
            return;

        m_Data.m_LastResetTime = NowMills;
        foreach (var machine in m_Data.m_LotteryMap.Values)
            machine.m_TodayLotteryCount = 0;

        SaveData();
    }

    /// <summary>A machine's price, robot, reel symbols and odds.</summary>
    public RobotMachineRules GetRules(RobotLotteryIndex index) => m_Rules[(int)index];

    public RobotLotteryItem GetRobotLotteryItem(RobotLotteryIndex index) => m_Data.GetRobotLotteryItem(index);

    public ItemDTO? GetItem(int itemId) => m_Data.m_ItemDTOs.GetValueOrDefault(itemId.ToString());

    /// <summary>A reward's place on the machine's reels; 0 for one that is not on them.</summary>
    public int GetLotteryRewardItemIndex(RobotLotteryIndex index, int rewardId) => Math.Max(0, GetRules(index).Symbols.IndexOf(rewardId));

    public bool IsCanLottery(RobotLotteryIndex index) => GetRobotLotteryItem(index).m_TodayLotteryCount < GetRules(index).SpinsPerDay;

    public void AddLotteryCount(RobotLotteryIndex index)
    {
        var machine = GetRobotLotteryItem(index);
        machine.m_IsFirst = 1;
        machine.m_TodayLotteryCount++;
        machine.m_TotalLotteryCount++;
        SaveData();
    }

    /// <summary>Exchanges the machine's chips for its robot; the chips left over, or all if the robot is owned, seed the jackpot.</summary>
    public bool CashLotteryReward(RobotLotteryIndex index, out int residueChipCount)
    {
        residueChipCount = 0;
        var machine = GetRobotLotteryItem(index);
        var rules = GetRules(index);
        var catalogue = Tables.ItemData;
        if (machine.m_IsExchange == 1 || catalogue.Get(rules.RobotItemId) is not { } robot || catalogue.Get(rules.ChipItemId) is null)
            return false;

        int chips = ChipsHeld(rules);
        bool owned = Weapons.GetWeaponOpenState(robot);
        int price = owned ? 0 : rules.ChipsForRobot;
        if (chips < price)
            return false;

        Inventory.ReduceItem(new ItemDTO(rules.ChipItemId, chips, BehaviorTypeConstVal.CASHLOTTERYROBOTREWARD));
        residueChipCount = chips - price;
        machine.m_DiamondCount = rules.JackpotStart + residueChipCount * rules.JackpotPerChip;
        machine.m_IsExchange = 1;
        if (!owned)
            Weapons.SetWeaponOpenState(robot.name, WeaponStateConstVal.NEW);

        SaveData();
        return true;
    }

    /// <summary>Whether the entry shows its red dot, which comes back at the first check of each day.</summary>
    public bool CheckIsRed()
    {
        if (Today.HasTurnedSince(m_Data.m_RedTime))
        {
            m_Data.m_ShowRed = 0;
            m_Data.m_RedTime = NowMills;
            SaveData();
        }

        return m_Data.m_ShowRed != 1;
    }

    public void CancelRed()
    {
        m_Data.m_ShowRed = 1;
        SaveData();
    }

    private static int ChipsHeld(RobotMachineRules rules) => (int)Inventory.GetItem(rules.ChipItemId);

    private void ResetMachinesOfOtherRobots()
    {
        foreach (var index in s_machines.Where(index => GetRobotLotteryItem(index).m_RobotId != GetRules(index).RobotItemId))
        {
            m_Data.ResetRobotLotteryData(index, GetRules(index).RobotItemId);
            SaveData();
        }
    }
}
