namespace Grimlet.Game;

// The pet slots and the pets' own level cap.
public partial class WeaponMgr
{
    public string GetCurPet() => m_Data.curPet;

    public int GetCurPetId() => IdOf(m_Data.curPet);

    /// <summary>A copy of the slots; an empty name is a free one.</summary>
    public List<string> GetCurEquipPet() => [.. m_Data.curEquipPet];

    public bool IsEquipedPet(string petName) => m_Data.curEquipPet.Contains(petName);

    public int GetMaxEquipPetCount() => m_Data.GetMaxEquipPetCount();

    public void SetMaxEquipPetCount(int maxEquipCount)
    {
        if (maxEquipCount != GetMaxEquipPetCount())
            SaveIfChanged(ref m_Data.MaxEquipPetCount, Math.Max(1, maxEquipCount));
    }

    /// <summary>A single slot is simply swapped; with more, the player frees one first.</summary>
    public bool CanEquipedPetByUi()
    {
        int slots = GetMaxEquipPetCount();
        return slots == 1 || m_Data.curEquipPet.Count(pet => !string.IsNullOrEmpty(pet)) < slots;
    }

    /// <summary>Takes a new slot, else a free one, else the first pet's.</summary>
    public bool EquipPet(string? weaponName)
    {
        if (weaponName == null || IsEquipedPet(weaponName))
            return false;

        var slots = m_Data.curEquipPet;
        if (slots.Count < GetMaxEquipPetCount())
            slots.Add(weaponName);
        else
            slots[Math.Max(0, slots.FindIndex(string.IsNullOrEmpty))] = weaponName;
        SaveData();
        return true;
    }

    public bool UnEquipPet(string? weaponName)
    {
        if (weaponName == null || !m_Data.curEquipPet.Remove(weaponName))
            return false;

        SaveData();
        return true;
    }

    public bool LevelUpPet(string weaponName) => GetWeaponLevel(weaponName) < ItemOf(weaponName).morelv && LevelUp(weaponName);

    public bool CanUpdatePet(ItemItem itemConfig) => CanUpdateWeapon(itemConfig) && GetWeaponLevel(itemConfig.name) < itemConfig.morelv;

    private void RepairPetSlots()
    {
        if (!IsOwned(m_Data.curPet))
        {
            m_Data.curPet = "";
        }
        else if (m_Data.curEquipPet.Count == 0)
        {
            m_Data.curEquipPet.Add(m_Data.curPet);
            m_Data.curPet = "";
        }

        m_Data.curEquipPet = m_Data.curEquipPet.ConvertAll(pet => IsOwned(pet) ? pet : "");
        int slots = GetMaxEquipPetCount();
        if (slots >= m_Data.curEquipPet.Count)
            return;

        m_Data.SetMaxEquipPetCount(Math.Max(1, slots));
        m_Data.curEquipPet.Clear();
    }
}
