namespace Grimlet.Game;

/// <summary>The card that names a boss during its entrance. Nothing else is written on the screen meanwhile.</summary>
public sealed class BossTitle : Component
{
    private const string Path = "Prefabs/UI/BossTitle";

    private static readonly PerGame<bool> s_isShown = new(() => false);

    [Bind("Name")] private Text m_Name = null!;
    [Bind("Byword")] private Text m_Byword = null!;

    public static bool IsShown => s_isShown.Value;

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

    protected override void OnEnable() => s_isShown.Value = true;

    protected override void OnDisable() => s_isShown.Value = false;
}
