namespace Quandrel.VillageFuse.Content;

using Quandrel.Runtime;

/// <summary>Lays the foam around the land that there is.</summary>
internal sealed class Shoreline : Component
{
    private const int Half = 10;

    private int known = -1;

    public required VillageFuseEngine Engine { get; init; }
    public required Water Water { get; init; }

    protected override void OnLateUpdate()
    {
        int land = 0;
        foreach (var block in Engine.Blocks)
            if (IsLand(block)) land++;
        if (land == known) return;
        known = land;
        HashSet<(int, int)> cells = [.. Engine.Blocks.Where(IsLand).Select(static block => (block.Coordinates.X, block.Coordinates.Z))];
        Water.Shore = new ShoreMap(new(-Half - .5f), 1, Half * 2 + 1, Half * 2 + 1,
            (column, row) => cells.Contains((column - Half, row - Half))).DistanceAt;
    }

    /// <summary>What a storm has taken is none any more.</summary>
    private bool IsLand(VillageFuseBlock block) => block.Coordinates.Y == 0 && block.Object.Parent == Engine.Object
        && ((block.Ground && !block.Sunken) || block.House != null);
}
