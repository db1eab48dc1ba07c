namespace Quandrel.Runtime.Window;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

/// <summary>Brings what the window's library reports into the game's own log; its chatter stays out.</summary>
internal static unsafe class WindowLog
{
    /// <summary>An interface, a version of it, a format of pictures or a display that this computer lacks.</summary>
    private static readonly string[] Lacks = ["Error: 65542", "Error: 65543", "Error: 65545", "Error: 65550"];

    /// <summary>Set once there is a window.</summary>
    public static bool IsOpen { get; set; }

    public static void Connect()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Write(int level, sbyte* text, sbyte* arguments)
    {
        string line = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (level >= (int)TraceLogLevel.Error) Log.Error(line);
        else Log.Warning(line);
        if (!IsOpen && Array.Exists(Lacks, line.Contains)) GiveUp();
    }

    /// <summary>The library would go on without a window and break the process, and nobody would know why.</summary>
    private static void GiveUp()
    {
        Log.Error("No window can be opened: a display with OpenGL 3.3 is needed.");
        Environment.Exit(1);
    }
}
