/*
 * Turns broadcasts about received rewards into icons that fly to the top bar, and keeps the bar's
 * counters in step with them. ShowRewardEffect adds the new icons to a count per item, holds that
 * item's counter and clones the sample icon; each clone runs its own flight and reports back
 * through EndOne. The landing that brings the count to zero releases the counter. InitOnceInfo has
 * to fill the dictionary first, as its keys decide what may fly.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game;

/// <summary>The lasting layer on which reward icons scatter and fly to the top bar.</summary>
public sealed class RewardEffectUi : BaseUi
{
    private const float InnerScatter = 0.2f;
    private const string PlainItemSound = "Ui/Pop";

    private static readonly int[] s_flyingItems =
    [
        GOLD, DIAMOND, VEX, ENERGY, RED_HEART, GEM_CHIP, .. CAMP_DROP_RES_UI.Keys, .. CAMP_SOURCES, .. MISC, .. PACHAGE,
    ];

    /// <summary>How many icons of each item are in the air; an item that is not a key never flies.</summary>
    private readonly Dictionary<int, int> m_IdEffectCountDic = [];

    [Bind] private RewardEffectUi_RewardItem RewardItem = null!;

    /// <summary>
    /// Answers from the tables alone, so it needs no instance; what InitOnceInfo registers has to
    /// be kept in line with it.
    /// </summary>
    public static bool CanFly(int itemId) =>
        Array.IndexOf(s_flyingItems, itemId) >= 0 || ItemTypeConstVal.GemTypeMap.Contains(Tables.ItemData[itemId].showtype);

    public void ShowRewardEffect(int itemId, double count, Vector3 startPos)
    {
        if (!m_IdEffectCountDic.TryGetValue(itemId, out int inAir)
            || Tables.ItemData.Get(itemId) is not { } item || RewardFlight.TopBar is not { } bar)
        {
            return;
        }

        int most = GeneralSetting.Int(GeneralConfigConstVal.REWARD_EFFECT_NUM);
        // A closed layer sends nothing, and a count above the limit or below zero sends the limit.
        // With a limit of 10, a count of 3 gives 3 icons, 250 and -1 give 10, and 0.5 is cut to 0.
        int icons = !IsOpen ? 0 : count > most || count < 0 ? most : (int)count;
        m_IdEffectCountDic[itemId] = inAir + icons;

        // With nothing in the air, nothing would ever release the counter.
        bar.UnLockById(itemId, endLock: inAir + icons == 0, playDT: false);

        if (icons > 0)
            PlaySound(itemId);

        // A lone icon does not scatter. Several spread over a ring: a radius of 100 puts them 20
        // to 100 from the start.
        float radius = icons == 1 ? 0f : GeneralSetting.Float(GeneralConfigConstVal.REWARD_EFFECT_RADIUS);
        for (int i = 0; i < icons; i++)
        {
            var scatter = Maths.Direction(Rng.Cosmetic.Range(0f, 360f)) * Rng.Cosmetic.Range(InnerScatter * radius, radius);
            RewardItem.Node.Clone(RewardItem.Node.Parent).Require<RewardEffectUi_RewardItem>()
                .Init(item, startPos + scatter.WithZ(), startPos, this, bar);
        }
    }

    public void ShowRewardEffectItemDTO(List<ItemDTO> itemDtos, Vector3 startPos)
    {
        // One item without a key sends the whole list to the popup, so a list is never half flown.
        if (itemDtos.Exists(item => !m_IdEffectCountDic.ContainsKey(item.itemId)))
            Panels.OpenPanel(Wndid.CommonGetItemUI, itemDtos.ToList());
        else
            itemDtos.ForEach(item => ShowRewardEffect(item.itemId, item.num, startPos));
    }

    public bool IsAnyFlying => m_IdEffectCountDic.Values.Any(static inAir => inAir > 0);

    public bool IsFlying(int itemId) => m_IdEffectCountDic.GetValueOrDefault(itemId) > 0;

    /// <summary>Counts one landing; true when no icon of the item is left in the air.</summary>
    public bool EndOne(int itemId) => m_IdEffectCountDic.GetValueOrDefault(itemId) == 0 || --m_IdEffectCountDic[itemId] == 0;

    public override void Recycle()
    {
        // Ending the flights early takes the same path as a landing, which brings the counts down
        // and releases held counters.
        foreach (var icon in Node.GetAllInChildren<RewardEffectUi_RewardItem>())
            icon.OnCompleteOne();
        base.Recycle();
    }

    private static void PlaySound(int itemId)
    {
        if (itemId is GOLD or VEX)
            Global.gApp.gAudioSource.PlayReardClip(itemId);
        else
            Global.gApp.gAudioSource.PlayOneShot(PlainItemSound);
    }

    protected override void InitOnceInfo()
    {
        var gems = ItemTypeConstVal.GemType.SelectMany(kind => Tables.ItemTypeMapData.GetValueOrDefault(kind) ?? []).Select(gem => gem.id);
        foreach (int itemId in s_flyingItems.Concat(gems))
            m_IdEffectCountDic[itemId] = 0;

        Listeners.Add(MsgIds.ShowRewardGetEffect, ShowRewardEffect);
        Listeners.Add(MsgIds.ShowRewardGetEffectDTO, ShowRewardEffectItemDTO);
        Events.MarkAsPermanent(MsgIds.ShowRewardGetEffect.Id);
        Events.MarkAsPermanent(MsgIds.ShowRewardGetEffectDTO.Id);
    }
}
