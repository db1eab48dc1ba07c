namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A box to draw into, given by its centre, y down: things grow and shrink around their middle.</summary>
public readonly record struct Box(float X, float Y, float W, float H)
{
    public float Left => X - W / 2;
    public float Top => Y - H / 2;
    public float Right => X + W / 2;
    public float Bottom => Y + H / 2;
    public Vector2 Centre => new(X, Y);

    public static Box At(float left, float top, float w, float h) => new(left + w / 2, top + h / 2, w, h);

    public Box Move(float x, float y) => this with { X = X + x, Y = Y + y };

    public Box Grow(float by) => new(X, Y, W + 2 * by, H + 2 * by);
}
