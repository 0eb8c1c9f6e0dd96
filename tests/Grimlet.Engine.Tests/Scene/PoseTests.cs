/*
 * Makes 20,000 random changes to a small tree of nodes and, after each, compares the kept world
 * position of a random living node with one calculated afresh from local values. Disturb makes the
 * change and WorkedOutAfresh gives the expected pose. Only one node is read per turn, so the
 * others can go unread through several changes before their turn comes.
 */
namespace Grimlet.Engine.Tests;

public sealed class PoseTests : IDisposable
{
    private readonly World _world = new(new WorldOptions { Content = ContentLibrary.Empty });

    public void Dispose() => _world.Dispose();

    // World poses are kept, and a move visits only the children that were read since the last; so the order of reads matters.
    [Fact]
    public void World_poses_stay_true_in_any_order_of_moving_reading_reparenting_and_destroying()
    {
        var nodes = new List<Node>();
        for (int turn = 0; turn < 20_000; turn++)
        {
            nodes.RemoveAll(node => !node.IsAlive());
            while (nodes.Count < 12)
                nodes.Add(new Node(parent: nodes.Count > 0 ? AnyOf(nodes) : null));

            Disturb(AnyOf(nodes), AnyOf(nodes));
            if (AnyOf(nodes).OrNull() is { } read)
                Assert.Equal(0, Vector3.Distance(WorkedOutAfresh(read).Translation, read.Position), 0.01f);
        }
    }

    private static Node AnyOf(List<Node> nodes) => nodes[Rng.Range(0, nodes.Count)];

    private static void Disturb(Node node, Node other)
    {
        switch (Rng.Range(0, 12))
        {
            case < 4: node.LocalPosition = new Vector3(Rng.Range(-3f, 3f), Rng.Range(-3f, 3f), 0); break;
            case < 6: node.LocalAngle = Rng.Range(0f, 360f); break;
            // A roll of 6 to 8 does nothing when other lies within node, as that would close a
            // loop of parents.
            case < 9 when !other.IsWithin(node): node.SetParent(other, keepWorldPose: Rng.Range(0, 2) == 0); break;
            case 9: node.SetParent(null); break;
            case 10: node.Active = !node.Active; break;
            case 11: node.DestroyNow(); break;
        }
    }

    private static Matrix4x4 WorkedOutAfresh(Node node)
    {
        // The local pose comes before the parent's because these matrices act on row vectors;
        // scale is left out since Disturb never changes it.
        var local = Matrix4x4.CreateFromQuaternion(node.LocalRotation) * Matrix4x4.CreateTranslation(node.LocalPosition);
        return node.Parent is null ? local : local * WorkedOutAfresh(node.Parent);
    }
}
