namespace Grimlet.Game;

/// <summary>Where the fight took place, how many monsters fell and how long it took.</summary>
public sealed class FightSummary : Widget
{
    private const int TipPass = 128010;
    private const int TipHardPass = 128011;
    private const int TipBranch = 145039;

    [Bind] private Text m_Place = null!, m_Kills = null!, m_Duration = null!;

    protected override void OnCreate()
    {
        if (Global.gApp?.CurScene is not FightScene fight)
            return;

        var pass = FightTally.Pass;
        int tip = pass.passType switch { PassTypeConstVal.Hard => TipHardPass, PassTypeConstVal.Branch => TipBranch, _ => TipPass };
        m_Place.Node.Active = pass.passType is PassTypeConstVal.Normal or PassTypeConstVal.Hard or PassTypeConstVal.Branch;
        m_Place.Value = Tip.Text(tip, PassSerials.ChapterName(pass), pass.id % PassMgr.LineSize);
        m_Kills.Value = $"{FightTally.Kills.Sum(kind => kind.Value)}";
        m_Duration.Value = $"{TimeSpan.FromSeconds(fight.GetCurTime()):m\\:ss}";
    }
}
