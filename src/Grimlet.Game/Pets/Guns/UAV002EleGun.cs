namespace Grimlet.Game;

/// <summary>The electric drone's arc.</summary>
public sealed class UAV002EleGun : PetGun
{
    protected override void OnUpdate()
    {
        if (FireArc())
            PlayFireClip();
    }
}
