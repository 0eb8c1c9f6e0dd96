/*
 * Pins down the order and timing of a world's frame: callbacks, activation, destruction, scene
 * loads, frame length, routines and node poses. Most tests hang a `CallSpy` on a node; it writes
 * its callbacks into the shared `_calls`, and `Take` returns and empties that list, so each check
 * sees only what happened since the last one. The world is stepped by hand, which makes clear what
 * happens at once and what waits for a frame.
 */
namespace Grimlet.Engine.Tests;

public sealed class FrameTests : IDisposable
{
    private readonly World _world =
        new(new WorldOptions { Content = ContentLibrary.Empty.With(("scenes/s.yaml", "Scenes/Next: { children: [{ name: Level }] }")) });
    private readonly List<string> _calls = [];

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Create_and_enable_run_at_once_and_steps_begin_next_frame_in_creation_order()
    {
        var first = Spy("a");
        // `a` creates `c` in the middle of its first update and clears the hook, so that this
        // happens once.
        first.OnStep = () =>
        {
            first.OnStep = null;
            Spy("c");
        };
        // Moving `b` to the front of the roots must not bring its callbacks forward, since they go
        // by creation.
        Spy("b").Node.MoveToFirst();
        Assert.Equal("a.create a.enable b.create b.enable", Take());

        _world.Step();
        // `c` is created and enabled at once but gets neither start nor update in this frame.
        Assert.Equal("a.start b.start a.update c.create c.enable b.update a.late b.late", Take());
        first.Enabled = false;
        _world.Step();
        first.Enabled = true;
        Take();
        _world.Step();
        // Having been switched off for a frame costs `a` neither its place in the order nor a
        // second start. The start of `c` fell into the frame discarded above.
        Assert.Equal("a.update b.update c.update a.late b.late c.late", Take());
    }

    [Fact]
    public void An_inactive_node_is_created_on_first_activation_and_follows_its_ancestors_at_once()
    {
        var parent = new Node { Active = false };
        Spy("a", parent);
        Assert.Equal("", Take());

        parent.Active = true;
        parent.Active = false;
        parent.Active = true;
        // Creation happens once, on the first activation, and the later switches add only a
        // disable and an enable, all without a step.
        Assert.Equal("a.create a.enable a.disable a.enable", Take());
    }

    [Fact]
    public void Destroying_waits_for_the_end_of_the_frame_and_then_everything_below_reads_as_none()
    {
        var parent = new Node();
        var spy = Spy("a", parent);
        var timed = new Node();
        timed.Destroy(0.5f);
        parent.Destroy();
        // A second request must not bring a second `a.destroy`, which the check of the ending
        // below would reveal.
        parent.Destroy();
        Assert.True(spy.IsAlive());

        _world.Step();
        Assert.EndsWith("a.late a.disable a.destroy", Take());
        // The spy was never destroyed itself; it goes with its parent, and lookups on the dead
        // node give null rather than fail.
        Assert.False(spy.IsAlive() || spy.Node.IsAlive());
        Assert.Null(parent.OrNull());
        Assert.Null(spy.Node.Get<CallSpy>());
        Assert.True(timed.IsAlive());
        _world.Run(0.5f);
        Assert.Empty(_world.Roots);
    }

    [Fact]
    public void A_scene_load_replaces_all_but_the_kept_roots_at_the_end_of_the_frame()
    {
        var kept = new Node { KeptAcrossScenes = true };
        var old = new Node();
        _world.LoadScene("next");
        // The load has only been asked for; nothing changes before the frame ends. The short name
        // `next` is enough to find `Scenes/Next`.
        Assert.Null(_world.FindNode("Level"));

        _world.Step();
        Assert.NotNull(_world.FindNode("Level"));
        Assert.True(kept.IsAlive());
        Assert.False(old.IsAlive());
    }

    [Fact]
    public void An_exception_costs_one_callback_and_is_logged()
    {
        var errors = new List<string>();
        void Note(LogLevel level, string message) => errors.Add(message);
        Spy("a").OnStep = () => throw new InvalidOperationException("broken");
        Spy("b");

        Log.Written += Note;
        _world.Step();
        // `Written` outlives this test, so the handler must come off again or it would go on
        // hearing messages.
        Log.Written -= Note;
        // After the throw `a` still gets its late update, and `b` is not disturbed.
        Assert.EndsWith("b.update a.late b.late", Take());
        Assert.Contains("broken", Assert.Single(errors));
    }

