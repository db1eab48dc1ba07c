/*
 * Reads the mouse through user32, CoreGraphics or X11 instead of the window's library. Open picks
 * the reader for the running system, tries it once and hands it out as a delegate; a call of it
 * tells whether the main button is down, whether a press came since the look before, and where the
 * pointer is. Looking uses presses up, so two callers of one delegate would take them from each
 * other.
 */
namespace Quandrel.Runtime.Window;

using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>Asks the system itself where the mouse is and what its main button does: any thread may, at any time.</summary>
internal static partial class SystemMouse
{
    /// <summary>None where the system does not tell. Places are pixels or points of the desktop, from its upper left corner.</summary>
    public static Func<MouseLook>? Open()
    {
        try
        {
            var look = OperatingSystem.IsWindows() ? LookOnWindows : OperatingSystem.IsMacOS() ? LookOnMac() : OpenScreen();
            // Native libraries are looked up at the first call into them, so this trial brings a
            // missing one to light inside the try, where it becomes null, and not at the caller's
            // first look.
            look?.Invoke();
            return look;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException) { return null; }
    }

    private static Func<MouseLook>? OpenScreen()
    {
        // In X11's state, bits 8 to 12 stand for buttons 1 to 5: 30 is binary 11110, so shifted by
        // 8 it covers buttons 2 to 5.
        const uint mainButton = 1 << 8, otherButtons = 30 << 8;
        nint screen = XOpenDisplay(null);
        if (screen == 0) return null;
        nint desktop = XDefaultRootWindow(screen);
        var presses = ScreenPresses.Of(screen, desktop);
        return () =>
        {
            bool hasPressed = presses?.Take() ?? false;
            XQueryPointer(screen, desktop, out _, out _, out int x, out int y, out _, out _, out uint state);
            hasPressed &= (state & otherButtons) == 0;      // the state alone knows of buttons that a left-handed player has swapped
            return new((state & mainButton) != 0, hasPressed, new(x, y));
        };
    }

    /// <summary>
    /// A negative short has its top bit set: the button is down now. The lowest bit tells of a
    /// press since the last query, so 1 means a click that is already over. The query goes by
    /// physical buttons, hence the look at the swap setting.
    /// </summary>
    private static MouseLook LookOnWindows()
    {
        const int areButtonsSwapped = 23, leftButton = 1, rightButton = 2;
        GetCursorPos(out var place);
        short state = GetAsyncKeyState(GetSystemMetrics(areButtonsSwapped) != 0 ? rightButton : leftButton);
        return new(state < 0, (state & 1) != 0, new(place.X, place.Y));
    }

    private static Func<MouseLook> LookOnMac()
    {
        const int leftDown = 1;
        uint presses = CGEventSourceCounterForEventType(0, leftDown);
        return () =>
        {
            // Comparing counts catches a click that began and ended between two looks: 41 before
            // and 42 now is a press, though the button is up again.
            uint before = presses;
            presses = CGEventSourceCounterForEventType(0, leftDown);
            // A fresh event carries the pointer's current place. What a Create function returns
            // belongs to the caller, so it is released once the place is read.
            nint now = CGEventCreate(0);
            var place = CGEventGetLocation(now);
            CFRelease(now);
            return new(CGEventSourceButtonState(0, 0) != 0, presses != before, new((float)place.X, (float)place.Y));
        };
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

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics")]
    private static partial uint CGEventSourceCounterForEventType(int state, int kind);

    [LibraryImport("/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation")]
    private static partial void CFRelease(nint item);
}
