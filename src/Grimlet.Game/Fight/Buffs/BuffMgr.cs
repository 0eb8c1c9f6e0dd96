/*
 * Holds the buffs running on the hero, keyed by the number of their BuffType, next to camp and
 * evil bonuses that are worked out once, when the manager is built. AddBuff renews a held buff or
 * creates, initialises and stores a new one. Update passes the fight's time step to the held
 * buffs, and RemoveBuff destroys one and takes it out of the map. The evil values read
 * FightScene.Current in their initialisers, so the scene has to exist before a manager is
 * constructed.
 */
namespace Grimlet.Game;

/// <summary>The hero's buffs in one fight, at most one of each id, and the camp's buffs as plain values.</summary>
public sealed partial class BuffMgr(Player player)
{
    private readonly SafeMap<int, BaseBuff> m_BuffMap = new();

    /// <summary>
    /// Like the four below, this is the surplus over a factor of 1, so 0 means no bonus.
    /// </summary>
    public float CampIncAtkA { get; set; } = CampFactor(BuffType.buff_atkNpc);

    public float CampIncAtkB { get; set; } = CampFactor(BuffType.buff_atk);

    public float CampIncAtkSpeed { get; set; } = CampFactor(BuffType.buff_fireSpeed);

    public float CampSecondWpnIncAtk { get; set; } = CampFactor(BuffType.buff_second);

    public float CampPetIncAtk { get; set; } = CampFactor(BuffType.buff_robot);

    /// <summary>The share of a critical hit that explodes around the monster.</summary>
    public float CampCritExplodDamageParam { get; set; } = CampPercent(BuffType.buff_critBoom) / 100;

    /// <summary>The share of a critical hit that sets the monster burning.</summary>
    public float CampCritFiredBuffDamageParam { get; set; } = CampPercent(BuffType.buff_critIgnition) / 100;

    /// <summary>The share of its health below which a normal monster is executed.</summary>
    public float CampKillALine { get; set; } = CampPercent(BuffType.buff_Beheading) / 100;

    /// <summary>The chance of an instant kill, in percent.</summary>
    public float CampKillBRate { get; set; } = CampPercent(BuffType.buff_seckill);

    /// <summary>The share of its health below which any monster is executed; 0 outside the evil origin.</summary>
    public double EvilKillAll { get; } = Evil.GetEvilKillAllEffect((int)FightScene.Current.GetSceneType());

    /// <summary>The share of move speed that the evil origin adds.</summary>
    public float EvilSpeed { get; } = (float)Evil.GetEvilSpeedEffect((int)FightScene.Current.GetSceneType());

    /// <summary>Adds a buff for this many seconds of fight time, or renews the one that is there.</summary>
    public void AddBuff(BuffType buffType, float effectTime, float val = 0, float val2 = 0, float val3 = 0, Template? effectPrefab = null)
    {
        // A held buff decides for itself what a repeat does: a StackingBuff adds the new value, a
        // StrongestBuff hands all three to SetVal. The effect prefab is not used on this path.
        if (GetBuff(buffType) is { } held)
        {
            held.Reload(effectTime, val, val2, val3);
            return;
        }
        // Types without a class, such as CritBuff or the camp's buff_ ids, end here without a
        // message.
        if (Create(buffType) is not { } buff)
            return;

        // The id is passed in because one class can serve two ids, as NaNoboostBuff does. The buff
        // is not in the map yet, so GetBuff can't find it during Init.
        buff.Init(player, this, effectTime, (int)buffType, val, val2, val3);
        // Other buffs ignore the prefab; ShieldBuff loads its own effect in Init.
        if (buff is NaNoboostBuff)
            buff.CreateParticle(effectPrefab);
        m_BuffMap.Add((int)buffType, buff);
    }

    /// <summary>
    /// Removal goes by id and not by instance, so pass the buff that the map holds. It is still in
    /// the map while its Destroy runs.
    /// </summary>
    public void RemoveBuff(BaseBuff buff)
    {
        buff.Destroy();
        m_BuffMap.Remove(buff.GetBuffId());
    }

    /// <summary>
    /// Does nothing when the id is not held, so BuffGem and MoveSpeedSkill can call it without
    /// checking first.
    /// </summary>
    public void RemoveBuff(BuffType buffId)
    {
        if (GetBuff(buffId) is { } buff)
            RemoveBuff(buff);
    }

    public bool CheckHasBuff(BuffType buffId) => m_BuffMap.ContainsKey((int)buffId);

    public BaseBuff? GetBuff(BuffType buffId) => m_BuffMap.Get((int)buffId);

