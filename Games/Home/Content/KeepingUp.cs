namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Lets a pet run while its player is ahead of it: at its own pace it would soon lose him.</summary>
internal sealed class KeepingUp : Component
{
    /// <summary>So far away it still comes after him.</summary>
    public const float Loyalty = 16;

    private const float Behind = 2.6f, Haste = 5.6f;

    private Transform? player;

    public required PetBehaviour Pet { get; init; }
    public required WalkAgent Agent { get; init; }
    public required Animator Moves { get; init; }
    public required float Speed { get; init; }
    public required float Pace { get; init; }

    protected override void OnUpdate()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>() is { } character ? character.Transform : null;
        if (player == null) return;
        bool isBehind = Pet._followPlayer && Vector3.Distance(player.Position, Transform.Position) > Behind;
        float speed = isBehind ? Haste : Speed;
        if (Pet._moveSpeed == speed) return;
        Pet._moveSpeed = Agent.Speed = speed;
        Moves.Set("Pace", Pace * speed / Speed);
    }
}
