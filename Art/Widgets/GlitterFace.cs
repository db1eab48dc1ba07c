namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The air around a treasure: small pieces of it that float, or glints that flare up here and there.</summary>
public sealed class GlitterFace : Graphic
{
    private const int Glints = 8;
    private const float GlintSize = 46, Period = 2.2f, Flare = 0.45f, Bob = 14, BobsPerSecond = 0.35f, Lean = 0.12f;

    /// <summary>Where the pieces float, in half sizes of the element; their size, as a share of its width; and their turn.</summary>
    private static readonly Vector4[] Places =
    [
        new(-0.64f, -0.66f, 0.15f, -0.35f), new(0.62f, -0.72f, 0.11f, 0.3f), new(0.9f, -0.28f, 0.13f, 0.28f),
        new(-0.92f, -0.1f, 0.11f, 0.4f), new(-0.8f, 0.5f, 0.13f, -0.25f), new(0.84f, 0.44f, 0.15f, -0.2f),
    ];

    /// <summary>What the pieces look like; none = glints.</summary>
    public string? Icon { get; init; }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        if (Icon is null) Shine(batch, box, Clock.RealTime);
        else Float(batch, box, IconSheet.Shared[Icon], Clock.RealTime);
    }

    private static void Shine(ShapeBatch batch, in Box box, float time)
    {
        for (int i = 0; i < Glints; i++)
        {
            float rounds = time / Period + i / (float)Glints;
            int round = (int)rounds;
            float size = GlintSize * MathF.Sin(MathF.PI * MathF.Min((rounds - round) / Flare, 1));
            if (size < 1) continue;
            var (sine, cosine) = MathF.SinCos((round * 3 + i) * 2.4f);      // the golden angle: never twice in the same corner
            var at = new Vector2(box.X + cosine * box.W * 0.43f, box.Y + sine * box.H * 0.4f);
            batch.Star(at, 4, size, size * 0.3f, 2, Rgba.White, 0xFFF3C0, Rgba.White);
        }
    }

    private static void Float(ShapeBatch batch, in Box box, in Vector4 picture, float time)
    {
        for (int i = 0; i < Places.Length; i++)
        {
            var place = Places[i];
            var (sine, cosine) = MathF.SinCos((time * BobsPerSecond + i * 0.38f) * MathF.Tau);
            var at = new Vector2(box.X + place.X * box.W / 2, box.Y + place.Y * box.H / 2 + sine * Bob);
            batch.Push(at, 1, 1, place.W + cosine * Lean);
            batch.Picture(at, place.Z * box.W, picture, Rgba.White);
            batch.Pop();
        }
    }
}
