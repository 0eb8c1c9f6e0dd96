namespace Grimlet.Game;

// Gems set into main guns. A gun holds at most one gem of a kind.
public partial class WeaponMgr
{
    /// <summary>The gun's live map of gem ids by position.</summary>
    public OrderedDictionary<string, int> GetInlaidWpn(string wpnName) => m_Data.weaponMap.GetValueOrDefault(wpnName)?.InlaidGem ?? [];

    public int GetInlaidGemId(string wpnName, int pos) => GetInlaidWpn(wpnName).GetValueOrDefault(SaveKey.Of(pos));

    public List<int> GetInlaidGemList(string wpnName) => [.. GetInlaidWpn(wpnName).Values.Where(gemId => gemId > 0)];

    public bool CanInlaidGem(IReadOnlyDictionary<string, int> inlaidgems, int gemId) =>
        !HoldsKind(inlaidgems, gemId) && Inventory.GetItem(gemId) >= 1;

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
        return !hasOneAsGood && gem.showtype switch
        {
            ItemTypeConstVal.GEM8 or ItemTypeConstVal.GEM15 => HitsCritically(),
            ItemTypeConstVal.GEM17 or ItemTypeConstVal.GEM18 => SetsAlight(),
            _ => true,
        };
    }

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

    private static bool HoldsKind(IReadOnlyDictionary<string, int> inlaidGems, int gemId)
    {
        int kind = Inventory.GetConfig(gemId).showtype;
        return inlaidGems.Values.Any(inlaid => Tables.ItemData.Get(inlaid)?.showtype == kind);
    }

    /// <summary>Gems go along with a change of gun. One whose socket is closed or taken there, or whose kind is set already, stays behind.</summary>
    private void MoveGems(string from, string to)
    {
        var (gems, sockets) = (GetInlaidWpn(from), Record(to).InlaidGem);
        var moving = gems.Where(gem => gem.Value > 0 && SaveKey.ToId(gem.Key) < GetWeaponStep(to)
            && sockets.GetValueOrDefault(gem.Key) <= 0 && !HoldsKind(sockets, gem.Value)).ToList();
        foreach (var (position, gemId) in moving)
        {
            sockets[position] = gemId;
            gems.Remove(position);
        }
    }

    private bool HitsCritically() =>
        Managers.GetSkillMgr().GetSkillLevel(GameConstVal.SExCrit) > 0
        || GetInlaidGemList(m_Data.curMainWeapon).Exists(id => Tables.ItemData[id].showtype == ItemTypeConstVal.GEM7);

    private bool SetsAlight() =>
        WeaponSkillConfig.SetsAlight(m_Data.curMainWeapon, GetWeaponStepMinZero(m_Data.curMainWeapon))
        || WeaponSkillConfig.SetsAlight(GetCurFightSubWeapon(), GetFightSecondWeaponStep(GetCurFightSubWeapon()))
        || Survivors.GetBuffParam(nameof(BuffType.buff_critIgnition)) is [> 0, ..];
}
