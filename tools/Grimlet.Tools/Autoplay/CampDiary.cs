/*
 * Follows the camp through a run: Note, called after each try, prints what is new since the last
 * call, and Describe sums up the camp at the end. Only Note needs an instance, since it must
 * remember what it has already announced.
 */
namespace Grimlet.Tools;

/// <summary>Prints the milestones of the camp's growth as an <see cref="Autoplayer"/> reaches them.</summary>
internal sealed class CampDiary(GameDriver game)
{
    /// <summary>
    /// Holds the starting level from the outset, so that the first try does not announce it.
    /// </summary>
    private readonly HashSet<string> _reached = ["level 1"];

    public static string Describe(GameDriver game)
    {
        var people = game.Data.GetNpcMgr();
        var steps = game.Tables.CampStepConfig.items;
        return $"The camp: level {people.CalCampLevel()}, {people.GetTotalNum(true)} survivors, "
            + $"{steps.Count(step => game.Data.GetCampGuidMgr().GetStepFinished(step.id))} of {steps.Length} guide steps, "
            + $"{Buildings(game).Count()} buildings earned, {Stock(game)}.";
    }

    public void Note(PassRecord latest)
    {
        var milestones = Buildings(game).Select(building => $"{building}").Append($"level {game.Data.GetNpcMgr().CalCampLevel()}");
        // Add returns true only for a text that is not yet in the set, so it filters and remembers
        // in one go, and each milestone is printed once.
        foreach (string milestone in milestones.Where(_reached.Add))
            Console.WriteLine($"The camp has reached {milestone} by minute {latest.Minute:0}, with {Stock(game)} left.");
    }

    private static IEnumerable<SpecialAchievement> Buildings(GameDriver game) =>
        Enum.GetValues<SpecialAchievement>().Where(game.Data.GetNpcMgr().IsShowBuilding);

    private static string Stock(GameDriver game) => string.Join(", ", game.Tables.CampRecycleConfig.items
        .Select(material => $"{game.Amount(material.id):0} {material.name}"));
}
