namespace Grimlet.Game;

/// <summary>One blast of a grenade's cluster.</summary>
public sealed class HgrenadeExplode : Blast
{
    /// <summary>The longest wait before it goes off.</summary>
    [Tunable] public float DelayExplodeTime = 1f;

    /// <summary>Its greatest distance from the grenade.</summary>
    [Tunable] public float MaxRadio = 2f;

    /// <summary>Its least distance.</summary>
    [Tunable] public float MinRadio = 1f;

    /// <summary>Places it near a point, to go off after a random wait.</summary>
    public void AddExplodeEffect(double damage, Vector3 startPos)
    {
        Node.Active = false;
        m_Damage = damage;
        Node.Position = startPos + (Maths.Direction(Rng.Range(0, 360)) * Rng.Range(MinRadio, MaxRadio)).WithZ();
        DelayCallBack.On(Root, Rng.Range(0f, DelayExplodeTime), AddExplodeEffectImp);
    }

    protected override void OnExploded()
    {
        Node.Active = true;
        Global.gApp.gAudioSource.PlayOneShot(Rng.Pick(AudioConfig.DestroyAudios));
        base.OnExploded();
    }
}
