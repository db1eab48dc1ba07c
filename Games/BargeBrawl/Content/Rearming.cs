namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Tells a player what makes a new seat when his have been shot away and none is free, and what makes another cannon when his last one is gone
/// and somebody there still has some; and leads him to the nearest. And, once, who fires; and that the last enemy is gone.
/// </summary>
public sealed class Rearming : Component
{
    private const float Every = .5f, Said = 5;

    /// <summary>Nobody is led right under the guns of a stranger while he finds the same elsewhere.</summary>
    private const float Beside = 2.5f, Detour = 100;

    private const string ForSeats = "Wood makes new seats!", ForCannons = "Metal makes a new cannon!", AllSunk = "All enemies are sunk!",
        UnderFire = "Cannons fire by themselves: sail on!";

    /// <summary>From so far somebody with cannons will soon shoot.</summary>
    private const float Near = 11;

    private const int OftenEnough = 2, AskedOftenEnough = 5;

    private readonly Dictionary<string, int> told = [];
    private float next, toldUntil, askedUntil, safeUntil, warnedUntil;
    private bool hasEnemies;
    private int asked;
    private RaftBehaviour? known;
    private int largest;
    private Vector3 edge;
    private Vector3? start;

    /// <summary>The edge of the player's raft, on the way to what he needs.</summary>
    private Transform Here { get; init; } = null!;

    /// <summary>The nearest metal, while the player needs some.</summary>
    public Vector3? Metal { get; private set; }

    /// <summary>The nearest wood, while the player needs some. It comes first: a cannon needs a place, too.</summary>
    public Vector3? Wood { get; private set; }

    private Vector3? Needed => Wood ?? Metal;

    private string Need => Wood != null ? ForSeats : Metal != null ? ForCannons : "";

    /// <summary>What the player is told at this moment.</summary>
    public string Advice => Clock.Time < safeUntil ? AllSunk : Clock.Time < warnedUntil ? UnderFire
        : Clock.Time < askedUntil && !Berthing.IsCalledHome ? ForSeats : Clock.Time < toldUntil ? Need : "";

    public static IEnumerable<SceneObject> Build()
    {
        var here = new SceneObject("Raft");
        var rearming = new Rearming { Here = here.Transform };
        yield return new SceneObject("Rearming")
        {
            rearming, here, new Signpost { Walker = here.Transform, Place = () => rearming.Needed, PointerSize = .65f, Away = 1.15f, Found = 2.2f },
        };
        yield return HintLine.While(() => rearming.Advice);
    }

    /// <summary>
    /// Somebody beside the raft found none; several who ask at once are told once. Who has been told a few times knows it, and whoever is called
    /// home needs none.
    /// </summary>
    public void AskForSeat()
    {
        if (Clock.Time >= askedUntil && !Berthing.IsCalledHome && asked++ < AskedOftenEnough) askedUntil = Clock.Time + Said / 2;
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= next) Think();
        if (known != null) Here.Position = known.Transform.Position + edge;
    }

    private void Think()
    {
        next = Clock.Time + Every;
        RaftBehaviour? player = null;
        bool isThreatened = false, hadEnemies = hasEnemies;
        hasEnemies = false;
        foreach (var raft in Scenes.FindAll<RaftBehaviour>())
            if (raft.IsPlayerRaft) player = raft;
            else (isThreatened, hasEnemies) = (isThreatened || raft.CannonCount > 0, hasEnemies || raft.CurrentSize > 0);
        if (hadEnemies && !hasEnemies) safeUntil = Clock.Time + Said / 2;
        if (player != null && HasSailed(player) && IsUnderGuns(player) && Told.Note(UnderFire)) warnedUntil = Clock.Time + Said;
        string before = Need;
        bool floats = player != null && player.CurrentSize > 0;
        Metal = floats && isThreatened && player!.CannonCount == 0 ? FindNearest(ResourceType.Metal, player) : null;
        Wood = floats && HasLostSeats(player!) && !Berthing.IsCalledHome ? FindNearest(ResourceType.Wood, player!) : null;
        if (Need != before) toldUntil = Need.Length > 0 && HasToHear(Need) ? Clock.Time + Said : 0;
        if (Needed is not { } goal) return;
        var way = (goal - player!.Transform.Position).Direction();
        edge = way * player.Pieces.Max(piece => Vector3.Dot(piece.Transform.LocalPosition, way));
    }

    /// <summary>Before that he learns how.</summary>
    private bool HasSailed(RaftBehaviour player) =>
        Vector3.Distance(player.Transform.Position, start ??= player.Transform.Position) > 1;

    private static bool IsUnderGuns(RaftBehaviour player) => Scenes.FindAll<RaftBehaviour>().Exists(raft =>
        !raft.IsPlayerRaft && raft.CannonCount > 0 && Vector3.Distance(raft.Transform.Position, player.Transform.Position) < Near);

    private bool HasToHear(string advice)
    {
        int times = told.GetValueOrDefault(advice);
        told[advice] = times + 1;
        return times < OftenEnough;
    }

    private bool HasLostSeats(RaftBehaviour raft)
    {
        if (raft != known) (known, largest) = (raft, 0);
        largest = Math.Max(largest, raft.CurrentSize);
        return raft.CurrentSize < largest && raft.Pieces.All(static piece => piece.IsOccupied);
    }

    private static bool LiesBeside(RaftBehaviour stranger, Vector3 place)
    {
        if (stranger.IsPlayerRaft) return false;
        foreach (var piece in stranger.Pieces)
            if (Vector3.Distance(piece.Transform.Position, place) < Beside) return true;
        return false;
    }

    private static Vector3? FindNearest(ResourceType type, RaftBehaviour raft)
    {
        Vector3? nearest = null;
        float least = float.MaxValue;
        var rafts = Scenes.FindAll<RaftBehaviour>();
        foreach (var thing in Scenes.FindAll<ResourceBehaviour>())
        {
            if (thing.Type != type || thing.IsCollected) continue;
            var place = thing.Transform.Position with { Y = 0 };        // some still rise from the ground
            float away = Vector3.Distance(place, raft.Transform.Position) + (rafts.Exists(other => LiesBeside(other, place)) ? Detour : 0);
            if (away < least) (nearest, least) = (place, away);
        }

        return nearest;
    }
}
