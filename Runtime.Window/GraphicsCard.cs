namespace Quandrel.Runtime.Window;

using System.Runtime.InteropServices;

/// <summary>Whether there is one. Without it the processor draws, and every pixel counts.</summary>
internal static unsafe class GraphicsCard
{
    private const int Renderer = 0x1F01;

    /// <summary>What the stand-ins call themselves.</summary>
    private static readonly string[] StandIns = ["llvmpipe", "softpipe", "swrast", "Software", "SwiftShader", "GDI Generic", "Basic Render", "WARP"];

    /// <summary>Can be asked before there is a window, but only where cards are files; elsewhere they are taken for granted.</summary>
    public static bool IsPluggedIn => !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidia0")
        || File.Exists("/dev/dxg");

    /// <summary>Can be asked once a window is open.</summary>
    public static bool IsDrawing
    {
        get
        {
            var get = (delegate* unmanaged<int, nint>)OpenGl.Find("glGetString");
            string name = get == null ? "" : Marshal.PtrToStringUTF8(get(Renderer)) ?? "";
            return !Array.Exists(StandIns, stand => name.Contains(stand, StringComparison.OrdinalIgnoreCase));
        }
    }

    /// <summary>
    /// What the processor draws takes much memory for each picture. Linux would take it back every time, and fetching it anew takes longer than
    /// the drawing.
    /// </summary>
    public static void KeepMemory()
    {
        const int trimThreshold = -1, kept = 256 << 20;
        var set = (delegate* unmanaged<int, int, int>)FindInLibrary("mallopt");
        if (set != null) _ = set(trimThreshold, kept);
    }

    /// <summary>For a moment at which nobody sees that it takes a while: what the last game needed lies between what is still in use.</summary>
    public static void GiveBackMemory()
    {
        var trim = (delegate* unmanaged<nint, int>)FindInLibrary("malloc_trim");
        if (trim != null) _ = trim(0);
    }

    private static nint FindInLibrary(string function) =>
        NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, function, out var found) ? found : 0;
}
