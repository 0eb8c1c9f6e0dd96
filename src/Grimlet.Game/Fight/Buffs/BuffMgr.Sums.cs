/*
 * Turns the active buffs into the totals that combat code asks for. Each getter reads buff values
 * through Val, Val2, Val3 or Sum, where a missing buff counts as 0, adds any camp or talent share,
 * and limits some of the results. The getters change nothing, so their results follow the buffs
 * held at the moment of the call.
 */
namespace Grimlet.Game;

// What the buffs add up to, for guns, pets, monsters and the hero.
public sealed partial class BuffMgr
{
    /// <summary>
    /// Applies to a whole sum and not to each buff: gains of 3 and 2.5 give 5.
    /// </summary>
    private const float MaxFireGain = 5;
    private const float MaxMoveSpeedGain = 1;
    /// <summary>
    /// A fraction, applied before the conversion to percent: 0.9 is held to 0.85 and comes out as
    /// 85.
    /// </summary>
    private const float MaxDodge = 0.85f;
    /// <summary>
    /// Slowing is negative, so this is a lower bound and is applied with Max.
    /// </summary>
    private const float MaxSlow = -0.85f;

    // The two boosts share a class, but keep their values in different orders.
    private const BuffType Nano = BuffType.NaNoboostBuff;
    /// <summary>
    /// Attack is the third value of Nano but the first of Frenzy, fire speed the second and the
    /// third, move speed the first and the second. Swapping an accessor would feed one bonus into
    /// another.
    /// </summary>
    private const BuffType Frenzy = BuffType.NaNoboostBuff4PlayerSkill;

    public float GetIncFireCountTimes() => MathF.Min(
        MaxFireGain, Sum(BuffType.FireCountTimes, BuffType.FireCountTimesX, BuffType.MGFireCountTimes, BuffType.fightBuff_firePower));

    public float GetIncFireCurveInc() =>
        MathF.Min(MaxFireGain, Sum(BuffType.FireCurveInc, BuffType.FireCurveIncX, BuffType.ScatteFireCurveInc));

    /// <summary>
    /// The camp's share is inside the limit, so it can use up room that buffs would otherwise fill.
    /// </summary>
    public float GetIncFireSpeed()
    {
        float plain = Sum(BuffType.FireSpeed, BuffType.FireSpeedX, BuffType.FireSpeedTornado, BuffType.CrossbowFireSpeedInc);
        return MathF.Min(MaxFireGain, CampIncAtkSpeed + plain + Val2(Nano) + Val3(Frenzy));
    }

    /// <summary>
    /// Has no upper limit, unlike fire speed and move speed. Frenzy can stand in Sum because its
    /// attack share is its first value.
    /// </summary>
    public float GetIncFireAtk() =>
        CampIncAtkA + CampIncAtkB + Val3(Nano) + Sum(BuffType.Atk, BuffType.AtkX, Frenzy, BuffType.LasserIncAtk, BuffType.fightBuff_atk);

    public float GetIncMoveSpeed()
    {
        float plain = Sum(
            BuffType.MoveSpeed, BuffType.MoveSpeedX, BuffType.MoveSpeedSkill, BuffType.TornadoIncSpeed, BuffType.WindLordMoveSpeed);
        return MathF.Min(MaxMoveSpeedGain, EvilSpeed + plain + Val(Nano) + Val2(Frenzy));
    }

    /// <summary>In percent.</summary>
    public float GetIncDodge() => MathF.Min(Val(BuffType.BounceIncDodge), MaxDodge) * 100;

    public float GetIncCritVal() => Val(BuffType.RpgIncCrit);

    public float GetCritIncDamageVal() => Val(BuffType.ShotIncCritDamage);

    public float GetBossDamageIncVal() => Val(BuffType.PatriotBossDamageInc);

    public float GetNormalFireBuffIncDamage() => Val(BuffType.BoomCrossbowIncFireDamage);

    public float GetNormalFireBuffIncTime() => Val(BuffType.FireCrossbowIncFireBuffTime);

    public float GetCritFrozenTime() => Val(BuffType.IceCrossbowCritFrozen);

    /// <summary>The chance of an instant kill, in percent.</summary>
    public float GetKillBRate() => CampKillBRate + Val(BuffType.AwpKillBRateInc);

    /// <summary>
    /// Slows of -0.5 and -0.6 add up to -1.1 and are held at -0.85.
    /// </summary>
    public float GetAtkReduceMoveSpeedBuffVal() =>
        MathF.Max(MaxSlow, Sum(BuffType.EleCrossbowReduceMoveSpeed, BuffType.fightBuff_deceleration));

    /// <summary>
    /// The longer of the two times counts, not their sum, and the result is never below 0.
    /// </summary>
    public float GetAtkReduceMoveSpeedBuffTime() =>
        MathF.Max(MathF.Max(0, Val2(BuffType.EleCrossbowReduceMoveSpeed)), Val2(BuffType.fightBuff_deceleration));

    /// <summary>The factor that talents and cores put on the length of a buff.</summary>
    public float GetBuffTimeFactor() => Managers.GetSkillMgr().CalSkillParam(GameConstVal.SExBuffTime)
        + player.GetPlayerSkillMgr().GetPlayerSkillBuff(GameConstVal.PlayerSkillBuffTime, 0);

    /// <summary>The same for a buff that is picked up, which a gem lengthens further.</summary>
    public float GetBuffAdTime() => GetBuffTimeFactor() * (1 + Val(BuffType.BubbleIncPropBuffTime));

    /// <summary>
    /// A factor and not a gain: a value of 0.2 gives 1.2, and without the buff the gold stays as it
    /// is.
    /// </summary>
    public float GetExtraGoldVal() => 1 + Val(BuffType.LuckCatAddGold);

    /// <summary>
    /// The value must exceed 1, so a buff holding exactly 1 gives no energy.
    /// </summary>
    public bool HasEnergy() => Val(BuffType.PlayerEnergy) > 1;

    private float Val(BuffType id) => GetBuff(id)?.GetVal() ?? 0;

    private float Val2(BuffType id) => GetBuff(id)?.GetVal2() ?? 0;

    private float Val3(BuffType id) => GetBuff(id)?.GetVal3() ?? 0;

    /// <summary>
    /// Adds first values only; second and third values have to be added by the caller. An id passed
    /// twice counts twice.
    /// </summary>
    private float Sum(params ReadOnlySpan<BuffType> ids)
    {
        float sum = 0;
        foreach (var id in ids)
            sum += Val(id);
        return sum;
    }
}
