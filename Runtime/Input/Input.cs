namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>What the player does in this frame. Positions are pixels of the game view, origin at the bottom left.</summary>
public static class Input
{
    private static InputSystem System => World.Current.Get<InputSystem>();

    /// <summary>What the hands do; for the window, tests and play-throughs.</summary>
    public static Hands Hands => System.Hands;

    /// <summary>The mouse, as the one finger.</summary>
    public static Finger Pointer => System.Fingers[0];

    /// <summary>All fingers, down or not, by number.</summary>
    public static ReadOnlySpan<Finger> Fingers => System.Fingers;

    public static float Wheel => System.Wheel;

    /// <summary>How far the mouse moved while its right button is held; else zero.</summary>
    public static Vector2 SecondaryDrag => System.SecondaryDrag;

    /// <summary>Where the arrow keys and WASD point, at most 1 long.</summary>
    public static Vector2 KeyDirection
    {
        get
        {
            var way = new Vector2(
                Axis(IsHeld(Key.D) || IsHeld(Key.Right), IsHeld(Key.A) || IsHeld(Key.Left)),
                Axis(IsHeld(Key.W) || IsHeld(Key.Up), IsHeld(Key.S) || IsHeld(Key.Down)));
            return way.LengthSquared() > 1 ? Vector2.Normalize(way) : way;
        }
    }

    /// <summary>The space bar went down in this frame, or a finger anywhere but on an element: for games that need one button only.</summary>
    public static bool IsTapped => IsPressed(Key.Space) || Pointer.IsPressed && !IsOverElement(Pointer.Position);

    /// <summary>Letters typed in this frame.</summary>
    public static ReadOnlySpan<char> Typed => System.Typed;

    public static bool IsHeld(Key key) => Hears(key) && System.IsHeld(key);

    /// <summary>Went down in this frame.</summary>
    public static bool IsPressed(Key key) => Hears(key) && System.IsPressed(key);

    /// <summary>Went up in this frame.</summary>
    public static bool IsReleased(Key key) => Hears(key) && System.IsReleased(key);

    /// <summary>The foremost canvas element that catches touches at a point; none = the point belongs to the world.</summary>
    public static SceneObject? ElementAt(Vector2 screenPoint) => World.Current.Get<CanvasSystem>().ElementAt(screenPoint);

    public static bool IsOverElement(Vector2 screenPoint) => ElementAt(screenPoint) != null;

    /// <summary>
    /// Whether a touch at a point would arrive at an object or something below it, with no control above that is switched off: for keys that
    /// act as a finger.
    /// </summary>
    public static bool Reaches(SceneObject target, Vector2 screenPoint)
    {
        for (var at = ElementAt(screenPoint); at != null; at = at.Parent)
        {
            if (at == target) return true;
            if (at.Get<Control>() is { Interactable: false }) return false;
        }

        return false;
    }

    private static bool Hears(Key key) => key == Key.Escape || System.TypingInto == null;

    private static float Axis(bool up, bool down) => (up ? 1 : 0) - (down ? 1 : 0);
}
