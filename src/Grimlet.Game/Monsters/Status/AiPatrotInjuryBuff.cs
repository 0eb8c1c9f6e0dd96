namespace Grimlet.Game;

/// <summary>A wound that deepens with each application; main guns deal (1 + value) times their damage.</summary>
public sealed class AiPatrotInjuryBuff : AiBaseBuff
{
    public override Color Glaze => Color.FromBytes(0xE0, 0x30, 0xC8).WithAlpha(0.22f + 0.06f * (float)m_Val);

    protected override void SetVal(double val) => m_Val = Math.Min(m_Val + val, WeaponPatriotGunSkillCfg.MaxDamageVal);
}
