namespace Quandrel.Runtime;

/// <summary>Writes to the log of the current world, or to the process's where none is played.</summary>
public static class Log
{
    private static LogBook Book => World.IsHere ? World.Current.Log : LogBook.Process;

    public static void Info(string text) => Book.Write(new(LogLevel.Information, text));

    public static void Warning(string text) => Book.Write(new(LogLevel.Warning, text));

    public static void Error(string text) => Book.Write(new(LogLevel.Error, text));

    /// <summary>A failure, with a few words on what failed.</summary>
    public static void Error(Exception error, string what) =>
        Book.Write(new(LogLevel.Error, $"{what}: {error.GetType().Name}: {error.Message}", error));
}
