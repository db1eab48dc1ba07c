/*
 * Makes rounded, uneven bodies by pulling a ball onto a distance field, a function that is
 * negative inside a body and positive outside. Rock and Crown each build such a field, from planes
 * or through Melt, and hand it to Blob with a reach to start from. Blob takes unit directions from
 * Icosphere, moves each corner along its own ray and asks Slope for the normal. Randomness comes
 * from a seeded generator, so the order of draws is part of a shape's look.
 */
namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;
using Quandrel.Runtime;

public static partial class Kit
{
    /// <summary>The golden angle: points that follow each other by it spread evenly.</summary>
    public const float Golden = 2.39996f;

    /// <summary>
    /// Shrinks a ball onto any distance field that can be seen whole from its centre; normals and crevice shade come
    /// from the field itself. Leaf crowns, clouds, rocks, hair, buns.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static Shape Blob(Func<Vector3, float> field, float reach, int detail = 3, float crevice = .35f)
    {
        var shape = Icosphere(detail);
        foreach (ref var corner in shape.Corners)
        {
            // Steps inward by nine tenths of the reported distance, so that a field that
            // overstates it slightly does not carry the corner through the surface. The walk ends
            // within .0005 of the surface or after 48 steps. If reach lies inside the body, the
            // distance is negative and t grows instead.
            float t = reach;
            for (int i = 0; i < 48 && field(corner.Position * t) is var distance && MathF.Abs(distance) > .0005f; i++) t -= distance * .9f;
            corner.Position *= t;
            corner.Normal = Slope(field, corner.Position);
            // One crevice length off an open surface the field reads about crevice, so the corner
            // stays full. In a fold something else is nearer: a reading of .2 * crevice gives .35
            // + .65 * .2 = .48.
            float open = Math.Clamp(field(corner.Position + corner.Normal * crevice) / crevice, 0, 1);
            corner.Colour = Rgba.White.Fade(float.Lerp(.35f, 1, open));
        }

        return shape;
    }

    /// <summary>The direction in which a distance field grows: the normal of its surface.</summary>
    public static Vector3 Slope(Func<Vector3, float> field, Vector3 p)
    {
        // Differences across both sides of p; the common divisor 2 * step is left out because
        // normalising cancels it. A field that is level here has no direction to give.
        const float step = .004f;
        return Vector3.Normalize(new(Along(new(step, 0, 0)), Along(new(0, step, 0)), Along(new(0, 0, step))));

        float Along(Vector3 way) => field(p + way) - field(p - way);
    }

    /// <summary>A boulder: a ball cut by random planes whose edges melt into each other.</summary>
    public static Shape Rock(int seed, float size, int cuts = 12, float soft = .06f, int detail = 3)
    {
        var random = new Random(seed);
        var planes = new (Vector3 Normal, float Distance)[cuts];
        for (int i = 0; i < cuts; i++)
        {
            // Heights are spread evenly and miss the poles: 12 cuts run from .917 to -.917, so the
            // root stays real.
            float y = 1 - 2 * (i + .5f) / cuts, angle = i * Golden + random.NextSingle() * .7f, flat = MathF.Sqrt(1 - y * y);
            planes[i] = (new(flat * MathF.Cos(angle), y, flat * MathF.Sin(angle)), size * (.8f + .35f * random.NextSingle()));
        }

        return Blob(p =>
        {
            float sum = 0;
            // A soft maximum: the farthest-out plane rules, and near an edge the others add to it.
            // Where two planes tie, the field rises by ln 2 * soft * size, which rounds the edge
            // off. At Blob's starting distance the exponent is at most 1.2 / soft, or 20 by
            // default; float overflows near 88, which limits how small soft may be.
            foreach (var (normal, distance) in planes) sum += MathF.Exp((Vector3.Dot(p, normal) - distance) / (soft * size));
            return MathF.Log(sum) * soft * size;
        }, size * 2, detail, size * .3f);
    }

    /// <summary>The distance field of balls that melt into one body.</summary>
    public static Func<Vector3, float> Melt(float soft, params (Vector3 Centre, float Radius)[] balls) =>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)] (p) =>
        {
            float body = float.MaxValue;
            foreach (var (centre, radius) in balls)
            {
                // Share is 0 where this ball is nearer by soft or more, 1 where the body so far
                // is, and .5 at a tie, where the result sinks by soft / 4 and fills the seam.
                float ball = Vector3.Distance(p, centre) - radius, share = Math.Clamp(.5f + .5f * (ball - body) / soft, 0, 1);
                body = body == float.MaxValue ? ball : float.Lerp(ball, body, share) - soft * share * (1 - share);
            }

            return body;
        };

    /// <summary>A crown of leaves or a pompon: one big ball with bumps around it.</summary>
    public static Shape Crown(int seed, float radius, int bumps = 9, int detail = 3, float flat = .85f)
    {
        var random = new Random(seed);
        var balls = new (Vector3, float)[bumps + 1];
        balls[0] = (Vector3.Zero, radius * .78f);
        for (int i = 0; i < bumps; i++)
        {
            // Nine bumps run from y = .91 down to -.61, leaving the underside barer. The seed also
            // turns the whole ring, in radians.
            float y = 1 - 1.7f * (i + .5f) / bumps, angle = i * Golden + seed, wide = MathF.Sqrt(MathF.Max(0, 1 - y * y));
            float size = .34f + .12f * random.NextSingle();
            balls[i + 1] = (new Vector3(wide * MathF.Cos(angle), y * flat, wide * MathF.Sin(angle)) * radius * .62f, radius * size);
        }

        return Blob(Melt(radius * .09f, balls), radius * 1.6f, detail, radius * .25f);
    }

    /// <summary>
    /// Cuts each of 20 faces into four, detail times over: detail 3 gives 1280 triangles on 642
    /// shared corners.
    /// </summary>
    private static Shape Icosphere(int detail)
    {
        var shape = new Shape();
        float g = (1 + MathF.Sqrt(5)) / 2;
        ReadOnlySpan<Vector3> start = [new(-1, g, 0), new(1, g, 0), new(-1, -g, 0), new(1, -g, 0), new(0, -1, g), new(0, 1, g),
            new(0, -1, -g), new(0, 1, -g), new(g, 0, -1), new(g, 0, 1), new(-g, 0, -1), new(-g, 0, 1)];
        foreach (var p in start) shape.Corner(Vector3.Normalize(p), p);
        int[] faces = [0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1];
        for (int step = 0; step < detail; step++)
        {
            var middles = new Dictionary<(int, int), int>();
            var next = new List<int>(faces.Length * 4);
            for (int i = 0; i < faces.Length; i += 3)
            {
                int a = faces[i], b = faces[i + 1], c = faces[i + 2], ab = Half(a, b), bc = Half(b, c), ca = Half(c, a);
                next.AddRange([a, ab, ca, b, bc, ab, c, ca, bc, ab, bc, ca]);
            }

            faces = [.. next];

            int Half(int a, int b)
            {
                // Sorting the ends lets both neighbours of an edge find the same middle; otherwise
                // corners would double and the skin would not be joined.
                var edge = (Math.Min(a, b), Math.Max(a, b));
                if (middles.TryGetValue(edge, out int middle)) return middle;
                var p = Vector3.Normalize(shape.Corners[a].Position + shape.Corners[b].Position);
                return middles[edge] = shape.Corner(p, p);
            }
        }

        for (int i = 0; i < faces.Length; i += 3) shape.Triangle(faces[i], faces[i + 1], faces[i + 2]);
        return shape;
    }
}
