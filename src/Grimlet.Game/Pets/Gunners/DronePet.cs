namespace Grimlet.Game;

/// <summary>A gun pet that flies. It has no gait, so every clip that is asked for plays.</summary>
public abstract class DronePet : GunPet
{
    protected override bool RestartsClips => true;
}
