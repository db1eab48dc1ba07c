using Quandrel.Runtime;

/// <summary>Base of components that exist once in a world: a second one destroys its own object.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>
{
    private sealed class Registry : IWorldSystem
    {
        public T? Instance;

        public void Attach(World world) { }
    }

    /// <summary>None while no instance lives.</summary>
    public static T? Instance
    {
        get => World.Current.Get<Registry>().Instance;
        private set => World.Current.Get<Registry>().Instance = value;
    }

    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? instance) => (instance = Instance) != null;

    /// <summary>Those who override it call the base first.</summary>
    protected override void OnCreated()
    {
        if (Instance == null) Instance = (T)this;
        else Object.Destroy();
    }

    /// <summary>Those who override it call the base.</summary>
    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
    }
}
