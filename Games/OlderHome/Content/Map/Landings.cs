namespace Quandrel.OlderHome;

using System.Numerics;

/// <summary>
/// Where the small games stand on the tree. They wind up around the trunk, three to a turn: right, before it, left, and on behind it. So
/// none hides another, however many there are.
/// </summary>
internal static class Landings
{
    public const int PerTurn = 3;

    /// <summary>How far a landing reaches from its middle.</summary>
    public const float Radius = .95f;

    private const float First = 2.35f, Height = 10.2f, LeastTurn = 1.8f, MostTurn = 2.4f, Aside = 2.62f, Behind = -.2f, Before = -1.5f;

    /// <param name="number">Counted from the lowest.</param>
    public static Vector3 Place(int number, int count)
    {
        float y = First + number * Rise(count);
        return (number % PerTurn) switch { 0 => new(Aside, y, Behind), 1 => new(0, y, Before), _ => new(-Aside, y, Behind) };
    }

    public static float Top(int count) => First + Math.Max(count - 1, 0) * Rise(count);

    /// <summary>Degrees around the trunk, 0 to the right and -90 before it; also between two landings.</summary>
    public static float Heading(float number)
    {
        float turn = MathF.Floor(number / PerTurn), share = number - turn * PerTurn;
        return -360 * turn - (share < 2 ? share * 90 : 180 + (share - 2) * 180);
    }

    /// <summary>From one landing to the next above it.</summary>
    public static float Pitch(int count) => Math.Clamp(PerTurn * Height / Math.Max(count - 1, 1), LeastTurn, MostTurn);

    /// <summary>How much higher each stands than the one before.</summary>
    private static float Rise(int count) => Pitch(count) / PerTurn;
}
