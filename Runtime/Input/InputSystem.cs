namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Samples the hands at the beginning of each frame, then delivers the pointer events.</summary>
public sealed class InputSystem : IWorldSystem
{
    private readonly Finger[] fingers = new Finger[Hands.MostFingers];
    private readonly bool[] keys = new bool[Hands.KeyCount], before = new bool[Hands.KeyCount];
    private readonly char[] typed = new char[32];
    private readonly PointerEvents events = new();
    private int typedCount;

    public Hands Hands { get; } = new();

    public ReadOnlySpan<Finger> Fingers => fingers;

    public ReadOnlySpan<char> Typed => typed.AsSpan(0, typedCount);

    public float Wheel { get; private set; }

    public Vector2 SecondaryDrag { get; private set; }

    /// <summary>The field that has the keyboard; the game hears only Escape meanwhile.</summary>
    internal TextField? TypingInto { get; set; }

    public bool IsHeld(Key key) => keys[(int)key];

    public bool IsPressed(Key key) => keys[(int)key] && !before[(int)key];

    public bool IsReleased(Key key) => !keys[(int)key] && before[(int)key];

    public void Attach(World world) => world.On(FramePhase.Input, Sample);

    private void Sample()
    {
        for (int i = 0; i < keys.Length; i++)
        {
            before[i] = keys[i];
            keys[i] = Hands.SampleKey(i);
        }

        for (int i = 0; i < fingers.Length; i++)
        {
            ref var finger = ref fingers[i];
            var (position, isDown) = Hands.Sample(i);
            bool arrives = isDown && !finger.IsHeld;        // the way to the place of the press is no drag
            finger = new Finger(
                i, position, arrives ? default : position - finger.Position, isDown, isDown && !finger.IsHeld, !isDown && finger.IsHeld);
        }

        Wheel = Hands.TakeWheel();
        SecondaryDrag = Hands.Secondary ? fingers[Hands.Mouse].Delta : default;
        typedCount = Hands.TakeTyped(typed);
        events.Deliver(fingers, Wheel);
    }
}
