namespace Grimlet.Game;

/// <summary>Monsters killed: [type, monster id or 0, kills].</summary>
public sealed class KillZoombieFilter : BaseFilter;

/// <summary>Videos watched.</summary>
public sealed class WatchAdFilter : BaseFilter;

/// <summary>Starts of the game.</summary>
public sealed class TempContinuousLoginFilter : BaseFilter;

/// <summary>Amount received: [type, item id, amount]. What the story brings comes only once, so it counts although it is there already.</summary>
public sealed class GetItemFilter : BaseFilter
{
    public override double GetDefault(float[] condition)
    {
        var item = Tables.ItemData.Get((int)condition[1]);
        return item?.showtype switch
        {
            // Pip lives in the camp long before he gets lost, and is to be brought home.
            ItemTypeConstVal.NPC when item.id == SpecialItemIdConstVal.NPC_BOY => Passes.BoyIsRescued ? 1 : 0,
            ItemTypeConstVal.NPC when Tables.CampNpcConfig.Get(item.name)?.notFresh != 1 => 0,
            ItemTypeConstVal.NPC or ItemTypeConstVal.PHOTO or ItemTypeConstVal.RESCUE => Inventory.GetItem(item.id),
            _ => 0,
        };
    }
}

/// <summary>Amount received: [type, item kind, amount].</summary>
public sealed class GetItemByTypeFilter : BaseFilter;

/// <summary>Fights won: [type, pass kind or 0, wins].</summary>
public sealed class TempTypePassFilter : BaseFilter;

/// <summary>Weapon levels gained: [type, item kind, weapon id or 0, levels].</summary>
public sealed class TempUpgradeTypeIdTimesFilter : BaseFilter;

/// <summary>Weapon step-ups: [type, item kind, weapon id or 0, step-ups].</summary>
public sealed class TempUpstepTypeIdTimesFilter : BaseFilter;

/// <summary>Talent upgrades bought.</summary>
public sealed class TempSkillUpgradeFilter : BaseFilter;

/// <summary>Quests taken: [type, quest type, quests]. It also sums the amounts bought in the store.</summary>
public sealed class TempFinishQuestByTypeFilter : BaseFilter;