    /// <summary>
    /// The step travels as an argument, which lets the lambda be static and capture nothing.
    /// </summary>
    public void Update(float dt) => m_BuffMap.Update(dt, static (buff, step) => buff.Update(step));

    /// <summary>
    /// The lookup key is the enum member's name, so renaming a buff_ member breaks its link to the
    /// data. A missing or empty list gives null, which the two callers turn into 0.
    /// </summary>
    private static float? CampParam(BuffType buff) => Survivors.GetBuffParam(buff.ToString()) is [var first, ..] ? first : null;

    /// <summary>
    /// Subtraction binds tighter than ??, so a parameter of 1.5 gives 0.5, and a missing one stays
    /// null through the subtraction and gives 0, not -1.
    /// </summary>
    private static float CampFactor(BuffType buff) => CampParam(buff) - 1 ?? 0;

    /// <summary>
    /// Returns the raw number; the properties that hold a share divide it by 100, so 15 becomes
    /// 0.15.
    /// </summary>
    private static float CampPercent(BuffType buff) => CampParam(buff) ?? 0;

    /// <summary>
    /// A new buff needs a case here as well as an enum member, or AddBuff drops it. The two
    /// NaNoboostBuff ids share a class but have separate map entries, so both can run at once.
    /// </summary>
    private static BaseBuff? Create(BuffType buffType) => buffType switch
    {
        BuffType.ShieldBuff => new ShieldBuff(),
        BuffType.FireSpeed => new FireSpeedBuff(),
        BuffType.FireSpeedX => new FireSpeedXBuff(),
        BuffType.FireCountTimes => new FireCountTimesBuff(),
        BuffType.FireCountTimesX => new FireCountTimesXBuff(),
        BuffType.FireCurveInc => new FireCurveInc(),
        BuffType.FireCurveIncX => new FireCurveIncX(),
        BuffType.Atk => new FireAtk(),
        BuffType.AtkX => new FireAtkX(),
        BuffType.MoveSpeed => new MoveSpeedBuff(),
        BuffType.MoveSpeedX => new MoveSpeedXBuff(),
        BuffType.PlayerEnergy => new PlayerEnergy(),
        BuffType.NaNoboostBuff or BuffType.NaNoboostBuff4PlayerSkill => new NaNoboostBuff(),
        BuffType.FireSpeedTornado => new FireSpeedTornadoBuff(),
        BuffType.MoveSpeedSkill => new MoveSpeedSkillBuff(),
        BuffType.LuckCatAddGold => new LuckCatAddGoldBuff(),
        BuffType.WindLordMoveSpeed => new WindLordMoveSpeed(),
        BuffType.fightBuff_atk => new FightBuffAtkBuff(),
        BuffType.fightBuff_boss => new FightBuffBossBuff(),
        BuffType.fightBuff_firePower => new FightBuffFirePowerBuff(),
        BuffType.fightBuff_deceleration => new FightBuffDeceleration(),
        BuffType.fightBuff_goldDrop => new FightBuffGoldDropBuff(),
        BuffType.fightBuff_vexDrop => new FightBuffVexDropBuff(),
        BuffType.MGFireCountTimes => new MGFireCountTimesBuff(),
        BuffType.ScatteFireCurveInc => new ScatteFireCurveInc(),
        BuffType.CrossbowFireSpeedInc => new CrossbowFireSpeedBuff(),
        BuffType.LasserIncAtk => new LasserFireAtkBuff(),
        BuffType.RpgIncCrit => new RpgCritIncBuff(),
        BuffType.ShotIncCritDamage => new ShotCritIncDamageBuff(),
        BuffType.FireCrossbowIncFireBuffTime => new FireCrossbowIncFireBuffTimeBuff(),
        BuffType.BoomCrossbowIncFireDamage => new BoomCrossbowIncFireBuffDamageBuff(),
        BuffType.PatriotBossDamageInc => new PatriotBossDamageIncBuff(),
        BuffType.AwpKillBRateInc => new AwpKillBRateIncBuff(),
        BuffType.IceCrossbowCritFrozen => new IceCrossbowCritFrozenBuff(),
        BuffType.EleCrossbowReduceMoveSpeed => new EleCrossbowAtkReduceMoveSpeedBuff(),
        BuffType.BounceIncDodge => new BounceIncDodgeBuff(),
        BuffType.BubbleIncPropBuffTime => new BubbleIncPropBuffTimeBuff(),
        BuffType.TornadoIncSpeed => new TornadoIncSpeedBuff(),
        _ => null,
    };
}
