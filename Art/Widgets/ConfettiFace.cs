namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Paper snips: shot up by two poppers in the lower corners whenever this is switched on, or drifting down without end. Every piece
/// follows a formula of the time, so there is nothing to update.
/// </summary>
public sealed class ConfettiFace : Graphic
{
    private const float Drag = 1.9f, Fall = 250, Flutter = 34, Edge = 50;

    /// <summary>The poppers stand so far outside: in the picture the snips would be a lump before they spread.</summary>
    private const float Outside = 90;

    private static readonly Rgba[] Paint = [0xFFD23C, 0xFF6B7D, 0x8BE24E, 0xB38AFF, 0xFFFFFF];

    private double start;

    /// <summary>Pieces that the poppers shoot.</summary>
    public int Shot { get; set; }

    /// <summary>Pieces that keep drifting down.</summary>
    public int Drifting { get; set; }

    /// <summary>Seconds until it begins.</summary>
    public float Delay { get; set; }

    protected override void OnEnabled() => start = Clock.Time;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float t = (float)(Clock.Time - start) - Delay;
        if (t <= 0) return;
        float slowed = (1 - MathF.Exp(-Drag * t)) / Drag;
        for (int i = 0; i < Shot; i++)
        {
            float side = i % 2 == 0 ? -1 : 1;
            var speed = new Vector2(-side * (0.15f + 1.05f * Chance(i, 1)) * box.W, -(0.55f + 1.25f * Chance(i, 2)) * box.H) * Drag;
            var at = new Vector2(box.X + side * (box.W / 2 + Outside), box.Bottom + Outside) + speed * slowed;
            at.Y += Fall * (0.7f + 0.6f * Chance(i, 3)) * (t - slowed) * Drag;
            if (at.Y < box.Bottom + Edge) Piece(batch, i, at, t);
        }

        for (int i = 0; i < Drifting; i++)
        {
            float way = Fall * (0.5f + 0.5f * Chance(i, 4)) * t - Chance(i, 5) * box.H;
            if (way > 0) Piece(batch, i, new(box.Left + Chance(i, 6) * box.W, box.Top - Edge + way % (box.H + 2 * Edge)), t);
        }
    }

    private static void Piece(ShapeBatch batch, int i, Vector2 at, float t)
    {
        float pace = 2 + 3 * Chance(i, 7), phase = Chance(i, 8) * MathF.Tau;
        at.X += MathF.Sin(t * pace + phase) * Flutter;
        var colour = Paint[i % Paint.Length];
        batch.Push(at, 0.2f + 0.8f * MathF.Abs(MathF.Cos(t * pace * 1.3f + phase)), 1, phase + t * (pace - 3.5f));
        if (i % 3 == 0) batch.Fill(new Box(at.X, at.Y, 22, 22), 11, colour);
        else batch.Fill(new Box(at.X, at.Y, 19, 32), 5, colour, Rgba.Lerp(colour, 0x000000, 0.1f));
        batch.Pop();
    }

    /// <summary>0..1, always the same for a piece and a question.</summary>
    private static float Chance(int piece, uint question)
    {
        uint mixed = ((uint)piece + 1) * 2654435761u ^ question * 2246822519u;
        mixed = (mixed ^ mixed >> 15) * 2246822519u;
        return ((mixed ^ mixed >> 13) & 0xFFFF) / 65535f;
    }
}
