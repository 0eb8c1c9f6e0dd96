namespace Grimlet.Game;

// Moving on foot or in a vehicle, and the animations of the upper and the lower body.
public sealed partial class Fight
{
    /// <summary>In the vehicle pass the car leans one step sideways for this many forwards.</summary>
    private const float CarLeanRun = 3;

    private string m_UAnim = "";
    private string m_DAnim = "";

    public void Move(float sx, float sy)
    {
        if (HasCarrier())
        {
            m_Carrier.Move(sx, sy);
        }
        else
        {
            m_Player.SetSpeed(new Vector2(sx, sy).Normalized(), m_Player.GetSpeed() * BaseScene.TimeScale);
            CalcCurAnim(sx, sy);
        }
        MoveImp(sx, sy);
    }

    /// <summary>In the vehicle pass the road moves, and the car only changes lanes.</summary>
    public void MoveCarMode(float sx, float sy)
    {
        m_Carrier.Move(sx, 0);
        CalcAngles(sx == 0 ? 0 : Aiming.AngleOf(new Vector3(sx, CarLeanRun * MathF.Abs(sx), 0)), false);
    }

    /// <summary>With nothing locked, the hero faces the way it goes.</summary>
    public void MoveImp(float sx, float sy)
    {
        if (GetLockEnemy() != null || (sx == 0 && sy == 0))
            return;

        CalcAngles(Aiming.AngleOf(new Vector3(sx, sy, 0)), false);
        if (!HasCarrier())
            PlayUAnim(GameConstVal.Idle);
    }

    /// <summary>Runs the legs in the direction of travel as seen from where the hero faces.</summary>
    public void CalcCurAnim(float sx, float sy)
    {
        if (BaseScene.GetDtTime() <= 0)
            return;

        if (sx == 0 && sy == 0)
        {
            m_Player.angle = -1;
            PlayDAnim(GameConstVal.Idle);
            return;
        }
        m_Player.angle = Aiming.AngleOf(new Vector3(sx, sy, 0));
        PlayDAnim(Maths.Repeat(m_Player.angle - m_RotateRoleNode.Angle, 360) switch
        {
            <= 45 or >= 315 => GameConstVal.Run,
            <= 135 => GameConstVal.Run_left,
            <= 215 => GameConstVal.Run_back,
            _ => GameConstVal.Run_right,
        });
    }

    public void PlayAnim(string? uAnim, string? dAnim)
    {
        PlayUAnim(uAnim);
        PlayDAnim(dAnim);
    }

    public void PlayUAnim(string? anim)
    {
        if (anim != m_UAnim)
            PlayShotAnim(anim);
    }

    /// <summary>Plays on the upper body from the start, also when that state is already playing.</summary>
    public void PlayShotAnim(string? anim)
    {
        if (anim == null)
            return;

        m_UAnim = anim;
        m_Anim.Play(anim);
    }

    public void PlayDAnim(string? anim)
    {
        if (anim == null)
            return;

        string state = SpecialGunPlayAnim() ? GameConstVal.Idle : anim;
        if (state == m_DAnim)
            return;

        m_DAnim = state;
        m_Anim.Play(state, Animator.LowerLayer);
    }

    /// <summary>Whether the hero rides the second weapon, which keeps the legs still.</summary>
    public bool SpecialGunPlayAnim() => m_WeaponMgr.GetSecondWeapon() is { } gun && gun.GetSecondGunType() != Gun.SecondGunType.Normal;

    public void SetAnimSpeed(float speed) => m_Anim.Speed = speed;

    public void SetMoveAnimSpeed(float speed) => m_Anim.SetFloat(GameConstVal.SpeedSymbolStr, speed);

    public void ClearAnimName()
    {
        m_UAnim = "";
        m_DAnim = "";
    }
}
