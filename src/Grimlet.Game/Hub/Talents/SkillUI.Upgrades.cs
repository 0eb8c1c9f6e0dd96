/*
 * A draw (UpdateBtn, Draw) is paid first and noted as a debt, then Circle turns the wheel, settles
 * the debt on landing and hands over to ShowSuccessEffect. A direct purchase (UpdateOne) upgrades
 * at once and goes straight to ShowSuccessEffect. BeginShow and EndShow frame both, with m_Rising
 * set in between. CutShort can end a show at any moment: it stops the routines, settles what is
 * pending and shows the result, so entry points call it before they do anything else.
 */
namespace Grimlet.Game;

// Drawing a talent, buying one directly, and showing the result. Whatever else the player taps meanwhile cuts the show short.
public sealed partial class SkillUI
{
    private const int TipNoDrawsLeft = 4177;
    private const int TipNothingToDraw = 3042;
    private const int TipCannotPayDraw = 1006;
    private const int TipMastered = 4383;
    private const float Instant = 0.1f;
    private const float LandingPause = 0.5f;
    private const float EffectSeconds = 0.6f;
    private const float GainSeconds = 0.5f;
    private const float PopupDelay = 0.8f;
    private const string LandingSound = "Jingles/Upgrade";

    [Bind] private Node m_Needle = null!;

    /// <summary>The talent that the show is about, as it was before; none between the shows.</summary>
    private Talent? m_Rising;

    /// <summary>The draw that is paid for while the wheel still turns.</summary>
    private DebtDTO? m_Pending;

