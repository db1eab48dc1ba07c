namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Rafts grow onto whatever they lie beside, and would hang on an island, on the edge of the level or in another raft for ever. One that does
/// glides back into open water, and meets land again when it is free.
/// </summary>
public sealed class Refloating : Component
{
    private const float Aground = .2f, Speed = 2.5f;

    /// <summary>Pieces of two rafts are never as near as this, unless one has grown into the other.</summary>
    private const float Inside = .7f;

    private readonly List<(Vector2 Place, float Reach)> coasts = [];
    private Rect area;

    public required RaftBehaviour Raft { get; init; }

    protected override void OnStarted()
    {
        foreach (var post in Scenes.FindAll<CapsuleCollider>())
            if (!post.IsTrigger && post.Body == null) coasts.Add((new(post.Transform.Position.X, post.Transform.Position.Z), post.Radius + Aground));
        var level = Scenes.Find<LevelBehaviour>();
        area = level == null ? new(-1e6f, -1e6f, 2e6f, 2e6f) : level.LevelArea.Grow(-Aground);
    }

    protected override void OnPhysicsStep()
    {
        var way = FindWayOut();
        Raft.Drift = way * Speed;
        int wanted = way == default ? Layers.Everything : ~Layers.Mask(Layers.Default);
        foreach (var piece in Raft.Pieces)
        {
            var collider = piece.Object.Require<BoxCollider>();
            if (collider.Meets == wanted) continue;
            collider.Meets = wanted;
            collider.Enabled = false;       // what it touches already is only looked at anew when it comes again
            collider.Enabled = true;
        }
    }

    /// <summary>Away from all that lies under its pieces.</summary>
    private Vector2 FindWayOut()
    {
        var (way, middle) = (Vector2.Zero, MiddleOf(Raft));
        foreach (var piece in Raft.Pieces)
        {
            var place = Flat(piece);
            way += Vector2.Clamp(place, new(area.X, area.Y), new(area.Right, area.Top)) - place;
            foreach (var (post, reach) in coasts)
                if (Vector2.DistanceSquared(post, place) < reach * reach) way += (middle - post).Direction() + new Vector2(.01f, 0);
        }

        foreach (var neighbour in Object.Parent!.Children)
            if (neighbour != Object && neighbour.Get<RaftBehaviour>() is { } other && IsInside(other))
                way += (middle - MiddleOf(other)).Direction() + new Vector2(0, .01f);
        return way.Direction();
    }

    private bool IsInside(RaftBehaviour other)
    {
        foreach (var piece in Raft.Pieces)
            foreach (var theirs in other.Pieces)
                if (Vector2.DistanceSquared(Flat(piece), Flat(theirs)) < Inside * Inside) return true;
        return false;
    }

    private static Vector2 MiddleOf(RaftBehaviour raft)
    {
        var middle = Vector2.Zero;
        foreach (var piece in raft.Pieces) middle += Flat(piece) / raft.CurrentSize;
        return middle;
    }

    private static Vector2 Flat(RaftPiece piece) => new(piece.Transform.Position.X, piece.Transform.Position.Z);
}
