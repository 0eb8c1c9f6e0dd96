namespace Grimlet.Game;

/// <summary>
/// What the player has paid for or won but not been given yet. A screen that takes its time over a reward records it here in the frame
/// of the payment or the win, and settles it when it is done. Whatever a closed game leaves behind is settled at the next start, but
/// for mails, which wait for the server's list.
/// </summary>
public static class Owed
{
    private static List<DebtDTO> Debts => Managers.GetBaseAttrMgr().GetData().owed;

    public static DebtDTO Add(params List<ItemDTO> items) => Add(new DebtDTO { items = items });

    public static DebtDTO Add(DebtDTO debt)
    {
        Debts.Add(debt);
        Save();
        return debt;
    }

    /// <summary>Puts another reward in the place of one that is still owed.</summary>
    public static DebtDTO Replace(DebtDTO? debt, DebtDTO better) => debt is null || Debts.Remove(debt) ? Add(better) : debt;

    /// <summary>Hands a reward over. Only the first call does, however many ways lead here.</summary>
    public static bool Settle(DebtDTO? debt)
    {
        if (debt is null || !Debts.Remove(debt))
            return false;

        Save();
        Inventory.AddItem(debt.items);
        foreach (var (monsterId, kills) in debt.kills)
            FightResultManager.CountKills(SaveKey.ToId(monsterId), kills);
        if (debt.talent is { } talent)
            Talent.Of(Tables.SkillData[talent]).Upgrade();
        return true;
    }

    public static List<DebtDTO> OfMails() => Debts.FindAll(debt => debt.mail is not null);

    /// <summary>Hands over what the player no longer waits for, and tells him in the hub.</summary>
    /// <param name="reason">The tip that says what it is for; 0 if nothing does.</param>
    public static void SettleLate(DebtDTO debt, int reason = 0)
    {
        Log.Guard(() =>
        {
            if (!Settle(debt))
                return;

            if (reason != 0)
                Arrivals.Explain(reason);
            Arrivals.ShowInTurn(debt.items);
        });

        // One that cannot be settled must not hold up every start from now on.
        Debts.Remove(debt);
    }

    /// <summary>Settles what the last run of the game left owing.</summary>
    public static void SettleAll()
    {
        Debts.FindAll(debt => debt.mail is null).ForEach(static debt => SettleLate(debt));

        var skills = Managers.GetSkillMgr();
        skills.ResetHpLevel(skills.GetSkillLevel(GameConstVal.SExHp));
    }

    private static void Save() => Managers.GetBaseAttrMgr().SaveData();
}
