using SolverContact = nkast.Aether.Physics2D.Dynamics.Contacts.Contact;
using SolverSettings = nkast.Aether.Physics2D.Settings;
using SolverWorld = nkast.Aether.Physics2D.Dynamics.World;

namespace Grimlet.Engine;

/// <summary>Each fixed step moves the bodies, finds what the triggers overlap, and then reports the contacts.</summary>
internal sealed class PhysicsSystem : WorldSystem
{
    private readonly Queue<PhysicsPart> _stale = new();
    private readonly ContactQueue _contacts = new();
    private readonly TriggerPairs _triggerPairs;
    private int _shownInFrame;

    public PhysicsSystem()
    {
        Matrix = World.Content.Catalog<LayerMatrix>();
        Obstacles = new Obstacles(Matrix.ObstacleMask);
        Sweeps = new Sweeps(Tree, Matrix);
        _triggerPairs = new TriggerPairs(Tree, Matrix);
        Solver.ContactManager.BeginContact = contact =>
        {
            Queue(ContactKind.CollisionEnter, contact);
            return true;
        };
        World.SceneLoaded += _ => ForgetLastAnswers();
        Solver.ContactManager.EndContact = contact => Queue(ContactKind.CollisionExit, contact);
    }

    /// <summary>The physics library's world, which holds the solid colliders only.</summary>
    public SolverWorld Solver { get; } = new(gravity: default(Vector2).ToSolver());

    public ColliderTree Tree { get; } = new();

    public LayerMatrix Matrix { get; }

    public Obstacles Obstacles { get; }

    public Sweeps Sweeps { get; }

    /// <summary>The bodies that are in play.</summary>
    public List<Body> Bodies { get; } = [];

    // Queries work in these, so that they allocate nothing.
    public List<Collider> SpareColliders { get; } = [];

    public List<RayHit> SpareHits { get; } = [];

    public Footprint SpareCircle { get; } = new();

    public void Enqueue(PhysicsPart part) => _stale.Enqueue(part);

    /// <summary>Takes in whatever the game has moved, resized or switched since the last call.</summary>
    public void CatchUp()
    {
        while (_stale.TryDequeue(out var part))
            part.RefreshIfStale();
    }

    protected internal override void OnFixedStep()
    {
        CatchUp();
        Sweeps.Clear();
        for (int i = 0; i < Bodies.Count; i++)
            Bodies[i].BeginStep(Time.FixedDelta);

        StepSolver();
        ShowBodies(endsStep: true);
        CatchUp();
        _triggerPairs.Find(_contacts);
        _contacts.Dispatch();
    }

    protected internal override void OnBeforeUpdate()
    {
        if (_shownInFrame != Time.Frame)
        {
            CatchUp();
            ShowBodies(endsStep: false);
        }
    }

    /// <summary>One collider left in a list would keep the whole of its scene from being collected.</summary>
    private void ForgetLastAnswers()
    {
        SpareColliders.Clear();
        SpareHits.Clear();
    }

    private void StepSolver()
    {
        // The switch is the whole library's, so it is put back.
        SolverSettings.ContinuousPhysics = Sweeps.Any;
        Solver.Step(Time.FixedDelta);
        SolverSettings.ContinuousPhysics = true;
    }

    private void ShowBodies(bool endsStep)
    {
        _shownInFrame = Time.Frame;
        float share = Time.FixedFraction;
        for (int i = 0; i < Bodies.Count; i++)
        {
            var body = Bodies[i];
            if (endsStep)
                body.EndStep(Time.FixedDelta);

            body.Show(share);
        }
    }

    private void Queue(ContactKind kind, SolverContact contact) =>
        _contacts.Add(kind, new Contact((Collider)contact.FixtureA.Tag, (Collider)contact.FixtureB.Tag));
}
