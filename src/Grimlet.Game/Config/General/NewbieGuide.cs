namespace Grimlet.Game;

/// <summary>The tutorial's steps.</summary>
public sealed class NewbieGuide : Table<int, NewbieGuideItem>;

/// <summary>One tutorial step.</summary>
public sealed class NewbieGuideItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Tip id of the text beside the pointing hand.</summary>
    public int tips { get; init; }

    /// <summary>Vertical offset of that text.</summary>
    public float tips_y { get; init; }

    /// <summary>Must hold for the step to start; on a root step it also chooses the button test.</summary>
    public float[] condition { get; init; } = [];

    /// <summary>A second condition: on a root step, what opens the feature if the guide waits for more than that.</summary>
    public float[] condition1 { get; init; } = [];

    /// <summary>The step that must be done first; 0 for none.</summary>
    public int pre_id { get; init; }

    /// <summary>The step that follows; 0 ends the guide.</summary>
    public int post_id { get; init; }

    /// <summary>The first step of this guide.</summary>
    public int root_id { get; init; }

    /// <summary>1: counts as done at the next start if its guide was left unfinished.</summary>
    public int quit { get; init; }

    /// <summary>1: a text without a button.</summary>
    public int onlyText { get; init; }

    /// <summary>Names the guide button that the step attaches to.</summary>
    public string param { get; init; } = "";

    /// <summary>Seconds before the hand and text show.</summary>
    public float delay { get; init; }

    /// <summary>The open panel whose buttons are tried for the next step.</summary>
    public string panel { get; init; } = "";
}
