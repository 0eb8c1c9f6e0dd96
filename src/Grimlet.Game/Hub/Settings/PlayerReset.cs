namespace Grimlet.Game;

/// <summary>Makes the player a new one, for the settings and the cheat panel.</summary>
internal static class PlayerReset
{
    public static void DeleteMyData()
    {
        Global.gApp.ClearData();
        Misc.m_DeleteData = 1;

        // The pages keep what they have built, so they are all made anew along with the bars.
        Global.gApp.gGameCtrl.ChangeToMainScene(false);
    }
}
