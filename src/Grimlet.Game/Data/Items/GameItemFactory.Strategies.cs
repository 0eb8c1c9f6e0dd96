/*
 * Builds the map from an item's showtype to the strategy that reads and changes the player's
 * amount of it. The factory's constructor calls CreateStrategies and keeps the result; grants,
 * payments and counts then find their strategy there. GetConfig refuses a kind that has no entry,
 * so a new kind of item must be registered here before it can be owned.
 */
using static Grimlet.Game.ItemTypeConstVal;

namespace Grimlet.Game;

// Which strategy serves which kind of item.
public sealed partial class GameItemFactory
{
    private static Dictionary<int, BaseItemStrategy> CreateStrategies(SystemMgr managers)
    {
        var attributes = managers.GetBaseAttrMgr();
        var weapons = managers.GetWeaponMgr();
        var misc = managers.GetMiscMgr();
        var map = new Dictionary<int, BaseItemStrategy>();

        Serve(new GoldItemStrategy(attributes), GOLD);
        Serve(new DiamondItemStrategy(attributes), DIAMOND);
        Serve(new HeartItemStrategy(attributes), HEART);
        Serve(new ExpItemStrategy(attributes), EXP);
        Serve(new EnergyItemStrategy(attributes), ENERGY);
        Serve(new VEXItemStrategy(attributes), VEX);
        Serve(new WeaponItemStrategy(weapons), BASE_MAIN_WEAPON);
        Serve(new SubWeaponItemStrategy(weapons), SUB_WEAPON);
        Serve(new PetItemStrategy(weapons), PET);
        Serve(new ChipItemStrategy(weapons), SUB_WEAPON_CHIP, PET_CHIP, WEAPON_CHIP);
        // This second instance works on the same chipMap as the one above, because the strategy
        // keeps no counts of its own.
        Serve(new ChipItemStrategy(weapons), GREENCHIP, BLUECHIP, PURPLECHIP, ORANGECHIP, COLORCHIP);
        Serve(new MiscItemStrategy(misc), MISC_ITEM);
        Serve(new PackageItemStrategy(misc), PACKAGE);
        Serve(new RandomPackageItemStrategy(misc), RANDOM_PACKAGE);
        Serve(new NpcAwardItemStrategy(managers.GetNpcMgr()), NPC_AWARD, PHOTO, BADGE);
        Serve(new NpcItemStrategy(managers.GetNpcMgr()), NPC);
        Serve(new SkinItemStrategy(misc), SKIN);
        Serve(new RescueItemStrategy(misc), RESCUE);
        Serve(new FireworksItemStrategy(misc), FIREWORKS);
        Serve(new GemItemStrategy(managers.GetGemMgr()), GemType);
        Serve(new RandomGemItemStrategy(misc), RANDOM_GEM);
        Serve(new WeaponCoreItemStrategy(managers.GetWeaponCoreMgr()), CORE_STONE, CORE);
        Serve(new RobotCoreItemStrategy(managers.GetRobotLotteryMgr()), RobotTicket, RobotChip);
        return map;

        // One strategy instance serves all the kinds passed with it, as with CORE_STONE and CORE.
        // Add throws on a key that is already present, so registering a kind twice stops the
        // factory from being built instead of silently replacing the first strategy.
        void Serve(BaseItemStrategy strategy, params ReadOnlySpan<int> kinds)
        {
            foreach (int kind in kinds)
                map.Add(kind, strategy);
        }
    }
}
