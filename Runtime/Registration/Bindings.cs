namespace Quandrel.Runtime;

using Microsoft.Extensions.DependencyInjection;

/// <summary>What a container will hold. The order of binding is the order in which services are made, initialised and ticked.</summary>
/// <param name="parent">The container whose services those who are bound here will find, too.</param>
public sealed class Bindings(Container? parent = null)
{
    private readonly HashSet<Type> installed = [];

    internal ServiceCollection Services { get; } = new();
    internal List<Type> Singles { get; } = [];

    /// <summary>Once, however many others need it too: every installer brings what it needs.</summary>
    public void Install<T>() where T : Installer, new()
    {
        if (installed.Add(typeof(T))) new T().InstallBindings(this);
    }

    /// <summary>One instance behind its class and all its interfaces.</summary>
    public void BindSingle<T>() where T : class
    {
        if (Singles.Contains(typeof(T))) return;
        Singles.Add(typeof(T));
        Services.AddSingleton<T>();
        BindInterfaces(typeof(T));
    }

    /// <summary>The same for a service that needs a hand to be made.</summary>
    public void BindSingle<T>(Func<Container, T> make) where T : class
    {
        Singles.Add(typeof(T));
        Services.AddSingleton(services => make(services.GetRequiredService<Container>()));
        BindInterfaces(typeof(T));
    }

    /// <summary>Whether somebody offers a service by now, here or in the parent.</summary>
    public bool Has<T>() where T : class => Services.Any(static service => service.ServiceType == typeof(T)) || parent?.TryResolve<T>() is not null;

    /// <summary>A value that exists already; whoever made it disposes it.</summary>
    public void BindInstance<T>(T instance) where T : notnull =>
        ((ICollection<ServiceDescriptor>)Services).Add(new(typeof(T), _ => instance, ServiceLifetime.Singleton));

    /// <summary>Something that is found by an equal key; made when it is first asked for.</summary>
    public void BindKeyed<T>(object key, Func<Container, T> make) where T : class =>
        Services.AddKeyedSingleton(key, (services, _) => make(services.GetRequiredService<Container>()));

    /// <summary>
    /// Makes a product from a run-time argument and services. The services are looked up when the factory is called, so factories
    /// may stand in a circle; what it makes belongs to the caller.
    /// </summary>
    public void BindFactory<TArgument, TProduct>() where TArgument : notnull where TProduct : class =>
        Services.AddSingleton<Func<TArgument, TProduct>>(static services =>
        {
            ObjectFactory<TProduct>? make = null;
            return argument => (make ??= ActivatorUtilities.CreateFactory<TProduct>([typeof(TArgument)]))(services, [argument]);
        });

    /// <summary>The same by a name that tells what it makes.</summary>
    public void BindFactory<TArgument, TProduct, TFactory>(Func<Func<TArgument, TProduct>, TFactory> name)
        where TArgument : notnull where TProduct : class where TFactory : Delegate
    {
        BindFactory<TArgument, TProduct>();
        Services.AddSingleton(services => name(services.GetRequiredService<Func<TArgument, TProduct>>()));
    }

    public void BindFactory<TProduct>() where TProduct : class =>
        Services.AddSingleton<Func<TProduct>>(static services => () => ActivatorUtilities.CreateInstance<TProduct>(services));

    private void BindInterfaces(Type service)
    {
        foreach (var face in service.GetInterfaces())
            if (!Container.IsLifecycle(face)) Services.AddSingleton(face, services => services.GetRequiredService(service));
    }
}
