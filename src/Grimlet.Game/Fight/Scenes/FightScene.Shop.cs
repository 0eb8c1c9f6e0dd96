namespace Grimlet.Game;

// What this fight's shop offers, and what was bought.
public partial class FightScene
{
    private const int RescueOfferIndex = 5;

    private readonly List<ShopGamingInfo> m_ShopGamingInfos = [];
    private readonly List<ShopGamingInfo> m_SkillShopUseInfos = [];

    public List<ShopGamingInfo> GetShopGamingInfo() => m_ShopGamingInfos;

    /// <summary>The offers, and each call of the rescue team.</summary>
    public List<ShopGamingInfo> GetSkillUseInfo() => m_SkillShopUseInfos;

    public void AddSkillShopRescueInfo(double cost) =>
        m_SkillShopUseInfos.Add(new ShopGamingInfo { Index = RescueOfferIndex, UseTimes = 1, SkillName = "Rescue", Cost = cost });

    /// <summary>Draws one offer for each slot of the shop.</summary>
    protected void GenerateShopGamingInfos()
    {
        foreach (var slot in Tables.ShopGamingConfig.items)
        {
            var goods = Tables.ShopGamingDataConfig[Rng.Pick(slot.skillIds)];
            var offer = new ShopGamingInfo
            {
                GamingDataItem = goods,
                Index = m_ShopGamingInfos.Count + 1,
                Cost = goods.buffCost is [_, var price] ? price : 0,
                SkillName = goods.skillId,
            };
            m_ShopGamingInfos.Add(offer);
            m_SkillShopUseInfos.Add(offer);
        }
    }
}
