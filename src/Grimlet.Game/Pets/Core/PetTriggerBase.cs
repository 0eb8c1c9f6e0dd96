namespace Grimlet.Game;

/// <summary>The base of a pet's scripted appearance in a level.</summary>
public abstract class PetTriggerBase : Component
{
    /// <summary>The pet that appears.</summary>
    [Tunable] public PetName PlotPetName = PetName.Robot;

    /// <summary>Seconds that it stays.</summary>
    [Tunable] public float PetKepptTime = 20f;

    /// <summary>How often it may appear.</summary>
    [Tunable] public int PetTriggerTimes = 1;

    /// <summary>Shows a dialogue and then goes on; without one, goes on at once.</summary>
    public static void AddPlot(int plotId, Action? endCallBack)
    {
        if (plotId > 0)
            DialogueUI.Play(plotId, endCallBack);
        else
            endCallBack?.Invoke();
    }
}
