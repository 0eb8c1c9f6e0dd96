namespace Grimlet.Game;

/// <summary>A popup whose template says everything.</summary>
public abstract class InfoPopup : BaseUi
{
    [Bind] private Button m_BtnC = null!;

    protected override void InitOnceInfo() => m_BtnC.OnClick(TouchClose);
}

/// <summary>Presents the weapon among the level milestones' rewards.</summary>
public sealed class HD_SnowManInfo : InfoPopup;

/// <summary>Presents the weapon among the top-up activity's rewards.</summary>
public sealed class HD_WindGodInfo : InfoPopup;
