namespace Grimlet.Game;

// Rolling drop rows, and the gate that holds camp goods back and thins the drops of a pass fought again.
public sealed partial class PropMgr
{
    private const int FullChance = 10000;
    private const string CampNpcMark = "Camp_Npc_";
    private const string CampMark = "Camp_";

    private static readonly string[] s_stepChipMarks = ["greenChip", "blueChip", "purpleChip", "orangeChip", "colorChip"];

    private readonly bool m_CanDropCampRes = Managers.GetCampGuidMgr().GetStepFinished(CampNpcBehaviorMgr.RichGuidStep);
    private bool m_CanDropCampNpc = Managers.GetCampGuidMgr().GetStepFinished(CampNpcBehaviorMgr.DrstrangeGuidStep);

    /// <summary>The factor that a pass puts on one drop row; 1 unless it lists one.</summary>
    public static float GetExRate(int targetDropId, int[]? dropIds, float[]? dropRates)
    {
        int index = dropIds == null ? -1 : Array.IndexOf(dropIds, targetDropId);
        return index >= 0 && index < dropRates?.Length ? dropRates[index] : 1;
    }

    /// <summary>Rolls a row of templates. True when an entry was hit, even if the gate then refused it.</summary>
    public bool AddProp(Vector3 position, int dropId, float factor)
    {
        if (RollTemplate(dropId, factor) is not { } name)
            return false;

        AddIfAllowed(position, name);
        return true;
    }

    /// <summary>Rolls a row of templates and hands back the pickup that this very roll made, if any.</summary>
    public Node? DropProp(Vector3 position, int dropId) => RollTemplate(dropId, 1) is { } name ? AddIfAllowed(position, name) : null;

    /// <summary>Rolls a monster's rows in turn, until one hits.</summary>
    public void AddProp(Vector3 position, int[]? dropIds, PassItem? passItem)
    {
        foreach (int id in dropIds ?? [])
        {
            if (AddProp(position, id, GetExRate(id, passItem?.dropID, passItem?.dropRate)))
                return;
        }
    }

    /// <summary>Rolls a flat list of item ids, each followed by its chance.</summary>
    public void AddProp(Vector3 position, int[]? dropInfo)
    {
        if (dropInfo is null or [])
            return;

        int[][] pairs = [.. dropInfo.Chunk(2)];
        int hit = RollIndex([.. pairs.Select(pair => pair[1])], 1);
        if (hit >= 0)
            AddIfAllowed(position, Tables.ItemData[pairs[hit][0]].name + "Prop");
    }

    /// <summary>Rolls a row that holds one template, and then the count that belongs to each chance.</summary>
    public void AddWpnChipPropByPass(Vector3 position, int dropId)
    {
        if (Tables.DropData.Get(dropId) is not { } row)
            return;

        int hit = RollIndex(row.rate, 1);
        if (hit >= 0 && int.TryParse(row.prop[hit + 1], out int count) && count >= 1)
            AddIfAllowed(position, row.prop[0])?.Get<WeaponChipProp>()?.SetChipGainTypeTrigger(count);
    }

    public void DisableDropCampNpc() => m_CanDropCampNpc = false;

    public bool CheckCanAddProp(string propName)
    {
        if (propName.Contains(CampNpcMark))
            return m_CanDropCampNpc && SurvivesReFight(GeneralConfigConstVal.REPASS_NPCFALL);
        if (propName.Contains(CampMark))
            return m_CanDropCampRes && SurvivesReFight(GeneralConfigConstVal.REPASS_SOURCEFALL);
        if (propName.Contains(nameof(GameProp.WeaponChipProp)))
            return SurvivesReFight(GeneralConfigConstVal.REPASS_WEAPONFALL);
        return !s_stepChipMarks.Any(propName.Contains) || SurvivesReFight(GeneralConfigConstVal.REPASS_STEPUPFALL);
    }

    /// <summary>Whether this is a pass of the normal or the hard line that has been won before.</summary>
    public bool IsReFight()
    {
        var pass = Global.gApp.CurScene.GetPassData();
        return pass?.passType switch
        {
            PassTypeConstVal.Normal => pass.id != Passes.GetCurNormalPassItem()?.id || Passes.GetHasPassedMaxPass(),
            PassTypeConstVal.Hard => pass.id != Passes.GetCurHardPassItem()?.id || Passes.GetHasPassedHardMaxPass(),
            _ => false,
        };
    }

    private static int Roll() => Odds.Roll(FullChance);

    /// <summary>The entry that one roll hits, or -1.</summary>
    private static int RollIndex(int[] rates, float factor) => Odds.FirstAbove(Roll(), rates, factor);

    private static string? RollTemplate(int dropId, float factor) =>
        Tables.DropData.Get(dropId) is { } row && RollIndex(row.rate, factor) is >= 0 and var hit ? row.prop[hit] : null;

    private bool SurvivesReFight(string chanceSetting) => !IsReFight() || GeneralSetting.Int(chanceSetting) >= Roll();

    private Node? AddIfAllowed(Vector3 position, string name) => CheckCanAddProp(name) ? AddAppointProp(position, name) : null;
}
