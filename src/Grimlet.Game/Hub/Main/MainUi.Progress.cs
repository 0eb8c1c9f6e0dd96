/*
 * Draws the player's place on the current line, the next reward crate and the next weapon to
 * unlock. UIFresh calls FreshQuests first, which stores the crate that waits and the item in the
 * next one, then InitPassInfo, which reads the former for its red dot, then FreshNextUnlock. A tap
 * handled by OnClickGetLDA uses the same stored values, so it acts on the state of the last
 * refresh. InitPassInfo also places the reward box and ends by choosing the start button.
 */
namespace Grimlet.Game;

// Where the player stands on his line, and what he wins next.
public sealed partial class MainUi
{
    private const int TipChapter = 129005;
    private const int TipHardChapter = 129006;
    private const int TipHard = 129072;
    private const int TipStart = 129020;
    private const int TipReplay = 145037;
    private const float BoxIconSize = 70f;
    private const float WeaponBoxIconSize = 105f;

    [Bind("pass")] private PassIcon[] m_PassIcons = [];

    /// <summary>The places of the reward box: one above each pass icon, and one beyond them.</summary>
    [Bind("Point")] private Node[] m_Points = [];

    [Bind] private Image SceneImg = null!, boxIcon = null!, Road = null!, GunIcon = null!, GunDown = null!, TargetFill = null!;
    [Bind] private Node levelBg = null!, hardLevelBg = null!, LDARedPoint2 = null!, GunEffect = null!;
    [Bind] private Text ChapterNum = null!, ChapterName = null!, StartName = null!, HardStartName = null!, StartWord = null!, HardStartWord = null!, boxDes = null!;
    [Bind] private Text TargetDes = null!, TargetName = null!;
    [Bind] private RankBadge WeaponQua = null!;
    [Bind] private Button levelshow = null!, TargetBtn = null!, rewardBox = null!;

    /// <summary>A crate that can be opened now.</summary>
    private QuestItemDTO? m_LevelDetailDTO;

    /// <summary>What the next crate holds.</summary>
    private ItemItem? m_LDAGunCfg;

    /// <summary>The next weapon or pet to unlock.</summary>
    private ItemItem? m_NDCfg;

    /// <summary>Shows the strip of three passes around the current one.</summary>
    public void InitPassInfo()
    {
        var pass = PassSerials.CurrentOrLast;
        // The current pass sits in the middle except at the ends of the line. With three icons and
        // ids 1 to 100, pass 1 gives first = 1, pass 50 gives 49, and pass 100 gives 98, so the
        // strip stays within the ids.
        int first = Math.Max(Passes.GetMinPassId(), Math.Min(pass.id - 1, Passes.GetMaxPassId() - m_PassIcons.Length + 1));
        foreach (var (index, icon) in m_PassIcons.Index())
        {
            bool isCurrent = first + index == pass.id;
            float[] scale =
                GeneralSetting.Floats(isCurrent ? GeneralConfigConstVal.PASS_ICON_MAX_SCALE : GeneralConfigConstVal.PASS_ICON_MIN_SCALE);
            icon.Node.LocalScale = new Vector3(scale);
            icon.Show(first + index);
        }

        // The road fills up to the current icon: with three icons 0, 0.5 or 1. The 1f keeps this
        // from being a whole-number division, and a single icon would make the divisor zero.
        Road.Fill = (pass.id - first) / (m_PassIcons.Length - 1f);
        SceneImg.SetSprite(PassSerials.ChapterIcon(pass));
        ChapterNum.Value = Tip.Text(PassSerials.OnNormalLine ? TipChapter : TipHardChapter, Passes.GetUserStep() + 1);
        ChapterName.Value = PassSerials.ChapterName(pass);
        StartName.Value = PassSerials.LevelName(pass.id - PassSerials.BaseId);
        HardStartName.Value = $"{Tip.Text(TipHard)} · {StartName.Value}";
        // A first unwon pass beyond this one means this one is already won, so the button offers a
        // replay.
        StartWord.Tip = HardStartWord.Tip = PassSerials.FirstUnwonId > pass.id ? TipReplay : TipStart;
        levelBg.Active = PassSerials.OnNormalLine;
        hardLevelBg.Active = !PassSerials.OnNormalLine;
        LDARedPoint2.Active = PassSerials.OnNormalLine && m_LevelDetailDTO is not null;
        PlaceRewardBox(pass.id, first);
        FreshEnterBtn();
    }

