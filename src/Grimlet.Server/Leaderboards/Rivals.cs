namespace Grimlet.Server;

/// <summary>Simulated players, so that a lone player has a board to climb. A board always has the same ones.</summary>
internal static class Rivals
{
    private const int Count = 60;
    private const int CommonBoard = 11;

    // A score counts passes won. The best rival is just short of the campaign's 60, so that finishing it wins the board.
    private const int CommonTopScore = 58;
    private const int NewcomerTopScore = 40;
    private const double GunLevelsPerPass = 1.2;

    // The item ids that the rivals' gear is picked from; better gear has higher ids.
    private const int FirstGun = 1001;
    private const int Guns = 16;
    private const int FirstPet = 10001;
    private const int Pets = 8;

    private static readonly string[] s_firstWords =
        ["Rusty", "Lucky", "Grim", "Neon", "Dusty", "Swift", "Salty", "Iron", "Sleepy", "Wild", "Tiny"];
    private static readonly string[] s_secondWords =
        ["Fox", "Wrench", "Moth", "Beans", "Comet", "Badger", "Nail", "Pickle", "Raven", "Boots", "Spark", "Otter", "Flare"];

    /// <summary>
    /// The board's rivals, best first: a few far ahead, and a crowd that a new player soon overtakes. A namesake of the player who looks
    /// goes by another name.
    /// </summary>
    public static List<Entry> On(int board, string player)
    {
        var random = new Random(board);
        int topScore = board == CommonBoard ? CommonTopScore : NewcomerTopScore;
        var rivals = new List<Entry>();
        for (int place = 0; place < Count; place++)
        {
            double standing = 1 - (double)place / Count;
            int score = 1 + (int)(topScore * standing * standing);
            double progress = Math.Min(1, (double)score / CommonTopScore);

            string name = NameOf(board, place);
            if (name == player)
                name = NameOf(board, Count);

            int gun = FirstGun + Math.Min(Guns - 1, (int)(progress * Guns) + random.Next(3));
            int pet = FirstPet + Math.Min(Pets - 1, (int)(progress * Pets) + random.Next(2));
            int gunLevel = 1 + (int)(score * GunLevelsPerPass) + random.Next(4);
            rivals.Add(new Entry($"rival-{board}-{place}", score, name, gun, gunLevel, pet));
        }
        return rivals;
    }

    /// <summary>The two lists' lengths share no factor, so no name comes twice on a board.</summary>
    private static string NameOf(int board, int place)
    {
        int index = board * 17 + place * 5;
        return s_firstWords[index % s_firstWords.Length] + s_secondWords[index % s_secondWords.Length];
    }
}
