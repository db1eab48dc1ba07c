/*
 * Sets a fence behind the commands given so far and waits for it in slices of at most a
 * millisecond, calling back between them. Where one of the three functions is missing, Pass
 * returns at once.
 */
namespace Quandrel.Runtime.Window;

/// <summary>Waits until all that was drawn stands in the picture, and leaves time for other things meanwhile.</summary>
internal sealed unsafe class PictureWait
{
    private const uint AllCommands = 0x9117, SendThemFirst = 1, NotYet = 0x911B;
    private const ulong AtATime = 1_000_000;        // nanoseconds

    private readonly delegate* unmanaged<uint, uint, nint> mark = (delegate* unmanaged<uint, uint, nint>)OpenGl.Find("glFenceSync");
    private readonly delegate* unmanaged<nint, uint, ulong, uint> wait =
        (delegate* unmanaged<nint, uint, ulong, uint>)OpenGl.Find("glClientWaitSync");
    private readonly delegate* unmanaged<nint, void> delete = (delegate* unmanaged<nint, void>)OpenGl.Find("glDeleteSync");

    public void Pass(Action meanwhile)
    {
        if (mark == null || wait == null || delete == null) return;
        // The wait also flushes, or the fence might never reach the card. Any result but a timeout
        // ends the loop, a failure too.
        nint end = mark(AllCommands, 0);
        while (wait(end, SendThemFirst, AtATime) == NotYet) meanwhile();
        delete(end);
    }
}
