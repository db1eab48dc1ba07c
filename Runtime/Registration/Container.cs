namespace Quandrel.Runtime;

using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.DependencyInjection.Extensions;

/// <summary>
/// The services of the application, or of one running game. A game's container knows the application's services and hides those
/// that it binds anew; ending it ends only its own.
/// </summary>
public sealed class Container : IDisposable
{
    private readonly ServiceProvider provider;
    private readonly Bindings bindings;
    private readonly World world;
    private readonly Container? parent;
    private readonly List<object> singles = [];
    private readonly List<ITickable> ticks = [];
    private readonly List<ILateTickable> lateTicks = [];
    private bool disposed;

    private Container(World world, Bindings bindings, Container? parent)
    {
        (this.world, this.bindings, this.parent) = (world, bindings, parent);
        var services = new ServiceCollection();
        parent?.ForwardTo(services);
        foreach (var own in bindings.Services) ((ICollection<ServiceDescriptor>)services).Add(own);
        services.AddSingleton(_ => this);
        provider = services.BuildServiceProvider();
    }

    /// <summary>Everything that was bound here, for those who check that all of it can be had.</summary>
    internal IEnumerable<Type> ServiceTypes =>
        bindings.Services.Where(static service => !service.IsKeyedService).Select(static service => service.ServiceType);

    internal object ResolveAny(Type type) => provider.GetRequiredService(type);

    /// <summary>Makes all services, then initialises them, each in the order of binding.</summary>
    public static Container Create(World world, Action<Bindings> install, Container? parent = null)
    {
        var bindings = new Bindings(parent);
        install(bindings);
        var container = new Container(world, bindings, parent);
        try { container.Start(); }
        catch
        {
            container.Dispose();
            throw;
        }

        return container;
    }

    public T Resolve<T>() where T : notnull => provider.GetRequiredService<T>();

    /// <summary>None when nothing of that type is bound.</summary>
    public T? TryResolve<T>() where T : class => provider.GetService<T>();

    /// <summary>What is bound under an equal key; none when there is nothing.</summary>
    public T? TryResolve<T>(object key) where T : class => provider.GetKeyedService<T>(key);

    /// <summary>Makes something from services and the given arguments; it belongs to the caller.</summary>
    public T Make<T>(params object[] arguments) => ActivatorUtilities.CreateInstance<T>(provider, arguments);

    /// <summary>Disposes the services that this container made, the latest first.</summary>
    public void Dispose()
    {
        if (disposed) return;
        disposed = true;
        world.Off(FramePhase.Ticks, Tick);
        world.Off(FramePhase.LateTicks, LateTick);
        for (int i = singles.Count - 1; i >= 0; i--)
        {
            try { (singles[i] as IDisposable)?.Dispose(); }
            catch (Exception error) { Log.Error(error, $"Disposing {singles[i].GetType().Name}"); }
        }
    }

    internal static bool IsLifecycle(Type face) =>
        face == typeof(IInitializable) || face == typeof(ITickable) || face == typeof(ILateTickable) || face == typeof(IDisposable)
            || face == typeof(IAsyncDisposable);

    private void Start()
    {
        // The provider itself is never disposed: it would dispose an instance once for each of its interfaces.
        foreach (var type in bindings.Singles) singles.Add(provider.GetRequiredService(type));
        foreach (object single in singles)
        {
            if (single is ITickable tick) ticks.Add(tick);
            if (single is ILateTickable lateTick) lateTicks.Add(lateTick);
        }

        foreach (object single in singles) (single as IInitializable)?.Initialize();
        world.On(FramePhase.Ticks, Tick);
        world.On(FramePhase.LateTicks, LateTick);
    }

    /// <summary>Hands on its services, and its parent's, as they are: made anew by a factory they would belong to the one who asks.</summary>
    private void ForwardTo(ServiceCollection services)
    {
        foreach (var own in bindings.Services)
        {
            var type = own.ServiceType;
            if (!own.IsKeyedService) services.TryAddSingleton(type, _ => provider.GetRequiredService(type));
        }

        parent?.ForwardTo(services);
    }

    private void Tick()
    {
        foreach (var tick in ticks)
        {
            if (disposed) return;       // a tick before it may have ended the game
            try { tick.Tick(); }
            catch (Exception error) { Log.Error(error, $"{tick.GetType().Name} in the frame"); }
        }
    }

    private void LateTick()
    {
        foreach (var tick in lateTicks)
        {
            if (disposed) return;
            try { tick.LateTick(); }
            catch (Exception error) { Log.Error(error, $"{tick.GetType().Name} late in the frame"); }
        }
    }
}
