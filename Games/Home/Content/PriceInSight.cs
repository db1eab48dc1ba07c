namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Leans the price of land towards the player, who often stands at the edge of it and sees little more.</summary>
internal sealed class PriceInSight : Component
{
    /// <summary>Half of what a digit takes of the land's width, and of what digits and coin take of its depth.</summary>
    private const float HalfDigit = .52f, HalfDepth = 1.5f;

    private const float SharePerSecond = 5;

    private Transform? player;

    /// <summary>As much larger than usual as the land is.</summary>
    public required Transform Land { get; init; }

    public required float Side { get; init; }
    public required GroundText Price { get; init; }

    protected override void OnEnabled() => Transform.LocalPosition = Goal();

    protected override void OnUpdate() =>
        Transform.LocalPosition = Vector3.Lerp(Transform.LocalPosition, Goal(), Math.Min(1, Clock.Delta * SharePerSecond));

    private Vector3 Goal()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>() is { } character ? character.Transform : null;
        if (player == null) return default;
        Vector3 way = player.Position - Land.Position, room = Land.LocalScale * Side / 2 - new Vector3(Price.Text.Length * HalfDigit, 0, HalfDepth);
        return new(Math.Clamp(way.X, -room.X, room.X), 0, Math.Clamp(way.Z, -room.Z, room.Z));
    }
}
