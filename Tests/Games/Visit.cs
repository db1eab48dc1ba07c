namespace Quandrel.Tests.Games;

using Quandrel.Application.Analytics;
using Quandrel.Application.SaveState;
using Quandrel.Desktop;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Shell;
using Xunit;

/// <summary>
/// The house as it is shipped, from the loading screen on, played by a script: what a play-through does, within a test. The save is in
/// memory, the question for consent is answered, and what the games report can be read.
/// </summary>
public sealed class Visit : IDisposable
{
    private readonly RunningApplication application;
    private readonly CancellationTokenSource end = new();
    private readonly Player player;
    private readonly EventBook reports = new();

    public Visit(string? save = null, int seed = 3)
    {
        Worker.RunsAtOnce = true;       // so that a visit goes the same way however busy the computer is
        application = new(save, [.. GameManifest.Games])
        {
            Bind = bindings => bindings.BindInstance<IAnalyticsController>(reports)
        };
        World.Random = new(seed);
        foreach (var assembly in AllContent.Assemblies)
            if (assembly != typeof(ApplicationSaveState).Assembly && assembly != typeof(GameManifest).Assembly) Content.RegisterAll(assembly);
        player = new(end.Token, []);
        application.Boot();
        Play(static player => player.See("Choose a game"));
    }

    public World World => application.World;

    public IApplicationSaveState Save => application.Services.Resolve<ISaveStateController>().GetCurrentState();

    /// <summary>A service of the application, as the games have it.</summary>
    public T Get<T>() where T : notnull => application.Services.Resolve<T>();

    /// <summary>One line for each event: its name, then "parameter=value".</summary>
    public IEnumerable<string> Reports => reports.Events;

    /// <summary>Plays frames until the script has come to its end.</summary>
    public void Play(Func<Player, Task> script)
    {
        var played = script(player);
        while (!played.IsCompleted) World.Step();
        played.GetAwaiter().GetResult();
    }

    /// <summary>Closes the window. What was stored until then can be read.</summary>
    /// <returns>The save as it was written last.</returns>
    public string Close()
    {
        Assert.DoesNotContain(World.Log.Entries, static entry => entry.Level == LogLevel.Error);
        Dispose();
        return application.File.Writes[^1];
    }

    public void Dispose()
    {
        Worker.RunsAtOnce = false;
        end.Cancel();
        application.Dispose();
    }
}
