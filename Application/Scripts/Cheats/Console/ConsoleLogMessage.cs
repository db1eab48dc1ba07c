namespace Quandrel.Application.Cheats.Console;

/// <summary>One message of the log, as the console keeps it.</summary>
public sealed record ConsoleLogMessage(string Text, string StackTrace, ConsoleLogLevel Level);
