namespace Grimlet.Game;

/// <summary>A tailwind for the hero. It outlives the pet, and a second wind lord adds to it.</summary>
public sealed class WindLordSkill1Act : PassiveAct
{
    /// <summary>The share by which the hero is faster.</summary>
    [Tunable] public float BuffVal = 0.2f;

    /// <summary>Seconds that it lasts.</summary>
    [Tunable] public float BuffTime = 9999999f;

    public override void Init(BasePet pet, PetAtkState controller)
    {
        base.Init(pet, controller);
        pet.GetPlayer().GetBuffMgr().AddBuff(BuffType.WindLordMoveSpeed, BuffTime, BuffVal, 0f, 0f, null);
    }
}
