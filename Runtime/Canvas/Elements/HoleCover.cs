namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Covers everything but rectangles around some elements, which it follows every frame. Touches pass through these holes; a hole
/// whose element is gone closes.
/// </summary>
public sealed class HoleCover : Graphic, ITouchFilter
{
    private const int MostHoles = 16;

    private readonly List<Hole> holes = [];

    public HoleCover() => CatchesTouches = true;

    public IReadOnlyList<Hole> Holes => holes;

    public float Radius { get; set; } = 36;

    public Hole Add(RectTransform element)
    {
        var hole = new Hole(element);
        holes.Add(hole);
        return hole;
    }

    public void Clear() => holes.Clear();

    public bool CatchesTouch(Vector2 screenPoint)
    {
        foreach (var hole in holes)
            if (hole.IsOpen && hole.ScreenRect.Contains(screenPoint)) return false;
        return true;
    }

    protected override void OnLateUpdate()
    {
        for (int i = holes.Count - 1; i >= 0; i--)
            if (holes[i].Element.Object == null) holes.RemoveAt(i);
    }

    protected internal override void Draw(ShapeBatch batch, in Box box)
    {
        Span<Vector4> open = stackalloc Vector4[MostHoles];
        int count = 0;
        float widest = 0;
        foreach (var hole in holes)
        {
            if (!hole.IsOpen || count == MostHoles) continue;
            var rect = hole.ScreenRect;
            // the same all round, or a wide hole cuts the cover in two
            float margin = (hole.Growth - 1) * MathF.Max(rect.Width, rect.Height) / 2;
            widest = MathF.Max(widest, margin);
            open[count++] = new(rect.Centre.X, batch.ViewSize.Y - rect.Centre.Y, rect.Width / 2 + margin, rect.Height / 2 + margin);
        }

        batch.Holes(box, open[..count], Radius * GameView.ScaleFactor + widest, Tint);
    }

    /// <summary>A rectangle that is left free.</summary>
    public sealed class Hole(RectTransform element)
    {
        public RectTransform Element { get; } = element;

        /// <summary>How much larger than the element it looks; touches always pass at its true size.</summary>
        public float Growth { get; set; } = 1;

        public bool IsOpen => Element.Object != null && Element.Object.IsActive;

        public Rect ScreenRect => Element.ScreenRect;
    }
}
