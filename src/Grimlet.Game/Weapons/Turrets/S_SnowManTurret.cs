namespace Grimlet.Game;

/// <summary>The snowman, which throws from the moment that it stands. Its gun ends its life.</summary>
public sealed class S_SnowManTurret : BaseTurret
{
    protected override bool IsArmed => true;

    protected override string RestAnim => GameConstVal.Idle;

    public void PlayAnim(string anim) => PlayBodyAnim(anim);

    protected override void OnStart()
    {
        base.OnStart();
        m_AtkRange.Active = true;
    }
}
