namespace Quandrel.Shared.Village;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where the six neighbours of a block are, and how far what belongs to the front is turned to face them.</summary>
public static class BlockDirections
{
    public const int COUNT = 6;

    /// <summary>The first four directions are the sides.</summary>
    public const int SIDESCOUNT = 4;

    private static readonly Vector3Int[] Offsets = [new(0, 0, -1), new(-1, 0, 0), new(0, 0, 1), new(1, 0, 0), new(0, 1, 0), new(0, -1, 0)];

    private static readonly Quaternion[] Rotations =
        [.. ((Vector3[])[default, new(0, 90, 0), new(0, 180, 0), new(0, 270, 0), new(90, 0, 0), new(-90, 0, 0)]).Select(Angles3.ToRotation)];

    public static BlockDirection RandomValue => (BlockDirection)Dice.Next(COUNT);

    public static Vector3Int ToVector3Int(this BlockDirection direction) => Offsets[(int)direction];

    public static Quaternion ToRotation(this BlockDirection direction) => Rotations[(int)direction];

    public static BlockDirection BlockDirectionByIndex(int index) => (BlockDirection)index;

    /// <summary>Goes through all six, up and down included.</summary>
    public static BlockDirection GetNextClockwise(this BlockDirection direction) => (BlockDirection)(((int)direction + 1) % COUNT);

    public static BlockDirection GetNextCounterclockwise(this BlockDirection direction) => (BlockDirection)(((int)direction + COUNT - 1) % COUNT);
}
