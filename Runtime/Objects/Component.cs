namespace Quandrel.Runtime;

/// <summary>
/// A piece of behaviour or data on a scene object. Override only the hooks that are needed: the frame calls no others.
/// </summary>
public abstract class Component : RuntimeObject
{
    private bool enabled = true, isLeaving;

    /// <summary>The object that carries it; set when the object is put together, before any hook runs.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>Switched on by itself; see <see cref="IsRunning"/> for whether its object is active as well.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Object is not { } carrier || !carrier.IsActive || !IsCreated) return;
            if (value) Enable();
            else Disable();
        }
    }

    /// <summary>Created, switched on, on an active object.</summary>
    public bool IsRunning { get; private set; }

    public override bool IsMarked => IsDestroyed || Removed || (Object is { } carrier && carrier.IsMarked);

    /// <summary>Fires when the object is destroyed.</summary>
    public CancellationToken DestroyToken => Object.DestroyToken;

    /// <summary>Fires when the object is switched off or destroyed, not when only this component is.</summary>
    public CancellationToken DisableToken => Object.DisableToken;

    internal bool IsCreated { get; private set; }
    internal bool IsStarted { get; private set; }
    internal bool Removed { get; set; }
    internal Hooks Hooks { get; private set; }

    /// <summary>Its places in the frame's lists, so that leaving them costs no search.</summary>
    internal int UpdateSlot = -1, LateSlot = -1, PhysicsSlot = -1, StartSlot = -1;

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Removes this component from its object at the end of the frame.</summary>
    public void Remove()
    {
        if (Removed || IsDestroyed) return;
        Removed = true;
        if (Object.World is { } world) world.Graveyard.Add(this);
        else Object.Drop(this);
    }

    /// <summary>Once, when its object is active for the first time; parents before children.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before its first update.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected virtual void OnPhysicsStep() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    internal void Create()
    {
        if (IsCreated) return;
        IsCreated = true;
        Hooks = HookTable.Of(GetType());
        if ((Hooks & Hooks.Created) != 0) Run(Hooks.Created);
    }

    internal void Enable()
    {
        if (IsRunning || !enabled || !IsCreated || IsDestroyed) return;
        IsRunning = true;
        var world = Object.World!;
        if ((Hooks & Hooks.Enabled) != 0) Run(Hooks.Enabled);
        if (!IsRunning) return;
        if (IsStarted) world.Join(this);
        else if ((Hooks & (Hooks.Started | Hooks.PerFrame)) != 0) world.AwaitStart(this);
    }

    internal void Disable()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Object.World!.Leave(this);
        if ((Hooks & Hooks.Disabled) != 0) Run(Hooks.Disabled);
    }

    internal void Start()
    {
        IsStarted = true;
        if ((Hooks & Hooks.Started) != 0) Run(Hooks.Started);
        if (IsRunning) Object.World!.Join(this);
    }

    internal void Destroy()
    {
        if (IsDestroyed || isLeaving) return;
        isLeaving = true;       // its hook may destroy the whole family, itself included
        if (IsCreated && (Hooks & Hooks.Destroyed) != 0) Run(Hooks.Destroyed);
    }

    internal void Update() => OnUpdate();

    internal void LateUpdate() => OnLateUpdate();

    internal void PhysicsStep() => OnPhysicsStep();

    private void Run(Hooks hook)
    {
        try
        {
            switch (hook)
            {
                case Hooks.Created: OnCreated(); break;
                case Hooks.Enabled: OnEnabled(); break;
                case Hooks.Started: OnStarted(); break;
                case Hooks.Disabled: OnDisabled(); break;
                case Hooks.Destroyed: OnDestroyed(); break;
            }
        }
        catch (Exception error) { Report(error, hook); }
    }

    internal void Report(Exception error, Hooks hook) => Log.Error(error, $"{GetType().Name} on \"{Object.Path}\", {hook}");
}
