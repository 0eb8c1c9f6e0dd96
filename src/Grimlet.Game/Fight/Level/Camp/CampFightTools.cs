namespace Grimlet.Game;

/// <summary>Shows the camp in its defence level as it stands now: at its level, whole or in ruins, by day or night.</summary>
public sealed class CampFightTools : DayNightBlend
{
    /// <summary>The extra obstacles of each camp level.</summary>
    [Tunable] private Node[] m_Colliders = [];

    [Bind(".")] private Sunlight m_Sun = null!;
    [Bind("Lv")] private Node[] m_Levels = [];
    [Bind("jianzhu_fuxu")] private Node m_Ruin = null!;
    [Bind("jianzhu_wanzheng")] private Node m_Building = null!;

    protected override void Show(float night) => m_Sun.Night = night;

    protected override void OnStart()
    {
        base.OnStart();
        int level = Survivors.CalCampLevel();
        CampLevelLook.ShowOnly(m_Levels, level);
        CampLevelLook.ShowOnly(m_Colliders, level);
        m_Building.Active = Camp.GetCampBuildActiveSelf() > 0;
        m_Ruin.Active = !m_Building.Active;
    }
}
