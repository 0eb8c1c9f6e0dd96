/*
 * Links both controls by their change events once OnStart has copied the slider's value into the
 * field. The invariant culture in both directions keeps the decimal point the same in every
 * language.
 */
using System.Globalization;

namespace Grimlet.Game;

/// <summary>A slider and a number field that follow each other.</summary>
public sealed class InputSlider : Widget
{
    private const string OutOfRange = "超过范围";

    [Bind] public Slider slider = null!;
    [Bind] public InputField input = null!;

    public void SliderChange(float value) => input.Show(value.ToString(CultureInfo.InvariantCulture));

    public void InputChange(string text)
    {
        // Text that is no number yet, such as a lone minus sign, leaves the slider alone without a
        // tip.
        if (!float.TryParse(text, CultureInfo.InvariantCulture, out float value))
            return;

        if (value >= slider.Min && value <= slider.Max)
            slider.Value = value;
        else
            FloatingTip.Show(OutOfRange);
    }

    protected override void OnStart()
    {
        SliderChange(slider.Value);
        slider.Changed += SliderChange;
        input.Changed += InputChange;
    }
}
