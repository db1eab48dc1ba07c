namespace Quandrel.Runtime;

using System.Diagnostics;
using System.Numerics;

/// <summary>
/// Remembers each click of the mouse. A window's library only knows whether a button is down at the moment in which it is asked, and
/// while a frame takes long nobody asks: what began and ended meanwhile would be lost.
/// </summary>
public sealed class ClickWatch
{
    private const int Pause = 4;        // milliseconds
    private const double Settled = .1;

    private readonly Lock gate = new();
    private readonly Queue<(Vector2 Place, long End)> clicks = new();
    private Vector2 place, pressPlace;
    private bool isDown;
    private long changed;

    /// <summary>Presses that the library has told of, and whose click is not over yet.</summary>
    private int heard;
    private long heardAt;

    /// <summary>How far the mouse has moved since the button went down.</summary>
    public Vector2 Drawn
    {
        get
        {
            lock (gate) return isDown ? place - pressPlace : default;
        }
    }

    /// <summary>Asks the system itself from now on, on a thread that no frame holds up.</summary>
    public void Start(Func<MouseLook> look) =>
        new Thread(() => Watch(look)) { IsBackground = true, Name = "Clicks", Priority = ThreadPriority.Highest }.Start();

    public void Note(in MouseLook look, long now)
    {
        lock (gate)
        {
            place = look.Place;
            bool hasClicked = look.HasPressed && !isDown && !look.IsDown;       // a tap of a touchpad takes no time at all
            if (isDown == look.IsDown && !hasClicked) return;
            (isDown, changed) = (look.IsDown, now);
            if (isDown || hasClicked) pressPlace = place;
            if (!isDown) clicks.Enqueue((pressPlace, now));
        }
    }

    /// <summary>Tells whether the library was asked and heard a press, and answers with a click of which it never heard.</summary>
    /// <param name="asked">When it was asked: what ended later, it may still hear of.</param>
    public bool HasMissed(bool hearsPress, long asked, out Vector2 since)
    {
        lock (gate)
        {
            since = default;
            if (hearsPress)
            {
                heard++;
                heardAt = asked;
                return false;
            }

            while (clicks.TryPeek(out var click) && click.End < asked)
            {
                clicks.Dequeue();
                since = place - click.Place;
                if (heard == 0) return true;
                heard--;
            }

            // The watch may see a press a little later than the library: only one that it has not seen for long was never here.
            if (!isDown && clicks.Count == 0 && Stopwatch.GetElapsedTime(Math.Max(changed, heardAt), asked).TotalSeconds > Settled) heard = 0;
            return false;
        }
    }

    private void Watch(Func<MouseLook> look)
    {
        while (true)
        {
            Note(look(), Stopwatch.GetTimestamp());
            Thread.Sleep(Pause);
        }
    }
}

/// <summary>What the system tells of the mouse.</summary>
/// <param name="HasPressed">Whether the main button has gone down since the last look.</param>
public readonly record struct MouseLook(bool IsDown, bool HasPressed, Vector2 Place);
