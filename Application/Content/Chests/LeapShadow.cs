namespace Quandrel.Application.Content;

using Quandrel.Runtime;

/// <summary>The round shadow below somebody who leaps: the higher he is, the smaller and paler. Who isn't there has none.</summary>
public sealed class LeapShadow : Graphic
{
    private const float Flat = .3f, LeastSize = .4f;

    public required Transform Leaper { get; init; }

    /// <summary>The height, in the leaper's own measure, from which no shadow reaches the ground.</summary>
    public required float Highest { get; init; }

    /// <summary>1: he stands on the ground; 0: there is no shadow.</summary>
    public float Nearness => Leaper.Object.IsActive ? 1 - Math.Clamp(Leaper.LocalPosition.Y / Highest, 0, 1) : 0;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float near = Nearness, size = box.W / 2 * float.Lerp(LeastSize, 1, near);
        if (near == 0) return;
        batch.Push(default, 1, Flat, alpha: near);
        batch.Soft(new Box(0, 0, size, size), size / 2, size / 2, Tint);
        batch.Pop();
    }
}
