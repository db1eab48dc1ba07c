namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A round mark with a tip towards something beyond the picture.</summary>
public sealed class CompassFace : Graphic
{
    public required Tone Tone { get; init; }

    /// <summary>The tip looks along its y.</summary>
    public required Transform Needle { get; init; }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float radius = MathF.Min(box.W, box.H) / 2, heading = -Needle.LocalAngles.Z * MathF.PI / 180;
        batch.Soft(box.Move(0, 10), radius, 16, Theme.Shadow);
        DrawTip(batch, box, radius, heading, 0, 0xFFFFFF);
        batch.Panel(box, new Skin { Top = 0xFFFFFF, Bottom = 0xFFFFFF, Edge = Tone.Lip, Radius = radius });
        DrawTip(batch, box, radius, heading, 9, Tone.Bottom);
        batch.Panel(box.Grow(-8), new Skin { Top = Tone.Top, Bottom = Tone.Bottom, Edge = Tone.Lip, Radius = radius - 8 });
    }

    /// <summary>A square on its corner that looks out of the disc.</summary>
    private static void DrawTip(ShapeBatch batch, in Box box, float radius, float heading, float inset, Rgba colour)
    {
        var (sin, cos) = MathF.SinCos(heading);
        float side = radius * .95f - inset, away = radius * .78f, x = box.X + sin * away, y = box.Y - cos * away;
        batch.Push(new(x, y), 1, 1, MathF.PI / 4 + heading);
        batch.Fill(new Box(x, y, side, side), 8, colour);
        batch.Pop();
    }
}
