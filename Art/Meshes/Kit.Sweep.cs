namespace Quandrel.Art;

using System.Numerics;

public static partial class Kit
{
    /// <summary>
    /// Draws a profile (x to the right, y up) along a way: chutes, roads, rails, gutters. An open profile makes a skin that is seen from
    /// the side on the left of its line; give it a thickness by leading it back.
    /// </summary>
    /// <param name="frame">Where the profile stands after a part of the way, 0 to 1; z leads on.</param>
    public static Shape Sweep(ReadOnlySpan<Vector2> profile, Func<float, Matrix4x4> frame, int steps)
    {
        var shape = new Shape();
        for (int row = 0; row <= steps; row++)
        {
            var place = frame(row / (float)steps);
            for (int i = 0; i < profile.Length; i++)
            {
                Vector2 before = i > 0 ? profile[i] - profile[i - 1] : profile[1] - profile[0],
                    after = i < profile.Length - 1 ? profile[i + 1] - profile[i] : before;
                var way = Vector2.Normalize(before) + Vector2.Normalize(after);
                shape.Corner(Vector3.Transform(new(profile[i], 0), place), Vector3.TransformNormal(new(-way.Y, way.X, 0), place));
            }
        }

        shape.Grid(0, steps + 1, profile.Length);
        return shape;
    }
}
