namespace Quandrel.Benchmarks;

/// <summary>What must stay fast in one game. It lies with the game, in <c>Benchmarks/</c>, and is found by its type.</summary>
internal abstract class GameBenchmark
{
    public static IEnumerable<GameBenchmark> All => typeof(GameBenchmark).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(GameBenchmark))).OrderBy(static type => type.Name, StringComparer.Ordinal)
        .Select(static type => (GameBenchmark)Activator.CreateInstance(type)!);

    public abstract void Measure(Table table);
}
