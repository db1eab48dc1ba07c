namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Keeps the solver's world in step with the objects: pushes what code changed, reads back what moved, raises what met.</summary>
internal sealed class PhysicsSystem : IWorldSystem, IDisposable
{
    /// <summary>The solver wants steps of no more than 1/60 s; a step of the game is solved in halves.</summary>
    private const float LongestPart = 0.0101f;

    private readonly List<Body> bodies = [], pushed = [], unweighed = [];
    private readonly List<Collider> unplaced = [];
    private readonly SurfaceFilter surfaces;
    private Runtime.World game = null!;
    private bool inStep;
    private int serial, ordered = -1;

    public PhysicsSystem()
    {
        World.DynamicTree.Filter = SolidFilter.CanEverTouch;
        World.BroadPhaseFilter = new SolidFilter();
        Triggers = new(this);
        Contacts = new(this);
        World.NarrowPhaseFilter = surfaces = new(World, Contacts);
        Queries = new(this);
    }

    /// <summary>Solves in a fixed order: with the same dice, what is cut falls the same way in every run. Nobody can measure what it costs.</summary>
    public Jitter2.World World { get; } = new() { SolveMode = Jitter2.SolveMode.Deterministic };
    public TriggerPass Triggers { get; }
    public ContactPass Contacts { get; }
    public Queries Queries { get; }
    public WorldClock Clock { get; private set; } = null!;

    /// <summary>Length of the solver's last step; it looks ahead as far as a body moves in that time.</summary>
    public float PartSeconds { get; private set; } = WorldClock.StepSeconds / 2;

    /// <summary>The body whose transform physics is writing just now: such a change is no news.</summary>
    public Body? Writer { get; set; }

    public Vector3 Gravity
    {
        get => World.Gravity;
        set => World.Gravity = value;
    }

    public void Attach(World world)
    {
        game = world;
        Clock = world.Clock;
        world.On(FramePhase.StepStart, BeginStep);
        world.On(FramePhase.Physics, Step);
        world.On(FramePhase.Poses, Show);
    }

    public void Dispose() => World.Dispose();

    public int NextSerial() => ++serial;

    public void Add(Body body)
    {
        bodies.Add(body);
        ordered = -1;
    }

    public void Remove(Body body) => bodies.Remove(body);

    public void AwaitPlace(Collider collider)
    {
        if (collider.AwaitsPlace) return;
        collider.AwaitsPlace = true;
        unplaced.Add(collider);
    }

    public void AwaitPush(Body body)
    {
        if (body.AwaitsPush) return;
        body.AwaitsPush = true;
        pushed.Add(body);
    }

    public void AwaitWeight(Body body)
    {
        if (body.AwaitsWeight) return;
        body.AwaitsWeight = true;
        unweighed.Add(body);
    }

    /// <summary>Brings the solver's world up to date with all that code has changed.</summary>
    public void Settle()
    {
        if (pushed.Count + unplaced.Count + unweighed.Count == 0) return;
        foreach (var body in pushed)
        {
            body.AwaitsPush = false;
            try { body.Push(inStep); }
            catch (Exception error) { Report(error, body); }
        }

        pushed.Clear();
        foreach (var collider in unplaced)
        {
            collider.AwaitsPlace = false;
            try { collider.Place(); }
            catch (Exception error) { Report(error, collider); }
        }

        unplaced.Clear();
        foreach (var body in unweighed)
        {
            body.AwaitsWeight = false;
            try { body.Weigh(); }
            catch (Exception error) { Report(error, body); }
        }

        unweighed.Clear();
    }

    /// <summary>What rests on something that code moves must notice when it is gone.</summary>
    public static void WakeWhatTouches(Jitter2.Dynamics.RigidBody rigid)
    {
        foreach (var neighbour in rigid.Connections) neighbour.SetActivationState(true);
    }

    /// <summary>One that cannot be placed, for lack of a mesh or a number, must not stop all others.</summary>
    private static void Report(Exception error, Component component) =>
        Log.Error(error, $"{component.GetType().Name} on \"{component.Object.Path}\" cannot take its place");

    /// <summary>Who is carried takes his place after his carrier, or he would slip. The list is nearly in order from before.</summary>
    private void PutCarriersFirst()
    {
        if (ordered == game.StructureVersion) return;
        ordered = game.StructureVersion;
        for (int i = 0; i < bodies.Count; i++)
        {
            var body = bodies[i];
            body.Depth = 0;
            for (var above = body.Object.Parent; above is not null; above = above.Parent) body.Depth++;
            int at = i;
            for (; at > 0 && bodies[at - 1].Depth > body.Depth; at--) bodies[at] = bodies[at - 1];
            bodies[at] = body;
        }
    }

    private void BeginStep()
    {
        Settle();
        PutCarriersFirst();
        foreach (var body in bodies) body.BeginStep();
        inStep = true;
    }

    private void Step()
    {
        Settle();
        float seconds = Clock.Delta;
        if (seconds > 0)
        {
            int parts = Math.Max(2, (int)MathF.Ceiling(seconds / LongestPart));
            PartSeconds = surfaces.Seconds = seconds / parts;
            foreach (var body in bodies) body.Prepare(seconds / parts);
            for (int i = 0; i < parts; i++)
            {
                Contacts.Moment++;
                World.Step(seconds / parts, multiThread: false);
            }

            foreach (var body in bodies) body.Pull();
            Settle();       // what hangs on the moved bodies and is not moved by the solver itself
        }

        Contacts.Run();
        Settle();           // whose body was switched off by a collision is still where it was
        Triggers.Run();
    }

    private void Show()
    {
        Settle();
        PutCarriersFirst();
        inStep = false;
        foreach (var body in bodies) body.Show(Clock.StepProgress);
    }
}
