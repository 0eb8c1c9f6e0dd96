using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>The new-gun lottery: a fixed number of draws from eight prizes, a hidden reward, and trials of its gun.</summary>
public sealed class LotteryMgr : BaseDataMgr<LotteryDTO>
{
    public const int BoxCount = 8;

    private const string SaveFileName = "lotterydata";
    private const int FirstTrialPass = 12;

    private DateWindow m_Window;

    /// <summary>An accepted trial leads to the lottery's screen after the fight.</summary>
    private bool m_IsOpenLottery;

    public LotteryMgr() => OnInit();

    public double m_ActivityStartTime => m_Window.Start;

    public double m_ActivityEndTime => m_Window.End;

    public int m_MaxLotteryCount => Tables.Lottery_data.items.Length;

    /// <summary>A paid draw is waiting: the lottery's screen makes it instead of selling another.</summary>
    public bool HasOwedDraw => m_Data.m_OwedDraws > 0 && DrawsRemain;

    /// <summary>The next draw's row; none when all have been made.</summary>
    public Lottery_dataItem? NextRound => Tables.Lottery_data.Get(m_Data.m_LotteryCount + 1);

    /// <summary>Whether the next draw is free or has been paid.</summary>
    public bool NextIsPaidFor => HasOwedDraw || NextRound?.lotteryPrice == 0;

    /// <summary>Whether a draw or the hidden extra reward is still to come.</summary>
    public bool HasPrizesLeft => DrawsRemain || IsHideReward();

    private bool DrawsRemain => m_Data.m_LotteryCount < m_MaxLotteryCount;

    public override void OnInit()
    {
        Init(SaveFileName);
        FirstDataInit();
    }

    public void FirstDataInit()
    {
        m_Data ??= new LotteryDTO();
        m_Window = DateWindow.FromSetting(LOTTERY_END_DAY);
    }

    public void AfterInit() => CheckResetData(0);

    /// <summary>Starts afresh for a new event, or else finds a box for every prize that lacks one. A time of 0 means now.</summary>
    public void CheckResetData(double curTime)
    {
        curTime = OrNow(curTime);
        if (curTime > m_Window.End)
            return;

        if (m_Window.Includes(m_Data.m_JoinTime))
        {
            OpenBoxesOfUnpickedPrizes();
            return;
        }

        m_IsOpenLottery = false;
        SetData(new LotteryDTO { m_JoinTime = curTime, m_OwedDraws = m_Data.m_OwedDraws, m_RedPromptTime = m_Data.m_RedPromptTime });
    }

    public bool IsOpenIndex(int index) => m_Data.m_OpenIndex.Contains(index);

    public bool IsAcquireId(int id) => m_Data.m_AcquireRecord.Contains(id);

    public void AddOwedDraw()
    {
        m_Data.m_OwedDraws++;
        SaveData();
    }

    /// <summary>Counts a draw, which settles one that was owed, and records the prize it won.</summary>
    public void AddRecordId(int id)
    {
        m_Data.m_LotteryCount++;
        m_Data.m_OwedDraws = Math.Max(0, m_Data.m_OwedDraws - 1);
        m_Data.m_AcquireRecord.Add(id);
        SaveData();
    }

    /// <summary>Records the box, 1 to 8, that the player opened.</summary>
    public void AddRecordIndex(int index)
    {
        m_Data.m_OpenIndex.Add(index);
        SaveData();
    }

    public bool CheckIsOpen() => m_Window.Includes(NowMills);

    public bool CheckIsRed() =>
        IsHideReward() || (CheckIsOpen() && DrawsRemain && Today.HasTurnedSince(m_Data.m_RedPromptTime));

    /// <summary>Whether the hidden extra reward is due.</summary>
    public bool IsHideReward() => m_Data.m_HideReward != 1 && !DrawsRemain && CheckIsOpen();

    public void UpdateHideReward()
    {
        m_Data.m_HideReward = 1;
        SaveData();
    }

    /// <summary>The hidden extra reward, as a flat list of item ids and counts.</summary>
    public int[] GetHideRewards() => GeneralSetting.Ints(LOTTERY_EXTRA_BOX);

    public void ShowHideReward()
    {
        if (IsHideReward())
            Panels.OpenPanel(Wndid.ExtraBox_UI);
    }

    public string GetWeaponTrial() => GeneralSetting.Text(LOTTERY_WEAPON_TRIAL_NAME);

    /// <summary>Now and then offers the gun for a trial before a fight. When it does, the popup starts the fight by the callback.</summary>
    public bool IsWeaponTrial(Action clickCallBack)
    {
        if (!IsTrialDue())
            return false;

        Panels.OpenPanel(Wndid.NewGunTrial, clickCallBack);
        return true;
    }

    /// <summary>Records that the player accepted the trial.</summary>
    public void UpdateWeaponTrialData()
    {
        m_Data.m_WeaponTrialTime = NowMills;
        m_IsOpenLottery = true;
        SaveData();
    }

    /// <summary>Opens the lottery's screen, once, after an accepted trial.</summary>
    public void ShowLotteryUi()
    {
        if (!m_IsOpenLottery)
            return;

        m_IsOpenLottery = false;
        Panels.OpenPanel(Wndid.LotteryUI);
    }

    private bool IsTrialDue()
    {
        int[] trial = GeneralSetting.Ints(LOTTERY_WEAPON_TRIAL_INFO);
        (int daysBetween, int chance) = (trial[0], trial[1]);
        return !Managers.GetWinterSaleMgr().IsWeaponTrial()
            && Passes.GetPassSerial() >= FirstTrialPass
            && Weapons.GetWeaponOpenState(GetWeaponTrial()) <= WeaponStateConstVal.NONE
            && Rng.Range(1, 100) <= chance
            && CheckIsOpen()
            && DateTimeUtil.SubDays(NowMills, m_Data.m_WeaponTrialTime) >= daysBetween;
    }

    /// <summary>A prize has no box when the game ended between the draw and the pick.</summary>
    private void OpenBoxesOfUnpickedPrizes()
    {
        var closed = Enumerable.Range(1, BoxCount).Except(m_Data.m_OpenIndex).ToList();
        while (m_Data.m_OpenIndex.Count < m_Data.m_AcquireRecord.Count && closed.Count > 0)
        {
            int box = Rng.Pick(closed);
            closed.Remove(box);
            AddRecordIndex(box);
        }
    }
}
