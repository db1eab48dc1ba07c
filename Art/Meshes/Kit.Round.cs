/*
 * Makes round bodies as rings of corners joined by one grid. Lathe turns a profile that Outline
 * has rounded, and most of the simple bodies are just profiles for it; Tube instead sets rings
 * along a path, which Curve can smooth beforehand. Rings must be added in order and have sides + 1
 * corners each, because Grid links them by position alone.
 */
namespace Quandrel.Art;

using System.Numerics;

public static partial class Kit
{
    /// <summary>
    /// Turns a profile (radius, height, rounding of that corner) around the y axis, from bottom to top.
    /// <paramref name="outline"/> scales the radius by angle: pebbles, islands, flowers, soft squares.
    /// </summary>
    public static Shape Lathe(ReadOnlySpan<(float R, float Y, float Round)> profile, int sides = 24, Func<float, float>? outline = null,
        int round = 3)
    {
        var rings = Outline(profile, round);
        var shape = new Shape();
        // The last corner of a ring repeats the place of the first: 24 sides take 25 corners. An
        // outline must therefore give the same at 0 and at a full turn, and must accept angles
        // slightly outside that range.
        foreach (var (place, normal) in rings)
            for (int side = 0; side <= sides; side++)
            {
                float angle = MathF.Tau * side / sides, wide = 1, slope = 0;
                if (outline is not null)
                {
                    wide = outline(angle);
                    // Slope of the outline, measured across .02 radians around the angle.
                    slope = (outline(angle + .01f) - outline(angle - .01f)) / .02f;
                }

                var (sin, cos) = MathF.SinCos(angle);
                // The normal is the cross product of the directions along the profile and around
                // the ring, so it stays square to a wavy wall. Without an outline it is simply the
                // profile's normal turned by the angle; with one its length may differ from 1.
                shape.Corner(
                    new(place.X * wide * cos, place.Y, place.X * wide * sin),
                    new(normal.X * (slope * sin + wide * cos), normal.Y * wide * wide, normal.X * (wide * sin - slope * cos)));
            }

        shape.Grid(0, rings.Count, sides + 1);
        return shape;
    }

    /// <summary>
    /// The profile starts and ends on the axis, which closes both ends. Neighbouring points must
    /// differ, here and in the other profiles, since Outline needs a direction between them.
    /// </summary>
    public static Shape Cylinder(float radius, float height, float bevel, int sides = 24) =>
        Lathe([(0, 0, 0), (radius, 0, bevel), (radius, height, bevel), (0, height, 0)], sides);

    public static Shape Cone(float radius, float top, float height, float bevel, int sides = 24) =>
        Lathe([(0, 0, 0), (radius, 0, bevel), (top, height, top), (0, height, 0)], sides);

    /// <summary>
    /// The height includes the round ends. They are half balls only from a height of twice the
    /// radius on: radius 1 and height 1 leave a rounding of .5.
    /// </summary>
    public static Shape Capsule(float radius, float height, int sides = 16) =>
        Lathe([(0, 0, 0), (radius, 0, radius), (radius, height, radius), (0, height, 0)], sides, null, 4);

    /// <summary>Half a lens that faces +z: eyes, cheeks, dots. What lies on a surface needs no back.</summary>
    public static Shape Button(float width, float height, float thick, int sides = 14) =>
        Lathe([(1, -.25f, 0), (.96f, .25f, .3f), (.62f, .8f, .5f), (0, 1, 0)], sides, null, 1).TurnX(90).Scale(width, height, thick);

    /// <summary>A ring that lies on the floor.</summary>
    public static Shape Torus(float radius, float tube, int sides = 32, int round = 3) =>
        Lathe([(radius, 0, 0), (radius + tube, 0, tube), (radius + tube, tube * 2, tube), (radius - tube, tube * 2, tube), (radius - tube, 0, tube),
            (radius, 0, 0)], sides, null, round);

