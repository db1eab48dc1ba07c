namespace Quandrel.Tests.Application.SaveState;

using System.Text;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>A save file in memory that remembers every write.</summary>
public sealed class MemoryFile(string? json = null, string? good = null) : ISaveStateFileAccess
{
    private readonly List<string> writes = [];

    /// <summary>All writes until now. Another may be under way on a worker.</summary>
    public List<string> Writes
    {
        get
        {
            lock (writes) return [.. writes];
        }
    }

    public bool WasKept { get; private set; }
    public Action? BeforeWrite { get; set; }

    public Option<string> GetJson() => json.ToOption();

    public Option<string> GetGoodJson() => good.ToOption();

    public void WriteJson(ReadOnlySpan<byte> json)
    {
        BeforeWrite?.Invoke();
        lock (writes) writes.Add(Encoding.UTF8.GetString(json));
    }

    public void WriteGoodJson(ReadOnlySpan<byte> json) => good = Encoding.UTF8.GetString(json);

    public void KeepFile() => WasKept = true;
}
