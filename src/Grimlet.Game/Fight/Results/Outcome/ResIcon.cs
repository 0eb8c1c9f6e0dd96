/*
 * Hides a find at Init and counts time up to its delay, then shows it once and switches its own
 * updates off.
 */
namespace Grimlet.Game;

/// <summary>One find on a closing popup. It waits unseen for its turn.</summary>
public sealed class ResIcon : Widget
{
    private const string RevealSound = "Ui/Pop";

    [Bind(".")] private ItemShowNode m_Item = null!;
    [Bind("BG")] private Node m_Content = null!;

    private float m_CurTime;
    private float m_DelayTime;

    public void Init(float delayTime, int count, ItemItem itemConfig)
    {
        m_DelayTime = delayTime;
        m_Item.SetUiInfo(itemConfig.id, count);
        m_Content.Active = false;
    }

    public void SetDelayTimeZero() => m_DelayTime = 0f;

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        if (m_CurTime <= m_DelayTime)
            return;

        m_Content.Active = true;
        Enabled = false;
        // SetDelayTimeZero leaves the delay at 0, so icons that a tap reveals all together appear
        // without a sound each.
        if (m_DelayTime > 0f)
            Global.gApp.gAudioSource.PlayOneShot(RevealSound);
    }
}
