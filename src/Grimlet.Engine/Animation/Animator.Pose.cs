/*
 * Gives a renderer its skinning matrices on request and moves plain nodes for node clips. Changes
 * to the layers mark the pose stale, and PoseFor works it out at the next request, then hands out
 * the same buffer until the next change. The renderer is searched for once, but its model is
 * compared at each access, so a new skin reaches the layers before their clips are read.
 */
namespace Grimlet.Engine;

public sealed partial class Animator
{
    private Dictionary<NodeClip, Action<float>[]>? _boundTracks;
    private ModelRenderer? _renderer;
    private Model? _model;
    private Matrix4x4[] _bones = [];
    private bool _isPoseStale = true;
    private bool _hasSearched;

    private int BoneCount => _model?.Rig?.Skeleton.Count ?? 0;

    /// <summary>The model on this node or else the first rigged one below it that has no animator of its own.</summary>
    private ModelRenderer? Renderer
    {
        get
        {
            if (!_hasSearched)
            {
                _hasSearched = true;
                _renderer = Node.Get<ModelRenderer>() ?? Node.GetAllInChildren<ModelRenderer>(includeInactive: true)
                    .Find(renderer => renderer.Model?.Rig != null && renderer.Node.GetInParents<Animator>() == this);
                _renderer?.Animator = this;
            }

            if (_renderer?.Model != _model)
                TakeModel(_renderer?.Model);
            return _renderer;
        }
    }

    internal ReadOnlyMemory<Matrix4x4>? PoseFor(ModelRenderer renderer)
    {
        var (upper, lower) = (_layers[0], _layers[LowerLayer]);
        if (Renderer != renderer || _model?.Rig?.Skeleton is not { } skeleton || (upper.Clip is not RigClip && lower.Clip is not RigClip))
            return null;
        // The frame depends on the first layer's time alone; if only the lower layer plays a rig
        // clip, the blended path below still runs.
        if (Baked && upper.Clip is RigClip clip)
            return clip.BakedFrame(clip.FrameAt(upper.Time));
        if (!_isPoseStale)
            return _bones;

        var pose = upper.Pose(skeleton.Count);
        if (lower.Clip is RigClip)
        {
            var legs = lower.Pose(skeleton.Count);
            // Each layer samples into its own buffer, so writing the legs into the first layer's
            // pose leaves the lower layer's intact.
            for (int bone = 0; bone < skeleton.Count; bone++)
                pose[bone] = skeleton[bone].IsLower ? legs[bone] : pose[bone];
        }

        Array.Resize(ref _bones, skeleton.Count);
        skeleton.Skin(pose, _bones);
        _isPoseStale = false;
        return _bones;
    }

    /// <summary>After a change of skin, the new model carries on in the same states.</summary>
    private void TakeModel(Model? model)
    {
        _model = model;
        _isPoseStale = true;
        foreach (var layer in _layers)
        {
            // No fade, since the old pose belongs to another skeleton. A state that the new model
            // lacks leaves the layer empty.
            if (layer.Clip is RigClip clip)
                layer.Start(model?.Rig?.FindClip(clip.Name), layer.Time, 0, 0);
        }

        if (_layers[0].Clip == null && IsRunning && model?.Rig?.FindClip(DefaultState ?? IdleState) is { } first)
            _layers[0].Start(first, 0, 0, 0);
    }

    private void MoveNodes(NodeClip clip, float time)
    {
        _boundTracks ??= [];
        // Binding once per clip also means that a track with nothing to move is logged once, not
        // every frame.
        if (!_boundTracks.TryGetValue(clip, out var tracks))
            _boundTracks[clip] = tracks = clip.BindTo(Node);

        foreach (var track in tracks)
            track(time);
    }
}
