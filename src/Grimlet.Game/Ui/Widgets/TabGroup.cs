namespace Grimlet.Game;

/// <summary>A tab bar whose tabs glide between a highlighted state and a resting state on either side of it.</summary>
public sealed class TabGroup : Widget
{
    [Tunable] private TabItem[] m_TabItems = [];

    /// <summary>Seconds that a switch takes.</summary>
    [Tunable] private float m_SwitchDuration = 0.3f;

    private readonly List<TweenItem> mTweenings = [];
    private bool mStarted;
    private int mSelectedIndex = -1;

    /// <summary>Raised when the player taps a tab.</summary>
    public event Action<int>? OnIndexChanged;

    /// <summary>Selects a tab without raising the event.</summary>
    public void SetIndex(int index)
    {
        if (index < 0 || index >= m_TabItems.Length)
            return;
        if (mStarted)
            FlushSelected(mSelectedIndex, index);
        mSelectedIndex = index;
    }

    public void OnTabClick(int index)
    {
        FlushSelected(mSelectedIndex, index);
        mSelectedIndex = index;
        OnIndexChanged?.Invoke(index);
    }

    /// <summary>Moves the tabs whose side has changed; with <paramref name="prev"/> below 0, all of them and at once.</summary>
    public void FlushSelected(int prev, int index)
    {
        if (index < 0 || index >= m_TabItems.Length)
            return;

        for (int tab = 0; tab < m_TabItems.Length; tab++)
        {
            int side = Math.Sign(tab - index);
            if (prev >= 0 && side == Math.Sign(tab - prev))
                continue;

            foreach (var effect in m_TabItems[tab].itemEffects)
                Change(effect, side == 0 ? effect.valueHighlight : side < 0 ? effect.valueLeft : effect.valueRight, animate: prev >= 0);
        }
    }

    protected override void OnStart()
    {
        foreach (var (index, tab) in m_TabItems.Index())
            tab.button.Clicked += () => OnTabClick(index);
        mStarted = true;
        FlushSelected(-1, mSelectedIndex);
    }

    protected override void OnUpdate()
    {
        for (int i = mTweenings.Count - 1; i >= 0; i--)
        {
            var tween = mTweenings[i] = mTweenings[i] with { Timer = mTweenings[i].Timer + Time.UnscaledDelta };
            float t = Math.Min(1f, tween.Timer / m_SwitchDuration);
            tween.Effect.ApplyEffectValue(Vector4.Lerp(tween.From, tween.To, MathF.Sin(t * MathF.PI / 2f)), ended: t >= 1f);
            if (t >= 1f)
                mTweenings.RemoveAt(i);
        }
    }

    private void Change(TabItemEffect effect, Vector4 value, bool animate)
    {
        mTweenings.RemoveAll(running => running.Effect.m_ItemEffectType == effect.m_ItemEffectType
            && running.Effect.target == effect.target && running.Effect.component == effect.component);
        if (animate && !effect.ActsAtStart)
            mTweenings.Add(new TweenItem(effect, effect.Current, value, 0f));
        else
            effect.ApplyEffectValue(value, ended: true);
    }

    private readonly record struct TweenItem(TabItemEffect Effect, Vector4 From, Vector4 To, float Timer);
}
