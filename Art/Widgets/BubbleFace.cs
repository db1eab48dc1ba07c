namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>A speech bubble whose tail points down from its lower edge, or up from its upper one.</summary>
public sealed class BubbleFace : Graphic
{
    public Tone Tone { get; set; } = Theme.Paper;

    public float Radius { get; set; } = 34;

    /// <summary>Where the tail is, as a share of the width from the middle.</summary>
    public float Tail { get; set; }

    public bool IsTailOnTop { get; set; }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float x = box.X + box.W * Tail;
        batch.Soft(box.Move(0, 12), Radius, 16, Theme.Shadow);
        if (IsTailOnTop) Corner(batch, x, box.Top + 6, 38, 8, Tone.Top);
        else Corner(batch, x, box.Bottom - 4, 38, 8, Tone.Lip);
        batch.Panel(box, new Skin { Top = Tone.Top, Bottom = Tone.Bottom, Edge = Tone.Lip, Radius = Radius, Lip = 6 });
        if (!IsTailOnTop) Corner(batch, x, box.Bottom - 14, 34, 7, Tone.Bottom);
    }

    private static void Corner(ShapeBatch batch, float x, float y, float side, float radius, Rgba colour)
    {
        batch.Push(new(x, y), 1, 1, MathF.PI / 4);
        batch.Fill(new Box(x, y, side, side), radius, colour);
        batch.Pop();
    }
}
