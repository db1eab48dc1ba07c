namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Place and size of a canvas element, relative to points of its parent's rectangle. Its world units are pixels of the game
/// view, origin at the bottom left, y up; its position is that of its pivot.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 anchorMin = Anchor.Centre, anchorMax = Anchor.Centre, pivot = Anchor.Centre, anchoredPosition, sizeDelta = new(100, 100);
    private float depth;

    /// <summary>A rectangle of a fixed size whose own point of the same name lies at a point of the parent.</summary>
    public static RectTransform At(Vector2 anchor, float x, float y, float width, float height) => At(anchor, anchor, x, y, width, height);

    public static RectTransform At(Vector2 anchor, Vector2 pivot, float x, float y, float width, float height) =>
        new() { AnchorMin = anchor, AnchorMax = anchor, Pivot = pivot, AnchoredPosition = new(x, y), SizeDelta = new(width, height) };

    /// <summary>Covers the parent but for a margin on each side.</summary>
    public static RectTransform Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        var rect = new RectTransform { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };
        rect.SetMargins(left, bottom, right, top);
        return rect;
    }

    /// <summary>As wide as the parent but for margins, with a fixed height, hung at a height of the parent (1 = top edge).</summary>
    public static RectTransform Across(float anchorY, float y, float height, float left = 0, float right = 0) => new()
    {
        AnchorMin = new(0, anchorY), AnchorMax = new(1, anchorY), Pivot = new(0.5f, anchorY),
        AnchoredPosition = new((left - right) / 2, y), SizeDelta = new(-left - right, height),
    };

    /// <summary>The points of the parent, as shares of its size, to which the lower left and the upper right corner hold.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>Sets both anchors to one point.</summary>
    public Vector2 AnchorPoint { set => (AnchorMin, AnchorMax) = (value, value); }

    /// <summary>The point of its own rectangle that is placed, and about which it turns and grows.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>From the anchors to the pivot, in units of the parent.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>How much larger it is than the space between its anchors; with both anchors in one point, its size.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>The actual size in its own units, whatever the anchors are.</summary>
    public Vector2 Size
    {
        get => anchorMin == anchorMax ? sizeDelta : sizeDelta + ParentSize * (anchorMax - anchorMin);
        set => SizeDelta = anchorMin == anchorMax ? value : value - ParentSize * (anchorMax - anchorMin);
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }

    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>The rectangle in its own units, around its pivot.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>The rectangle in pixels of the game view; of a turned element the box around it.</summary>
    public Rect ScreenRect => ToScreen(Rect);

    /// <summary>From the parent's pivot to the own one.</summary>
    public override Vector3 LocalPosition
    {
        get => Derive();
        set
        {
            if (value == Derive()) return;
            AnchoredPosition = new Vector2(value.X, value.Y) - Hold();
            depth = value.Z;
            Touch();
        }
    }

    private Vector2 ParentSize => Parent is RectTransform parent ? parent.Size : Vector2.Zero;

    /// <summary>Keeps these distances to the parent's sides; the anchors must be apart.</summary>
    public void SetMargins(float left, float bottom, float right, float top)
    {
        SizeDelta = new(-left - right, -bottom - top);
        AnchoredPosition = new Vector2(left, bottom) * (Vector2.One - pivot) - new Vector2(right, top) * pivot;
    }

    /// <summary>Whether a point of the game view lies inside, turned or not.</summary>
    public bool Contains(Vector2 screenPoint) => Rect.Contains(ToLocal(screenPoint));

    /// <summary>A part of its own rectangle in pixels of the game view.</summary>
    public Rect ToScreen(in Rect own)
    {
        ref readonly var world = ref WorldMatrix;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < 4; i++)
        {
            var corner = Vector3.Transform(new Vector3(i % 2 == 0 ? own.X : own.Right, i < 2 ? own.Y : own.Top, 0), world);
            low = Vector2.Min(low, new(corner.X, corner.Y));
            high = Vector2.Max(high, new(corner.X, corner.Y));
        }

        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>A point of the game view in own units, seen from the pivot.</summary>
    public Vector2 ToLocal(Vector2 screenPoint)
    {
        ref readonly var m = ref WorldMatrix;
        float area = m.M11 * m.M22 - m.M12 * m.M21;
        if (MathF.Abs(area) < 1e-12f) return new(float.NaN);
        float x = screenPoint.X - m.M41, y = screenPoint.Y - m.M42;
        return new((x * m.M22 - y * m.M21) / area, (y * m.M11 - x * m.M12) / area);
    }

    /// <summary>
    /// Puts its pivot where a point of the world appears, bent as it is drawn. False for a point that is not in front of the camera:
    /// then it stays where it was.
    /// </summary>
    public bool PlaceOver(Vector3 point)
    {
        var seen = Stage.Current.CurvedScreenPoint(point);
        if (!(seen.Z > 0)) return false;
        Position = seen with { Z = Position.Z };
        return true;
    }

    protected override void BeforeRefresh() => PlaceSilently(Derive());

    private Vector3 Derive() => new(Hold() + anchoredPosition, depth);

    /// <summary>From the parent's pivot to the point between the anchors that the own pivot is placed from.</summary>
    private Vector2 Hold() =>
        Parent is RectTransform parent ? parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot) : Vector2.Zero;

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (float.IsNaN(value.X) || float.IsNaN(value.Y)) throw new ArgumentException("A place or size on a canvas is not a number.");
        if (field == value) return;
        field = value;
        Touch();
    }
}
