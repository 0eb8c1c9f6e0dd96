namespace Grimlet.Game;

/// <summary>A looping film of a robot seeing off the horde, with captions where its template has a place for them.</summary>
public sealed class RobotFilm : Widget
{
    [Bind] private ItemShowNode m_Robot = null!;
    [Bind] private Text? m_Caption;

    private (int Tip, int EndSecond)[] m_Captions = [];
    private float m_RobotTipsDt;

    public void Play(int robotItemId, (int Tip, int EndSecond)[]? captions = null)
    {
        m_Robot.SetUiInfo(robotItemId);
        m_Captions = captions ?? [];
        m_RobotTipsDt = 0f;
    }

    protected override void OnLateUpdate()
    {
        if (m_Captions.Length == 0)
            return;

        m_RobotTipsDt = (m_RobotTipsDt + BaseScene.GetDtTime()) % m_Captions[^1].EndSecond;
        foreach (var (tip, endSecond) in m_Captions)
        {
            if (m_RobotTipsDt < endSecond)
            {
                m_Caption?.Tip = tip;
                return;
            }
        }
    }
}
