namespace Quandrel.Runtime;

/// <summary>
/// Everything that exists and happens in one running game: scenes, clock, waits, assets, log. One world to a thread;
/// <see cref="Step"/> plays one frame.
/// </summary>
public sealed class World : IDisposable
{
    [ThreadStatic] private static World? current;

    private readonly World? outer;
    private readonly SynchronizationContext? outerContext;
    private readonly Dictionary<Type, object> systems = [];
    private readonly Action[][] phases = [.. Enum.GetValues<FramePhase>().Select(_ => Array.Empty<Action>())];
    private readonly ComponentList starts = new((c, slot) => c.StartSlot = slot), updates = new((c, slot) => c.UpdateSlot = slot);
    private readonly ComponentList lateUpdates = new((c, slot) => c.LateSlot = slot), steps = new((c, slot) => c.PhysicsSlot = slot);
    private readonly WaitQueue earlyWaits = new(), stepWaits = new(), waits = new(), endWaits = new();
    private readonly FrameContext context = new();
    private bool stepping;

    public World()
    {
        (outer, outerContext) = (current, SynchronizationContext.Current);
        current = this;
        SynchronizationContext.SetSynchronizationContext(context);
        ReactiveDefaults.Install();
        Scenes = new(this);
    }

    /// <summary>The world that this thread plays.</summary>
    public static World Current => current ?? throw new InvalidOperationException("No world is played on this thread.");

    public static bool IsHere => current is not null;

    public WorldClock Clock { get; } = new();
    public LogBook Log { get; } = new();
    public AssetCatalogue Assets { get; } = new();
    public SceneList Scenes { get; }

    /// <summary>The generator behind <see cref="Dice"/>; give it a seeded one to repeat a run.</summary>
    public Random Random { get; set; } = new();

    /// <summary>For what only flies about: it must not change what the game draws by lot.</summary>
    internal Random Sparks { get; } = new(17);

    /// <summary>Set once the game has decided to end; whoever plays the world then stops.</summary>
    public int? ExitCode { get; private set; }

    /// <summary>Changes whenever an object is added, moved, switched or destroyed.</summary>
    public int StructureVersion { get; internal set; }

    /// <summary>Raised for every object after it was destroyed.</summary>
    public event Action<SceneObject>? Destroyed;

    internal List<RuntimeObject> Graveyard { get; } = [];

    /// <summary>How many objects are being switched on at this moment, one inside the other, and who was moved by their hooks.</summary>
    internal int Awakenings { get; set; }

    internal List<SceneObject> MovedMeanwhile { get; } = [];

    /// <summary>The one instance of a system in this world, made at its first use.</summary>
    public T Get<T>() where T : class, new()
    {
        if (systems.TryGetValue(typeof(T), out var found)) return (T)found;
        var made = new T();
        systems[typeof(T)] = made;
        (made as IWorldSystem)?.Attach(this);
        return made;
    }

    /// <summary>Calls a system at a station of every frame, in the order of joining.</summary>
    public void On(FramePhase phase, Action work) => phases[(int)phase] = [.. phases[(int)phase], work];

    public void Off(FramePhase phase, Action work) => phases[(int)phase] = [.. phases[(int)phase].Where(other => other != work)];

    public void Step(int frames)
    {
        for (int i = 0; i < frames; i++) Step();
    }

    /// <summary>Plays one frame.</summary>
    public void Step()
    {
        if (stepping) throw new InvalidOperationException("A frame cannot be played inside another.");
        stepping = true;
        try
        {
            Clock.BeginFrame();
            context.Run();
            Run(FramePhase.Input);
            earlyWaits.Resume(this);
            while (Clock.BeginPhysicsStep())
            {
                Run(FramePhase.StepStart);
                steps.Run<IStation.PhysicsStep>();
                Run(FramePhase.Physics);
                stepWaits.Resume(this);
                Clock.EndPhysicsStep();
            }

            Run(FramePhase.Poses);
            waits.Resume(this);
            starts.Drain(static c => c.Start());
            updates.Run<IStation.Update>();
            Run(FramePhase.Ticks);
            Run(FramePhase.Tweens);
            Run(FramePhase.Animators);
            lateUpdates.Run<IStation.LateUpdate>();
            Run(FramePhase.LateTicks);
            Run(FramePhase.Cameras);
            endWaits.Resume(this);
            Run(FramePhase.Layout);
            Run(FramePhase.Draw);
            Bury();
        }
        finally { stepping = false; }
    }

    /// <summary>Asks to end the game after this frame.</summary>
    public void Exit(int code) => ExitCode ??= code;

    /// <summary>Destroys all scenes and gives the thread back to the world it had before.</summary>
    public void Dispose()
    {
        Scenes.Clear();
        foreach (var system in systems.Values) (system as IDisposable)?.Dispose();
        systems.Clear();
        Log.Dispose();
        current = outer;
        SynchronizationContext.SetSynchronizationContext(outerContext);
    }

    internal Waiting Begin(WaitStage stage, double due, Func<bool>? condition, CancellationToken ct) =>
        (stage switch { WaitStage.Early => earlyWaits, WaitStage.Physics => stepWaits, WaitStage.End => endWaits, _ => waits })
            .Begin(this, due, condition, ct);

    internal void AwaitStart(Component component)
    {
        if (component.StartSlot < 0) starts.Add(component);
    }

    /// <summary>Lets a started component take part in every frame.</summary>
    internal void Join(Component component)
    {
        if ((component.Hooks & Hooks.Update) != 0 && component.UpdateSlot < 0) updates.Add(component);
        if ((component.Hooks & Hooks.LateUpdate) != 0 && component.LateSlot < 0) lateUpdates.Add(component);
        if ((component.Hooks & Hooks.PhysicsStep) != 0 && component.PhysicsSlot < 0) steps.Add(component);
    }

    internal void Leave(Component component)
    {
        if (component.StartSlot >= 0) starts.Remove(component.StartSlot);
        if (component.UpdateSlot >= 0) updates.Remove(component.UpdateSlot);
        if (component.LateSlot >= 0) lateUpdates.Remove(component.LateSlot);
        if (component.PhysicsSlot >= 0) steps.Remove(component.PhysicsSlot);
    }

    internal void Announce(SceneObject gone) => Destroyed?.Invoke(gone);

    private void Run(FramePhase phase)
    {
        foreach (var work in phases[(int)phase])
        {
            try { work(); }
            catch (Exception error) { Runtime.Log.Error(error, $"{work.Target?.GetType().Name} in the frame's {phase}"); }
        }
    }

    private void Bury()
    {
        for (int i = 0; i < Graveyard.Count; i++)
        {
            if (Graveyard[i] is SceneObject item) item.DestroyNow();
            else if (Graveyard[i] is Component { IsDestroyed: false } component) component.Object.Drop(component);
        }

        Graveyard.Clear();
    }
}
