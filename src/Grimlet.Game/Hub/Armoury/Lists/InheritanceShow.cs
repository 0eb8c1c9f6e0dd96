/*
 * Plays the show as one routine of timed beats. Play masks input and opens an empty page, Run
 * animates the two rows, and Finish clears the recorded pair and tells the rest of the game. Stop
 * undoes the mask, page and effects for a finished show and a cut-off one alike, so each effect
 * must be made through AddEffect to be cleaned up.
 */
namespace Grimlet.Game;

/// <summary>Shows a new gun taking over the level of the best one: its row unlocks, a beam reaches it, and its level counts up.</summary>
public sealed class InheritanceShow : Component
{
    private const float Beat = 0.8f;
    private const float ShortBeat = 0.1f;
    private const float LongestCountUp = 3f;
    private const float BeamScalePerRow = 0.45f;
    private const float BeamSpeed = 3f;
    private const int LevelsPerFlourish = 8;
    private const string UnlockSound = "Jingles/Unlock";
    private const string CountSound = "Ui/Tick";

    private readonly List<Node> m_Effects = [];
    private Routine? m_Show;

    public void Play(WeaponUI_WeaponItemUI startUI, WeaponUI_WeaponItemUI endUI, int rowsApart)
    {
        // Ends a show still running, so that its mask and effects do not linger under the new one.
        Stop();
        Global.gApp.gGameCtrl.AddGlobalTouchMask(this, letsTapsThrough: true);
        Panels.OpenPanel(Wndid.EmptyPage);
        Panels.GetOpenPanelCompent<EmptyPage>(Wndid.EmptyPage)?.MoveBehindBars();
        endUI.ShowLockOn();
        m_Show = StartRoutine(Run(startUI, endUI, rowsApart));
    }

    // A show that is cut off leaves the pair recorded, and plays again when the list is next built.
    protected override void OnDisable() => Stop();

    private IEnumerable<Wait> Run(WeaponUI_WeaponItemUI startUI, WeaponUI_WeaponItemUI endUI, int rowsApart)
    {
        var time = new ShowClock();
        yield return time.Seconds(Beat);
        endUI.ShowLevel(1);
        yield return time.Seconds(ShortBeat);
        AddEffect(EffectConstVal.WEAPON_UNLOCK, endUI.EffectPos);
        Global.gApp.gAudioSource.PlayOneShot(UnlockSound);
        yield return time.Seconds(Beat - ShortBeat);

        endUI.ShowLockOff();
        endUI.BeginInheriting();
        AddEffect(EffectConstVal.WEAPON_INHERIT_START, startUI.EffectPos);
        yield return time.Seconds(Beat);

        var beam = AddEffect(EffectConstVal.WEAPON_INHERIT_FLY, startUI.Node.Parent!);
        beam.Position = startUI.EffectPos.Position;
        float reach = rowsApart * BeamScalePerRow;
        // The beam starts with no length and grows to its reach: 4 rows apart gives 1.8, which
        // takes 0.6 seconds at speed 3. The duration uses the absolute value, so a negative
        // distance still gets a positive time.
        beam.LocalScale = new Vector3(1f, 0f, 1f);
        var growth = Tween.Scale(beam, new Vector3(1f, reach, 1f), MathF.Abs(reach) / BeamSpeed).Eased(Ease.OutCubic);
        yield return Wait.Until(() => growth.IsDone);
        AddEffect(EffectConstVal.WEAPON_INHERIT_END, endUI.EffectPos);
        yield return time.Seconds(ShortBeat);

        endUI.ShowInheritanceMark(true);
        int inherited = endUI.GetCurLv();
        // Starts at 2 because level 1 has been on show since the unlocking.
        for (int level = 2; level <= inherited; level++)
        {
            // The ticks last 0.1 seconds until the count-up would exceed 3 seconds, then they
            // shorten: level 11 takes 10 ticks and 1 second, level 61 takes 60 ticks of 0.05.
            yield return time.Seconds(Math.Min(ShortBeat, LongestCountUp / (inherited - 1)));
            endUI.ShowLevel(level);
            Global.gApp.gAudioSource.PlayOneShot(CountSound);
            // With 8 levels per flourish, it plays at 9, 17, 25 and so on.
            if (level % LevelsPerFlourish == 1)
                endUI.PlayLevelUp();
        }

        Finish(endUI);
    }

    private void Finish(WeaponUI_WeaponItemUI endUI)
    {
        // Takes the mask and the empty page away before the gift offer is opened.
        Stop();
        // The pair is cleared ahead of UIFresh, so that listeners no longer find an inheritance
        // waiting.
        Weapons.StartWeapon = null;
        Weapons.EndWeapon = null;
        endUI.ShowInheritanceMark(false);
        Events.Broadcast(MsgIds.UIFresh);
        Managers.GetWpnGiftBagMgr().OpenWpnGiftBg(endUI.GetWeaponName());
    }

    private void Stop()
    {
        // Makes Stop harmless when nothing runs, so Play and OnDisable can call it freely and the
        // page and mask are released once per show.
        if (m_Show is null)
            return;

        m_Show.Stop();
        m_Show = null;
        m_Effects.ForEach(effect => effect.Destroy());
        m_Effects.Clear();
        Panels.ClosePanel(Wndid.EmptyPage);
        Global.gApp.gGameCtrl.RemoveGlobalTouchMask(this);
    }

    private Node AddEffect(string name, Node under)
    {
        m_Effects.Add(UiTools.GetEffect(Tables.EffectData[name].path, under));
        return m_Effects[^1];
    }
}
