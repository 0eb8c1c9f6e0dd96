namespace Grimlet.Game;

/// <summary>What a survivor says when tapped.</summary>
public sealed class DialogNode : SpeechBubble
{
    private const float ShowSeconds = 3f;

    /// <summary>Says a line that suits the survivor's task, or the ruins that he stands in, and calls back when its time is up.</summary>
    public void Init(NpcQuestItemDTO questItem, Node followNode, Action action)
    {
        Follow(followNode);
        DelayCallBack.On(Node, ShowSeconds, action, ignoreSceneTimeScale: true);
        if (LinesOf(questItem) is { Length: > 0 } lines)
            SetPlotId(Rng.Pick(lines));
    }

    public void SetPlotId(int plotId) => m_TaskText.Value = Tip.Text(plotId);

    private static int[] LinesOf(NpcQuestItemDTO questItem)
    {
        if (!Camp.IsIntact)
            return GeneralSetting.Ints(GeneralConfigConstVal.CAMP_RUIN_WORDS);

        var npc = Tables.CampNpcConfig[questItem.npcId];
        return questItem.state == NpcState.Received ? npc.TaskFinished : npc.NoTask;
    }
}
