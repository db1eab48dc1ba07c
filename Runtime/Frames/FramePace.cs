namespace Quandrel.Runtime;

/// <summary>
/// How many frames of the game are due before the next drawing. Slow drawing is left out up to four times in a row; after that the
/// game slows down.
/// </summary>
public struct FramePace
{
    private const int MostInARow = 5;
    private const double Rhythm = .12;      // screens that nearly keep our pace set it: no frame is doubled or lost now and then

    private double owed;
    private bool hasWaited;                 // then no picture sets the rhythm: what passed is part of a frame

    public int Due(double elapsedSeconds)
    {
        double frames = elapsedSeconds * WorldClock.FramesPerSecond;
        owed += !hasWaited && Math.Abs(frames - 1) < Rhythm ? 1 : frames;
        int due = (int)(owed + 1e-9);
        owed = due > MostInARow ? 0 : owed - due;
        hasWaited = due == 0;
        return Math.Min(due, MostInARow);
    }

    /// <summary>Seconds until the next frame is due.</summary>
    public readonly double Wait => Math.Max(0, (1 - owed) / WorldClock.FramesPerSecond);
}
