namespace Quandrel.Runtime;

using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>A line through points in the world: aims, ropes, routes, links.</summary>
public sealed class LineShape : Visible
{
    private readonly List<Vector3> points = [];

    public float Width { get; set; } = .12f;

    /// <summary>0 = as at the start.</summary>
    public float EndWidth { get; set; }
    public Rgba Colour { get; set; } = Rgba.White;
    public Rgba? EndColour { get; set; }
    public bool IsClosed { get; set; }

    /// <summary>The points move with the object; else they stand in the world.</summary>
    public bool IsLocal { get; set; }

    /// <summary>To be read or changed in place.</summary>
    public Span<Vector3> Points => CollectionsMarshal.AsSpan(points);

    public void SetPoints(params ReadOnlySpan<Vector3> values)
    {
        points.Clear();
        points.AddRange(values);
    }

    public void Add(Vector3 point) => points.Add(point);

    protected internal override void Draw(DrawList list)
    {
        int corners = points.Count, last = IsClosed ? corners : corners - 1;
        if (corners < 2) return;
        list.Ribbons.Cut();
        for (int i = 0; i <= last; i++)
        {
            float t = i / (float)last;
            var point = Point(i % corners);
            var before = Point(IsClosed ? (i + corners - 1) % corners : Math.Max(0, i - 1));
            var after = Point(IsClosed ? (i + 1) % corners : Math.Min(last, i + 1));
            float width = EndWidth > 0 ? Width + (EndWidth - Width) * t : Width;
            list.Ribbons.Edge(point, after - before, list.Camera.Position - point, width, EndColour is { } end ? Rgba.Lerp(Colour, end, t) : Colour);
        }
    }

    private Vector3 Point(int i) => IsLocal ? Transform.ToWorld(points[i]) : points[i];
}
