namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Slowly turning rays with a soft glow in their middle: behind rewards, offers and victories.</summary>
public sealed class RaysFace : Graphic
{
    public int Count { get; set; } = 14;

    public Rgba Near { get; set; } = new(255, 255, 255, 110);

    /// <summary>1 adds light, which a dark ground needs; 0 paints.</summary>
    public float Light { get; set; }

    public float TurnsPerSecond { get; set; } = 0.01f;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float radius = MathF.Max(box.W, box.H) / 2;
        batch.Push(box.Centre, 1, 1, Clock.RealTime * TurnsPerSecond * MathF.Tau);
        batch.Rays(box.Centre, Count, radius * 0.1f, radius, Near, Near with { A = 0 }, Light);
        batch.Pop();
        batch.Soft(new Box(box.X, box.Y, radius * 0.3f, radius * 0.3f), radius * 0.15f, radius * 0.35f, Near, Light);
    }
}
