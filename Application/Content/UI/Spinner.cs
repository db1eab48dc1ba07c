/*
 * Draws eight dots on a circle, computed afresh from the real time at each drawing, so no state is
 * kept between frames. Each dot is an eighth of a cycle ahead of the one before it.
 */
namespace Quandrel.Application.Content;

using Quandrel.Runtime;

/// <summary>A ring of dots that chase each other, for short waits.</summary>
public sealed class Spinner : Graphic
{
    private const int Dots = 8;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float radius = box.W / 2, dot = radius * 0.2f, turn = Clock.RealTime * 1.1f;
        for (int i = 0; i < Dots; i++)
        {
            // Age runs from 0 up to 1 and then jumps back, growing the dot from 0.45 to 1.2 times
            // its base size. At turn 0, dot 4 has age 0.5 and size 0.825.
            float angle = i * MathF.Tau / Dots, age = (turn + i / (float)Dots) % 1, size = dot * (0.45f + 0.75f * age);
            var (sine, cosine) = MathF.SinCos(angle);
            batch.Fill(new Box(box.X + cosine * (radius - dot), box.Y + sine * (radius - dot), size * 2, size * 2), size,
                Tint.Fade(0.25f + 0.75f * age));
        }
    }
}