    [Theory]
    [InlineData(0.036f, 1f / 30)]
    [InlineData(0.06f, 0.06f)]
    [InlineData(3f, 0.1f)]
    public void A_frame_on_time_reports_the_planned_length_and_a_late_one_its_own(float real, float reported)
    {
        Time.TargetRate = 30;
        _world.Step(real);
        Assert.Equal(reported, Time.Delta);
    }

    [Fact]
    public void A_routine_dies_with_a_deactivation_while_a_tween_waits_it_out()
    {
        var spy = Spy("a");
        int ticks = 0;
        bool arrived = false;
        spy.StartRoutine(Tick());
        Tween.Move(spy.Node, new Vector3(4, 0, 0), 1f).Then(() => arrived = true);
        // The routine ticks at 0, 0.25 and 0.5 seconds, which makes the three; it does not resume
        // when the node is activated again. The tween has 0.4 seconds left, stands still while the
        // node is inactive and finishes in the last run.
        _world.Run(0.6f);
        spy.Node.Active = false;
        _world.Run(1f);
        Assert.False(arrived);

        spy.Node.Active = true;
        _world.Run(1f);
        Assert.Equal((3, true, 4f), (ticks, arrived, spy.Node.Position.X));

        IEnumerable<Wait> Tick()
        {
            while (true)
            {
                ticks++;
                yield return Wait.Seconds(0.25f);
            }
        }
    }

    [Fact]
    public void A_game_that_has_ended_leaves_no_state_behind()
    {
        var state = new PerGame<string>(() => "fresh") { Value = "used" };
        Assert.Equal("used", state.Value);
        // Ending the world resets the value, and the next read makes a fresh one. `Dispose` runs
        // once more after the test, so a world must bear being disposed of twice.
        _world.Dispose();
        Assert.Equal("fresh", state.Value);
    }

    [Fact]
    public void Reparenting_keeps_the_local_pose_or_the_place_in_the_world()
    {
        var parent = new Node { Position = new Vector3(10, 0, 0), Angle = 90, LocalScale = new Vector3(2) };
        var carried = new Node { Position = Vector3.UnitX };
        var staying = new Node { Position = Vector3.UnitX, Euler = new Vector3(20, 30, 40) };
        carried.SetParent(parent);
        staying.SetParent(parent, keepWorldPose: true);
        // An index below zero is taken as the first place, so `staying` comes before `carried`.
        staying.SiblingIndex = -5;

        // The local (1, 0, 0) is doubled by the parent's scale, turned by 90 degrees to (0, 2, 0)
        // and added to (10, 0, 0).
        Assert.Equal(0f, Vector3.Distance(new Vector3(10, 2, 0), carried.Position), 3);
        Assert.Equal(0f, Vector3.Distance(Vector3.UnitX, staying.Position), 3);
        Assert.Equal(0f, Vector3.Distance(new Vector3(20, 30, 40), staying.Euler), 2);
        Assert.Equal([staying, carried], parent.Children);
    }

    /// <summary>
    /// The list is handed over in the setup callback, which runs before `OnCreate`; otherwise
    /// `create` would go to the spy's own list and be lost.
    /// </summary>
    private CallSpy Spy(string name, Node? parent = null) => new Node(name, parent).Add<CallSpy>(spy => spy.Calls = _calls);

    private string Take()
    {
        string calls = string.Join(' ', _calls);
        _calls.Clear();
        return calls;
    }

    private sealed class CallSpy : Component
    {
        public List<string> Calls = [];
        public Action? OnStep;

        protected override void OnCreate() => Note("create");

        protected override void OnEnable() => Note("enable");

        protected override void OnStart() => Note("start");

        protected override void OnLateUpdate() => Note("late");

        protected override void OnDisable() => Note("disable");

        protected override void OnDestroy() => Note("destroy");

        protected override void OnUpdate()
        {
            // The update is noted before the hook runs, so it stands ahead of what the hook
            // creates and survives a throw.
            Note("update");
            OnStep?.Invoke();
        }

        private void Note(string call) => Calls.Add($"{Node.Name}.{call}");
    }
}
