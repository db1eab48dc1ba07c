namespace Quandrel.Runtime.Window;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

/// <summary>Brings what the window's library reports into the game's own log; its chatter stays out.</summary>
internal static unsafe class WindowLog
{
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
    }
}
