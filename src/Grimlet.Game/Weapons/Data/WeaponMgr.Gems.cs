namespace Grimlet.Game;

// Gems set into main guns. A gun holds at most one gem of a kind.
public partial class WeaponMgr
{
    private const int Sockets = 4;

    /// <summary>The gun's live map of gem ids by position.</summary>
    public OrderedDictionary<string, int> GetInlaidWpn(string wpnName) => m_Data.weaponMap.GetValueOrDefault(wpnName)?.InlaidGem ?? [];

    public int GetInlaidGemId(string wpnName, int pos) => GetInlaidWpn(wpnName).GetValueOrDefault(SaveKey.Of(pos));

    public List<int> GetInlaidGemList(string wpnName) => [.. GetInlaidWpn(wpnName).Values.Where(gemId => gemId > 0)];

    public bool CanInlaidGem(IReadOnlyDictionary<string, int> inlaidgems, int gemId) =>
        !HoldsKind(inlaidgems, Inventory.GetConfig(gemId).showtype) && Inventory.GetItem(gemId) >= 1;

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
        return !hasOneAsGood && IsOfUse(m_Data.curMainWeapon, gem.showtype);
    }

    public bool HasFreeSocket(string wpnName) => GetInlaidGemList(wpnName).Count < Math.Min(GetWeaponStep(wpnName), Sockets);

    /// <summary>Whether the bag holds a gem of a kind that a gun could take and has use for.</summary>
    public bool TakesKind(string wpnName, int gemType) =>
        Managers.GetGemMgr().GetGemCountByType(gemType) >= 1
        && HasFreeSocket(wpnName)
        && !HoldsKind(GetInlaidWpn(wpnName), gemType)
        && IsOfUse(wpnName, gemType);

    public bool HasGemFor(string wpnName) => Array.Exists(ItemTypeConstVal.GemType, kind => TakesKind(wpnName, kind));

    /// <summary>The other gun that holds most gems, if one has any.</summary>
    public ItemItem? OtherGunWithGems(string wpnName) =>
        MainGuns.Where(gun => gun.name != wpnName && GetInlaidGemList(gun.name).Count > 0).MaxBy(gun => GetInlaidGemList(gun.name).Count);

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

    private static bool HoldsKind(IReadOnlyDictionary<string, int> inlaidGems, int gemType) =>
        inlaidGems.Values.Any(inlaid => Tables.ItemData.Get(inlaid)?.showtype == gemType);

    /// <summary>Whether the player deals with a gun what a kind of gem feeds.</summary>
    private bool IsOfUse(string wpnName, int gemType) => gemType switch
    {
        ItemTypeConstVal.GEM8 or ItemTypeConstVal.GEM15 => HitsCritically(wpnName),
        ItemTypeConstVal.GEM17 or ItemTypeConstVal.GEM18 => SetsAlight(wpnName),
        _ => true,
    };

    private bool HitsCritically(string wpnName) =>
        Managers.GetSkillMgr().GetSkillLevel(GameConstVal.SExCrit) > 0
        || GetInlaidGemList(wpnName).Exists(id => Tables.ItemData[id].showtype == ItemTypeConstVal.GEM7);

    // The turrets of GEM10 throw flames.
    private bool SetsAlight(string wpnName) =>
        WeaponSkillConfig.SetsAlight(wpnName, GetWeaponStepMinZero(wpnName))
        || WeaponSkillConfig.SetsAlight(GetCurFightSubWeapon(), GetFightSecondWeaponStep(GetCurFightSubWeapon()))
        || HoldsKind(GetInlaidWpn(wpnName), ItemTypeConstVal.GEM10)
        || Survivors.GetBuffParam(nameof(BuffType.buff_critIgnition)) is [> 0, ..];
}
