namespace Grimlet.Game;

/// <summary>One skill of a pet. It sits on the pet's own node and is stepped by the attack state.</summary>
public abstract class PetBaseAct : Component
{
    /// <summary>The least gap that the act keeps to its target.</summary>
    [Tunable] public float MinOffset = 0.05f;

    /// <summary>The widest gap that the act keeps to its target.</summary>
    [Tunable] public float MaxOffset = 0.15f;

    protected double m_Damage;
    protected bool m_InBreakState;
    protected float m_CurTime;
    protected int m_AtkTimes;
    protected Node? m_LockMonsterTsf;
    protected Monster? m_LockMonster;
    protected BasePet m_Pet = null!;
    protected PetAtkState m_Controller = null!;

    /// <summary>Which of the pet's skills this is.</summary>
    public abstract PetAtkState.TriggerSkillType Slot { get; }

    public virtual void Init(BasePet pet, PetAtkState controller)
    {
        m_Pet = pet;
        m_Controller = controller;
    }

    public virtual void SetLockMonster(Node? monsterTsf, Monster? monster, float monsterRadio)
    {
        m_LockMonsterTsf = monsterTsf;
        m_LockMonster = monsterTsf is null ? null : monster;
    }

    public abstract void MUpdate();

    public abstract void StartSkill();

    public virtual void EndSkill()
    {
    }

    public virtual void EndEffect()
    {
    }

    public virtual bool CanTriggerSkill() => true;

    public double GetDamage() => m_Damage;

    public void SetDamageCoefficient(double val) => m_Damage *= val;

    protected static void PlaySound(string clip) => Global.gApp.gAudioSource.PlayOneShot(clip, AudioConfig.PetFireAudioScale);

    /// <summary>A new projectile, booked under the pet's source id.</summary>
    protected T NewBullet<T>(Template template) where T : BaseBullet
    {
        var bullet = template.Instantiate().GetInChildren<T>()
            ?? throw new InvalidOperationException($"{template} has no {typeof(T).Name}.");
        bullet.SetBulletId(m_Pet.BulletId);
        return bullet;
    }

    /// <summary>A pooled projectile, booked under the pet's source id.</summary>
    protected BaseBullet PooledBullet(string name)
    {
        var bullet = Global.gApp.gGameCtrl.BulletCache.GetBullet(name);
        bullet.SetBulletId(m_Pet.BulletId);
        return bullet;
    }

    /// <summary>Leaves a pooled effect on the field, posed like a node.</summary>
    protected static void ShowEffect(string name, Node at)
    {
        if (Global.gApp.gGameCtrl.EffectCache.GetEffect(name) is not { } effect)
            return;

        effect.Node.SetParent(Global.gApp.gBulletNode);
        effect.Node.Position = at.Position;
        effect.Node.Rotation = at.Rotation;
    }
}
