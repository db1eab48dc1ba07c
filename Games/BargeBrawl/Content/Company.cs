namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where a whale has room before the player's raft, and is seen whole.</summary>
/// <param name="shore">How far it is to the next shore.</param>
internal sealed class Company(Func<Vector2, float> shore)
{
    private const float Ahead = 3.3f, FromRafts = 3, FromThings = 1.25f, FromShore = 1.8f, BeforeHome = 5, BayAside = .95f;

    /// <summary>From the raft's outermost piece towards its middle: beyond that the edge of the picture may cut it off.</summary>
    private const float Inwards = .3f;

    public Vector3? FindRoom(Vector3 whale)
    {
        var rafts = Scenes.FindAll<RaftBehaviour>();
        if (Scenes.Find<Welcoming>() is { HasLanded: true } home) return FindBay(home.Transform.Position, rafts);
        var player = rafts.Find(static raft => raft.IsPlayerRaft);
        if (player == null || player.CurrentSize == 0) return null;
        var (left, right, far) = (float.MaxValue, float.MinValue, float.MinValue);
        foreach (var piece in player.Pieces)
        {
            var at = piece.Transform.Position;
            (left, right, far) = (MathF.Min(left, at.X), MathF.Max(right, at.X), MathF.Max(far, at.Z));
        }

        float middle = (left + right) / 2, aside = MathF.Max(0, (right - left) / 2 - Inwards);
        if (whale.X < middle) aside = -aside;
        return FindRoom(new(middle + aside, 0, far + Ahead), rafts) ?? FindRoom(new(middle - aside, 0, far + Ahead), rafts);
    }

    private Vector3? FindRoom(Vector3 place, List<RaftBehaviour> rafts) =>
        shore(new(place.X, place.Z)) > FromShore && !rafts.Exists(raft => IsNear(raft, place)) && !IsStrewn(place) ? place : null;

    /// <summary>Before the jetty, where it sees all who have come home; but not behind the buttons of a result.</summary>
    private static Vector3? FindBay(Vector3 home, List<RaftBehaviour> rafts)
    {
        var place = home with { Y = 0 } + new Vector3(-BayAside, 0, -BeforeHome);
        return Scenes.Find<BargeBrawlLevelCompletedUIRoot>() != null || rafts.Exists(raft => IsNear(raft, place)) ? null : place;
    }

    private static bool IsNear(RaftBehaviour raft, Vector3 place)
    {
        foreach (var piece in raft.Pieces)
            if (Vector3.Distance(piece.Transform.Position, place) < FromRafts) return true;
        return false;
    }

    private static bool IsStrewn(Vector3 place) => Scenes.FindAll<ResourceBehaviour>()
        .Exists(thing => !thing.IsCollected && Vector3.Distance(thing.Transform.Position, place) < FromThings);
}
