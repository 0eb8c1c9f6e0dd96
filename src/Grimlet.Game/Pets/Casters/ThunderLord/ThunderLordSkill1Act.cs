namespace Grimlet.Game;

/// <summary>Strikes the nearest monster on screen with lightning at a steady beat, whatever else the pet is doing.</summary>
public sealed class ThunderLordSkill1Act : PassiveAct
{
    /// <summary>The factor on the pet's damage.</summary>
    [Tunable] public double AtkParam = 1;

    /// <summary>Seconds added to the item's interval to make the beat.</summary>
    [Tunable] public float DtTimeOffset = 3f;

    [Bind(".")] private PetLockMonsterState m_ThunderLordLockState = null!;

    private float m_DtTime;

    public override void Init(BasePet pet, PetAtkState controller)
    {
        base.Init(pet, controller);
        m_Damage = PetDamage.Of(pet.ItemName, AtkParam);
        m_DtTime = pet.Item.dtime + DtTimeOffset;
    }

    public override void MUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime <= m_DtTime)
            return;

        m_CurTime -= m_DtTime;
        ThunderLordNormalBullet.DropOn(m_ThunderLordLockState.SearchNearestMonster(), m_Damage);
    }
}