    /// <summary>A round cord through the points with half-ball ends of some rings: smiles, handles, ropes, tails.</summary>
    public static Shape Tube(ReadOnlySpan<Vector3> path, float radius, int sides = 10, float endRadius = -1, int cap = 4)
    {
        // Any negative value means the same radius as at the start; 0 gives a pointed end.
        if (endRadius < 0) endRadius = radius;
        var shape = new Shape();
        int rings = 0;
        // Needs at least two points, and neighbours that differ.
        var along = Vector3.Normalize(path[1] - path[0]);
        // The cross product with y would nearly vanish for a steep start, so x takes over there.
        var side = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        // Runs from the tip, a ring of size 0, towards the path. It stops before a quarter turn,
        // as that ring is the first one of the path; a cap of 0 leaves the end open.
        for (int k = 0; k < cap; k++)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.PI / 2 / cap);
            Ring(path[0] - along * radius * cos, along, radius * sin, -cos);
        }

        for (int i = 0; i < path.Length; i++)
        {
            // Inner points look from the previous to the next one, so a ring halves the bend. The
            // last direction is kept for the end cap.
            along = Vector3.Normalize(path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]);
            Ring(path[i], along, float.Lerp(radius, endRadius, i / (path.Length - 1f)), 0);
        }

        for (int k = cap - 1; k >= 0; k--)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.PI / 2 / cap);
            Ring(path[^1] + along * endRadius * cos, along, endRadius * sin, cos);
        }

        shape.Grid(0, rings, sides + 1);
        return shape;

        void Ring(Vector3 centre, Vector3 forward, float size, float lean)
        {
            // side is carried over from ring to ring, and only its part along the new direction is
            // taken off, so the cord doesn't twist. Rings thus depend on the order of the calls.
            side = Vector3.Normalize(side - forward * Vector3.Dot(side, forward));
            var up = Vector3.Cross(forward, side);
            for (int k = 0; k <= sides; k++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * k / sides);
                var outwards = side * cos + up * sin;
                // Max keeps a rounding error from putting a negative number under the root.
                shape.Corner(centre + outwards * size, outwards * MathF.Sqrt(MathF.Max(0, 1 - lean * lean)) + forward * lean);
            }

            rings++;
        }
    }

    /// <summary>A smooth way through all the points, for <see cref="Tube"/>.</summary>
    public static Vector3[] Curve(int steps, params ReadOnlySpan<Vector3> points)
    {
        var path = new Vector3[(points.Length - 1) * steps + 1];
        for (int i = 0; i < path.Length; i++)
        {
            // A Catmull-Rom spline. The cap on at lets the final point fall at t = 1 of the last
            // piece: 3 points at 4 steps make 9 places, and place 8 has at = 1. It takes two
            // points or more; the ends stand in for their missing neighbours.
            int at = Math.Min(i / steps, points.Length - 2);
            float t = (i - at * steps) / (float)steps;
            Vector3 a = points[Math.Max(at - 1, 0)], b = points[at], c = points[at + 1], d = points[Math.Min(at + 2, points.Length - 1)];
            path[i] = .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
        }

        return path;
    }

    /// <summary>The profile with its corners rounded, each point with its normal.</summary>
    private static List<(Vector2 Place, Vector2 Normal)> Outline(ReadOnlySpan<(float R, float Y, float Round)> profile, int round)
    {
        var points = new List<(Vector2 Place, Vector2 Normal)>();
        for (int i = 0; i < profile.Length; i++)
        {
            var place = new Vector2(profile[i].R, profile[i].Y);
            var from = i > 0 ? place - new Vector2(profile[i - 1].R, profile[i - 1].Y) : default;
            var to = i < profile.Length - 1 ? new Vector2(profile[i + 1].R, profile[i + 1].Y) - place : default;
            if (i == 0 || i == profile.Length - 1)
            {
                points.Add((place, Out(i == 0 ? to : from)));
                continue;
            }

            Vector2 a = Vector2.Normalize(from), b = Vector2.Normalize(to);
            // The turn is signed, positive to the left. The rounding eats radius * tan of the
            // straight on each side.
            float turn = MathF.Atan2(a.X * b.Y - a.Y * b.X, Vector2.Dot(a, b)), tan = MathF.Tan(MathF.Abs(turn) / 2);

            // Neighbouring roundings share the straight between them.
            float before = from.Length() * (i > 1 && profile[i - 1].Round > 0 ? .5f : 1);
            float after = to.Length() * (i < profile.Length - 2 && profile[i + 1].Round > 0 ? .5f : 1);
            // For a right angle with rounding .3 between straights of .4 and 1, each shared with
            // another rounding, .2 and .5 are free, so the radius falls to .2.
            float radius = tan < 1e-4f ? 0 : MathF.Min(profile[i].Round, MathF.Min(before, after) / tan);
            if (radius < 1e-4f)
            {
                // The same place twice, with the normal of either side, keeps the corner sharp.
                points.Add((place, Out(from)));
                points.Add((place, Out(to)));
                continue;
            }

            float bulge = MathF.Sign(turn);
            // The centre lies inside the body for a left turn and outside for a bay, which bulge
            // settles.
            Vector2 first = Out(from), centre = place - a * radius * tan - first * radius * bulge;
            // round counts the steps of a quarter turn: 45 degrees at 3 take 2.
            int steps = Math.Max(1, (int)MathF.Ceiling(MathF.Abs(turn) / (MathF.PI / 2) * round));
            for (int k = 0; k <= steps; k++)
            {
                var (sin, cos) = MathF.SinCos(turn * k / steps);
                var normal = new Vector2(first.X * cos - first.Y * sin, first.X * sin + first.Y * cos);
                points.Add((centre + normal * radius * bulge, normal));
            }
        }

        return points;

        // To the right of the way: outwards for a profile that goes up, downwards for one that
        // leaves the axis. Run from top to bottom, it would face inwards.
        static Vector2 Out(Vector2 way) => Vector2.Normalize(new Vector2(way.Y, -way.X));
    }
}
