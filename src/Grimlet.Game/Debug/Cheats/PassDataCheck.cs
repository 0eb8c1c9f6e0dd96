/*
 * Walks every pass in the loaded tables and logs an error for each broken reference to a wave, a
 * monster or a template. FaultsOf judges one wave, and CheckPassData adds the pass id to what it
 * returns. Nothing is changed or repaired.
 */
namespace Grimlet.Game;

/// <summary>Logs what is wrong among the running tables of passes, waves and monsters, which may be downloaded ones.</summary>
internal static class PassDataCheck
{
    public static void CheckPassData()
    {
        var templates = World.Current.Content.Catalog<TemplateCatalog>().Definitions;
        foreach (var pass in Tables.PassData.items)
        {
            foreach (string fault in pass.waveID.SelectMany(FaultsOf))
                Log.Error($"Pass {pass.id}: {fault}");
            foreach (string template in (string[])["Scenes/" + pass.scene, pass.collider, FightScene.BorderPath(pass.scene)])
            {
                if (!templates.Contains(template))
                    Log.Error($"Pass {pass.id}: there is no template '{template}'.");
            }
        }

        Log.Info("=============Check Ended ==========");
    }

    /// <summary>
    /// Stops at the first kind of fault, since the later tests rely on the earlier ones; only
    /// missing monsters are listed one by one.
    /// </summary>
    private static IEnumerable<string> FaultsOf(int waveId)
    {
        if (Tables.WaveData.Get(waveId) is not { } wave)
            return [$"wave {waveId} does not exist."];
        // Spare ids are accepted: three monsters with two counts pass, two monsters with three
        // counts do not.
        if (wave.enemyID.Length < wave.enemyNum.Length)
            return [$"wave {waveId} has {wave.enemyNum.Length} counts for {wave.enemyID.Length} monsters."];
        // An empty array also sums to 0, so a wave without counts is caught here.
        if (wave.enemyNum.Sum() == 0)
            return [$"wave {waveId} has no monsters."];
        return wave.enemyID.Where(id => Tables.MosterData.Get(id) is null).Select(id => $"monster {id} of wave {waveId} does not exist.");
    }
}
