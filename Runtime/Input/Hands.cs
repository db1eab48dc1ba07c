namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// What the player's hands do: fingers on the glass, keys, wheel. The window writes it before each frame; tests and play-throughs
/// write it the same way. What happens between two frames is kept, and shown one change a frame: no quick tap is lost.
/// </summary>
public sealed class Hands
{
    /// <summary>The mouse's left button is this finger.</summary>
    public const int Mouse = 0;

    public const int MostFingers = 5;

    private const int MostKeys = 384, MostTyped = 32;

    private readonly Touch[] touches = [.. Enumerable.Range(0, MostFingers).Select(_ => new Touch { Changes = new() })];
    private readonly bool[] held = new bool[MostKeys], tapped = new bool[MostKeys];
    private readonly char[] typed = new char[MostTyped];
    private int typedCount;

    private struct Touch
    {
        public Vector2 Position;
        public bool IsDown, Shown;

        /// <summary>Where it went down or up, in turn, since the game last saw it.</summary>
        public Queue<Vector2> Changes;
    }

    /// <summary>Puts a finger down at a pixel of the game view (y up).</summary>
    public void Press(Vector2 position, int finger = Mouse)
    {
        ref var touch = ref touches[finger];
        if (touch.IsDown) return;
        (touch.IsDown, touch.Position) = (true, position);
        touch.Changes.Enqueue(position);
    }

    /// <summary>Moves a finger, or the mouse while its button is up.</summary>
    public void Move(Vector2 position, int finger = Mouse) => touches[finger].Position = position;

    public void Release(int finger = Mouse)
    {
        ref var touch = ref touches[finger];
        if (!touch.IsDown) return;
        touch.IsDown = false;
        touch.Changes.Enqueue(touch.Position);
    }

    public void Hold(Key key)
    {
        if (!held[(int)key]) tapped[(int)key] = true;
        held[(int)key] = true;
    }

    public void Lift(Key key) => held[(int)key] = false;

    /// <summary>Turns the wheel; towards the player is negative.</summary>
    public float Wheel { get; set; }

    /// <summary>The mouse's right button, with which the camera is turned.</summary>
    public bool Secondary { get; set; }

    public void Type(char letter)
    {
        if (typedCount < MostTyped) typed[typedCount++] = letter;
    }

    /// <summary>Lifts everything, as when the window loses the keyboard.</summary>
    public void LetGo()
    {
        for (int i = 0; i < MostFingers; i++) Release(i);
        Array.Clear(held);
        Secondary = false;
    }

    /// <summary>The next state of a finger to show: at most one change a frame.</summary>
    internal (Vector2 Position, bool IsDown) Sample(int finger)
    {
        ref var touch = ref touches[finger];
        if (!touch.Changes.TryDequeue(out var place)) return (touch.Position, touch.Shown);
        touch.Shown = !touch.Shown;
        return (place, touch.Shown);
    }

    internal bool SampleKey(int key)
    {
        bool down = held[key] || tapped[key];
        tapped[key] = false;
        return down;
    }

    internal float TakeWheel()
    {
        float turned = Wheel;
        Wheel = 0;
        return turned;
    }

    internal int TakeTyped(Span<char> into)
    {
        int count = typedCount;
        typed.AsSpan(0, count).CopyTo(into);
        typedCount = 0;
        return count;
    }

    internal static int KeyCount => MostKeys;
}
