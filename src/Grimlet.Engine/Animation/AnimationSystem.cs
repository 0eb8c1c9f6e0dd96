namespace Grimlet.Engine;

/// <summary>Advances every running animator, after the updates and tweens and before the late updates.</summary>
internal sealed class AnimationSystem : WorldSystem
{
    private readonly List<Animator> _animators = [];

    public void Add(Animator animator)
    {
        if (!animator.IsListed)
            _animators.Add(animator);
        animator.IsListed = true;
    }

    protected internal override void OnAnimate()
    {
        // Clips and their events may enable further animators, so the list can grow on the way.
        for (int i = 0; i < _animators.Count; i++)
        {
            var animator = _animators[i];
            try
            {
                if (animator.IsRunning)
                    animator.Advance(animator.IgnoresTimeScale ? Time.UnscaledDelta : Time.Delta);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, animator);
            }
        }

        _animators.RemoveAll(static animator => !(animator.IsListed = animator.IsRunning));
    }
}
