namespace Grimlet.Game;

/// <summary>The monster's age is within a range. It counts fight time, also through freezes.</summary>
public sealed class AIBornTimeToSelf : AIBaseCondition
{
    /// <summary>The least age in seconds.</summary>
    [Tunable] public float MinTime;

    /// <summary>The greatest age.</summary>
    [Tunable] public float MaxTime;

    /// <summary>Starts over at each spawn. Otherwise the age is the pooled object's, counted from its first spawn.</summary>
    [Tunable] public bool CountsEachLife;

    private float m_CurTime;

    public override void Init(Monster monster)
    {
        base.Init(monster);
        m_CurTime = 0f;
    }

    public override void OnSpawn()
    {
        if (CountsEachLife)
            m_CurTime = 0f;
    }

    public override bool CheckOK() => m_CurTime >= MinTime && m_CurTime <= MaxTime;

    protected override void OnUpdate() => m_CurTime += BaseScene.GetDtTime();
}
