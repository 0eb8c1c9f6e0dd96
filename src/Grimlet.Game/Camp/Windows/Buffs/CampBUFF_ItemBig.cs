namespace Grimlet.Game;

/// <summary>The slot of the buff that grows with the population, with the way to its next level.</summary>
public sealed class CampBUFF_ItemBig : CampBuffView
{
    [Bind] private Text m_AddText = null!;
    [Bind] private ProgressBar m_Progress = null!;
    [Bind] private Node m_NormalLevel = null!, m_MaxLevel = null!;

    public override void Show(CampBuffOffer buff)
    {
        base.Show(buff);
        m_AddText.Value = "+" + buff.Bonus;
        m_Progress.Show(Survivors.GetTotalNum(true), buff.Price);
        m_NormalLevel.Active = !buff.IsMastered;
        m_MaxLevel.Active = buff.IsMastered;
    }
}
