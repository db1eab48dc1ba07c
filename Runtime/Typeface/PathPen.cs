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
    private const float Squareness = 0.60f;      // 0.552 would be a true ellipse
    private const int MostSteps = 24;

    private Vector2 at, first;
    private float width, lastWidth;

    /// <summary>A point of the flattened path; Start = no line leads to it.</summary>
    public struct Node
    {
        public Vector2 At;
        public float Width;
        public bool Start;
    }

    public List<Node> Nodes { get; } = new(256);

    /// <summary>How far the straight pieces may lie beside a curve.</summary>
    public float Tolerance { get; init; } = 1;

    public void Clear() => Nodes.Clear();

    public void Draw(ReadOnlySpan<char> path, float startWidth = 1)
    {
        width = lastWidth = startWidth;
        int i = 0;
        char operation = ' ';
        while (true)
        {
            while (i < path.Length && (path[i] is ' ' or ',' or '\n' or '\r')) i++;
            if (i >= path.Length) return;
            if (char.IsLetter(path[i])) operation = path[i++];
            switch (operation)
            {
                case 'M':
                    at = first = Point(path, ref i);
                    lastWidth = width;
                    Add(at, width, true);
                    break;
                case 'L':
                    at = Point(path, ref i);
                    Add(at, width, false);
                    lastWidth = width;
                    break;
                case 'H' or 'V':
                    Turn(Point(path, ref i), horizontal: operation == 'H');
                    break;
                case 'C':
                    Curve(Point(path, ref i), Point(path, ref i), Point(path, ref i));
                    break;
                case 'W':
                    width = Number(path, ref i) / 100;
                    break;
                case 'Z':
                    at = first;
                    Add(at, width, false);
                    operation = ' ';
                    break;
                default:
                    throw new FormatException($"Unknown path command '{operation}' in \"{path}\"");
            }
        }
    }

    private void Turn(Vector2 to, bool horizontal)
    {
        var way = to - at;
        var a = horizontal ? at + new Vector2(way.X * Squareness, 0) : at + new Vector2(0, way.Y * Squareness);
        var b = horizontal ? to - new Vector2(0, way.Y * Squareness) : to - new Vector2(way.X * Squareness, 0);
        Curve(a, b, to);
    }

    private void Curve(Vector2 a, Vector2 b, Vector2 to)
    {
        // Steps from the control polygon's second differences: an upper bound of the chord's error.
        float bend = MathF.Max((at - 2 * a + b).Length(), (a - 2 * b + to).Length());
        int steps = Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(0.75f * bend / Tolerance)), 2, MostSteps);
        var from = at;
        for (int step = 1; step <= steps; step++)
        {
            float t = step / (float)steps, u = 1 - t;
            var point = u * u * u * from + 3 * u * u * t * a + 3 * u * t * t * b + t * t * t * to;
            Add(point, lastWidth + (width - lastWidth) * t, false);
        }

        (at, lastWidth) = (to, width);
    }

    private void Add(Vector2 point, float w, bool start) => Nodes.Add(new Node { At = point, Width = w, Start = start });

    private static Vector2 Point(ReadOnlySpan<char> text, ref int i)
    {
        float x = Number(text, ref i);
        return new(x, Number(text, ref i));
    }

    private static float Number(ReadOnlySpan<char> text, ref int i)
    {
        while (text[i] is ' ' or ',' or '\n' or '\r') i++;
        int from = i;
        while (i < text.Length && (char.IsDigit(text[i]) || text[i] is '-' or '.')) i++;
        return float.Parse(text[from..i], CultureInfo.InvariantCulture);
    }
}
