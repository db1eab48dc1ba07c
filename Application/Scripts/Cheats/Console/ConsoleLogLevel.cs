namespace Quandrel.Application.Cheats.Console;

/// <summary>How bad a message of the log is.</summary>
public enum ConsoleLogLevel
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}
