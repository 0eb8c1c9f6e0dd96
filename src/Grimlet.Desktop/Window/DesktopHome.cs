using Grimlet.Game;
using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>A computer's home screen is what lies behind the window.</summary>
internal sealed class DesktopHome : IHomeScreen
{
    public void GoHome() => Raylib.MinimizeWindow();
}
