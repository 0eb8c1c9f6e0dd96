/*
 * Fills the pass and monster controls of the cheat panel from the game's tables and ties the
 * buttons to their actions. InitPasses does the wiring, and the handlers read the dropdowns and
 * the slider only when a button is clicked. Setting the current pass changes progress and
 * refreshes the UI, while the vehicle and break-out buttons enter a pass at once through
 * StartGame. The forced monster is kept in DebugMgr, so a newly built panel shows the choice made
 * earlier.
 */
namespace Grimlet.Game;

// Moving through the passes without playing them.
public sealed partial class DebugUI
{
    private const int TipPassSet = 129207;
    private const int TipMonsterForced = 129208;
    private const string NoForcedMonster = "-";

    [Bind] private Dropdown m_PassDropdown = null!, m_PassCarDropdown = null!, m_PassBreakOutDropdown = null!;
    [Bind] private InputSlider m_PassNumSlider = null!;
    [Bind] private Button m_MonsterBtn = null!, m_PassBtn = null!, m_PassCarBtn = null!, m_PassBreakOutBtn = null!, m_PassCheck = null!;
    [Bind] private Button m_JS1 = null!, m_JS3 = null!, m_OnLineReward1 = null!, m_OnLineReward3 = null!, m_MResetBranck = null!;

    /// <summary>
    /// The ids become text because the dropdowns hold strings; StartGame turns the chosen one back
    /// into a number.
    /// </summary>
    private static string[] PassIds(Func<int, bool> ofKind) =>
        [.. Tables.PassData.items.Where(pass => ofKind(pass.passType)).Select(pass => $"{pass.id}")];

    /// <summary>
    /// Does nothing when the text is not a number or when no pass has that id.
    /// </summary>
    private static void StartGame(string passId)
    {
        if (int.TryParse(passId, out int id) && Passes.GetPassItemById(id) is not null)
            PassEntry.Start(id, countEntry: false);
    }

    private static void OnLineReward(float times) => Grant(SpecialItemIdConstVal.GOLD,
        Tables.FallBoxDataConfig[Managers.GetBaseAttrMgr().GetLevel()].coin * times, BehaviorTypeConstVal.OPT_RECEIVE_SUPPLY);

    private void InitPasses()
    {
        m_PassNumSlider.slider.Min = Tables.m_MinNormalId;
        m_PassNumSlider.slider.Max = Tables.m_MaxNormalId;
        m_PassNumSlider.slider.Value = Passes.GetCurPassId();
        m_PassCarDropdown.Options = PassIds(kind => kind == PassTypeConstVal.Vehicle);
        m_PassBreakOutDropdown.Options = PassIds(kind => kind is not (PassTypeConstVal.Normal or PassTypeConstVal.Vehicle));

        var monsters = Tables.MosterData.items.ToList();
        m_PassDropdown.Options = [NoForcedMonster, .. monsters.Select(monster => $"{monster.tag}.{monster.name}")];
        // FindIndex gives -1 when no monster matches, so adding 1 selects the "-" entry at 0. The
        // monster at list position 4 is option 5.
        m_PassDropdown.Index = monsters.FindIndex(monster => monster.tag == DebugMgr.GetInstance().MonsterId) + 1;

        m_PassBtn.OnClick(OnPassBtn);
        m_MonsterBtn.OnClick(OnMonsterBtn);
        m_PassCarBtn.OnClick(OnPassCarBtn);
        m_PassBreakOutBtn.OnClick(OnPassBreakOutBtn);
        m_JS1.OnClick(() => PretendedWin.JieSuan(1, Passes.GetPassItem()));
        m_JS3.OnClick(() => PretendedWin.JieSuan(3, Passes.GetPassItem()));
        m_OnLineReward1.OnClick(() => OnLineReward(1));
        m_OnLineReward3.OnClick(() => OnLineReward(3));
        m_MResetBranck.OnClick(Passes.ResetBranckPass);
        m_PassCheck.OnClick(PassDataCheck.CheckPassData);
    }

    private void OnPassBtn()
    {
        // The cast drops the fraction, so a slider at 12.7 sets pass 12.
        int passId = (int)m_PassNumSlider.slider.Value;
        Passes.SetCurPassId(passId);
        FloatingTip.Show(TipPassSet, $"{passId}");
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void OnMonsterBtn()
    {
        // Options read "tag.name", so the text before the first dot is the id. The "-" entry fails
        // to parse and leaves monsterId at 0, which lifts the restriction; that is why the
        // assignment below runs in both cases.
        if (int.TryParse(m_PassDropdown.Value.Split('.')[0], out int monsterId))
            FloatingTip.Show(TipMonsterForced, m_PassDropdown.Value);
        DebugMgr.GetInstance().MonsterId = monsterId;
    }

    private void OnPassCarBtn() => StartGame(m_PassCarDropdown.Value);

    private void OnPassBreakOutBtn() => StartGame(m_PassBreakOutDropdown.Value);
}
