namespace Grimlet.Game;

/// <summary>Why a snapshot of the player is reported.</summary>
public enum UserDataAction
{
    LOGIN = 1,
    PURCHASE = 2,
}
