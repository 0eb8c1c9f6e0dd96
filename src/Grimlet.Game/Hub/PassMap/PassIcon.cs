namespace Grimlet.Game;

/// <summary>A pass as a numbered disc: won, current or still ahead, and each of these for a boss.</summary>
public sealed class PassIcon : Widget
{
    private const int BossLooksFrom = 3;

    [Bind("Look")] private Node[] m_Looks = [];
    [Bind] private Text m_Serial = null!;

    public void Show(int passId)
    {
        bool isBoss = Tables.PassData.Get(passId) is { bossLevel: >= 1 };
        int shown = (isBoss ? BossLooksFrom : 0) + Math.Sign(passId - PassSerials.FirstUnwonId) + 1;
        foreach (var (index, look) in m_Looks.Index())
            look.Active = index == shown;
        m_Serial.Value = $"{passId % PassSerials.BaseId}";
    }
}
