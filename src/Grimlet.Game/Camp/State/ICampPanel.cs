namespace Grimlet.Game;

/// <summary>What the camp's data managers ask of the camp panel. They work without it, so every caller allows for its absence.</summary>
public interface ICampPanel
{
    /// <summary>The camp panel from its first opening until the next change of scene.</summary>
    static ICampPanel? Current => CampsiteUI.Current;

    /// <summary>Where the rewards of the old woman's task fly from.</summary>
    Vector3 GetOldWomanTaskNodeUiPos();

    /// <summary>The world position of the old woman's icon, where achievement rewards fly from.</summary>
    Vector3 GetOldWomanIconPos();

    /// <summary>Opens a story dialogue and runs the action when it closes.</summary>
    void PlayDialogue(int dialogueId, Action? onClosed);

    /// <summary>Adds the script of a guide step to the panel and starts it.</summary>
    void StartGuideStep(int step);

    void BuildSlider(int plotId);

    void BuildMovie(int plotId);

    void BuildRobotArm(int plotId);

    /// <summary>Shows icons for the drops that were added to the ground.</summary>
    void FreshCampDropRes(bool newNeedDelay);

    /// <summary>Shows the survivors' drops again, each after a random delay in seconds.</summary>
    void FreshNpcDropRes(float minDelay, float maxDelay);

    void PlayNPCheerAnim(float seconds);

    /// <summary>Redraws the buildings, intact or ruined.</summary>
    void FreshNodeInfo();
}
