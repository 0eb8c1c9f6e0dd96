namespace Grimlet.Game;

/// <summary>The search that chains and ricochets share.</summary>
internal static class NearbyMonsters
{
    /// <summary>Adds up to so many monsters within range that the list lacks, walking each wave from a random place.</summary>
    public static void AddAround(Vector3 centre, float range, int most, List<Monster> chosen)
    {
        int full = chosen.Count + most;
        foreach (var (_, wave) in FightScene.Current.GetWaveMgr().GetWaves())
        {
            var monsters = wave.GetMonsters();
            int start = Rng.Range(0, monsters.Count);
            for (int i = 0; i < monsters.Count && chosen.Count < full; i++)
            {
                var monster = monsters[(start + i) % monsters.Count];
                if (IsWithin(monster, centre, range) && !chosen.Contains(monster))
                    chosen.Add(monster);
            }
        }
    }

    public static bool IsWithin(Monster monster, Vector3 centre, float range) =>
        Vector3.DistanceSquared(monster.Node.Position, centre) <= range * range;
}
