namespace Grimlet.Game;

/// <summary>A box that shakes, springs open and throws its reward to the top bar.</summary>
public sealed class RewardBox : Widget
{
    private const float ShakeSeconds = 0.6f;
    private const float FlightRise = 1.6f;

    [Bind] private Image m_box_close = null!, m_box_open = null!;

    /// <summary>Takes the look that an item's row names, if it names one.</summary>
    public void DressFor(ItemItem? item)
    {
        if (item is { openBoxImg.Length: > 0 })
            m_box_open.SetSprite(item.openBoxImg);
        if (item is { closeBoxImg.Length: > 0 })
            m_box_close.SetSprite(item.closeBoxImg);
    }

    /// <summary>Only shows the reward, and grants nothing.</summary>
    public void Open(ItemDTO reward, string sound, Action done) => UiTools.Rattle(m_box_close.Node, ShakeSeconds).Then(() =>
    {
        m_box_open.Node.Active = true;
        m_box_close.Node.Active = false;
        RewardFlight.Launch(reward.itemId, reward.num * 2, m_box_open.Node.Position + Vector3.UnitY * FlightRise);
        Global.gApp.gAudioSource.PlayOneShot(sound);
        DelayCallBack.On(Node, GeneralSetting.Float(GeneralConfigConstVal.OPEN_BOX_DELAY_SECOND), done, ignoreSceneTimeScale: true);
    });
}
