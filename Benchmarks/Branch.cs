namespace Quandrel.Benchmarks;

using System.Diagnostics;

/// <summary>The same program once more, for what must be measured from its very start.</summary>
internal static class Branch
{
    /// <summary>What it writes can be read.</summary>
    public static Process Start(params string[] arguments) =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(Branch).Assembly.Location, .. arguments]) { RedirectStandardOutput = true })!;
}
