namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Lets a pet run while its player is ahead of it: at its own pace it would soon lose him. And lets it step aside when he comes to stand where
/// it sits.
/// </summary>
internal sealed class KeepingUp : Component
{
    /// <summary>So far away it still comes after him.</summary>
    public const float Loyalty = 16;

    private const float Behind = 2.6f, Haste = 5.6f, Elbowroom = .8f, StepsAside = 7, Aside = 1.3f;

    private Transform? player;
    private WalkGround? ground;

    public required PetBehaviour Pet { get; init; }
    public required WalkAgent Agent { get; init; }
    public required Animator Moves { get; init; }
    public required float Speed { get; init; }
    public required float Pace { get; init; }

    protected override void OnUpdate()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>() is { } character ? character.Transform : null;
        if (player == null) return;
        if (Agent.IsRunning && !Pet.HasSpot) GiveWay(player.Position);
        bool isBehind = Pet._followPlayer && Vector3.Distance(player.Position, Transform.Position) > Behind;
        float speed = isBehind ? Haste : Speed;
        if (Pet._moveSpeed == speed) return;
        Pet._moveSpeed = Agent.Speed = speed;
        Moves.Set("Pace", Pace * speed / Speed);
    }

    /// <summary>Straight away from him, or to his side where something stands in the way.</summary>
    private void GiveWay(Vector3 from)
    {
        var way = (Transform.Position - from) with { Y = 0 };
        float distance = way.Length();
        if (distance >= Elbowroom) return;
        if (ground == null) ground = Scenes.Find<WalkGround>();
        if (ground == null) return;
        way = distance > .01f ? way / distance : Vector3.UnitX;
        foreach (var side in (ReadOnlySpan<Vector3>)[way, new(way.Z, 0, -way.X), new(-way.Z, 0, way.X)])
        {
            if (!ground.FindNearest(from + side * Aside, Aside - Elbowroom, out var free)) continue;
            Transform.Position = Transform.Position.Nearing(free, StepsAside);
            return;
        }
    }
}
