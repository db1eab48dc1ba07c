namespace Quandrel.Runtime;

/// <summary>Keeps the latest log lines and hands each to the console, to a file, or to whoever listens. Safe from any thread.</summary>
public sealed class LogBook : IDisposable
{
    private const int Kept = 1000;
    private const string LastEnding = "last.txt";

    private readonly Lock gate = new();
    private readonly Queue<LogEntry> entries = new();
    private StreamWriter? file;

    /// <summary>For lines written where no world is played: workers, start-up, shut-down.</summary>
    public static LogBook Process { get; set; } = new() { ToConsole = true };

    public bool ToConsole { get; set; }

    /// <summary>How many errors were written so far.</summary>
    public int Errors { get; private set; }

    public event Action<LogEntry>? Written;

    public LogEntry[] Entries
    {
        get { lock (gate) return [.. entries]; }
    }

    /// <summary>
    /// Writes all further lines to a file too; one that cannot be opened is reported and left out. The last one is kept beside it: whoever
    /// tells of a crash has mostly started the game again.
    /// </summary>
    public void OpenFile(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            if (File.Exists(path)) File.Move(path, Path.ChangeExtension(path, LastEnding), overwrite: true);
            var opened = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
            lock (gate)
            {
                file?.Dispose();
                file = opened;
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Write(new(LogLevel.Warning, $"No log file at \"{path}\": {error.Message}"));
        }
    }

    public void Write(LogEntry entry)
    {
        lock (gate)
        {
            if (entries.Count == Kept) entries.Dequeue();
            entries.Enqueue(entry);
            if (entry.Level == LogLevel.Error) Errors++;
            if (ToConsole || file is not null)
            {
                string mark = entry.Level switch { LogLevel.Error => "ERROR ", LogLevel.Warning => "warning ", _ => "" };
                string line = entry.Exception is null ? mark + entry.Text : $"{mark}{entry.Text}{Environment.NewLine}{entry.Exception}";
                // A full disk must not stop the game, be it under the file or under a console that is written to one.
                try
                {
                    if (ToConsole) (entry.Level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(line);
                }
                catch (IOException) { ToConsole = false; }

                try { file?.WriteLine(line); }
                catch (IOException) { file = null; }
            }
        }

        Written?.Invoke(entry);
    }

    public void Dispose()
    {
        lock (gate)
        {
            file?.Dispose();
            file = null;
        }
    }
}
