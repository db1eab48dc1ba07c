namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Tells a player whose last cannon has been shot away what makes another one, if somebody there still has some, and leads him to the nearest.
/// </summary>
public sealed class Rearming : Component
{
    private const float Every = .5f, Said = 7;

    private float next, since;

    /// <summary>Where the player's raft is.</summary>
    private Transform Here { get; init; } = null!;

    /// <summary>The nearest metal, while the player needs some.</summary>
    public Vector3? Metal { get; private set; }

    private string Advice => Metal != null && Clock.Time - since < Said ? "Metal makes a new cannon!" : "";

    public static IEnumerable<SceneObject> Build()
    {
        var here = new SceneObject("Raft");
        var rearming = new Rearming { Here = here.Transform };
        yield return new SceneObject("Rearming") { rearming, here, new Signpost { Walker = here.Transform, Place = () => rearming.Metal } };
        yield return HintLine.While(() => rearming.Advice);
    }

    protected override void OnUpdate()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + Every;
        RaftBehaviour? player = null;
        bool isThreatened = false;
        foreach (var raft in Scenes.FindAll<RaftBehaviour>())
            if (raft.IsPlayerRaft) player = raft;
            else isThreatened |= raft.CannonCount > 0;
        bool wasArmed = Metal == null;
        Metal = isThreatened && player != null && player.CannonCount == 0 && player.CurrentSize > 0 ? FindMetal(player) : null;
        if (wasArmed) since = Clock.Time;
        if (Metal is not { } metal) return;
        var way = (metal - player!.Transform.Position).Direction();
        Here.Position = player.Transform.Position + way * player.Pieces.Max(piece => Vector3.Dot(piece.Transform.LocalPosition, way));
    }

    private static Vector3? FindMetal(RaftBehaviour raft)
    {
        ResourceBehaviour? nearest = null;
        float least = float.MaxValue;
        foreach (var thing in Scenes.FindAll<ResourceBehaviour>())
            if (thing.Type == ResourceType.Metal && !thing.IsCollected
                && Vector3.DistanceSquared(thing.Transform.Position, raft.Transform.Position) is var distance && distance < least)
                (nearest, least) = (thing, distance);
        return nearest == null ? null : nearest.Transform.Position with { Y = 0 };
    }
}
