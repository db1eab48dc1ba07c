namespace Quandrel.Playtest;

using System.Diagnostics;
using System.Text;

/// <summary>This program once more, in a process of its own: what freezes or breaks down there does no harm here.</summary>
public static class PlayProcess
{
    /// <summary>Waits for its end; answers with its exit code and all that it said.</summary>
    public static async Task<(int Code, string Said)> Run(IEnumerable<string> arguments, CancellationToken end)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(PlayProcess).Assembly.Location, .. arguments])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        };
        using var process = Process.Start(start)!;
        using var stop = end.Register(() => process.Kill());
        var said = new StringBuilder();
        process.OutputDataReceived += (_, line) => Add(line.Data);
        process.ErrorDataReceived += (_, line) => Add(line.Data);
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        await process.WaitForExitAsync(end);
        return (process.ExitCode, said.ToString());

        void Add(string? line)
        {
            lock (said) said.AppendLine(line);
        }
    }
}
