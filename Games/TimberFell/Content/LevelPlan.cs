namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.TimberFell.PowerUp;

/// <summary>
/// Where everything is in a level. The lumberjack comes to (0, 0); the fence with the gate closes the field in the north. Trees are
/// numbered in the order in which they stand here, and saves know them by that number.
/// </summary>
public sealed record LevelPlan(Region Region)
{
    public const float HalfWidth = 7, Back = -5;

    /// <summary>A group of trees of one kind.</summary>
    public readonly record struct Grove(TreeKind Kind, float X, float Z, float Radius, int Count);

    /// <summary>Something that stands about. Nobody can walk within its solid radius.</summary>
    public readonly record struct Thing(MeshRecipe What, float X, float Z, float Turn = 0, float Size = 1, float Solid = 0);

    /// <summary>A tree that leaves a present.</summary>
    public readonly record struct Treasure(PowerUpType Present, float X, float Z);

    public required Vector3 Mill { get; init; }
    public required Vector3 Bench { get; init; }
    public required Vector3 Gate { get; init; }
    public required Grove[] Groves { get; init; }
    public required Treasure[] Golden { get; init; }
    public Thing[] Things { get; init; } = [];

    /// <summary>On which side of the mill somebody calls for wood: -1 left, 1 right.</summary>
    public int SideOfFriend => Mill.X > 0 ? -1 : 1;

    /// <summary>The share of all logs that opens the gate.</summary>
    public required float Needed { get; init; }

    /// <summary>In the game's own coins.</summary>
    public required int Reward { get; init; }
}
