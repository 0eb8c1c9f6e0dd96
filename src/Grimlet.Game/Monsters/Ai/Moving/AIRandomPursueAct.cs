namespace Grimlet.Game;

/// <summary>Roams between the spawn points around the view instead of going for the hero. A lure still draws it.</summary>
public sealed class AIRandomPursueAct : AIPursueAct
{
    /// <summary>Goes only to points that are clear of scenery.</summary>
    [Tunable] public bool CheckEnterMap;

    /// <summary>Seconds after which it picks a new point.</summary>
    [Tunable] public float CheckDtTime = 2f;

    private Vector3 m_LockPos;

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        m_CurTime = CheckDtTime;
    }

    public override void MoveToRole()
    {
        m_CurTime += GetDtTime();
        if (m_CurTime >= CheckDtTime)
        {
            m_CurTime = 0f;
            CalcLockPos();
        }

        var target = GetTargetNode();
        MoveImp(target == m_Player ? m_LockPos : target.Position);
    }

    private void CalcLockPos()
    {
        if (Arena.Scene?.GetOutCameraBornNodes() is not { Length: > 0 } points)
            return;

        int start = Rng.Range(0, points.Length);
        for (int i = 0; i < points.Length; i++)
        {
            var point = points[(start + i) % points.Length];
            if (!CheckEnterMap || point.GetIsOutMap())
            {
                m_LockPos = point.Node.Position;
                return;
            }
        }
    }
}
