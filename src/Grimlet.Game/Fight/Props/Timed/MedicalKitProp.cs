namespace Grimlet.Game;

/// <summary>Gives every heart back.</summary>
public sealed class MedicalKitProp : CureProp
{
    protected override float Health => 100;
}
