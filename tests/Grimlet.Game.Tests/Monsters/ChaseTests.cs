namespace Grimlet.Game.Tests;

public sealed class ChaseTests
{
    private static readonly Vector2[] s_heroSpots = [new(0, 0), new(12, 3), new(-8, -12), new(2, 16)];

    [Theory]
    [InlineData(100001)]
    [InlineData(100011)]
    [InlineData(100021)]
    [InlineData(100031)]
    [InlineData(100041)]
    [InlineData(100051)]
    public void Narrow_and_broad_monsters_find_the_hero_through_each_chapters_clutter(int passId)
    {
        using var ring = new Sparring(passId);
        var navigation = ring.Game.World.Get<NavigationSystem>();
        var stuck = new List<string>();
        foreach (int kind in new[] { 1001, 2004, 20071 })
        {
            foreach (var spot in s_heroSpots)
            {
                for (int angle = 10; angle < 360; angle += 60)
                {
                    ring.HeroPosition = navigation.NearestWalkable(spot).WithZ();
                    var start = navigation.NearestWalkable(spot + Maths.Direction(angle) * 17f);
                    var monster = ring.Spawn(kind, start.X, start.Y);
                    monster.NoDamage = true;

                    // A charge goes straight at the hero, wall or no wall.
                    monster.Node.GetInChildren<AITriggerSkill>()?.Enabled = false;
                    if (!ring.Game.TryRunUntil(() => ring.DistanceTo(monster) < monster.Radius + 2f, 45f))
                        stuck.Add($"{kind} from {start:0} to {spot} at {monster.Node.Position.XY():0.0}");
                    monster.NoDamage = false;
                    monster.OnHittedDeathByEndBorder();
                }
            }
        }

        Assert.True(stuck.Count == 0, string.Join('\n', stuck));
    }
}
