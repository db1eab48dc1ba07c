namespace Quandrel.Runtime;

/// <summary>Something visible on a canvas. Catches no touches unless told to.</summary>
public abstract class Graphic : CanvasElement
{
    /// <summary>Tints what is drawn; its opacity fades it.</summary>
    public Rgba Colour { get; set; } = Rgba.White;

    public float Alpha
    {
        get => Colour.A / 255f;
        set => Colour = Colour with { A = (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f) };
    }

    public override bool CatchesTouches { get; set; }

    /// <summary>The colour to draw with: the opacity is seen to, whatever is drawn.</summary>
    protected Rgba Tint => Colour with { A = 255 };

    /// <summary>What cannot be drawn is reported once and switched off, so that the rest stays to be seen.</summary>
    internal void Paint(ShapeBatch batch, in Box box)
    {
        int outside = batch.Depth;
        batch.Push(default, 1, 1, 0, Alpha);
        try { Draw(batch, box); }
        catch (Exception error)
        {
            Log.Error(error, $"{GetType().Name} on \"{Object.Path}\", while it was drawn");
            Enabled = false;
        }

        batch.PopTo(outside);
    }

    /// <summary>
    /// Draws into a box around (0, 0), in own units, y down. Called every frame in which it can be seen: it may move with the time,
    /// but must leave no garbage.
    /// </summary>
    protected internal abstract void Draw(ShapeBatch batch, in Box box);
}
