namespace Grimlet.Game;

/// <summary>The view of the cinema, where the film grows audible as the camera comes close.</summary>
public sealed class MovieEyeAct : BaseEyeAct
{
    /// <summary>The film's volume from the seats.</summary>
    [Tunable] public float MaxAudio = 0.1f;

    /// <summary>The cinema's projector.</summary>
    [Tunable] public CampVidioTools MCampVidioTools = null!;

    protected override float ToNode()
    {
        float done = base.ToNode();
        MCampVidioTools.SetVolum(done * MaxAudio);
        return done;
    }

    protected override float ToCamera()
    {
        float done = base.ToCamera();
        MCampVidioTools.SetVolum((1f - done) * MaxAudio);
        return done;
    }
}
