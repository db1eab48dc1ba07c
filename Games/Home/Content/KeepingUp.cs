namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Lets a pet run while its player is ahead of it: at its own pace it would soon lose him. And lets it step aside when he comes to stand where
/// it sits.
/// </summary>
internal sealed class KeepingUp : Component
{
    /// <summary>So far away it still comes after him.</summary>
    public const float Loyalty = 16;

    private const float Behind = 2.1f, Haste = 7.5f, StepsAside = 7, Aside = 1.35f, Reach = .35f;

    /// <summary>So near beside him it stands before or behind him as we see it, up to so far before and behind.</summary>
    private const float Elbowroom = 1.15f, Depth = 1.5f;

    /// <summary>Seconds: it makes way for where he will be by then, and is aside when he comes.</summary>
    private const float Foresight = .22f;

    /// <summary>Whoever moves farther in a frame has not walked.</summary>
    private const float LongestStep = .35f;

    private Transform? player;
    private Vector3 before;
    private WalkGround? ground;

    public required PetBehaviour Pet { get; init; }
    public required WalkAgent Agent { get; init; }
    public required Animator Moves { get; init; }
    public required float Speed { get; init; }
    public required float Pace { get; init; }

    protected override void OnUpdate()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>() is { } character ? character.Transform : null;
        if (player == null || Clock.Delta == 0) return;
        var step = player.Position - before;
        before = player.Position;
        if (Agent.IsRunning && !Pet.HasSpot) GiveWay(before + step * (step.Length() < LongestStep ? Foresight / Clock.Delta : 0));
        bool isBehind = Pet._followPlayer && Vector3.Distance(player.Position, Transform.Position) > Behind;
        float speed = isBehind ? Haste : Speed;
        if (Pet._moveSpeed == speed) return;
        Pet._moveSpeed = Agent.Speed = speed;
        Moves.Set("Pace", Pace * speed / Speed);
    }

    /// <summary>To his side as we see it, or to the other one where something stands in the way.</summary>
    private void GiveWay(Vector3 from)
    {
        var (right, deep) = GivesView.Picture;
        var way = Transform.Position - from;
        float across = Vector3.Dot(way, right), along = Vector3.Dot(way, deep);
        if (MathF.Abs(across) >= Elbowroom || MathF.Abs(along) >= Depth) return;
        if (ground == null) ground = Scenes.Find<WalkGround>();
        if (ground == null) return;
        if (across < 0) right = -right;
        foreach (var side in (ReadOnlySpan<Vector3>)[right, -right])
        {
            if (!ground.FindNearest(from + side * Aside + deep * (along / 2), Reach, out var free)) continue;
            Transform.Position = Transform.Position.Nearing(free, StepsAside);
            return;
        }
    }
}
