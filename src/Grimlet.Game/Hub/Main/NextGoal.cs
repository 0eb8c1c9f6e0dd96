/*
 * Picks one goal for the player and packs its caption, picture, progress and tap action into a
 * record. Find tries the sources in order and stops at the first that is not null: the next
 * unlock, the end of the normal line, a hard crate, the current weapon, then a talent. Each source
 * returns null when it has nothing left, which passes the turn on. Weapon is filled only by the
 * goals that are about one.
 */
namespace Grimlet.Game;

/// <summary>What the main screen tells the player to look forward to, and where a tap on it leads.</summary>
internal sealed record NextGoal(int Caption, string Icon, string Name, string Progress, float Share, Action Open, ItemItem? Weapon = null)
{
    private const int CaptionUnlock = 129021;
    private const int CaptionGoal = 129078;
    private const int TipLevel = 129003;
    private const int TipClearLevel = 120006;

    /// <summary>The next weapon or pet that a level unlocks. Once there is none, what else is left to reach.</summary>
    public static NextGoal? Find() => NextUnlock() ?? LastLevel() ?? HardLine() ?? GunToRaise(Weapons.GetCurMainWeapon()) ?? TalentToRaise();

    private static NextGoal? NextUnlock() => Passes.GetNextGun(FilterTypeConstVal.PASS_ID) is not { } weapon ? null : new(
        CaptionUnlock,
        WeaponLook.Picture(weapon),
        Tip.Text(weapon.sourceLanguage),
        PassSerials.OfNormalLine(TipClearLevel, weapon.opencondition[1]),
        Passes.GetPassSerial() / (weapon.opencondition[1] + 1),
        () => Panels.OpenPanel(Wndid.NextDayWeaponUi, weapon),
        weapon);

    /// <summary>The end of the campaign.</summary>
    private static NextGoal? LastLevel()
    {
        // Gives way once the last pass is won, or when there is no current normal pass to take the
        // chapter from.
        if (Passes.GetHasPassedMaxPass() || Passes.GetCurNormalPassItem() is not { } pass)
            return null;

        // Turns the id range into a count, both ends included: ids 1001 to 1100 give 100. The
        // share then divides by 101, so serial 50 fills just under half.
        int last = Tables.m_MaxNormalId - Tables.m_MinNormalId + 1;
        return new(
            CaptionGoal,
            PassSerials.ChapterIcon(pass),
            PassSerials.ChapterName(pass),
            PassSerials.OfNormalLine(TipClearLevel, last),
            Passes.GetPassSerial() / (last + 1f),
            () => LevelDetail.ShowLine(PassTypeConstVal.Normal));
    }

    /// <summary>The next crate of the hard line.</summary>
    private static NextGoal? HardLine()
    {
        // Only crates still in the UNFINISH state count; one that is finished but not yet
        // collected is passed over.
        if (LevelCrates.Of(PassTypeConstVal.Hard).FirstOrDefault(crate => LevelCrates.StateOf(crate) == QuestStateConstVal.UNFINISH) is not { } next)
            return null;

        var prize = Tables.ItemData[(int)next.award[0]];
        return new(
            CaptionGoal,
            prize.image_grow,
            $"{Tip.Text(prize.sourceLanguage)} ×{next.award[1]}",
            FilterFactory.GetInstance().GetUnfinishTips(next.condition) ?? "",
            (Passes.GetCurHardPassId() - Tables.m_MinHardId) / next.condition[1],
            () => LevelDetail.ShowLine(PassTypeConstVal.Hard));
    }

    private static NextGoal? GunToRaise(string name)
    {
        (int level, int cap) = (Weapons.GetWeaponLevel(name), Weapons.GetMaxQualityLv());
        // A weapon at its cap, or a name without item data, yields no goal, so Find goes on to the
        // talents. What passes has a level below the cap.
        return level >= cap || Tables.GetItemDataByName(name) is not { } gun ? null
            : Raise(WeaponLook.Picture(gun), gun.sourceLanguage, level, cap, CommonUI.WeaponTab, gun);
    }

    /// <summary>
    /// Takes the first talent in table order that is not mastered, not the one closest to its cap.
    /// </summary>
    private static NextGoal? TalentToRaise() => Tables.SkillData.items.Select(Talent.Of).FirstOrDefault(talent => !talent.IsMastered) is not { } next
        ? null
        : Raise(next.Skill.icon, next.Skill.name, next.Level, next.CapOfNextUpgrade, CommonUI.SkillTab);

    /// <summary>
    /// Shared by weapons and talents: level 3 with cap 10 reads 3/10 and fills 0.3, the cast
    /// keeping the fraction. The current hub is looked up at the tap, not when the goal is made,
    /// and without one the tap does nothing.
    /// </summary>
    private static NextGoal Raise(string icon, int name, int level, int cap, int tab, ItemItem? weapon = null) => new(
        CaptionGoal,
        icon,
        Tip.Text(name),
        Tip.Text(TipLevel, $"{level}/{cap}"),
        level / (float)cap,
        () => CommonUI.Current?.OnCommonIndexChange(tab),
        weapon);
}
