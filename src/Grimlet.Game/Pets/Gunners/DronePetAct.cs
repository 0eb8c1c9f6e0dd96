namespace Grimlet.Game;

/// <summary>The attack of a drone: the whole pet faces the target, whichever way it flies.</summary>
public abstract class DronePetAct : GunPetAct
{
    public override void StartSkill()
    {
        base.StartSkill();
        m_Pet.GetAutoPathComp().SetEanbleRotation(false);
    }

    public override void EndSkill()
    {
        base.EndSkill();
        m_Pet.GetAutoPathComp().SetEanbleRotation(true);
    }
}
