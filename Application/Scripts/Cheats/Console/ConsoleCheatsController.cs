/*
 * Takes log entries from whichever thread writes them into a queue, and moves them on each tick
 * into the collection that pages observe. Initialize first queues what the log book holds already,
 * then listens for more; Dispose ends the listening.
 */
namespace Quandrel.Application.Cheats.Console;

using System.Collections.Concurrent;
using Quandrel.Runtime;

/// <summary>Keeps the latest messages of the log, from the start on and whether or not somebody looks.</summary>
public sealed class ConsoleCheatsController(ICheatsController cheatsController)
    : CheatsPageController<ConsoleCheatsPageUI>(cheatsController), ITickable
{
    private const int MOST_BEFORE_NEXT = 1000;

    private readonly LogBook _book = World.Current.Log;

    /// <summary>Workers write, too; the page is for the main thread.</summary>
    private readonly ConcurrentQueue<LogEntry> _written = new();
    private readonly ReactiveCollection<ConsoleLogMessage> _log = [];

    public override void Initialize()
    {
        foreach (var entry in _book.Entries) _written.Enqueue(entry);
        _book.Written += _written.Enqueue;
        base.Initialize();
    }

    public override void Dispose()
    {
        base.Dispose();
        _book.Written -= _written.Enqueue;
    }

    public void Tick()
    {
        while (_written.TryDequeue(out var entry))
        {
            // The check comes before the adding, so the collection settles at 1001: with 1001
            // messages, the oldest goes and the new one takes its place.
            if (_log.Count > MOST_BEFORE_NEXT) _log.RemoveAt(0);
            // Without an exception the interpolated text is empty, and the message then shows no
            // button to unfold.
            _log.Add(new(entry.Text, $"{entry.Exception}", LevelOf(entry)));
        }
    }

    /// <summary>
    /// Hands over the living collection, so an open page sees later messages, too.
    /// </summary>
    protected override void SetupUI(ConsoleCheatsPageUI page) => page.Setup(_log);

    /// <summary>
    /// The exception is tested first and outranks the level: a warning that carries one counts as
    /// Exception.
    /// </summary>
    private static ConsoleLogLevel LevelOf(LogEntry entry) => entry switch
    {
        { Exception: not null } => ConsoleLogLevel.Exception,
        { Level: LogLevel.Error } => ConsoleLogLevel.Error,
        { Level: LogLevel.Warning } => ConsoleLogLevel.Warning,
        _ => ConsoleLogLevel.Log,
    };
}
