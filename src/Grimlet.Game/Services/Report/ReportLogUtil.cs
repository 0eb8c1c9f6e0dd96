/*
 * Builds rows for clicks, player state, finished stages and item changes, and hands them to the
 * SDK layer. Each public method passes Send a table name and a callback that fills the row; Send
 * checks for the SDK, runs the callback and reports the result. The Add helpers hold the column
 * groups that several tables share. The callbacks run at once, within the call, so they see the
 * player's state at that moment.
 */
namespace Grimlet.Game;

/// <summary>Writes the rows of the publisher's report tables. Rows from before the SDK layer has started are dropped.</summary>
public sealed class ReportLogUtil
{
    public static readonly ReportLogUtil instance = new();

    public void SendClickLog(ClickEnum clickEnum) => SendClickLog((int)clickEnum);

    /// <summary>
    /// Click rows carry no user id, which is why this calls AddTimeAndNetwork and not AddSender.
    /// </summary>
    public void SendClickLog(int clickEnum) => Send("grimlet_click", row =>
    {
        AddTimeAndNetwork(row);
        row.Add("click_type", clickEnum);
        AddVersions(row);
    });

    public void SendUserDataLog(UserDataAction uda, string? paramStr, int paramInt) => SendUserDataLog((int)uda, paramStr, paramInt);

    /// <summary>
    /// The meaning of the two parameters depends on the action: for a purchase, PurchaseDelivery
    /// sends the product key and how often it has been bought, this time included.
    /// </summary>
    public void SendUserDataLog(int uda, string? paramStr, int paramInt) => Send("grimlet_userdata", row =>
    {
        var attr = Managers.GetBaseAttrMgr();
        AddSender(row);
        row.Add("role_level", attr.GetLevel())
            .Add("coin", attr.GetGold())
            .Add("gem", attr.GetDiamond())
            .Add("energy", attr.GetEnergy())
            .Add("vex", attr.GetVEX())
            .Add("level_id", Passes.GetCurPassId());
        AddMainWeapon(row);
        AddArsenal(row);
        row.Add("action", uda)
            .Add("param_str", paramStr)
            .Add("param_int", paramInt)
            .Add("all_npcs", Survivors.GetDataStr());
        AddVersions(row);
    });

    /// <summary>
    /// The caller supplies what happened in the stage, while level, weapons and skills are read
    /// here. Call it before anything changes the player's equipment, or the row describes the wrong
    /// one.
    /// </summary>
    public void SendStageLog(
        int pass, int duration, double percentage, int hitHp, int mode,
        IReadOnlyDictionary<string, double> hurtMap, IEnumerable<object> gamingSkillList, IEnumerable<int>? inlaidxGem,
        StageOutcome outcome) => Send("grimlet_stage", row =>
    {
        AddSender(row);
        row.Add("mode", mode)
            .Add("level_id", pass)
            .Add("times", Passes.GetPassTimes(pass))
            .Add("state", outcome.State)
            .Add("duration", duration)
            .Add("role_level", Managers.GetBaseAttrMgr().GetLevel());
        AddMainWeapon(row);
        row.Add("pass_id", Passes.GetCurPassId())
            .Add("retry_type", outcome.RetryType)
            .Add("get_coin", outcome.Coin)
            .Add("percentage", percentage)
            .Add("hit_hp", hitHp)
            .Add("reward_type", outcome.RewardType)
            .Add("skill_times", Managers.GetSkillMgr().GetTimes());
        AddArsenal(row);
        row.Add("pass_type", (int)Passes.MainPassType)
            .Add("item_map", GameJson.ToJson(outcome.GainedProps))
            .Add("hurt_percent", GameJson.ToJson(hurtMap))
            .Add("game_skill_list", GameJson.ToJson(gamingSkillList));
        AddVersions(row);
        // A null gem list is written as an empty JSON array, so the column holds a list either
        // way.
        row.Add("gems", GameJson.ToJson(inlaidxGem ?? [])).Add("challenge_step", outcome.ChallengeStep);
        // Inside the callback, so a row that is dropped for want of the SDK is not logged either.
        Log.Info("grimlet_stage:" + row);
    });

    public void SendPropGainLog(ItemDTO itemDTO) => SendProp("grimlet_prop_gain", itemDTO, itemDTO.num);

    /// <summary>
    /// A spend may carry a negative number, and the table takes the size alone: -3 is reported as
    /// 3. Gains are passed on with their sign.
    /// </summary>
    public void SendPropUseLog(ItemDTO itemDTO) => SendProp("grimlet_prop_use", itemDTO, Math.Abs(itemDTO.num));

    private static void SendProp(string table, ItemDTO item, double amount) => Send(table, row =>
    {
        AddSender(row);
        row.Add("prop_type", item.itemId)
            .Add("prop_num", amount)
            .Add("scene", item.type)
            .Add("pram1", item.paramStr1)
            .Add("pram2", item.paramStr2)
            .Add("pram3", item.paramStr3)
            .Add("role_level", Managers.GetBaseAttrMgr().GetLevel())
            .Add("level_id", Passes.GetCurPassId());
        AddVersions(row);
    });

    /// <summary>
    /// The SDK is checked before the row is built, so a dropped row costs no reads of the managers.
    /// The helpers rely on this check, so fill must not be run from elsewhere without it.
    /// </summary>
    private static void Send(string table, Action<ReportRow> fill)
    {
        if (OrbisUtils.Instance is not { } sdk)
            return;
        var row = new ReportRow();
        fill(row);
        sdk.ReportData(table, row.ToString());
    }

    private static void AddSender(ReportRow row)
    {
        row.Add("userid", Managers.GetRemoteSaveMgr().GetData().accountId);
        AddTimeAndNetwork(row);
    }

    /// <summary>
    /// The null-forgiving access to the SDK holds because Send has already found it.
    /// </summary>
    private static void AddTimeAndNetwork(ReportRow row) =>
        row.Add("uptime", (long)NowMills).Add("network", OrbisUtils.Instance!.getNetworkStatus());

    /// <summary>
    /// With no version known, both columns are still added, with null values.
    /// </summary>
    private static void AddVersions(ReportRow row)
    {
        var version = Global.gApp.gResMgr.GetGameVersion();
        row.Add("engine_version", version?.EngineVersion.ToString()).Add("res_version", version?.ResVersion.ToString());
    }

    private static void AddMainWeapon(ReportRow row)
    {
        row.Add("cur_weapon_id", Weapons.GetCurMainWeaponId()).Add("cur_weapon_lv", Weapons.GetWeaponLevel(Weapons.GetCurMainWeapon()));
    }

    /// <summary>
    /// Each id is read once and used for both its own column and the level's.
    /// </summary>
    private static void AddArsenal(ReportRow row)
    {
        int secondId = Weapons.GetCurSubWeaponId();
        int petId = Weapons.GetCurPetId();
        // An id of 0 stands for an empty slot: its level is reported as 0 and the slot's weapon is
        // not asked for, as there is none to look up. A player with a second weapon but no pet
        // thus sends the weapon's real level and 0 for both robot columns.
        row.Add("all_weapons", Weapons.GetDataStr())
            .Add("all_skills", Managers.GetSkillMgr().GetDataStr())
            .Add("second_id", secondId)
            .Add("second_lv", secondId == 0 ? 0 : Weapons.GetWeaponLevel(Weapons.GetCurSubWeapon()!))
            .Add("robot_id", petId)
            .Add("robot_lv", petId == 0 ? 0 : Weapons.GetWeaponLevel(Weapons.GetCurPet()!));
    }
}
