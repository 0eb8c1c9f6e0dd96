namespace Grimlet.Game;

/// <summary>The results of comparing the device's clock with the server's.</summary>
public static class CheckNetTypeConstVal
{
    public const string RIGHT = "0";
    public const string NO_NET = "1";
    public const string CHANGE_TIME = "2";
}
