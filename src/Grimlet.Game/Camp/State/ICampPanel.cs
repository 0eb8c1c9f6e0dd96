namespace Grimlet.Game;

/// <summary>
/// What the camp's managers and windows ask of the camp panel. They work without it, so every caller allows for its absence.
/// </summary>
public interface ICampPanel
{
    /// <summary>The camp panel from its first opening until the next change of scene.</summary>
    static ICampPanel? Current => CampsiteUI.Current;

    /// <summary>Where the rewards of the old woman's task and of achievements fly from: her icon.</summary>
    Vector3 GetOldWomanTaskNodeUiPos();

    /// <summary>Opens a story dialogue and runs the action when it closes.</summary>
    void PlayDialogue(int dialogueId, Action? onClosed);

    /// <summary>Adds the script of a guide step to the panel and starts it.</summary>
    void StartGuideStep(int step);

    void BuildSlider(int plotId);

    void BuildMovie(int plotId);

    void BuildRobotArm(int plotId);

    /// <summary>Shows icons for the drops that were added to the ground.</summary>
    void FreshCampDropRes(bool newNeedDelay);

    /// <summary>Shows the survivors' drops again, each after a random delay in seconds, and lets the hearts among them rain down.</summary>
    void FreshNpcDropRes(float minDelay, float maxDelay);

    void PlayNPCheerAnim(float seconds);

    /// <summary>Redraws the buildings, intact or ruined.</summary>
    void FreshNodeInfo();

    /// <summary>The part of the scene that holds the survivors and the anchors for effects.</summary>
    Node GetFightNode();

    /// <summary>Hides the builder while a repair is shown, and brings him back.</summary>
    void SetWorkerActive(bool active);

    void HideRepairButton(RepairGoodsType building);

    /// <summary>Puts a mended building back to work in the scene.</summary>
    void ShowRepaired(RepairGoodsType building);

    void FreshMainBuildState();

    void FreshCampLvState(bool forceShow);

    void FreshNpcDropRes(bool needDelay);

    /// <summary>The outcome of the billboard's video.</summary>
    void CompleteAds(bool watched);
}
