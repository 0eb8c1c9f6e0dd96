/*
 * Filters repeated applications in Reload before AiSpeedBuff passes the new value on to the
 * animation speed.
 */
namespace Grimlet.Game;

/// <summary>Slows the monster or, with a value above 0, hastens it.</summary>
public sealed class AiMoveSpeedBuff : AiSpeedBuff
{
    private const string HasteEffect = "Prefabs/Effect/enemy/2021_skill01_2";

    public override Color Glaze => m_Val < 0 ? Color.FromBytes(0x6A, 0xA8, 0xFF).WithAlpha(0.3f) : default;

    public override void Reload(float duration, double val, float dtTime)
    {
        // With -0.5 running, -0.3 is ignored, duration included, while -0.6 replaces it. A first
        // slow passes because m_Val is still 0.
        bool isWeakerSlow = val < 0 && val > m_Val;
        if (!isWeakerSlow)
            base.Reload(duration, val, dtTime);
    }

    protected override void SetVal(double val)
    {
        base.SetVal(val);
        if (val > 0)
            m_Effect ??= Arena.Attach(HasteEffect, m_Monster.GetHpNode());
    }
}
