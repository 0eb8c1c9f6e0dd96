namespace Grimlet.Game;

/// <summary>The save record of <see cref="WeaponGiftBagMgr"/>.</summary>
public sealed class WeaponGiftBgDTO
{
    /// <summary>Offers by main-weapon name.</summary>
    public Dictionary<string, WeaponGiftBagItemDTO> WeaponMap = [];

    /// <summary>1 once today's reminder was shown.</summary>
    public int TodayOpen;

    /// <summary>Time of the last reminder at login.</summary>
    public double LastLogin;

    /// <summary>Time of the last reminder after a lost fight.</summary>
    public double LastFail;

    /// <summary>A weapon's offers; the entry is made on first use.</summary>
    public WeaponGiftBagItemDTO GetGiftBagItemDTO(string wpnName)
    {
        WeaponMap.TryAdd(wpnName, new WeaponGiftBagItemDTO());
        return WeaponMap[wpnName];
    }

    public int GetState(string wpnName, int giftId) => WeaponMap.GetValueOrDefault(wpnName)?.GetState(giftId) ?? WeaponGiftBagState.None;

    public void SetState(string wpnName, int giftId, int state) => GetGiftBagItemDTO(wpnName).SetState(giftId, state);

    public double GetLeftTime(string weaponName) => GetGiftBagItemDTO(weaponName).GetLeftTime();
}
