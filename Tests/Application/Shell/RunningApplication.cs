namespace Quandrel.Tests.Application.Shell;

using Quandrel.Application;
using Quandrel.Application.Content;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Platform;
using Quandrel.Application.SaveState;
using Quandrel.Application.UserConsent;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Application.SaveState;

/// <summary>The whole application as it is composed, with games of a test's own, a save in memory and the question for consent answered.</summary>
public sealed class RunningApplication : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("shell").FullName;
    private readonly Preferences preferences;
    private readonly SceneObject root;

    public RunningApplication(string? save, params List<Template<GameContext>> games)
    {
        Content.RegisterAll(typeof(ApplicationContent).Assembly);
        File = new(save);
        preferences = new(Path.Combine(folder, "preferences.json"));
        ConsentToAnalytics(false);
        root = new SceneObject("Application")
        {
            new ApplicationInstaller
            {
                _manifestConfig = new() { _gameContexts = games },
                _platform = bindings =>
                {
                    bindings.BindInstance<ISaveStateFileAccess>(File);
                    bindings.BindInstance(preferences);
                    bindings.BindInstance<IAnalyticsService>(Outside);
                    bindings.BindInstance<IRemoteConfigService>(Outside);
                    bindings.BindInstance<ISocialService>(Outside);
                    bindings.BindInstance<INotificationDevice>(Outside);
                    bindings.BindInstance<ILinkOpener>(Outside);
                    Bind?.Invoke(bindings);
                    bindings.BindSingle(container => { Services = container; return new Witness(); });
                },
            },
        };
    }

    public World World { get; } = new();

    public MemoryFile File { get; }

    /// <summary>Receives what leaves the application.</summary>
    public OutsideServices Outside { get; } = new();

    /// <summary>Replaces what the application binds.</summary>
    public Action<Bindings>? Bind { get; init; }

    public Container Services { get; private set; } = null!;

    public void ConsentToAnalytics(bool consent) => new UserConsentController(preferences).SetConsent(consent, isLegalAge: true, false);

    public void Start() => World.Current.Scenes.Create("Application").Add(root);

    /// <summary>The same behind the loading screen, as players see it.</summary>
    public void Boot()
    {
        Assets.RegisterScene("Application", () => [root]);
        World.Current.Scenes.Load("Boot", default, null).Forget();
    }

    /// <summary>Closes the window; the writes can still be read.</summary>
    public void Dispose()
    {
        if (!Directory.Exists(folder)) return;
        World.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Bound only to get hold of the container.</summary>
    private sealed class Witness;
}
