/*
 * Four edge distances whose sums LineLayout takes off its size before it places children.
 */
namespace Quandrel.Runtime;

/// <summary>Free room between an element's edges and its content.</summary>
public readonly record struct Padding(float Left, float Bottom, float Right, float Top)
{
    public Padding(float all) : this(all, all, all, all) { }

    /// <summary>
    /// With (8, 4), Left and Right are 8, Bottom and Top 4.
    /// </summary>
    public Padding(float horizontal, float vertical) : this(horizontal, vertical, horizontal, vertical) { }

    public float Width => Left + Right;
    public float Height => Bottom + Top;

    public static implicit operator Padding(float all) => new(all);
}
