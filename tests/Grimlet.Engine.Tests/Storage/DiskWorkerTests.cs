/*
 * Checks that a second write under the same name, made while the first is still running, is
 * carried out by the time the world is disposed.
 */
namespace Grimlet.Engine.Tests;

public sealed class DiskWorkerTests
{
    [Fact]
    public void What_changes_during_a_write_is_written_too()
    {
        using var begun = new ManualResetEventSlim();
        using var slowDisk = new ManualResetEventSlim();
        string written = "";
        using (var world = new World(new WorldOptions { Content = ContentLibrary.Empty, RealTime = true }))
        {
            var disk = world.Get<DiskWorker>();
            disk.Write("save", () =>
            {
                begun.Set();
                slowDisk.Wait();
                written = "old";
            });
            // Without this wait the second write could arrive before the first had begun.
            begun.Wait();
            disk.Write("save", () => written = "new");
            slowDisk.Set();
        }

        Assert.Equal("new", written);
    }
}
