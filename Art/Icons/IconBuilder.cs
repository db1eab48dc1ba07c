/*
 * Turns drawing calls into the data of an icon sheet. Icon opens an entry, and the shape methods
 * fill the shared pen and pass through Add, which appends the points and a layer to common lists;
 * entries and layers refer to these by index ranges. Icon must therefore come before its shapes
 * and before Also, and an icon's layers are drawn in the order they were added. Pack runs at the
 * end: it gives each icon its place, then Place converts units to pixels and writes instances and
 * points.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Collects icons as stacks of layers on a grid of 100 x 100, y down, lit from the upper left, and packs them onto one sheet.
/// Solid layers of an icon together cast one outline, drawn first.
/// </summary>
public sealed class IconBuilder
{
    private const int Gap = 16;             // keeps small mip levels from bleeding into the neighbour
    /// <summary>
    /// Pads the point array to full rows of this length.
    /// </summary>
    private const int PointsPerRow = 1024;

    private readonly List<Entry> icons = [];
    private readonly List<IconLayer> layers = [];
    private readonly List<Vector2> points = [];
    private readonly PathPen pen = new() { Tolerance = 0.12f };

    private sealed class Entry
    {
        public List<string> Names = [];
        public int Pixels, X, Y, From, To;
        public float OutlineWidth, Scale;
        public Rgba Outline;
    }

    /// <summary>Starts an icon; pixels = its side on the sheet. Outline included it must stay within the grid.</summary>
    public void Icon(string name, int pixels, Rgba outline, float outlineWidth = 4, float scale = 1) => icons.Add(new Entry
    {
        Names = { name }, Pixels = pixels, Outline = outline, OutlineWidth = outlineWidth, Scale = scale, From = layers.Count, To = layers.Count,
    });

    /// <summary>A second name for the icon just started.</summary>
    public void Also(string name) => icons[^1].Names.Add(name);

    public IconLayer Shape(string path, float rounding = 0) => Draw(path, closed: true, rounding);

    /// <summary>
    /// Half the width as rounding, because it grows the line to both sides.
    /// </summary>
    public IconLayer Stroke(string path, float width) => Draw(path, closed: false, width / 2);

    public IconLayer Disc(float x, float y, float radius)
    {
        // A disc is a single point whose rounding is the radius.
        pen.Clear();
        pen.Nodes.Add(new() { At = new(x, y) });
        return Add(false, radius);
    }

    public IconLayer Oval(float x, float y, float rx, float ry, float turn = 0)
    {
        const int corners = 28;
        pen.Clear();
        float r = MathF.Min(rx, ry) * 0.5f;         // half of it as rounding keeps the path short
        var m = Matrix3x2.CreateRotation(turn * MathF.PI / 180, new Vector2(x, y));
        for (int i = 0; i < corners; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / corners);
            // The path is an ellipse smaller by r, and the rounding adds r again: 20 x 10 gives r
            // 5, a path of 15 x 5 and tips at 20 and 10.
            pen.Nodes.Add(new() { At = Vector2.Transform(new Vector2(x + c * (rx - r), y + s * (ry - r)), m) });
        }

        return Add(true, r);
    }

    /// <summary>A rounded box, given by its centre, turned by degrees.</summary>
    public IconLayer Box(float x, float y, float w, float h, float radius, float turn = 0)
    {
        pen.Clear();
        // Stops just short of half the shorter side, so the four corners never fall together: a
        // box of 40 x 20 with radius 15 gets 9.99, leaving a = 10.01 and b = .01.
        radius = MathF.Min(radius, MathF.Min(w, h) / 2 - 0.01f);
        var m = Matrix3x2.CreateRotation(turn * MathF.PI / 180, new Vector2(x, y));
        float a = w / 2 - radius, b = h / 2 - radius;
        foreach (var corner in stackalloc Vector2[] { new(-a, -b), new(a, -b), new(a, b), new(-a, b) })
            pen.Nodes.Add(new() { At = Vector2.Transform(new Vector2(x, y) + corner, m) });
        return Add(true, radius);
    }

    /// <summary>A star or polygon with rounded tips.</summary>
    public IconLayer Star(float x, float y, int tips, float outer, float inner, float rounding, float turn = 0)
    {
        pen.Clear();
        for (int i = 0; i < tips * 2; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.PI / tips + turn * MathF.PI / 180);
            // Even points are tips, odd ones notches. Rounding pushes the outline out again, and
            // so both are drawn in first: outer 40 with rounding 4 is put at 34. With y down,
            // minus cosine makes the first tip point up.
            float r = i % 2 == 0 ? outer - rounding * 1.5f : inner - rounding * 0.5f;
            pen.Nodes.Add(new() { At = new(x + s * r, y - c * r) });
        }

        return Add(true, rounding);
    }

    /// <summary>Packs all icons, tall ones first, and turns their layers into what the icon shader reads.</summary>
    public IconSheet Pack(int width = 2048)
    {
        int x = 0, y = 0, shelf = 0;
        // Sorting affects only the order of placing; the list keeps its own, on which the indices
        // in names and places rest.
        foreach (var icon in icons.OrderByDescending(i => i.Pixels))
        {
            // Starts a new shelf below the tallest icon of the last one. At width 2048, icons of
            // 256 advance by 272, so the eighth would end at 2160 and moves to y 272.
            if (x + icon.Pixels > width) (x, y, shelf) = (0, y + shelf, 0);
            (icon.X, icon.Y) = (x, y);
            x += icon.Pixels + Gap;
            shelf = Math.Max(shelf, icon.Pixels + Gap);
        }

        // Rounds up to a multiple of 256: 272 becomes 512.
        int height = (y + shelf + 255) & ~255;
        var texels = new Vector4[(points.Count / PointsPerRow + 1) * PointsPerRow];
        // A layer yields at most two instances, its outline and itself.
        var instances = new List<ShapeInstance>(layers.Count * 2);
        var names = new Dictionary<string, int>(StringComparer.OrdinalIgnoreCase);
        var places = new Vector4[icons.Count];
        for (int i = 0; i < icons.Count; i++)
        {
            var icon = icons[i];
            Place(icon, texels, instances);
            // Add throws if a name is taken, also when only its case differs.
            foreach (string name in icon.Names) names.Add(name, i);
            places[i] = new Vector4(icon.X, icon.Y, icon.X + icon.Pixels, icon.Y + icon.Pixels) / new Vector4(width, height, width, height);
        }

        bool[] signs = [.. icons.Select(icon => icon.Outline == (Rgba)0x000000)];
        return new(width, height, names, places, signs, [.. instances], texels);
    }

    private IconLayer Draw(string path, bool closed, float rounding)
    {
        pen.Clear();
        pen.Draw(path);
        return Add(closed, rounding);
    }

    private IconLayer Add(bool closed, float rounding)
    {
        var layer = new IconLayer { First = points.Count, Closed = closed, Rounding = rounding };
        foreach (var node in pen.Nodes) points.Add(node.At);
        // A closed path that comes back to its start within .01 loses the repeated point, as the
        // closing edge is implied.
        if (closed && points.Count - layer.First > 2 && Vector2.DistanceSquared(points[^1], points[layer.First]) < 1e-4f)
            points.RemoveAt(points.Count - 1);
        layer.Count = points.Count - layer.First;
        layers.Add(layer);
        // Stretches the latest icon's range over the new layer, which keeps the ranges contiguous.
        icons[^1].To = layers.Count;
        return layer;
    }

    /// <summary>From an icon's own units into pixels of the sheet: first the outline of all solid layers, then the layers.</summary>
    private void Place(Entry icon, Vector4[] texels, List<ShapeInstance> instances)
    {
        // Pixels per unit, and the margin that centres a scaled icon: 256 pixels at scale .5 give
        // k 1.28 and rest 64.
        float k = icon.Pixels / 100f * icon.Scale, rest = icon.Pixels * (1 - icon.Scale) / 2;
        var origin = new Vector2(icon.X + rest, icon.Y + rest);
        Vector2 cellFrom = new(icon.X, icon.Y), cellTo = cellFrom + new Vector2(icon.Pixels);
        for (int pass = icon.OutlineWidth > 0 ? 0 : 1; pass < 2; pass++)
        {
            for (int n = icon.From; n < icon.To; n++)
            {
                var layer = layers[n];
                bool outline = pass == 0;
                // Layers that are transparent at both ends are skipped in both passes; Without
                // makes the shape it cuts with so.
                if (outline && !layer.Solid || layer.Top.A == 0 && layer.Bottom.A == 0) continue;
                float grow = outline ? icon.OutlineWidth : 0;
                // Starts inside out, so the first point sets both corners.
                Vector2 from = cellTo, to = cellFrom;
                for (int i = layer.First; i < layer.First + layer.Count; i++)
                {
                    var p = origin + points[i] * k;
                    (from, to) = (Vector2.Min(from, p), Vector2.Max(to, p));
                }

                // Covers all that rounding, outline and blur add around the path, plus one pixel;
                // the clamp that follows keeps the quad off neighbouring icons.
                var reach = new Vector2((layer.Rounding + grow + layer.Softness) * k + 1);
                (from, to) = (Vector2.Max(from - reach, cellFrom), Vector2.Min(to + reach, cellTo));
                var (centre, half) = ((from + to) / 2, (to - from) / 2);
                // In the outline pass the clip shape grows along with the layer, but a cut-out
                // (mode 2) shrinks, so the outline also runs around the hole's inner edge.
                instances.Add(new ShapeInstance
                {
                    Place = new(centre, half.X, half.Y),
                    Axes = new(layer.ClipFirst, layer.ClipCount, layer.ClipMode, (layer.ClipRounding + (layer.ClipMode == 2 ? -grow : grow)) * k),
                    Shape = new(layer.First, layer.Count, layer.Closed ? 1 : 0, (layer.Rounding + grow) * k),
                    Extra = outline ? default : new(layer.EdgeWidth * k, layer.BevelWidth * k, layer.LightAmount, layer.Softness * k),
                    A = outline ? icon.Outline : layer.Top, B = outline ? icon.Outline : layer.Bottom, C = layer.EdgeColour, D = layer.ShadeColour,
                });
            }
        }

        // Texels keep the index of their points, which First and ClipFirst rely on. Skipped layers
        // are written too, since others may clip by them. Points are moved by their own icon's
        // origin, so a clip has to come from the same icon.
        for (int n = icon.From; n < icon.To; n++)
            for (int i = layers[n].First; i < layers[n].First + layers[n].Count; i++) texels[i] = new Vector4(origin + points[i] * k, 0, 0);
    }
}
