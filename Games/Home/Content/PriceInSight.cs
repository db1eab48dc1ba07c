namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Leans the price of land towards the player, who often stands at the edge of it and sees little more.</summary>
internal sealed class PriceInSight : Component
{
    /// <summary>
    /// Half of a digit's width, and what is left free on the land before the price, where the player's head would hide it, and behind.
    /// </summary>
    private const float HalfDigit = .52f, Front = 3, Back = 1.8f;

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
        Vector3 way = player.Position - Land.Position, half = Land.LocalScale * Side / 2;
        float aside = half.X - Price.Text.Length * HalfDigit;
        return new(Within(way.X, -aside, aside), 0, Within(way.Z, Front - half.Z, half.Z - Back));

        static float Within(float goal, float least, float most) => least < most ? Math.Clamp(goal, least, most) : (least + most) / 2;
    }
}
