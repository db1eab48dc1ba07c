/*
 * Turns a walking ground into one height per cell, row by row: a finite number can be walked on,
 * NaN is no ground, infinity is closed. A ground with its own HeightOf is asked cell by cell, and
 * that is all. Otherwise its colliders are sorted by their tops and painted into one shared array,
 * each judged against what the lower ones left there. The margin comes last, since it needs the
 * finished walls and edges.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Makes the heights of a walking ground from the colliders that stand on it: paints each one, lowest tops first.</summary>
internal static class WalkPainter
{
    /// <summary>What hangs higher than this over the ground is in nobody's way.</summary>
    private const float Headroom = 1.3f;

    /// <summary>
    /// Closed is final while painting: no later top is higher than infinity. A top no more than
    /// Flat above the height changes nothing.
    /// </summary>
    private const float Closed = float.PositiveInfinity, Flat = .02f, Reach = 1000;

    public static float[] Paint(WalkGround ground, Vector2 corner, int columns, int rows)
    {
        var heights = new float[columns * rows];
        if (ground.HeightOf is { } heightOf)
        {
            for (int cell = 0; cell < heights.Length; cell++) heights[cell] = heightOf(cell % columns, cell / columns) ?? float.NaN;
            return heights;
        }

        Array.Fill(heights, float.NaN);
        foreach (var collider in FindColliders(ground)) Paint(collider, ground, heights, corner, columns, rows);
        KeepMargin(heights, columns, rows, ground);
        return heights;
    }

    private static List<Collider> FindColliders(WalkGround ground)
    {
        var found = new Collider[256];
        int count;
        var half = new Vector3(ground.Size.X / 2, Reach, ground.Size.Y / 2);
        // A full array may have cut colliders off, so the search is repeated with twice the room
        // until a place stays empty.
        while ((count = Physics.OverlapBox(ground.Transform.Position, half, Quaternion.Identity, found, ground.GroundLayers | ground.ObstacleLayers))
            == found.Length)
            found = new Collider[found.Length * 2];
        var still = new List<Collider>(count);
        foreach (var collider in found.AsSpan(0, count))
            if (collider.Body == null && !collider.IsMarked) still.Add(collider);
        still.Sort(static (a, b) => a.Bounds.Max.Y.CompareTo(b.Bounds.Max.Y));
        return still;
    }

    private static void Paint(Collider collider, WalkGround ground, float[] heights, Vector2 corner, int columns, int rows)
    {
        var (min, max) = collider.Bounds;
        float size = ground.CellSize;
        bool carries = Layers.Contains(ground.GroundLayers, collider.Object.Layer),
            hinders = Layers.Contains(ground.ObstacleLayers, collider.Object.Layer);
        // The limits keep the indices inside the grid: with corner 0 and cells of .5, bounds from
        // 1.2 to 2.6 give columns 2 to 5.
        int left = Math.Max((int)((min.X - corner.X) / size), 0), right = Math.Min((int)((max.X - corner.X) / size), columns - 1);
        int near = Math.Max((int)((min.Z - corner.Y) / size), 0), far = Math.Min((int)((max.Z - corner.Y) / size), rows - 1);
        var box = collider as BoxCollider;
        Matrix4x4 toLocal = default;
        // A box that its scale has squeezed flat has no inverse and paints nothing.
        if (!ReferenceEquals(box, null) && !Matrix4x4.Invert(collider.Transform.WorldMatrix, out toLocal)) return;
        for (int row = near; row <= far; row++)
            for (int column = left; column <= right; column++)
            {
                float x = corner.X + (column + .5f) * size, z = corner.Y + (row + .5f) * size, low = min.Y, high = max.Y;
                bool isOver = ReferenceEquals(box, null) ? IsInRound(x, z, min, max) : CutBox(box, toLocal, x, z, ref low, ref high);
                if (!isOver) continue;
                // An obstacle without ground below leaves no trace. Over a height of 0, a collider
                // that begins at 1.3 or more is walked under; a lower one lifts the cell if it
                // carries and closes it if it only hinders. One that does both lifts by StepHeight
                // at most, else it closes.
                ref float height = ref heights[row * columns + column];
                if (float.IsNaN(height))
                {
                    if (carries) height = high;
                }
                else if (low < height + Headroom && high > height + Flat)
                    height = carries && (!hinders || high - height <= ground.StepHeight) ? high : Closed;
            }
    }

    /// <summary>
    /// Whatever is not a box counts as an ellipse filling its bounds. Bounds without width divide
    /// by zero, the comparison fails, and no cell is covered.
    /// </summary>
    private static bool IsInRound(float x, float z, Vector3 min, Vector3 max)
    {
        float across = (x - (min.X + max.X) / 2) / ((max.X - min.X) / 2), along = (z - (min.Z + max.Z) / 2) / ((max.Z - min.Z) / 2);
        return across * across + along * along <= 1;
    }

    /// <summary>Where an upright line enters and leaves a box, however that lies.</summary>
    private static bool CutBox(BoxCollider box, in Matrix4x4 toLocal, float x, float z, ref float low, ref float high)
    {
        // The line reaches 1 beyond the bounds at both ends, and enter and leave are shares of it:
        // an upright box from 0 to 2 gives from -1, length 4, shares .25 and .75, so 0 and 2
        // again.
        float from = low - 1, length = high - low + 2;
        var start = Vector3.Transform(new(x, from, z), toLocal) - box.Centre;
        var way = Vector3.TransformNormal(new(0, length, 0), toLocal);
        float enter = 0, leave = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            float half = box.Size[axis] / 2;
            // The line runs along these faces and never crosses them, so its start alone decides.
            if (MathF.Abs(way[axis]) < 1e-7f)
            {
                if (MathF.Abs(start[axis]) > half) return false;
                continue;
            }

            float one = (-half - start[axis]) / way[axis], other = (half - start[axis]) / way[axis];
            enter = MathF.Max(enter, MathF.Min(one, other));
            leave = MathF.Min(leave, MathF.Max(one, other));
        }

        if (enter > leave) return false;
        (low, high) = (from + enter * length, from + leave * length);
        return true;
    }

    /// <summary>Whoever walks is as wide as the margin on both sides, so he keeps that far from walls and edges.</summary>
    private static void KeepMargin(float[] heights, int columns, int rows, WalkGround ground)
    {
        const float slant = 1.41421f;
        var distances = new float[heights.Length];
        for (int cell = 0; cell < heights.Length; cell++) distances[cell] = float.IsFinite(heights[cell]) ? float.MaxValue : 0;
        // Each pass looks only at neighbours it has already visited, so one forward and one
        // backward carry distances in all directions.
        for (int cell = 0; cell < heights.Length; cell++) Spread(cell, -1);
        for (int cell = heights.Length - 1; cell >= 0; cell--) Spread(cell, 1);
        // Distances run between cell middles, so half a cell is taken off to reach the blocked
        // cell's edge. With cells of .5 and a margin of .4, distance 1 gives .25 and goes, 1.41
        // gives .46 and stays.
        for (int cell = 0; cell < heights.Length; cell++)
            if ((distances[cell] - .5f) * ground.CellSize < ground.Margin) heights[cell] = float.NaN;

        void Spread(int cell, int way)
        {
            int column = cell % columns, row = cell / columns;
            float distance = distances[cell];
            Take(column + way, row, 1);
            Take(column, row + way, 1);
            Take(column + way, row + way, slant);
            Take(column - way, row + way, slant);
            distances[cell] = distance;

            void Take(int column, int row, float step)
            {
                // The rim of the grid does not count as an edge.
                if (column >= 0 && row >= 0 && column < columns && row < rows)
                    distance = MathF.Min(distance, distances[row * columns + column] + step);
            }
        }
    }
}
