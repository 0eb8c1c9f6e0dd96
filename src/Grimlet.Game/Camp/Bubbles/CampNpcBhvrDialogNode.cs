namespace Grimlet.Game;

/// <summary>A short line or a face, shown during a group activity.</summary>
public sealed class CampNpcBhvrDialogNode : SpeechBubble
{
    private const int LastFaceId = 1000;

    private const string FacePath = "UI/Icon/Camp/face_";

    [Bind] private Node m_FaceBg = null!;
    [Bind] private Image m_FaceIcon = null!;

    private bool m_IsRemark;

    protected override bool CanWait => m_IsRemark;

    public void Init(Node followNode, float destroyTime)
    {
        Follow(followNode);
        m_IsRemark = destroyTime <= NPCBhvrBase.LineSeconds;   // longer ones tell a story, of which no sentence should be missed
        DelayCallBack.On(Node, destroyTime, () => Node.Destroy(), ignoreSceneTimeScale: true);
    }

    public void SetPlotId(int plotId)
    {
        bool isText = plotId > LastFaceId;
        m_TaskBg.Active = isText;
        m_FaceBg.Active = !isText;
        if (isText)
            m_TaskText.Value = Tip.Text(plotId);
        else
            m_FaceIcon.SetSprite(FacePath + plotId);
    }
}