    /// <summary>Opens the crate that waits, or else shows what the next one holds.</summary>
    public void OnClickGetLDA()
    {
        ReportLogUtilMediator.SendClickLog(ClickEnum.MAIN_LEVEL_DETAIL_AWARD);
        // A crate that can be opened comes before the preview of the next. With neither, the tap
        // is only logged.
        if (m_LevelDetailDTO is not null)
            OpenBoxUI.ShowQuest(m_LevelDetailDTO.id);
        else if (m_LDAGunCfg is not null)
            Panels.OpenPanel(Wndid.NextDayWeaponUi, m_LDAGunCfg);
    }

    private void PlaceRewardBox(int curPassId, int firstShownId)
    {
        // The second number of a crate's condition counts from the line's base id, so adding the
        // base gives a pass id that can be compared with the strip.
        int PassOf(QuestItem quest) => PassSerials.BaseId + (int)quest.condition[1];

        var crates = Tables.QuestTypeMapData.GetValueOrDefault(QuestConst.TYPE_LEVEL_DETAIL);
        // Takes the first match in table order, from the current pass onward. A crate with no
        // quest record yet has a null state, which differs from RECEIVED, so it still counts as
        // open.
        var next = !PassSerials.OnNormalLine ? null : crates?.Find(crate => PassOf(crate) >= curPassId
            && Managers.GetQuestMgr().GetQuestItemDTO(crate.quest_id)?.state != QuestStateConstVal.RECEIVED);
        rewardBox.Node.Active = next is not null;
        if (next is null)
            return;

        // Crates beyond the strip share the last point. With four points and first = 49, a crate
        // at pass 50 goes to point 1, and one at pass 60 would be 11 but is held at 3.
        rewardBox.Node.SetParent(m_Points[Math.Min(PassOf(next) - firstShownId, m_Points.Length - 1)]);
        bool isWeapon = Tables.ItemData.Get((int)next.award[0]) is { } award && ItemTypeConstVal.isWeapon(award.showtype);
        boxIcon.Rect.Size = new Vector2(isWeapon ? WeaponBoxIconSize : BoxIconSize);
        boxIcon.SetSprite(next.awardIcon);
        boxDes.Value = FilterFactory.GetInstance().GetTinyUnfinishTips(next.condition) ?? "";
    }

    /// <summary>Asking the quests what is due also hands over the weapons among their rewards.</summary>
    private void FreshQuests()
    {
        var quests = Managers.GetQuestMgr();
        // A reward that needs no ad wins over one that does, so the entry calls with an offer only
        // when nothing is free to take.
        SevenDay.Call = quests.GetShouldReceiveId4SevenDay(ad: false) > 0 ? EntryCall.Reward
            : quests.GetShouldReceiveId4SevenDay(ad: true) > 0 ? EntryCall.Offer
            : EntryCall.None;
        m_LevelDetailDTO = quests.GetLevelDetailQuest();
        if (quests.GetNextLevelDetailQuest() is { } next)
            m_LDAGunCfg = Tables.ItemData.Get((int)Tables.QuestData[next.id].award[0]);
    }

    private void FreshNextUnlock()
    {
        m_NDCfg = Passes.GetNextGun(FilterTypeConstVal.PASS_ID);
        TargetBtn.Node.Active = m_NDCfg is not null;
        if (m_NDCfg is not { } weapon)
            return;

        GunIcon.SetSprite(WeaponLook.Picture(weapon));
        GunDown.SetSprite($"Frame/{weapon.qualevel + 1}");
        // Each refresh comes through here, so the glow is added only while the node is empty.
        // Otherwise glows would pile up.
        if (GunEffect.Children.Count == 0)
            WeaponGrade.AddGlow(GunEffect, weapon);
        TargetDes.Value = FilterFactory.GetInstance().GetTinyUnfinishTips(weapon.opencondition) ?? "";
        TargetName.Tip = weapon.sourceLanguage;
        WeaponQua.Show(weapon);
        // The divisor is one more than the pass required, so with 9 required and serial 5 the bar
        // is half full. The cast keeps the fraction.
        TargetFill.Fill = Passes.GetPassSerial() / (float)(weapon.opencondition[1] + 1);
    }
}
