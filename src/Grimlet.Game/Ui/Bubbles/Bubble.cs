namespace Grimlet.Game;

/// <summary>A line of explanation beside the widget that was tapped. Its argument is the tip's id as text.</summary>
public sealed class Bubble : BubblePanel
{
    [Bind] private Node m_Point = null!;
    [Bind] private Node m_Arrow = null!;
    [Bind] private Node m_Content = null!;
    [Bind] private Text m_desc = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_desc.Tip = int.TryParse(arg as string, out int tipId) ? tipId : 0;
    }

    public void SetPos(float x, float y, float arrowX, float arrowY, float arrowRotationZ, Vector3 point)
    {
        m_Point.Position = point;
        m_Content.LocalPosition = new Vector3(x, y, 0f);
        m_Arrow.LocalPosition = new Vector3(arrowX, arrowY, 0f);
        m_Arrow.LocalAngle = arrowRotationZ;
    }
}
