namespace Quandrel.Runtime;

/// <summary>How serious a log line is.</summary>
public enum LogLevel { Information, Warning, Error }

/// <summary>One line of the log.</summary>
public readonly record struct LogEntry(LogLevel Level, string Text, Exception? Exception = null);
