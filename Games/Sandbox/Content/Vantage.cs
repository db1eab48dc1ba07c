namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The island as the picture shows it: who wants to be seen asks here where one can stand.</summary>
public sealed class Vantage(GridManager grid, Vector3 cake)
{
    private const float Step = .6f, Crown = 1.3f, Table = 1.5f;

    private static readonly float Turn = Sites.Heading * MathF.PI / 180;

    /// <summary>Level, and as long as a cell.</summary>
    public static readonly Vector3 Right = new(MathF.Cos(Turn), 0, -MathF.Sin(Turn)), Ahead = new(MathF.Sin(Turn), 0, MathF.Cos(Turn));

    /// <summary>Of the ground; none over water and beyond the island.</summary>
    public float? HeightAt(Vector3 point)
    {
        var top = grid.GetTopmostBlock(grid.grid.WorldToCell(point) with { Z = 0 });
        return top == null || top.Object.Name == Kinds.WATER || top.enemyGoal ? null : top.coordinates.Z + top.size.Z;
    }

    /// <summary>Whether no edge of the picture cuts what reaches so far to either side there.</summary>
    public static bool IsWhole(Vector3 at, float half) => WayOut.IsSeen(at - Right * half) && WayOut.IsSeen(at + Right * half);

    /// <summary>Whether something stands between somebody there and us.</summary>
    public bool IsHidden(Vector3 at)
    {
        for (int far = 1; far <= 4; far++)
            for (int side = -1; side <= 1; side++)
                if ((HeightAt(at - Ahead * (far * Step) + Right * (side * Step)) ?? 0) > at.Y + (far - 1) * .5f) return true;
        var way = cake - at;
        if (MathF.Abs(Vector3.Dot(way, Right)) < Table && MathF.Abs(Vector3.Dot(way, Ahead)) < Table * 2) return true;
        return Array.Exists(Land.Palms, palm =>
        {
            var toPalm = new Vector3(palm.X + .5f, 0, palm.Y + .5f) - at;
            return MathF.Abs(Vector3.Dot(toPalm, Right)) < Crown && Vector3.Dot(toPalm, Ahead) is > -4 and < 1.2f;
        });
    }
}
