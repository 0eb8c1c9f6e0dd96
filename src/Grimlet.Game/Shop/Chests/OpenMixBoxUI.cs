namespace Grimlet.Game;

/// <summary>Shows what a single chest gave. Its argument is the list of items, which have been granted already.</summary>
public sealed class OpenMixBoxUI : ChestScreen
{
    private const float m_Delay = 0.3f;
    private const float CardSeconds = 0.35f;

    /// <summary>The input comes back this many cards before the last one is due.</summary>
    private const float EarlyRelease = 0.7f;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        AddTouchMask();
        DealEachKind(arg as List<ItemDTO> ?? []);
        StartRoutine(Show());
    }

    public void ChangeBoxImage(int index) => m_Box.ChangeBoxImage(index);

    private IEnumerable<Wait> Show()
    {
        var time = new ShowClock();
        yield return time.Seconds(m_Delay);
        m_Box.ShowLevel(ChestDraw.EffectLevel(Cards.FirstOrDefault()?.ItemId ?? 0));
        yield return time.Seconds(ShakeDelay);
        m_Box.Shake();
        yield return time.Seconds(ChestView.ShakeSeconds);

        m_Box.Open();
        Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Box);
        foreach (var (index, card) in Cards.Index())
            After(index * CardSeconds, () => FlyTo(card, CardSeconds - FlightDelay));
        After(m_Delay * (Cards.Count() - EarlyRelease), EndShow);
    }
}
