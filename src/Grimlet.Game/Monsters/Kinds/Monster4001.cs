/*
 * Stages the death of the last boss. Die runs the base death, starts the routine that drops props
 * one by one, and, unless the scene has ended, points the camera at the body until a timer lets
 * go. Shower and camera run side by side, and neither waits for the other.
 */
namespace Grimlet.Game;

/// <summary>Overgrim, the last boss, which showers the hero with pick-ups as it falls. The camera watches, whatever is still to do.</summary>
public sealed class Monster4001 : SkillMonster
{
    private const int ShowerDropId = 600003;
    private const float NearestDrop = 0.2f;
    private const float FarthestDrop = 3f;
    private const float FlightTime = 0.2f;
    private const float DropInterval = 0.04f;
    private const float FallSeconds = 2.5f;

    protected override void Die(bool ingnoreEffect, bool hitByCarrier)
    {
        base.Die(ingnoreEffect, hitByCarrier);
        StartRoutine(GenerateProp(Node.Position));
        if (Arena.Scene is { Ended: false } scene)
        {
            Global.gApp.gCamCompt.GlanceAt(Node.Position);
            scene.GetTimerMgr().After(FallSeconds, static () => Global.gApp.gCamCompt.GlanceAt(null));
        }
    }

    private IEnumerable<Wait> GenerateProp(Vector3 position)
    {
        // The scene is looked up again on each turn, as it may be gone after a wait, which ends
        // the shower. A count of 50 would take about 2 seconds.
        for (int i = GeneralSetting.Int(GeneralConfigConstVal.FIGHTBOSS_FALLNUM); i > 0 && Arena.Scene is { } scene; i--)
        {
            var props = scene.GetPropMgr();
            // A drop that yields nothing still uses up its turn and its wait.
            if (props.DropProp(position, ShowerDropId) is { } prop)
            {
                var start = position.XY() + Maths.Direction(Rng.Range(0f, 360f)) * Rng.Range(NearestDrop, FarthestDrop);
                prop.Position = start.WithZ();
                prop.Add<PropMoveAct>().SetMoveInfo(start, GetTargetNode(forcePlayer: true), FlightTime);
            }

            yield return Wait.Seconds(DropInterval);
        }
    }
}
