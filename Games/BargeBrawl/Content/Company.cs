namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where a whale has room before the player's raft.</summary>
/// <param name="shore">How far it is to the next shore.</param>
internal sealed class Company(Func<Vector2, float> shore)
{
    private const float Aside = 1.3f, Ahead = 3.1f, FromRafts = 2.5f, FromThings = 1.7f, FromShore = 1.8f, BeforeHome = 4.9f, BayAside = 1.1f;

    public Vector3? FindRoom(Vector3 whale)
    {
        var rafts = Scenes.FindAll<RaftBehaviour>();
        if (Scenes.Find<Welcoming>() is { HasLanded: true } home) return FindBay(home.Transform.Position, rafts);
        var player = rafts.Find(static raft => raft.IsPlayerRaft);
        if (player == null || player.CurrentSize == 0) return null;
        float far = float.MinValue;
        foreach (var piece in player.Pieces) far = MathF.Max(far, piece.Transform.Position.Z);
        float side = whale.X < player.Position.X ? -Aside : Aside;
        foreach (float aside in (ReadOnlySpan<float>)[side, -side])
        {
            var place = new Vector3(player.Position.X + aside, 0, far + Ahead);
            if (shore(new(place.X, place.Z)) > FromShore && !rafts.Exists(raft => IsNear(raft, place)) && !IsStrewn(place)) return place;
        }

        return null;
    }

    /// <summary>Before the jetty, where it sees all who have come home.</summary>
    private static Vector3? FindBay(Vector3 home, List<RaftBehaviour> rafts)
    {
        foreach (float aside in (ReadOnlySpan<float>)[-BayAside, BayAside])
            if (home with { Y = 0 } + new Vector3(aside, 0, -BeforeHome) is var place && !rafts.Exists(raft => IsNear(raft, place))) return place;
        return null;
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
