namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets foam and shallows follow the land whenever a piece of it comes or goes.</summary>
public sealed class VillageShore : Component
{
    private int _seen = -1;

    public required HamletCraftEngine Engine { get; init; }
    public required Water Water { get; init; }

    /// <summary>Distance to the land that nobody builds.</summary>
    public required Func<Vector2, float> Others { get; init; }

    /// <summary>How many cells away from the first one land can lie.</summary>
    public required int Reach { get; init; }

    protected override void OnUpdate()
    {
        int land = 0;
        foreach (var block in Engine.LevelBlocks)
            if (block.Coordinates.Y == 0) land = HashCode.Combine(land, block.Coordinates);
        if (land == _seen) return;
        _seen = land;
        int side = Reach * 2 + 1;
        var village = new ShoreMap(new Vector2(-Reach - .5f), 1, side, side,
            (column, row) => Engine.GetBlock(new(column - Reach, 0, row - Reach)) != null);
        Water.Shore = point => MathF.Min(village.DistanceAt(point), Others(point));
    }
}
