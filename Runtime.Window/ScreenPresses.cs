/*
 * Asks the X input extension for raw button presses on the root window it is given, then reads
 * them from the connection's queue. Of makes the object only if version and selection are
 * accepted, and Take empties the queue whenever it is called. The structs mirror the C layouts of
 * the libraries, so the order and types of their fields must stay.
 */
namespace Quandrel.Runtime.Window;

using System.Runtime.InteropServices;

/// <summary>Hears the mouse's main button go down anywhere on an X screen, even if it is up again at once.</summary>
internal sealed unsafe partial class ScreenPresses
{
    private const int RawPress = 15, AllMice = 1, ExtensionEvent = 35, MainButton = 1;

    private readonly nint screen;

    private ScreenPresses(nint screen) => this.screen = screen;

    /// <summary>None where the screen's input extension is missing or too old.</summary>
    public static ScreenPresses? Of(nint screen, nint desktop)
    {
        try
        {
            int major = 2, minor = 1;       // from then on also while another program holds the mouse
            if (XIQueryVersion(screen, ref major, ref minor) != 0) return null;
            // One bit for each kind of event: bit 15 lies in the second byte, well within the four
            // that Length names.
            uint bits = 1u << RawPress;
            var wish = new Wish { Device = AllMice, Length = sizeof(uint), Bits = &bits };
            return XISelectEvents(screen, desktop, ref wish, 1) == 0 ? new(screen) : null;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException) { return null; }
    }

    /// <summary>Whether it has gone down since the last call.</summary>
    public bool Take()
    {
        bool hasPressed = false;
        // XNextEvent would block on an empty queue, hence the question before each read. Several
        // presses since the last call count as one.
        while (XPending(screen) > 0)
        {
            XNextEvent(screen, out var message);
            // The details of an extension event must be fetched separately, and what was fetched
            // has to be freed below; other events are dropped here.
            if (message.Type != ExtensionEvent || XGetEventData(screen, ref message) == 0) continue;
            hasPressed |= message.Kind == RawPress && ((Press*)message.Data)->Button == MainButton;
            XFreeEventData(screen, ref message);
        }

        return hasPressed;
    }

    private struct Wish
    {
        public int Device, Length;
        public uint* Bits;
    }

    /// <summary>
    /// XNextEvent writes a whole XEvent, 24 longs or 192 bytes on a 64-bit system, which is more
    /// than the fields named here.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Screen;
        public int Extension, Kind;
        public uint Cookie;
        public void* Data;
    }

    /// <summary>
    /// Just the beginning of the raw event, as far as the button; it is read through a pointer and
    /// never allocated here.
    /// </summary>
    private struct Press
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Screen;
        public int Extension, Kind;
        public nint Time;
        public int Device, Source, Button;
    }

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nint window, ref Wish wishes, int count);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, out Message message);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, ref Message message);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, ref Message message);
}
