namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// What two fingers do to the view, and what stands for them where there is only a mouse: the right button or Z and X turn it, the
/// wheel draws it nearer.
/// </summary>
public static class Gestures
{
    private const float DegreesPerView = 180, DegreesPerSecond = 120, WheelStep = 1.12f;

    /// <summary>Degrees by which the view is turned in this frame, clockwise.</summary>
    public static float Twist
    {
        get
        {
            if (TryPair(out var before, out var now))
                return MathF.Atan2(before.Y * now.X - before.X * now.Y, Vector2.Dot(before, now)) * (180 / MathF.PI);
            float keys = (Input.IsHeld(Key.X) ? 1 : 0) - (Input.IsHeld(Key.Z) ? 1 : 0);
            return Input.SecondaryDrag.X / GameView.Size.X * DegreesPerView + keys * DegreesPerSecond * WorldClock.FrameSeconds;
        }
    }

    /// <summary>How many times larger the view is made in this frame; 1 = as it was.</summary>
    public static float Pinch
    {
        get
        {
            if (TryPair(out var before, out var now)) return before == Vector2.Zero ? 1 : now.Length() / before.Length();
            return MathF.Pow(WheelStep, Input.Wheel);
        }
    }

    /// <summary>The way from one finger to the other, in the last frame and in this one.</summary>
    private static bool TryPair(out Vector2 before, out Vector2 now)
    {
        (before, now) = (default, default);
        Finger? first = null;
        foreach (var finger in Input.Fingers)
        {
            if (!finger.IsHeld || finger.IsPressed) continue;
            if (first is not { } other)
            {
                first = finger;
                continue;
            }

            now = finger.Position - other.Position;
            before = now - finger.Delta + other.Delta;
            return true;
        }

        return false;
    }
}
