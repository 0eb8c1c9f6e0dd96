namespace Grimlet.Game;

/// <summary>
/// Pins the monster to its spot. Once its conditions hold it keeps the skill slot for life, so the monster does nothing else.
/// </summary>
public sealed class AIStaticMoveAct : AITriggerSkill
{
    public AIStaticMoveAct() : base(cooldown: 0f) => CheckFailedDtTime = 0f;

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        Root();
    }

    protected override void Begin() => Root();

    protected override void Run()
    {
    }
}
