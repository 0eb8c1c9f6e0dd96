namespace Grimlet.Game;

/// <summary>A hit area that is part of a pet. Each showing hits every monster inside it once.</summary>
public abstract class PetHitArea(float audioScale) : BaseBullet
{
    /// <summary>The effect that is shown and hidden with the area.</summary>
    [Tunable] public Node? CtrolEffect;

    public void Run(double damage)
    {
        m_Damage = damage;
        m_CurTime = 0f;
        Show(true);
    }

    public void End() => Show(false);

    protected override void OnUpdate()
    {
        if (AgeTo(m_LiveTime))
            End();
    }

    protected override void OnMonster(Monster monster)
    {
        Global.gApp.gAudioSource.PlayOneShot(HittedEnemyClip, audioScale);
        monster.OnHit_Vec(GetDamage(monster), Node);
        AddHittedEffect(monster);
    }

    private void Show(bool show)
    {
        Node.Active = show;
        CtrolEffect?.Active = show;
    }
}

/// <summary>The reach of the ninja's blade.</summary>
public sealed class NinJaNormalBullet() : PetHitArea(1f);

/// <summary>The reach of the death walker's scythe.</summary>
public sealed class DeadthNormalBullet() : PetHitArea(AudioConfig.PetFireAudioScale);
