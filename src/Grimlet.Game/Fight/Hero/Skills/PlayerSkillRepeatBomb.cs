/*
 * Start notes the cast position and zeroes the bomb count; Update then drives aircraft and bombs
 * separately from the same m_CurTime. Both go on into the cooldown, since the run outlasts the
 * skill's effect time of 5 seconds. The lanes stay where the skill was cast, while bombs without a
 * target fall round the hero's present position.
 */
namespace Grimlet.Game;

/// <summary>A bombing run: an aircraft crosses three times while bombs fall on the monsters in view.</summary>
public sealed class PlayerSkillRepeatBomb : ActivePlayerSkill
{
    private const string BombPath = "Prefabs/Bullet/AlBullet/bullet_playerSkillRepeatBomb";
    private const float BombDropRadio = 6;
    private const float FlyTime = 2;
    private const float WaitFlyTime = 0.5f;
    private const float WaitBombTime = 1;
    private const float BoomTime = 7.5f;
    private const float YDistence = 30;

    /// <summary>How far to the side of the hero each crossing runs.</summary>
    private static readonly float[] s_lanes = [0, -10, 10];

    private Node? m_Air;
    private Vector3 m_CastPos;
    private int m_CurBoomNum;

    public override void Start()
    {
        base.Start();
        m_CurBoomNum = 0;
        m_CastPos = m_Player.Node.Position.WithZ(0);
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        // After a Reload the clock stands at 0, which would otherwise count as the first crossing
        // and bring out the aircraft before a cast.
        if (State == STATE_READY)
            return;

        FlyAircraft();
        float step = Params[1];
        // With a step of 0.5 there are 15 bombs, due just after 1, 1.5 and so on up to 8 seconds.
        // An update drops one at most, so a long frame is made up for in the next ones.
        bool isBombing = m_CurTime < WaitBombTime + BoomTime && m_CurBoomNum < (int)(BoomTime / step);
        if (isBombing && m_CurTime > WaitBombTime + step * m_CurBoomNum)
        {
            m_CurBoomNum++;
            DropBomb(BombPath, SerachRandomMonster()?.Node.Position ?? RandomSpotNearHero());
        }
    }

    private void FlyAircraft()
    {
        int crossing = (int)(m_CurTime / (FlyTime + WaitFlyTime));
        if (crossing >= s_lanes.Length)
            return;

        // At 6.2 seconds the crossing is 2 and 1.2 of its seconds are gone, so flown is 0.6 and Y
        // is 6 from the cast position. From 1 upward it is the pause between crossings, and the
        // aircraft is hidden.
        float flown = m_CurTime % (FlyTime + WaitFlyTime) / FlyTime;
        m_Air = m_Air.OrNull() ?? Create(EffectConfig.PlayerSkillRepeatBomb);
        m_Air.Position = m_CastPos + new Vector3(s_lanes[crossing], Maths.Lerp(-YDistence, YDistence, flown), 0);
        m_Air.Active = flown < 1;
    }

    private Vector3 RandomSpotNearHero() =>
        m_Player.Node.Position + (Maths.Direction(Rng.Range(-180f, 180f)) * Rng.Range(-BombDropRadio, BombDropRadio)).WithZ();

    private Monster? SerachRandomMonster() => Aiming.FindAnyInView(m_Player.GetWaveMgr());
}
