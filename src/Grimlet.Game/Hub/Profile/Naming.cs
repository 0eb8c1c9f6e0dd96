namespace Grimlet.Game;

/// <summary>Asks a player without a name for one.</summary>
public sealed class Naming : NamePopup
{
    protected override void OnOK(string name)
    {
        if (CheckName(name))
            Accept(name);
    }
}
