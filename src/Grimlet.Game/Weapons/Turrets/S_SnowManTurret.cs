namespace Grimlet.Game;

/// <summary>The snowman's body, which fights from the moment it is built.</summary>
public sealed class S_SnowManTurret : BaseTurret
{
    private string m_CurAnim = "";

    public void PlayAnim(string anim)
    {
        if (anim == m_CurAnim)
            return;

        m_CurAnim = anim;
        m_RotateRoleNode.GetInChildren<Animator>()?.Play(anim);
    }

    public override void PlayTurretAnim(string anim, bool forcePlay)
    {
    }

    protected override void OnStart() => m_Gun.Enabled = false;

    protected override void OnUpdate() => Aim();

    protected override void PlayIdle() => PlayAnim(GameConstVal.Idle);
}
