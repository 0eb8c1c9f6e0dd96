namespace Grimlet.Game;

/// <summary>The gems in the bag, by kind.</summary>
public class GemDTO
{
    public Dictionary<string, GemTypeDTO> UnInlaidGems = [];

    public GemTypeDTO GetGemTypeDTOByType(int showtype) => UnInlaidGems.GetOrAdd(showtype, _ => new GemTypeDTO());

    public GemTypeDTO GetGemTypeDTOByItemId(int itemId) => GetGemTypeDTOByType(Tables.ItemData[itemId].showtype);

    public double GetGemCount(int itemId) => GetGemTypeDTOByItemId(itemId).GetGemCount(itemId);

    public void AddGem(ItemDTO itemDTO) => GetGemTypeDTOByItemId(itemDTO.itemId).AddGem(itemDTO);
}

/// <summary>The amounts of one kind's gems by item id, in the order of the bag.</summary>
public class GemTypeDTO
{
    public Dictionary<string, double> UnInlaidGems = [];

    public double GetGemCount(int itemId) => UnInlaidGems.GetValueOrDefault(SaveKey.Of(itemId));

    public void AddGem(ItemDTO itemDTO) => UnInlaidGems[SaveKey.Of(itemDTO.itemId)] = GetGemCount(itemDTO.itemId) + itemDTO.num;
}
