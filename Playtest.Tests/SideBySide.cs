namespace Quandrel.Playtest.Tests;

/// <summary>Runs every play-through, a few guests and a little torture, in a process of its own, as many at a time as the computer has
/// cores.</summary>
public sealed class SideBySide : IDisposable
{
    /// <summary>Of all that <c>./playtest guests</c> sends out: one whom a game sends home, one in a lesson, one in a large home, one in the
    /// tree; each as long as the game is there, by the name of its play-through.</summary>
    private static readonly Dictionary<string, string> Guests = new()
    {
        ["BargeBrawl"] = "guests BargeBrawl coins 1", ["GameHub"] = "guests GameHouse coins 1", ["Home"] = "guests Home evening 1",
        ["Rafts"] = "guests Rafts new 1",
    };

    private static readonly List<string> Plays = [.. typeof(Playthrough).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(Playthrough)) && type is { IsAbstract: false, IsPublic: true })
        .Select(static type => type.Name)];

    /// <summary>What takes the longest says so in its name. It begins first, or all would wait for it in the end.</summary>
    private static readonly string[] Long = ["ForLong", "BusyHour", "Marathon", "Levels", "Heaps"];

    private readonly SemaphoreSlim cores = new(Environment.ProcessorCount);
    private readonly CancellationTokenSource end = new();
    private readonly Dictionary<string, Task<(int Code, string Said)>> runs;

    public SideBySide() => runs = Names.ToDictionary(static name => name, Run);

    public static IEnumerable<string> Names { get; } =
        Plays.OrderBy(static name => !Array.Exists(Long, name.EndsWith)).Append("torture 8 40")
            .Concat(Guests.Where(static guest => Plays.Contains(guest.Key)).Select(static guest => guest.Value));

    public Task<(int Code, string Said)> this[string name] => runs[name];

    public void Dispose() => end.Cancel();

    private async Task<(int Code, string Said)> Run(string name)
    {
        await cores.WaitAsync(end.Token);
        try { return await PlayProcess.Run(name.Split(' '), end.Token); }
        finally { cores.Release(); }
    }
}
