namespace Grimlet.Game;

/// <summary>Lets monsters near the hero show through the houses that hide them from the player.</summary>
public sealed class HiddenMonsters : Component
{
    /// <summary>So many are looked at in a frame, one after another. A whole horde would cost too much.</summary>
    private const int LooksAFrame = 8;

    /// <summary>How far behind a house it can hide somebody.</summary>
    private const float LongestCover = 5f;

    /// <summary>How near a monster has to be, in metres.</summary>
    [Tunable] private float m_Radius = 9f;

    [Tunable] public Color Color;

    private int m_Next;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera || FightScene.Current is not { } fight)
            return;

        var here = Node.Position.XY();
        var towardsCamera = -camera.Node.AxisZ.XY().Normalized();
        int index = 0, first = m_Next;
        m_Next = 0;
        foreach (var monster in fight.GetWaveMgr().Monsters)
        {
            if (index == first + LooksAFrame)
            {
                m_Next = index;
                break;
            }

            if (index++ < first)
                continue;

            // A monster that has burrowed touches nobody, and stays hidden.
            var spot = monster.Node.Position.XY();
            bool isHidden = monster.Collider.Enabled
                && Vector2.DistanceSquared(spot, here) < m_Radius * m_Radius
                && IsCovered(spot, towardsCamera);
            monster.GetMeshRender().ShowThrough = isHidden ? Color : default;
        }
    }

    private static bool IsCovered(Vector2 spot, Vector2 towardsCamera) =>
        Physics.Raycast(spot, towardsCamera, LongestCover, 1 << GameConstVal.StaticMapLayer, out _);
}
