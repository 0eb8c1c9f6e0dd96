namespace Grimlet.Game;

/// <summary>One pass on the map: a scrap of its scenery, its number, its crate and a way to replay it.</summary>
public sealed class PassCell : Widget
{
    [Bind] private Image m_BgImg = null!;
    [Bind] private PassIcon m_Level = null!;
    [Bind] private Button m_Retry = null!, m_Gift = null!;
    [Bind] private Node m_HardGet = null!, m_AwardBg = null!, m_Waiting = null!;
    [Bind] private ItemShowNode m_Award = null!;

    public void Show(PassItem pass, QuestItem? crate)
    {
        bool won = pass.id < PassSerials.FirstUnwonId;
        Node.Name = $"Pass{pass.id - PassSerials.BaseId}";
        Node.Active = true;
        m_Level.Show(pass.id);

        // The start button replays the last pass of a finished line, unless a story branch has taken its place.
        m_Retry.Node.Active = pass.id < Passes.GetCurPassTypeId() || (won && MainUi.BranchIsDue);
        m_Retry.OnClick(() => LevelDetail.OnStartGame(pass.id));
        m_HardGet.Active = Passes.GetHardPassSuccessTimes(pass.id) > 0;
        if (!won)
            m_BgImg.Color = GeneralSetting.Color(GeneralConfigConstVal.GREY_COLOR);
        if (crate is not null)
            ShowCrate(crate);
    }

    public void ShowScenery(string picture, string? effect)
    {
        m_BgImg.SetSprite(picture);
        if (effect is not null)
            UiTools.GetEffect(effect, m_BgImg.Node).LocalScale *= 0.5f;
    }

    private void ShowCrate(QuestItem crate)
    {
        int? state = Managers.GetQuestMgr().GetQuestItemDTO(crate.quest_id)?.state;
        bool received = state == QuestStateConstVal.RECEIVED;
        m_Gift.Node.Active = true;
        m_Gift.Node.Require<Image>().SetSprite(received ? crate.awardOpen : crate.awardIcon);
        m_AwardBg.Active = !received;
        m_Award.SetUiInfo((int)crate.award[0], (double)crate.award[1]);
        m_Waiting.Active = state == QuestStateConstVal.CAN_RECEIVE;
        m_Gift.OnClick(m_Waiting.Active ? () => OpenBoxUI.ShowQuest(crate.quest_id, () => ShowCrate(crate)) : null);
    }
}
