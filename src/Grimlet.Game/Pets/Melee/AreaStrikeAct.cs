namespace Grimlet.Game;

/// <summary>A strike that switches on a hit area which is part of the pet.</summary>
public abstract class AreaStrikeAct : StrikeAct
{
    /// <summary>The area; it is off between strikes.</summary>
    [Tunable] private PetHitArea m_HitArea = null!;

    public override void EndSkill() => m_HitArea.End();

    protected void InstalceBullet() => m_HitArea.Run(m_Damage);
}
