namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;

/// <summary>A section of the home: where it lies, what it costs, how it looks and what comes with it. Places are in cells.</summary>
internal sealed record Plot(string Id, int X, int Z, int Depth, int Price, params string[] After)
{
    /// <summary>All are equally wide, so that they share their floors.</summary>
    public const int Width = 16;

    public const float Cell = .5f;

    public required FloorLook Floor { get; init; }

    /// <summary>Rooms have a wall behind them; gardens have none.</summary>
    public RoomLook? Room { get; init; }

    /// <summary>What stands on it from the start, looking at the player.</summary>
    public (string Item, int X, int Z)[] Things { get; init; } = [];

    /// <summary>Its size in units of the world.</summary>
    public Vector2 Size => new Vector2(Width, Depth) * Cell;

    public Vector3 Middle => new Vector3(X + Width / 2f, 0, Z + Depth / 2f) * Cell;

    public GridSectionConfig ToConfig() => new()
    {
        _id = Id,
        _isAlwaysUnlocked = Price == 0,
        _unlockWithSoftCurrencyCost = Price,
        _gridPositions = [.. Enumerable.Range(0, Width * Depth).Select(i => new Runtime.Vector3Int(X + i % Width, 0, Z + i / Width))],
        _appearRequirementIds = After,
        _presetItems = [.. Things.Select(static thing => new GridSectionPresetItemConfig
        {
            _id = thing.Item, _position = new(thing.X, 0, thing.Z), _rotation = GridRotation.South,
        })],
    };
}
