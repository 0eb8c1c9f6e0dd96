namespace Grimlet.Game;

// Gems set into main guns. A gun holds at most one gem of a kind.
public partial class WeaponMgr
{
    private const int Sockets = 4;

    /// <summary>The gun's live map of gem ids by position.</summary>
    public OrderedDictionary<string, int> GetInlaidWpn(string wpnName) => m_Data.weaponMap.GetValueOrDefault(wpnName)?.InlaidGem ?? [];

    public int GetInlaidGemId(string wpnName, int pos) => GetInlaidWpn(wpnName).GetValueOrDefault(SaveKey.Of(pos));

    public List<int> GetInlaidGemList(string wpnName) => [.. GetInlaidWpn(wpnName).Values.Where(gemId => gemId > 0)];

    public bool CanInlaidGem(IReadOnlyDictionary<string, int> inlaidgems, int gemId)
    {
        int kind = KindOf(gemId);
        return !inlaidgems.Values.Any(inlaid => Tables.ItemData.Get(inlaid)?.showtype == kind) && Inventory.GetItem(gemId) >= 1;
    }

    /// <summary>
    /// Whether the equipped gun would gain by a gem on loan: it has none as good, of its own or lent already, and deals the critical hits or
    /// the fire that some gems feed.
    /// </summary>
    public bool WouldUseGem(int gemId)
    {
        var gem = Tables.ItemData[gemId];
        int lent = Passes.GetCurChallengeDTO()?.trialGem ?? 0;
        bool hasOneAsGood = GetInlaidGemList(m_Data.curMainWeapon).Append(lent).Select(Tables.ItemData.Get)
            .Any(own => own?.showtype == gem.showtype && own.lvParam >= gem.lvParam);
        return !hasOneAsGood && IsOfUse(gem.showtype);
    }

    /// <summary>The socket that holds a gem of a kind; -1 for none.</summary>
    public int SocketOfKind(string wpnName, int gemType) =>
        Enumerable.Range(0, Sockets)
            .FirstOrDefault(position => Tables.ItemData.Get(GetInlaidGemId(wpnName, position))?.showtype == gemType, -1);

    /// <summary>The socket where a gem does a gun good: that of a lesser gem of its kind, or else an empty one; -1 for none.</summary>
    public int SocketFor(string wpnName, int gemId)
    {
        int kind = KindOf(gemId);
        int rival = SocketOfKind(wpnName, kind);
        if (rival >= 0)
            return GemMgr.LevelOf(GetInlaidGemId(wpnName, rival)) < GemMgr.LevelOf(gemId) ? rival : -1;

        int open = Math.Clamp(GetWeaponStep(wpnName), 0, Sockets);
        return IsOfUse(kind) ? Enumerable.Range(0, open).FirstOrDefault(position => GetInlaidGemId(wpnName, position) <= 0, -1) : -1;
    }

    /// <summary>The same for the best gem of a kind that the player has or can merge.</summary>
    public int SocketForKind(string wpnName, int gemType) =>
        Managers.GetGemMgr().BestInReach(gemType) is > 0 and var gem ? SocketFor(wpnName, gem) : -1;

    public bool HasGemFor(string wpnName) => Array.Exists(ItemTypeConstVal.GemType, kind => SocketForKind(wpnName, kind) >= 0);

    public bool InlaidWpnGem(int position, string wpnName, int gemId)
    {
        if (!m_Data.weaponMap.TryGetValue(wpnName, out var gun))
            return false;
        if (!CanInlaidGem(gun.InlaidGem, gemId) || GetInlaidGemId(wpnName, position) > 0)
            return false;

        gun.InlaidGem[SaveKey.Of(position)] = gemId;
        Inventory.ReduceItem(new ItemDTO(gemId, 1, BehaviorTypeConstVal.OPT_GEM_INLAY));
        SaveData();
        return true;
    }

    public void UnInlaidWpn(int position, string wpnName)
    {
        int gemId = GetInlaidGemId(wpnName, position);
        if (gemId <= 0)
            return;

        Inventory.AddItem(new ItemDTO(gemId, 1, BehaviorTypeConstVal.OPT_GEM_INLAY));
        GetInlaidWpn(wpnName).Remove(SaveKey.Of(position));
        SaveData();
    }

    private static int KindOf(int gemId) => Inventory.GetConfig(gemId).showtype;

    /// <summary>Whether the equipped gun deals what a kind of gem feeds.</summary>
    private bool IsOfUse(int gemType) => gemType switch
    {
        ItemTypeConstVal.GEM8 or ItemTypeConstVal.GEM15 => HitsCritically(),
        ItemTypeConstVal.GEM17 or ItemTypeConstVal.GEM18 => SetsAlight(),
        _ => true,
    };

    private bool HitsCritically() =>
        Managers.GetSkillMgr().GetSkillLevel(GameConstVal.SExCrit) > 0
        || GetInlaidGemList(m_Data.curMainWeapon).Exists(id => Tables.ItemData[id].showtype == ItemTypeConstVal.GEM7);

    private bool SetsAlight() =>
        WeaponSkillConfig.SetsAlight(m_Data.curMainWeapon, GetWeaponStepMinZero(m_Data.curMainWeapon))
        || WeaponSkillConfig.SetsAlight(GetCurFightSubWeapon(), GetFightSecondWeaponStep(GetCurFightSubWeapon()))
        || Survivors.GetBuffParam(nameof(BuffType.buff_critIgnition)) is [> 0, ..];
}
