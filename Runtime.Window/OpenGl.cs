namespace Quandrel.Runtime.Window;

using System.Runtime.InteropServices;

/// <summary>What the system's own OpenGL library offers beyond the calls that Raylib has.</summary>
internal static unsafe class OpenGl
{
    private static readonly string[] Names = OperatingSystem.IsWindows() ? ["opengl32.dll"]
        : OperatingSystem.IsMacOS() ? ["/System/Library/Frameworks/OpenGL.framework/OpenGL"] : ["libGL.so.1", "libOpenGL.so.0"];

    /// <summary>The address of a function; zero where there is none.</summary>
    public static nint Find(string function)
    {
        foreach (string name in Names)
        {
            if (!NativeLibrary.TryLoad(name, out var library)) continue;
            if (NativeLibrary.TryGetExport(library, function, out var call)) return call;
            if (!NativeLibrary.TryGetExport(library, "wglGetProcAddress", out var search)) continue;       // Windows exports only the oldest ones
            fixed (byte* text = System.Text.Encoding.ASCII.GetBytes(function + '\0')) return ((delegate* unmanaged<byte*, nint>)search)(text);
        }

        return 0;
    }
}
