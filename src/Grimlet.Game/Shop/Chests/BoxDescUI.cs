namespace Grimlet.Game;

/// <summary>
/// Explains one of the shop's chests. Its argument is "1" for the video chest, "2" for the premium one and "3" for the pack.
/// </summary>
public sealed class BoxDescUI : BaseUi
{
    [Bind] private Button m_Tipsad = null!, m_Tips1 = null!, m_Tips10 = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        foreach (var (index, block) in new[] { m_Tipsad, m_Tips1, m_Tips10 }.Index())
        {
            block.OnClick(TouchClose);
            block.Node.Active = arg is not string chest || chest == $"{index + 1}";
        }
    }
}
