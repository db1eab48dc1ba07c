/*
 * Collects the results of the benchmarks and judges each against its limit. Add tells a result on
 * the error stream at once, so progress shows during long runs, while Print writes the finished
 * table to standard output. Program turns Holds into its exit code.
 */
namespace Quandrel.Benchmarks;

/// <summary>What was measured, beside the most that we accept.</summary>
internal sealed class Table
{
    private readonly List<(string What, string Measured, string Limit, bool Holds)> rows = [];

    /// <summary>Whether nothing took more than it may.</summary>
    public bool Holds => rows.TrueForAll(static row => row.Holds);

    public void Add(string what, double measured, double limit, string unit)
    {
        Console.Error.WriteLine($"{what}: {measured:0.##} {unit}");
        // A limit above zero is the most allowed, zero allows nothing, and a negative one shows as
        // blank and holds whatever was measured.
        rows.Add((what, $"{measured:0.##} {unit}", limit > 0 ? $"{limit:0.##} {unit}" : limit == 0 ? "none" : "", limit < 0 || measured <= limit));
    }

    /// <summary>For what has no limit.</summary>
    public void Add(string what, double measured, string unit) => Add(what, measured, -1, unit);

    /// <summary>
    /// Needs at least one row, as Max throws on an empty list.
    /// </summary>
    public void Print()
    {
        int wide = rows.Max(static row => row.What.Length);
        Console.WriteLine($"{"".PadRight(wide)}  {"measured",14}  {"at most",12}");
        foreach (var (what, measured, limit, holds) in rows)
            Console.WriteLine($"{what.PadRight(wide)}  {measured,14}  {limit,12}{(holds ? "" : "  MISSED")}");
    }
}
