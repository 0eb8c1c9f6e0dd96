/*
 * Advances a manual clock on one thread while another reads it five million times, and checks that
 * no step is lost between them.
 */
namespace Grimlet.Engine.Tests;

public sealed class ManualClockTests
{
    [Fact]
    public async Task Reading_on_another_thread_takes_no_time_away()
    {
        const int Readings = 5_000_000;
        var clock = new ManualClock(new DateTime(2026, 1, 1));
        var start = clock.GetUtcNow();
        var reader = Task.Run(() =>
        {
            for (int reading = 0; reading < Readings; reading++)
                clock.GetUtcNow();
        });

        int steps = 0;
        // Each pass adds one millisecond and one step, so the two totals must agree exactly.
        for (; !reader.IsCompleted; steps++)
            clock.Advance(TimeSpan.FromMilliseconds(1));
        await reader;

        Assert.Equal(TimeSpan.FromMilliseconds(steps), clock.GetUtcNow() - start);
    }
}
