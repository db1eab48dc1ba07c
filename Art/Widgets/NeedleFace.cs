/*
 * Builds the arrow from a shaft, a three-tipped star as head and a ring at its foot, all in shares
 * of the box.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>The arrow of a dial, pointing up.</summary>
public sealed class NeedleFace : Graphic
{
    protected override void Draw(ShapeBatch batch, in Box box)
    {
        batch.Fill(new Box(box.X, box.Y + box.H * .1f, box.W * .36f, box.H * .8f), box.W * .18f, Theme.Stop.Top, Theme.Stop.Bottom);
        // With an inner radius half the outer, three tips make a plain triangle.
        batch.Star(new(box.X, box.Top + box.W * .5f), 3, box.W * .72f, box.W * .36f, 5, Theme.Stop.Top, Theme.Stop.Bottom, 0xFFFFFF, 5);
        batch.Ring(new(box.X, box.Bottom - box.H * .12f), box.W * .42f, box.W * .42f, 0, 1, Theme.Stop.Top, Theme.Stop.Bottom);
    }
}
