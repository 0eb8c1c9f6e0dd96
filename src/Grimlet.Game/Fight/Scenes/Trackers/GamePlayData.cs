namespace Grimlet.Game;

/// <summary>The events that a <see cref="GamePlayData"/> can count.</summary>
public enum GamePlayType
{
    ActiveProps = 1,
    TriggerCollider,
    KillAppointMonster,
    KeepLive,
    KillAppointWave,
}

/// <summary>One count kept by a <see cref="FightGamePlay"/>.</summary>
public sealed class GamePlayData
{
    public GamePlayType GamePlayType { get; init; }

    /// <summary>The prop, trigger, monster kind or wave that counts.</summary>
    public int TriggerId { get; init; }

    /// <summary>The events still needed; for staying alive, the seconds so far.</summary>
    public int TriggerTimes { get; set; }

    public int OriTriggerTimes { get; init; }

    /// <summary>The second from which staying alive is counted; negative until then.</summary>
    public int RecorcTime { get; set; } = -100;

    public bool IngoreAnim { get; set; }
}
