namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where a whale has room before the player's raft, and is seen whole.</summary>
/// <param name="shore">How far it is to the next shore.</param>
internal sealed class Company(Func<Vector2, float> shore)
{
    private const float FromThings = 1.9f, FromPlanks = 3, FromSwimmers = 2.1f, BeforeHome = 4.7f, BayAside = .95f;

    /// <summary>With a rival so near to the player there is no room for anybody else in the picture.</summary>
    private const float Rivalry = 8.5f;

    /// <summary>From the raft's outermost piece towards its middle: beyond that the edge of the picture may cut it off.</summary>
    private const float Inwards = .3f;

    /// <summary>So much farther out there may still be room when there is none nearby.</summary>
    private const float Farther = 1.4f;

    /// <summary>From the player's outermost piece to its middle, and from there to the next shore.</summary>
    private const float Ahead = 3.3f, FromShore = 1.8f;

    /// <summary>Before the jetty, once all have come home; where it sees them, but not behind a message or the buttons of a result.</summary>
    public static Vector3? FindBay()
    {
        if (Scenes.Find<Welcoming>() is not { HasLanded: true } home) return null;
        if (Scenes.Find<BargeBrawlLevelCompletedUIRoot>() != null || Scenes.Find<BargeBrawlMessageUIRoot>() != null) return null;
        var place = home.Transform.Position with { Y = 0 } + new Vector3(-BayAside, 0, -BeforeHome);
        return Scenes.FindAll<RaftBehaviour>().Exists(raft => IsNear(raft, place)) ? null : place;
    }

    /// <param name="guest">Where it is.</param>
    public Vector3? FindRoom(Vector3 guest)
    {
        var rafts = Scenes.FindAll<RaftBehaviour>();
        if (Scenes.Find<Welcoming>() is { HasLanded: true }) return null;
        var player = rafts.Find(static raft => raft.IsPlayerRaft);
        if (player == null || player.CurrentSize == 0) return null;
        var (left, right, far) = (float.MaxValue, float.MinValue, float.MinValue);
        foreach (var piece in player.Pieces)
        {
            var at = piece.Transform.Position;
            (left, right, far) = (MathF.Min(left, at.X), MathF.Max(right, at.X), MathF.Max(far, at.Z));
        }

        float middle = (left + right) / 2, aside = MathF.Max(0, (right - left) / 2 - Inwards);
        if (guest.X < middle) aside = -aside;
        rafts.Remove(player);
        if (rafts.Exists(raft => Vector2.Distance(raft.Position, player.Position) < Rivalry && IsManned(raft))) return null;
        foreach (float z in (ReadOnlySpan<float>)[far + Ahead, far + Ahead + Farther])
            foreach (float x in (ReadOnlySpan<float>)[middle + aside, middle - aside])
            {
                var place = new Vector3(x, 0, z);
                if (shore(new(x, z)) > FromShore && !HidesSwimmer(place) && !IsStrewn(place) && !rafts.Exists(raft => IsNear(raft, place)))
                    return place;
            }

        return null;
    }

    /// <summary>Whether it is more than bare planks.</summary>
    private static bool IsManned(RaftBehaviour raft)
    {
        foreach (var piece in raft.Pieces)
            if (piece.IsOccupied) return true;
        return false;
    }

    private static bool IsNear(RaftBehaviour raft, Vector3 place)
    {
        foreach (var piece in raft.Pieces)
            if (Vector3.Distance(piece.Transform.Position, place) < FromPlanks) return true;
        return false;
    }

    private static bool HidesSwimmer(Vector3 place) => Scenes.FindAll<CharacterResourceBehaviour>()
        .Exists(one => !one.IsCollected && Vector3.Distance(one.Transform.Position, place) < FromSwimmers);

    private static bool IsStrewn(Vector3 place) => Scenes.FindAll<ResourceBehaviour>()
        .Exists(thing => !thing.IsCollected && Vector3.Distance(thing.Transform.Position, place) < FromThings);
}
