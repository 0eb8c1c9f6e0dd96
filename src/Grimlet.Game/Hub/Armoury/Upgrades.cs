namespace Grimlet.Game;

/// <summary>What all the upgrade screens do alike: refusing, refunding and celebrating.</summary>
public static class Upgrades
{
    private const float LevelUpEffectLife = 3f;
    private const float LevelUpSeconds = 0.8f;
    private const string RefundMark = "MakeUp4Fail";
    private const string LevelUpSound = "Pickups/PowerUp";
    private const string FanfareSound = "Jingles/LevelUp";

    /// <summary>Pays, or says what the player is short of.</summary>
    public static bool Pay(ItemDTO price)
    {
        if (Inventory.ReduceItem(price))
            return true;

        FloatingTip.ShowShortOf(price.itemId);
        return false;
    }

    /// <summary>Gives back a price that bought nothing.</summary>
    public static void Refund(ItemDTO paid, string weaponName) =>
        Inventory.AddItem(new ItemDTO(paid.itemId, paid.num, paid.type) { paramStr1 = weaponName, paramStr2 = RefundMark });

    /// <summary>A price from a table's [item id, amount] pair.</summary>
    public static ItemDTO Price(double[] pair, int reason) => new((int)pair[0], pair[1], reason);

    public static void PlayLevelUp(Node under, string effect = EffectConstVal.WEAPON_LEVEL_IP)
    {
        // Under a held button the bursts would pile up into a white blot.
        under.GetInChildren<DelayDestroy>()?.Node.Destroy();
        UiTools.GetEffect(Tables.EffectData[effect].path, under).GetOrAdd<DelayDestroy>().SetLiveTime(LevelUpEffectLife);
        Global.gApp.gAudioSource.PlayOneShot(LevelUpSound);
        Managers.GetNewbieGuideMgr().AwaitApplause(LevelUpSeconds);
    }

    public static void PlayFanfare() => Global.gApp.gAudioSource.PlayOneShot(FanfareSound);

    /// <summary>Makes a widget jump, however soon after its last jump.</summary>
    public static void Bounce(Node widget)
    {
        Tween.StopAll(widget);
        widget.LocalScale = new Vector3(1.22f);
        Tween.Scale(widget, 1f, 0.25f);
    }

    /// <summary>Lets the tutorial start a step at any of the shown buttons under a node, telling them apart by a parameter.</summary>
    public static void OfferToGuide(Node root, string? param = null)
    {
        foreach (var button in root.GetAllInChildren<NewbieGuideButton>())
        {
            button.m_Param = param ?? button.m_Param;
            Managers.GetNewbieGuideMgr().OnStart(button);
        }
    }
}