    /// <summary>Spins the wheel. While it turns, it brings at once what the spin has drawn.</summary>
    public void UpdateBtn()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.SKILL_UPDATE);
        // A tap during a show only finishes that show; the next tap draws.
        if (CutShort())
            return;

        OnTipsBtn(NoTip);
        if (Skills.GetSkillUpdateItem() is not { } price)
            FloatingTip.Show(TipNoDrawsLeft);
        else if (IsOutOfDraws)
            FloatingTip.Show(TipMoreDrawsAtLevel, $"{NextQuotaLevel}");
        else
            Draw(price);
    }

    /// <summary>Sells a talent's next upgrade. A tap that hurries the last one's show buys nothing.</summary>
    public void UpdateOne(SkillItem skillItem)
    {
        if (CutShort())
            return;

        var talent = Talent.Of(skillItem);
        // The cost is a list that starts with item id and amount. A missing or shorter list is
        // treated like a mastered talent, so nothing is sold.
        if (talent.IsMastered || talent.DirectCost is not [var itemId, var amount, ..])
        {
            FloatingTip.Show(TipMastered);
            return;
        }

        // The reason is read from the talent before the upgrade, since afterwards StepsUpNext
        // speaks of the following one.
        int reason = talent.StepsUpNext ? BehaviorTypeConstVal.OPT_SKILL_STEP_UP : BehaviorTypeConstVal.OPT_SKILL_LEVEL_UP;
        if (!Upgrades.Pay(talent.Labelled(new ItemDTO(itemId, amount, reason))))
            return;

        talent.Upgrade();
        // The talent passed on still holds the values from before the upgrade; the show compares
        // them with a fresh Talent.Of.
        BeginShow(talent);
        StartRoutine(ShowSuccessEffect(talent, Instant));
    }

    /// <summary>
    /// Leaving in the middle of a spin still gives the player the talent that he paid for. Release
    /// does the same.
    /// </summary>
    public override void Recycle()
    {
        CutShort();
        base.Recycle();
    }

    public override void Release()
    {
        CutShort();
        base.Release();
    }

    private static SkillItem? PickByWeight()
    {
        var eligible = Array.FindAll(Tables.SkillData.items, skill => Skills.CanLevelUp(skill, ignoreHp: true));
        // The weights are taken from the filtered array in its own order, so the index that comes
        // back fits that array and not the whole table.
        return eligible.Length == 0 ? null : eligible[Rng.Weighted([.. eligible.Select(skill => skill.weight)])];
    }

    private static void RefuseDraw(int tipId)
    {
        Managers.GetADMgr().CheckActivateDeposit(DepositActivateType.TalentLevelUpLoser);
        FloatingTip.Show(tipId);
    }

    private void Draw(ItemDTO price)
    {
        if (!Inventory.CanReduce(price))
        {
            RefuseDraw(TipCannotPayDraw);
            return;
        }

        // The pick comes before the payment, so a player for whom nothing is left to draw pays
        // nothing. It also decides the outcome before the wheel starts; the spin only leads up to
        // it.
        if (PickByWeight() is not { } picked)
        {
            RefuseDraw(TipNothingToDraw);
            return;
        }

        var talent = Talent.Of(picked);
        if (talent.StepsUpNext)
            price.type = BehaviorTypeConstVal.OPT_SKILL_UPDATE_STEP;
        Inventory.ReduceItem(talent.Labelled(price));
        // The debt follows the payment directly and names the talent, so that Circle or CutShort,
        // whichever gets there, can hand it over.
        m_Pending = Owed.Add(new DebtDTO { talent = talent.Skill.id });
        BeginShow(talent);
        StartRoutine(Circle(talent));
        Events.Broadcast(MsgIds.UIFresh);
        Managers.GetADMgr().CheckActivateDeposit(DepositActivateType.TalentLevelUpSucceed);
    }

    private IEnumerable<Wait> Circle(Talent picked)
    {
        var time = new ShowClock();
        float clock = 0f;
        int? lit = null;
        foreach (var (location, wait) in TalentRoulette.Run(picked.Skill.location))
        {
            // Time left over from one stop counts towards the next, so the spin's length doesn't
            // depend on the frame rate. With a wait of 0.10 and steps of 0.03 the clock runs from
            // -0.10 to 0.02, and an equal next wait begins at -0.08.
            for (clock -= wait; clock < 0f; clock += time.Step())
                yield return Wait.NextFrame;

            // The slot lit before is drawn again from its talent, so that the highlight moves on
            // and does not pile up.
            if (lit is { } previous)
                SlotAt(previous).Show(TalentAt(previous));
            lit = location;
            SlotAt(location).Highlight();
            m_Needle.LocalAngle = TalentRoulette.AngleOf(location);
            Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Main_Click);
        }

        Owed.Settle(m_Pending);
        StartRoutine(ShowSuccessEffect(picked, LandingPause));
    }

    /// <param name="before">The talent as it was before the upgrade, which is recorded by now.</param>
    /// <param name="pause">How long to wait before celebrating.</param>
    private IEnumerable<Wait> ShowSuccessEffect(Talent before, float pause)
    {
        var after = Talent.Of(before.Skill);
        var slot = SlotAt(before.Skill.location);
        // A first learning or a step in quality gets the popup, and its health is left to the
        // FreshSkillHP broadcast that SkillUp_UI sends on closing. A plain level has no popup, so
        // the health is brought up to date here. The heart itself never counts as a new quality.
        bool newQuality = !before.IsHp && (!before.IsLearned || before.StepsUpNext);
        if (newQuality)
            After(PopupDelay, () => Panels.OpenPanel(Wndid.SkillUpUI, before.Skill));
        else if (before.IsHp)
            HpLevelUpUI();
        else
            FreshSkillHP();

        yield return Wait.Seconds(pause);
        Global.gApp.gAudioSource.PlayOneShot(LandingSound);
        if (!before.IsHp)
        {
            slot.PlayEffect(EffectConfig.UI_Skill_2);
            yield return Wait.Seconds(EffectSeconds);
        }

        ShowTalents();
        Events.Broadcast(MsgIds.UIFresh);
        // A plain level shows its gain beside the slot and stays half a second longer so it can be
        // read; a new quality leaves the numbers to the popup.
        if (!newQuality && !before.IsHp)
            slot.ShowGain(GainSince(before), WeaponGrade.QualityColor(before.Step));
        yield return Wait.Seconds(newQuality ? Instant : Instant + GainSeconds);
        EndShow();
    }

    private static string GainSince(Talent before)
    {
        var after = Talent.Of(before.Skill);
        // Shown expects a whole value and not a difference, so the gain is put on top of init.
        // With init 1 and a rise from 1.2 to 1.5 it is given 1.3.
        return "+" + after.Shown(after.Value - before.Value + before.Skill.init);
    }

    private void BeginShow(Talent talent)
    {
        m_Rising = talent;
        // The mask lets taps through because a tap is what hurries the show; the handlers then
        // call CutShort.
        Global.gApp.gGameCtrl.AddGlobalTouchMask(this, letsTapsThrough: true);
    }

    private void EndShow()
    {
        m_Rising = null;
        Array.ForEach(m_Slots, slot => slot.HideGain());
        RemoveTouchMask();
    }

    /// <summary>Gives the player at once what a show leads up to, and tells him what it is. False if there is no show.</summary>
    private bool CutShort()
    {
        if (m_Rising is not { } before)
            return false;

        // The routines stop before the debt is settled, so Circle can't go on to land and
        // celebrate the same draw. The needle jumps to the talent only if something was still
        // owed.
        StopRoutines();
        if (Owed.Settle(m_Pending))
            m_Needle.LocalAngle = TalentRoulette.AngleOf(before.Skill.location);

        // Health is raised before ShowTalents, so that the heart is drawn with its new level.
        Skills.ResetHpLevel(Skills.GetSkillLevel(GameConstVal.SExHp));
        EndShow();
        ShowTalents();
        FloatingTip.Show($"{Tip.Text(before.Skill.name)} {GainSince(before)}");
        return true;
    }
}
