namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Places children one after the other.</summary>
public abstract class LineLayout(int axis) : LayoutGroup
{
    private readonly int across = 1 - axis;

    public float Spacing { get; set; }

    /// <summary>Where the line stands in free room, as one of the named points.</summary>
    public Vector2 Align { get; set; } = Anchor.TopLeft;

    /// <summary>Makes every child as long across the line as the element allows.</summary>
    public bool Stretch { get; set; }

    public override Vector2 PreferredSize(float width)
    {
        var (along, thick, _) = Measure(width - Padding.Width);
        return axis == 0 ? new(along + Padding.Width, thick + Padding.Height) : new(thick + Padding.Width, along + Padding.Height);
    }

    protected override void PlaceAll(bool write)
    {
        var inner = Rect.Size - new Vector2(Padding.Width, Padding.Height);
        var (along, _, grow) = Measure(inner.X);
        float spare = inner[axis] - along, at = grow > 0 && spare > 0 ? 0 : spare * Start(axis);
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (!IsPlaced(children[i])) continue;
            var size = OwnSize(children[i], inner.X);
            if (Stretch) size[across] = inner[across];
            if (children[i].Get<LayoutItem>() is { Grow: > 0 } item)
            {
                float own = size[axis];
                if (spare > 0) size[axis] += spare * item.Grow / grow;
                if (write) (item.OwnLength, item.GrownLength) = (own, size[axis]);
            }

            var corner = new Vector2(Padding.Left, Padding.Top);
            corner[axis] += at;
            corner[across] += (inner[across] - size[across]) * Start(across);
            Place(children[i], corner, size, write);
            at += size[axis] + Spacing;
        }
    }

    /// <summary>Without what it has grown by, unless somebody has given it another size since.</summary>
    private Vector2 OwnSize(SceneObject child, float width)
    {
        var size = SizeOf(child, width);
        if (child.Get<LayoutItem>() is { Grow: > 0 } item && size[axis] == item.GrownLength) size[axis] = item.OwnLength;
        return size;
    }

    /// <summary>Share of the free room before the content: left, or above.</summary>
    private float Start(int side) => side == 0 ? Align.X : 1 - Align.Y;

    private (float Along, float Thick, float Grow) Measure(float width)
    {
        float along = -Spacing, thick = 0, grow = 0;
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (!IsPlaced(children[i])) continue;
            var size = OwnSize(children[i], width);
            along += size[axis] + Spacing;
            thick = MathF.Max(thick, size[across]);
            grow += children[i].Get<LayoutItem>() is { } item ? item.Grow : 0;
        }

        return (MathF.Max(along, 0), thick, grow);
    }
}
