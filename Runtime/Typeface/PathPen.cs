namespace Quandrel.Runtime;

using System.Globalization;
using System.Numerics;

/// <summary>
/// A tiny path language shared by letters and icons. Numbers are separated by blanks or commas.
///   M x y            start a new line              L x y   straight to
///   H x y            quarter turn: leaves horizontally, arrives vertically
///   V x y            quarter turn: leaves vertically, arrives horizontally
///   C x1 y1 x2 y2 x y  cubic curve                 Z       close the line
///   W n              stroke width in percent from the next point on (tapers in between)
/// Quarter turns are a little squarer than a circle: that is the family trait of letters, panels and icons.
/// </summary>
public sealed class PathPen
{
    public struct Node { public Vector2 At; public float Width; public bool Start; }

    public const float Squareness = 0.60f;      // 0.552 would be a true ellipse
    public readonly List<Node> Nodes = new(256);
    public float Tolerance = 1f;

    Vector2 at, first;
    float width, lastWidth;

    public void Clear() => Nodes.Clear();

    public void Draw(ReadOnlySpan<char> path, float startWidth = 1f)
    {
        width = lastWidth = startWidth;
        int i = 0;
        char op = ' ';
        while (true)
        {
            while (i < path.Length && (path[i] is ' ' or ',' or '\n' or '\r')) i++;
            if (i >= path.Length) return;
            if (char.IsLetter(path[i])) op = path[i++];
            switch (op)
            {
                case 'M': at = first = Point(path, ref i); lastWidth = width; Add(at, width, true); break;
                case 'L': at = Point(path, ref i); Add(at, width, false); lastWidth = width; break;
                case 'H': { var to = Point(path, ref i); Turn(to, true); break; }
                case 'V': { var to = Point(path, ref i); Turn(to, false); break; }
                case 'C':
                {
                    var a = Point(path, ref i); var b = Point(path, ref i); var c = Point(path, ref i);
                    Curve(a, b, c); break;
                }
                case 'W': width = Number(path, ref i) / 100f; break;
                case 'Z': at = first; Add(at, width, false); op = ' '; break;
                default: throw new FormatException($"Unknown path command '{op}' in \"{path}\"");
            }
        }
    }

    void Turn(Vector2 to, bool horizontal)
    {
        var d = to - at;
        var a = horizontal ? at + new Vector2(d.X * Squareness, 0) : at + new Vector2(0, d.Y * Squareness);
        var b = horizontal ? to - new Vector2(0, d.Y * Squareness) : to - new Vector2(d.X * Squareness, 0);
        Curve(a, b, to);
    }

    void Curve(Vector2 a, Vector2 b, Vector2 to)
    {
        // Steps from the control polygon's second differences: an upper bound of the chord error.
        float bend = MathF.Max((at - 2 * a + b).Length(), (a - 2 * b + to).Length());
        int steps = Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(0.75f * bend / Tolerance)), 2, 24);
        var p = at;
        for (int s = 1; s <= steps; s++)
        {
            float t = s / (float)steps, u = 1 - t;
            var q = u * u * u * p + 3 * u * u * t * a + 3 * u * t * t * b + t * t * t * to;
            Add(q, lastWidth + (width - lastWidth) * t, false);
        }
        at = to; lastWidth = width;
    }

    void Add(Vector2 p, float w, bool start) => Nodes.Add(new Node { At = p, Width = w, Start = start });

    static Vector2 Point(ReadOnlySpan<char> s, ref int i) { float x = Number(s, ref i); return new(x, Number(s, ref i)); }

    static float Number(ReadOnlySpan<char> s, ref int i)
    {
        while (s[i] is ' ' or ',' or '\n' or '\r') i++;
        int from = i;
        while (i < s.Length && (char.IsDigit(s[i]) || s[i] is '-' or '.')) i++;
        return float.Parse(s[from..i], System.Globalization.CultureInfo.InvariantCulture);
    }
}
