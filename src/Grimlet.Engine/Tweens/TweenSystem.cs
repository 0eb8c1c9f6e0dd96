/*
 * Holds tweens from their construction until the update that finds them done; stopping only marks
 * them, so indexes stay valid during the loop.
 */
namespace Grimlet.Engine;

/// <summary>Steps the tweens of a world in the order in which they were made.</summary>
internal sealed class TweenSystem : WorldSystem
{
    private readonly List<Tween> _tweens = [];

    public void Add(Tween tween) => _tweens.Add(tween);

    public void StopAll(Node owner)
    {
        foreach (var tween in _tweens)
        {
            if (tween.Owner == owner)
                tween.Stop();
        }
    }

    protected internal override void OnUpdate()
    {
        // The count is fixed first, so a tween made during this update first advances in the next.
        for (int i = 0, count = _tweens.Count; i < count; i++)
        {
            try
            {
                _tweens[i].Advance(Time.Delta);
            }
            catch (Exception exception)
            {
                _tweens[i].Stop();
                Log.Exception(exception, _tweens[i].Owner);
            }
        }
        _tweens.RemoveAll(static tween => tween.IsDone);
    }
}
