namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Lets a pet run at its player's side while he walks: at its own pace it would soon lose him. And lets it step aside when he comes to stand
/// where it sits.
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

    /// <summary>Whoever moves farther in a frame has not walked, nor who moves less.</summary>
    private const float LongestStep = .35f, ShortestStep = .02f;

    /// <summary>
    /// It runs after a place so far before him, the faster the farther that is: so it is level with him. New ways are found only for a place so far
    /// from the last one.
    /// </summary>
    private const float Ahead = 1.4f, PerMetre = 4, Fresh = .3f;

    /// <summary>Where it stays when he stops: clear of whatever he sits on, and a little nearer to us.</summary>
    private const float StaysAside = 1.9f, StaysBefore = .4f;

    private Transform? player;
    private Vector3 before;
    private WalkGround? ground;
    private bool runsBeside;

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
        if (Agent.IsRunning && !Pet.HasSpot && !Pet.IsBusy) GiveWay(before + step * (step.Length() < LongestStep ? Foresight / Clock.Delta : 0));
        bool isBehind = Pet._followPlayer && Vector3.Distance(player.Position, Transform.Position) > Behind;
        float speed = isBehind ? Haste : Speed;
        bool ranBeside = runsBeside;
        bool isFree = Pet._followPlayer && !Pet.HasSpot && !Pet.IsBusy;
        runsBeside = isFree && Agent.HasPath && step.Length() is > ShortestStep and < LongestStep;
        if (runsBeside)
        {
            RunBeside(step.Direction());
            speed = Math.Clamp(Agent.RemainingDistance * PerMetre, Speed, Haste);
        }
        else if (ranBeside && isFree && Agent.HasPath) StayBeside();

        if (Pet._moveSpeed == speed) return;
        Pet._moveSpeed = Agent.Speed = speed;
        Moves.Set("Pace", Pace * speed / Speed);
    }

    private void RunBeside(Vector3 way)
    {
        var right = GivesView.Picture.Right;
        var place = before + right * MathF.CopySign(Aside, Vector3.Dot(Transform.Position - before, right)) + way * Ahead;
        if (Agent.Destination is not { } goal || Vector3.Distance(goal, place) > Fresh) Agent.Destination = place;
    }

    private void StayBeside()
    {
        var (right, deep) = GivesView.Picture;
        var aside = right * MathF.CopySign(StaysAside, Vector3.Dot(Transform.Position - before, right));
        var front = before - deep * StaysBefore;
        Agent.Destination = PlaceToPay.IsInSight(front + aside) ? front + aside : front - aside;
    }

    /// <summary>To his side as we see it, out from behind him, or to the other one where something stands in the way.</summary>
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
            if (!ground.FindNearest(from + side * Aside + deep * MathF.Min(along / 2, 0), Reach, out var free)) continue;
            Transform.Position = Transform.Position.Nearing(free, StepsAside);
            return;
        }
    }
}
