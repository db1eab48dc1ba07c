namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Company that comes to the player wherever he stops, keeps to the side where he digs nothing, and looks up at him there. It never stands in the
/// player himself, whom no agent knows of.
/// </summary>
public sealed class AtHisSide : Component
{
    private const float Room = 1.25f, PerSecond = 8, TurnRate = 7;

    /// <summary>So long somebody stands before it is worth going there.</summary>
    private const float Stops = .35f, Still = .2f;

    /// <summary>So near is near enough.</summary>
    private const float There = .1f;

    /// <summary>Where no place is free it waits for one, but follows him from here on, to this distance.</summary>
    private const float Lost = 3.5f, Behind = 2.4f;

    private const float Walking = .1f;

    /// <summary>Degrees between us and where it looks.</summary>
    private const float MostAway = 42;

    /// <summary>How far aside of him, and how far beyond; the best first.</summary>
    private static readonly Vector2[] Beside = [new(1.5f, .2f), new(1.4f, 1), new(1.9f, .4f), new(1.3f, 1.7f)];

    /// <summary>From its nose to its tail there is so much on either side of the middle, and all of it is to be seen.</summary>
    private const float Half = .55f;

    /// <summary>How far aside of him it may be, and how near to what he strikes.</summary>
    private const float Least = 1.05f, Most = 2.3f, Blows = 1.35f;

    private const float BetweenLooks = .25f;

    private Vector3 seen;
    private Vector3? place;
    private float stoodFor, next;
    private int side = 1;

    public required WalkAgent Legs { get; init; }
    public required Animator Moves { get; init; }
    public required Vantage Vantage { get; init; }

    /// <summary>It makes room for this one.</summary>
    public required ArrowGround Arrow { get; init; }

    protected override void OnUpdate()
    {
        if (!PlayerController.Exists(out var player)) return;
        var at = player.Transform.Position;
        bool stands = ((at - seen) with { Y = 0 }).Length() <= Still * Clock.Delta;
        (seen, stoodFor) = (at, stands ? stoodFor + Clock.Delta : 0);
        if (stoodFor > Stops && Clock.Time >= next)
        {
            next = Clock.Time + BetweenLooks;
            FindPlace(at);
        }

        if (place is { } goal) Go(goal, There);
        else if (((at - Transform.Position) with { Y = 0 }).Length() > Lost) Go(at, Behind);
        foreach (string gait in (ReadOnlySpan<string>)["moving", "running"]) Moves.Set(gait, Legs.Velocity.Length() > Walking);
    }

    protected override void OnLateUpdate()
    {
        if (!PlayerController.Exists(out var player)) return;
        var apart = (Transform.Position - player.Transform.Position) with { Y = 0 };
        float distance = apart.Length();
        var way = distance < .01f ? Vantage.Right : apart / distance;
        if (distance < Room) Legs.Push(way * ((Room - distance) * Clock.Share(PerSecond)));
        if (Legs.HasPath) return;
        const float toUs = Sites.Heading + 180;
        float away = Angles3.Difference(toUs, Angles3.From(Angles3.Look(-way)).Y);
        Transform.Rotation = Transform.Rotation.Nearing(Angles3.ToRotation(0, toUs + Math.Clamp(away, -MostAway, MostAway), 0), TurnRate);
    }

    private void Go(Vector3 goal, float near)
    {
        if (Legs.Destination != goal) (Legs.StoppingDistance, Legs.Destination) = (near, goal);
    }

    private void FindPlace(Vector3 player)
    {
        var block = Digger.Exists(out var digger) ? digger.Target : null;
        if (place is { } now && IsGood(now - player) && (block == null || Vector3.Distance(block.Transform.Position, now) > Blows)
            && IsFree(now)) return;
        place = null;
        if (block != null) side = Vector3.Dot(block.Transform.Position - player, Vantage.Right) > 0 ? -1 : 1;
        foreach (var way in Beside)
            if (Take(player, way, side) || Take(player, way, -side)) return;
    }

    private bool Take(Vector3 player, Vector2 way, int to)
    {
        var at = player + Vantage.Right * (way.X * to) + Vantage.Ahead * way.Y;
        if (Vantage.HeightAt(at) is not { } high || MathF.Abs(high - player.Y) > .5f || !IsFree(at with { Y = high })) return false;
        place = at;
        return true;
    }

    /// <summary>Beside him, and neither behind nor before him: there it stays, whatever he turns to.</summary>
    private static bool IsGood(Vector3 way) =>
        MathF.Abs(Vector3.Dot(way, Vantage.Right)) is > Least and < Most && Vector3.Dot(way, Vantage.Ahead) is > -.3f and < Most;

    private bool IsFree(Vector3 at) => !Vantage.IsHidden(at) && Vantage.IsWhole(at, Half) && !Arrow.Covers(at, Half);
}
