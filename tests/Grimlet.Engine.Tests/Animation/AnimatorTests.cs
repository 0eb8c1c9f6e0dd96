/*
 * Checks how an Animator plays clips on models and on plain nodes. The constructor builds a world
 * from two YAML texts and makes one Figure, whose animator writes its events and finished states
 * into a shared list. Tests start a state, let the world run, then read the pose from nodes
 * socketed to the joints, as the animator moves those only when the world steps. Model coordinates
 * x, y, z turn up in the world as -x, z, -y, which explains the signs in the helpers and in the
 * expected positions.
 */
using static Grimlet.Engine.Tests.ModelStage;

namespace Grimlet.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    private const string Models = """
        figure:
          rig: biped
          joints: { head: "0,2,0", leg_*: "0,1,0" }
          parts: ["box 0,1,0 1 white"]
          clips:
            idle: { loop: 1 }
            rise: { length: 2, head.move: "linear 0 0,0,0 | 1 0,4,0", leg_l.move: "0 0,0,1", events: 0 start | .5 middle }
            step: { loop: 1, head.move: "0 0,9,0", leg_l.move: "0 0,0,3", events: .25 foot }
            flinch: { length: .2, next: idle }
            point: { loop: 1, chest: "0 10,-30,0", hand_r.reach: "0 -.2,1,.35" }
        giant: { base: figure, scale: 2 }
        """;

    /// <summary>
    /// Fade is 0, so a plain Play shows its state in full at the next step, and a blend appears
    /// only where a test asks for one. In the Gate clip a bare key time is a fraction of the
    /// length, while a time with an s is in seconds.
    /// </summary>
    private const string Templates = """
        Figure:
          model: figure
          Animator: { Fade: 0, SpeedParameter: Pace, SpeedParameterStates: [step] }
          children:
            - { name: Head, socket: head }
            - { name: Leg, socket: leg_l }
            - { name: Hand, socket: hand_r }
        Gate:
          Animator:
            DefaultState: open
            Clips:
              open:
                length: 2
                Door.position: linear 0 0,0,0 | 1s 4,0,0
                Door.rotation: linear 0 0 | 1 90
                Door.CircleCollider.Radius: linear 0 1 | 1 5
                Dust.active: 0 false | .4 true
          children:
            - { name: Door, CircleCollider: {} }
            - { name: Dust }
        """;

    private readonly World _world = new(new WorldOptions { Content = Library(Models, Templates) });
    private readonly List<string> _heard = [];
    private readonly Node _figure;
    private readonly Animator _animator;

    public AnimatorTests()
    {
        // At 50 steps a second, the run times used below come out as whole numbers of steps.
        Time.TargetRate = 50;
        _figure = Make("Figure");
        _animator = _figure.Require<Animator>();
        _animator.ClipEvent += _heard.Add;
        _animator.Finished += state => _heard.Add($"{state} done");
    }

    /// <summary>
    /// The head joint rests 2 up in the model, which is -2 on the world's Z, so this gives 0 at
    /// rest and 4 at the end of rise.
    /// </summary>
    private float HeadLift => -_figure.Child("Head").Position.Z - 2;

    /// <summary>
    /// The model's forward z is the world's Y, so a leg_l.move of 0,0,3 reads as 3.
    /// </summary>
    private float LegReach => _figure.Child("Leg").Position.Y;

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Rise lifts the head by 4 over 2 seconds. From 0.25 at speed 2, half a second adds 1 of those
    /// 2 seconds, which gives 0.75 and a lift of 3. Running past either end holds 4 or 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0.5f, 1)]
    [InlineData(0.25f, 2, 0.5f, 3)]
    [InlineData(0.5f, 0, 1, 2)]
    [InlineData(1, -1, 0.5f, 3)]
    [InlineData(0, 1, 5, 4)]
    [InlineData(0.5f, -1, 5, 0)]
    public void A_state_plays_from_any_time_at_any_speed_and_holds_its_ends(float from, float speed, float seconds, float lift)
    {
        _animator.Speed = speed;
        _animator.Play("rise", normalizedTime: from);
        _world.Run(seconds);

        Assert.Equal(lift, HeadLift, 0.01f);
    }

    [Fact]
    public void Playing_a_state_again_restarts_it_and_an_unknown_one_changes_nothing()
    {
        _animator.Play("rise", normalizedTime: 0.5f);
        Assert.False(_animator.Play("fly"));
        Assert.Equal(("rise", 0.5f), (_animator.StateOf(), _animator.NormalizedTime()));

        _animator.Play("rise");
        Assert.Equal((0, 2, null), (_animator.NormalizedTime(), _animator.ClipLength("rise"), _animator.ClipLength("fly")));
    }

    /// <summary>
    /// Both clips move head and leg. The head shows 1 from rise, which Pace leaves alone (0.5 of 2
    /// seconds, times 4), and the leg shows 3 from step. Step runs at 3 times its speed, so its
    /// time is 1.5: whole loops stay in the count.
    /// </summary>
    [Fact]
    public void The_second_layer_takes_over_the_legs_only_and_the_parameter_paces_only_its_states()
    {
        _animator.SetFloat("Pace", 3);
        _animator.Play("rise");
        _animator.Play("step", Animator.LowerLayer);
        _world.Run(0.5f);
        AssertNear(new Vector3(1, 3, 1.5f), new Vector3(HeadLift, LegReach, _animator.NormalizedTime(Animator.LowerLayer)));

        _animator.Stop(Animator.LowerLayer);
        // The pose changes only with a step, after which the leg follows rise again and stands at
        // 1.
        _world.Step();
        Assert.Equal(1, LegReach, 0.01f);
    }

    [Fact]
    public void A_cross_fade_blends_from_the_pose_that_was_showing()
    {
        // A first step puts the idle pose on show, so the fade has a pose to start from. Halfway
        // through its 0.4 seconds the lift is half of 9.
        _world.Step();
        _animator.CrossFade("step", 0.4f);

        _world.Run(0.2f);
        Assert.Equal(4.5f, HeadLift, 0.01f);
        _world.Run(0.3f);
        Assert.Equal(9, HeadLift, 0.01f);
    }

    [Theory]
    [InlineData("rise", 0, 1, "start, middle, rise done")]
    [InlineData("rise", 0.6f, 1, "rise done")]
    [InlineData("rise", 1, -1, "middle, start, rise done")]
    [InlineData("rise", 0, 0, "")]
    [InlineData("step", 0, 1, "foot, foot, foot")]
    [InlineData("step", 0, -1, "foot, foot, foot")]
    public void Events_sound_once_each_time_they_are_passed(string state, float from, float speed, string expected)
    {
        _animator.Speed = speed;
        _animator.Play(state, 0, from);
        // The lower layer plays the same state at the same time, yet each event is expected once,
        // so this layer must add nothing to the list.
        _animator.Play(state, Animator.LowerLayer, from);
        _world.Run(3);

        Assert.Equal(expected, string.Join(", ", _heard));
    }

    [Fact]
    public void A_clip_hands_over_to_its_next_and_a_pooled_figure_comes_back_idle()
    {
        _animator.Play("flinch");
        _world.Run(0.3f);
        Assert.Equal("idle", _animator.StateOf());

        _animator.Play("rise");
        _animator.Enabled = false;
        _world.Run(1);
        _animator.Enabled = true;
        // The second spent disabled has not advanced the state. Deactivating the whole node,
        // below, does reset it to idle.
        Assert.Equal(("rise", 0), (_animator.StateOf(), _animator.NormalizedTime()));

        _figure.Active = false;
        _figure.Active = true;
        Assert.Equal("idle", _animator.StateOf());
    }

    [Fact]
    public void A_hand_reaches_its_point_and_aims_ahead_however_the_chest_twists_and_whatever_the_model()
    {
        _animator.Play("point");
        _world.Step();
        // The reach of -.2,1,.35 becomes 0.2, 0.35, -1 in the world, although the clip also turns
        // the chest. The giant doubles all three.
        AssertNear(new Vector3(0.2f, 0.35f, -1), _figure.Child("Hand").Position);
        AssertNear(Vector3.UnitY, _figure.Child("Hand").AxisY);

        _figure.Require<ModelRenderer>().Model = _world.Content.Catalog<ModelCatalog>().Find("giant");
        _world.Step();
        AssertNear(new Vector3(0.4f, 0.7f, -2), _figure.Child("Hand").Position);
    }

    [Fact]
    public void Baked_figures_share_their_frames_and_strike_the_same_pose()
    {
        var twin = Make("Figure");
        foreach (var animator in new[] { _animator, twin.Require<Animator>() })
        {
            animator.Baked = true;
            animator.Play("rise");
        }

        _world.Run(1);

        Assert.Equal(2, HeadLift, 0.01f);
        Assert.True(_figure.Require<ModelRenderer>().Bones.Equals(twin.Require<ModelRenderer>().Bones));
    }

    [Fact]
    public void A_template_s_clip_moves_nodes_and_sets_tunables()
    {
        var gate = Make("Gate");
        var door = gate.Child("Door");

        _world.Run(0.5f);
        // Half a second is a quarter of the clip: 22.5 of 90 degrees, and a radius of 1 + 4 / 4 =
        // 2. The position ends at 1s, not at the clip's end, so it is already halfway to 4.
        AssertNear(new Vector3(2, 22.5f, 2), new Vector3(door.LocalPosition.X, door.LocalAngle, door.Require<CircleCollider>().Radius));
        Assert.False(gate.Child("Dust").Active);

        _world.Run(0.5f);
        // Dust's key at .4 of 2 seconds falls at 0.8, between the two checks.
        Assert.True(gate.Child("Dust").Active);
    }

    [Fact]
    public async Task Painters_that_ask_for_the_same_clips_at_once_all_get_them()
    {
        for (int round = 0; round < 20; round++)
        {
            // Each round needs a new rig, since one whose clips have been asked for before would
            // no longer put the first lookup to the test.
            var rig = Build(Models, "figure").Rig!;
            using var start = new Barrier(4);
            var found = await Task.WhenAll(Enumerable.Range(0, start.ParticipantCount).Select(_ => Task.Run(() =>
            {
                // The barrier holds the four tasks until all have arrived, so that their lookups
                // overlap.
                start.SignalAndWait();
                return rig.ClipNames.Select(rig.FindClip).ToList();
            })));

            Assert.DoesNotContain(null, found[0]);
            Assert.All(found, clips => Assert.True(clips.SequenceEqual(found[0])));
        }
    }

    private Node Make(string template) => _world.Content.Catalog<TemplateCatalog>().Find(template)!.Instantiate();
}
