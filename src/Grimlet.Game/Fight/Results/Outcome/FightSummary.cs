namespace Grimlet.Game;

/// <summary>
/// Where the fight took place, or which chapter it has completed, the weapon or pet that it has unlocked, how many monsters fell and how long
/// it took.
/// </summary>
public sealed class FightSummary : Widget
{
    private const int TipChapter = 128009;
    private const int TipPass = 128010;
    private const int TipHardPass = 128011;
    private const int TipUnlocked = 128029;
    private const int TipBranch = 145039;
    private const int TipRoadTrip = 133006;

    [Bind] private Text m_Place = null!, m_Kills = null!, m_Duration = null!;

    /// <summary>What the first win of a pass unlocks; null for any later one.</summary>
    private static ItemItem? Unlocked(int serial) => !Passes.FirstPassMainPass ? null : Tables.OpenOrderGun[FilterTypeConstVal.PASS_ID].Values
        .FirstOrDefault(weapon => (int)weapon.opencondition[1] == serial);

    protected override void OnCreate()
    {
        if (Global.gApp?.CurScene is not FightScene fight)
            return;

        var pass = FightTally.Pass;
        int tip = pass.passType switch
        {
            _ when Passes.FirstPassMainPass && Tables.PassData.Get(pass.id + 1)?.sceneID != pass.sceneID => TipChapter,
            PassTypeConstVal.Normal => TipPass,
            PassTypeConstVal.Hard => TipHardPass,
            PassTypeConstVal.Branch => TipBranch,
            PassTypeConstVal.Vehicle => TipRoadTrip,
            _ => 0,
        };
        int serial = pass.id % PassMgr.LineSize;
        string place = Tip.Text(tip, PassSerials.ChapterName(pass), serial);
        string? news = Unlocked(serial) is { } weapon ? Tip.Text(TipUnlocked, serial, Tip.Text(weapon.sourceLanguage)) : null;
        m_Place.Node.Active = tip != 0;
        m_Place.Value = news is not null && tip == TipChapter ? $"{place}\n{news}" : news ?? place;
        m_Kills.Value = $"{FightTally.Kills.Sum(kind => kind.Value)}";
        m_Duration.Value = $"{TimeSpan.FromSeconds(fight.GetCurTime()):m\\:ss}";
    }
}
