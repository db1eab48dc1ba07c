namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lays the foam around the land that there is, on both sides of the bay.</summary>
internal sealed class Shoreline : Component
{
    private const int Half = 10;

    /// <summary>The home shore has moved so far that its foam is no longer where it begins.</summary>
    private const float Moved = .1f;

    private int known = -1;
    private Vector3 knownHome;

    public required VillageFuseEngine Engine { get; init; }
    public required Water Water { get; init; }
    public required Transform OtherSide { get; init; }

    protected override void OnLateUpdate()
    {
        int land = 0;
        foreach (var block in Engine.Blocks)
            if (IsLand(block)) land++;
        if (land == known && Vector3.Distance(OtherSide.Position, knownHome) < Moved) return;
        (known, knownHome) = (land, OtherSide.Position);
        HashSet<(int, int)> cells = [.. Engine.Blocks.Where(IsLand).Select(static block => (block.Coordinates.X, block.Coordinates.Z))];
        var island = new ShoreMap(new(-Half - .5f), 1, Half * 2 + 1, Half * 2 + 1, (column, row) => cells.Contains((column - Half, row - Half)));
        Matrix4x4.Invert(OtherSide.WorldMatrix, out var toHome);
        Water.Shore = point => MathF.Min(island.DistanceAt(point), HomeShore.DistanceAt(Vector3.Transform(new(point.X, 0, point.Y), toHome)));
    }

    /// <summary>What a storm has taken is none any more.</summary>
    private bool IsLand(VillageFuseBlock block) => block.Coordinates.Y == 0 && block.Object.Parent == Engine.Object
        && ((block.Ground && !block.Sunken) || block.House != null);
}
