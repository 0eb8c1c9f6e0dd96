/*
 * Takes a ground trap from open through closed to dying. While it is open, OnUpdate ages it and
 * calls Die once m_LiveTime is up; the first monster makes OnMonster call Close, which leaves the
 * ending to a timer. Monsters that enter after the closing are still hurt, but do not restart that
 * timer.
 */
namespace Grimlet.Game;

/// <summary>Steel jaws that snap shut on the first monster, bite whoever else walks in for a while, and fall apart.</summary>
public sealed class TrapsBullet : BaseBullet
{
    private const float ClosedTime = 2f;
    private const float DyingTime = 1.3f;

    /// <summary>An explosion as it closes.</summary>
    [Tunable] public Template? ExplodeBullet;

    private bool m_InDeadStep;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        Launch(damage, firePoint, dtAngleZ, offset);
        Node.Rotation = Quaternion.Identity;
    }

    protected override void OnUpdate()
    {
        if (!m_IsInDelayDestroy && !m_InDeadStep && AgeTo(m_LiveTime))
            Die();
    }

    protected override void OnMonster(Monster monster)
    {
        if (!m_InDeadStep)
            Close();
        monster.OnHit_Vec(GetDamage(monster), Node);
        AddHittedEffect(monster);
    }

    private void Close()
    {
        // Stops the ageing in OnUpdate, so a trap sprung just before m_LiveTime runs out still
        // stays closed for the full 2 seconds.
        m_InDeadStep = true;
        Act(GameConstVal.Close, AudioConfig.Weapon_Traps_Close);
        DelayCallBack.On(Node, ClosedTime, Die);
        if (ExplodeBullet is null)
            return;

        var blast = Projectile.Make<RocketExplode>(ExplodeBullet);
        blast.SetBulletId(m_BulletId);
        blast.Node.Position = Node.Position;
        blast.AddExplodeEffect(m_Damage);
    }

    private void Die()
    {
        Act(GameConstVal.Death, AudioConfig.Weapon_Traps_Destroy);
        Finish();
        Node.Destroy(DyingTime);
    }

    private void Act(string state, string clipName)
    {
        Global.gApp.gAudioSource.PlayOneShot(clipName);
        Node.GetInChildren<Animator>()?.Play(state);
    }
}
