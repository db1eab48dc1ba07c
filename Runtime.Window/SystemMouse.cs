namespace Quandrel.Runtime.Window;

using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>Asks the system itself where the mouse is and whether its main button is down: any thread may, at any time.</summary>
internal static partial class SystemMouse
{
    /// <summary>None where the system does not tell. Places are pixels or points of the desktop, from its upper left corner.</summary>
    public static Func<(bool IsDown, Vector2 Place)>? Open()
    {
        try
        {
            var look = OperatingSystem.IsWindows() ? LookOnWindows : OperatingSystem.IsMacOS() ? LookOnMac : OpenScreen();
            look?.Invoke();
            return look;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException) { return null; }
    }

    private static Func<(bool IsDown, Vector2 Place)>? OpenScreen()
    {
        const uint mainButton = 1 << 8;
        nint screen = XOpenDisplay(null);
        if (screen == 0) return null;
        nint desktop = XDefaultRootWindow(screen);
        return () =>
        {
            XQueryPointer(screen, desktop, out _, out _, out int x, out int y, out _, out _, out uint state);
            return ((state & mainButton) != 0, new(x, y));
        };
    }

    private static (bool IsDown, Vector2 Place) LookOnWindows()
    {
        const int areButtonsSwapped = 23, leftButton = 1, rightButton = 2;
        GetCursorPos(out var place);
        return (GetAsyncKeyState(GetSystemMetrics(areButtonsSwapped) != 0 ? rightButton : leftButton) < 0, new(place.X, place.Y));
    }

    private static (bool IsDown, Vector2 Place) LookOnMac()
    {
        nint now = CGEventCreate(0);
        var place = CGEventGetLocation(now);
        CFRelease(now);
        return (CGEventSourceButtonState(0, 0) != 0, new((float)place.X, (float)place.Y));
    }

    private record struct WholePoint(int X, int Y);

    private record struct FinePoint(double X, double Y);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(
        nint display, nint window, out nint root, out nint child, out int rootX, out int rootY, out int windowX, out int windowY, out uint mask);

    [LibraryImport("user32")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32")]
    private static partial int GetSystemMetrics(int index);

    [LibraryImport("user32")]
    private static partial int GetCursorPos(out WholePoint place);

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics")]
    private static partial nint CGEventCreate(nint source);

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics")]
    private static partial FinePoint CGEventGetLocation(nint anEvent);

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics")]
    private static partial byte CGEventSourceButtonState(int state, int button);

    [LibraryImport("/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation")]
    private static partial void CFRelease(nint item);
}
