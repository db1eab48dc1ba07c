namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Shared.Content;

/// <summary>A level as it is written down. Its middle is the world's; places are x and z.</summary>
public sealed record LevelPlan(string Name, float Wide, float Deep, int Goal, int Coins, int Experience)
{
    /// <summary>How many pieces the player starts with: a captain in the middle, and a cannon.</summary>
    public required int Pieces { get; init; }

    public Weather Weather { get; init; } = Weather.Noon;

    public required Vector2 Start { get; init; }
    public required Vector2 Home { get; init; }
    public required Waters[] Waters { get; init; }
    public Enemy[] Enemies { get; init; } = [];
    public (SeaIsland Island, Vector2 Place)[] Islands { get; init; } = [];

    /// <summary>Place and size.</summary>
    public (Vector2 Place, float Size)[] Rocks { get; init; } = [];

    /// <summary>Lighter water, with no other meaning: place and radius.</summary>
    public (Vector2 Place, float Radius)[] Banks { get; init; } = [];
}

/// <summary>Where things come up.</summary>
public sealed record Waters(ResourceType Type, float X, float Z, float Radius, int Amount, float Seconds);

/// <summary>Who lies in wait, and where.</summary>
public sealed record Enemy(float X, float Z, int Pieces, int[] Cannons, int[] Crew, float Speed = 2.3f, float Charge = 4);
