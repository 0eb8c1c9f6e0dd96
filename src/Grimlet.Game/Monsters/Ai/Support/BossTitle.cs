using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>The card that names a boss during its entrance.</summary>
public sealed class BossTitle : Component
{
    private const string Path = "Prefabs/UI/BossTitle";

    [Bind("Name")] private Text m_Name = null!;
    [Bind("Byword")] private Text m_Byword = null!;

    /// <summary>None for a boss without a name.</summary>
    public static BossTitle? Show(int nameTip)
    {
        if (nameTip == 0)
            return null;

        var title = Global.gApp.gResMgr.Instantiate<BossTitle>(Path, Panels.GetUiCanvasTsf());
        title.m_Name.Value = Tip.Text(nameTip);
        title.m_Byword.Value = Tip.Text(nameTip + 1);
        return title;
    }
}
