using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// The two leaderboards of the dominate stage. No server takes part: each rival climbs in a straight line to a wave drawn at the start.
public sealed partial class EvilOriginMgr
{
    private const int TipGroupMailTitle = 10801;
    private const int TipGroupMailText = 10802;
    private const int TipGlobalMailTitle = 10803;
    private const int TipGlobalMailText = 10804;
    private const int MailLifeDays = 30;

    public List<EvilLeaderboardItemDTO> GroupLeaderboard { get => m_Data.m_Group; set => Store(ref m_Data.m_Group, value); }

    public List<EvilLeaderboardItemDTO> GlobalLeaderboard { get => m_Data.m_Global; set => Store(ref m_Data.m_Global, value); }

    /// <summary>Fills the global board when it is empty, and otherwise moves its rivals on to now.</summary>
    public void CheckGlobal()
    {
        if (m_Data.m_Global.Count > 0)
        {
            Advance(m_Data.m_Global);
            return;
        }

        foreach (var band in Tables.EvilOriginFakePlayerGlobalCfg.items.Where(band => band.dataStack > 0))
        {
            int rows = band.number / band.dataStack;
            m_Data.m_Global.AddRange(DrawRivals(rows, band.waveRange, band.initialWaveRatio, band.weaponShow, band.dataStack));
        }

        SaveData();
    }

    /// <summary>Fills the group board, to suit the player's best weapon, when it is empty; otherwise moves its rivals on to now.</summary>
    public void CheckGroup()
    {
        if (m_Data.m_Group.Count > 0)
        {
            Advance(m_Data.m_Group);
        }
        else if (Weapons.GetMaxWeaponDTO() is not { } best)
        {
            Log.Error("maxWeapon is null");
        }
        else if (Tables.EvilOriginFakePlayerGroupCfg.Get(best.level) is not { } group)
        {
            Log.Error($"evilOriginFakePlayerGroupItem is null when maxWeapon.level = {best.level}");
        }
        else
        {
            int[] leadersWeapons = GeneralSetting.Ints(EVIL_WEAPON_SHOW_HEAD);
            int[] othersWeapons = GeneralSetting.Ints(EVIL_WEAPON_SHOW_TAIL);
            GroupLeaderboard =
            [
                .. DrawRivals(group.number1, group.waveRange1, group.initialWaveRatio1, leadersWeapons, players: 1),
                .. DrawRivals(group.number2, group.waveRange2, group.initialWaveRatio2, othersWeapons, players: 1),
            ];
        }
    }

    /// <summary>A row for the player, which is never stored.</summary>
    public EvilLeaderboardItemDTO GetSelf() => new()
    {
        name = Managers.GetBaseAttrMgr().ShownName,
        wave = m_Data.m_EvilOriginWave,
        weapon = Weapons.GetMaxWeaponDTO() is { } best ? Tables.GetItemDataByName(best.id)?.id ?? 0 : 0,
    };

    /// <summary>A board with the player's own row in it, best first. The player wins a tie, and of two namesakes one takes another name.</summary>
    public List<EvilLeaderboardItemDTO> GetStandings(bool isGroup)
    {
        var self = GetSelf();
        var taken = new HashSet<string> { self.name };
        foreach (var rival in Board(isGroup))
        {
            while (!taken.Add(rival.name))
            {
                rival.name = Tables.GetRandomNameAll();
                SaveData();
            }
        }

        return [.. Board(isGroup).Prepend(self).Order(new EvilLeaderboardItemComparer())];
    }

    public int GetMyRank(bool isGroup) => 1 + Board(isGroup).Where(rival => rival.wave > m_Data.m_EvilOriginWave).Sum(rival => rival.num);

    /// <summary>Mails the reward for the player's rank on one board; title and content are tip ids.</summary>
    public void SendMail(bool group, int title, int content)
    {
        if (Board(group).Count == 0)
            return;

        int rank = GetMyRank(group);
        var ranges = group ? Tables.GroupRankReward : Tables.GlobalRankReward;
        if (ranges.FirstOrDefault(range => range.Holds(rank)) is not { } earned)
        {
            Log.Info("myRankReward is null");
            return;
        }

        double now = NowMills;
        Misc.AddClientMail(new MailDTO
        {
            title = title.ToString(),
            content = $"{content}{GameConstVal.ParamMail}{rank}",
            sendTime = DateTimeUtil.DeviceMills,
            loseTime = now + MailLifeDays * DateTimeUtil.m_Day_Mills,
            state = MailConstVal.STATE_UNREAD,
            items = GameJson.ToJson(Inventory.DealItems(earned.reward, BehaviorTypeConstVal.OPT_MAIL) ?? []),
        });
    }

    private static IEnumerable<EvilLeaderboardItemDTO> DrawRivals(int rows, int[] finalWaves, float[] headStart, int[] weapons, int players)
    {
        for (int row = 0; row < rows; row++)
        {
            int finalWave = Rng.Range(finalWaves[0], finalWaves[1] + 1);
            int firstWave = (int)MathF.Ceiling(Rng.Range(headStart[0], headStart[1]) * finalWave);
            yield return new EvilLeaderboardItemDTO
            {
                max = finalWave,
                init = firstWave,
                wave = firstWave,
                weapon = Rng.Pick(weapons),
                name = Tables.GetRandomNameAll(),
                num = players,
            };
        }
    }

    private List<EvilLeaderboardItemDTO> Board(bool isGroup) => isGroup ? m_Data.m_Group : m_Data.m_Global;

    /// <summary>Mails what the player's ranks have earned.</summary>
    private void PayEndedRound()
    {
        if (m_Data.m_Stage != DominateStage)
            return;

        SendMail(group: true, TipGroupMailTitle, TipGroupMailText);
        SendMail(group: false, TipGlobalMailTitle, TipGlobalMailText);
    }

    private void Advance(List<EvilLeaderboardItemDTO> board)
    {
        double progress = Math.Clamp((NowMills - m_ActivitySwitchTime) / (m_ActivityEndTime - m_ActivitySwitchTime), 0, 1);
        bool moved = false;
        foreach (var rival in board)
        {
            int wave = (int)Math.Ceiling(rival.init + (rival.max - rival.init) * progress);
            moved |= wave != rival.wave;
            rival.wave = wave;
        }

        if (moved)
            SaveData();
    }
}
