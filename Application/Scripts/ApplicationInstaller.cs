namespace Quandrel.Application;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.StartUp;
using Quandrel.Runtime;

/// <summary>Puts the whole application together: every feature, the registered games, and the controller that runs them.</summary>
public sealed partial class ApplicationInstaller : Component
{
    private readonly CancellationTokenSource _end = new();
    private Container? _container;

    public required ApplicationManifestConfig _manifestConfig;

    /// <summary>Binds what lies outside the application; it may replace any feature's own binding, too.</summary>
    public required Action<Bindings> _platform;

    protected override void OnCreated()
    {
        try { _container = Container.Create(World.Current, InstallBindings); }
        catch (Exception error) { FailureNotice.Show(error); }
    }

    /// <summary>First everything stops, then the running game goes, then the services, the save last of all.</summary>
    protected override void OnDestroyed()
    {
        _end.Cancel();
        foreach (var game in Object.Children.ToArray()) game.DestroyNow();
        _container?.Dispose();
    }

    private void InstallBindings(Bindings bindings)
    {
        bindings.BindInstance(_end.Token);
        bindings.BindInstance<IGameInfoProvider>(_manifestConfig);
        InstallFeatures(bindings);
        _platform(bindings);
        bindings.Install<StartUpInstaller>();
        bindings.BindSingle<ApplicationController>();
        foreach (var context in _manifestConfig.GameContexts)
            bindings.BindKeyed(context.Inert.GameId, container => new GameContext.Factory(context, container, Object));
    }
}
