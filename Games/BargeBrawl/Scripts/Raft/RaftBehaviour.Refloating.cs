namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;

// How it gets off again: rafts grow onto whatever they lie beside, and would hang on an island, on the edge of the level or in another raft for
// ever. One that does glides back into open water, whoever steers, and meets land again when it is free.
public sealed partial class RaftBehaviour
{
    private const float AGROUND = 0.2f, REFLOATING_SPEED = 2.5f;

    /// <summary>Pieces of two rafts are never as near as this, unless one has grown into the other.</summary>
    private const float INSIDE = 0.7f;

    private readonly List<(Vector2 Place, float Reach)> _coasts = [];
    private Rect _openWater = new(-1e6f, -1e6f, 2e6f, 2e6f);

    protected override void OnStarted()
    {
        foreach (var post in Scenes.FindAll<CapsuleCollider>())
            if (!post.IsTrigger && post.Body == null) _coasts.Add((new(post.Transform.Position.X, post.Transform.Position.Z), post.Radius + AGROUND));
        if (Scenes.Find<LevelBehaviour>() is var level && level != null) _openWater = level.LevelArea.Grow(-AGROUND);
    }

    private void FixedUpdateAground()
    {
        var way = FindWayOut();
        if (way != default) _rigidbody.Velocity = new(way.X * REFLOATING_SPEED, 0, way.Y * REFLOATING_SPEED);
        int wanted = way == default ? Layers.Everything : ~Layers.Mask(Layers.Default);
        foreach (var piece in _raftPieces)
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
        var (way, middle) = (Vector2.Zero, MiddleOf(this));
        foreach (var piece in _raftPieces)
        {
            var place = Flat(piece);
            way += Vector2.Clamp(place, new(_openWater.X, _openWater.Y), new(_openWater.Right, _openWater.Top)) - place;
            foreach (var (post, reach) in _coasts)
                if (Vector2.DistanceSquared(post, place) < reach * reach) way += (middle - post).Direction() + new Vector2(.01f, 0);
        }

        foreach (var neighbour in Object.Parent!.Children)
            if (neighbour != Object && neighbour.Get<RaftBehaviour>() is { } other && IsInside(other))
                way += (middle - MiddleOf(other)).Direction() + new Vector2(0, .01f);
        return way.Direction();
    }

    private bool IsInside(RaftBehaviour other)
    {
        foreach (var piece in _raftPieces)
            foreach (var theirs in other._raftPieces)
                if (Vector2.DistanceSquared(Flat(piece), Flat(theirs)) < INSIDE * INSIDE) return true;
        return false;
    }

    private static Vector2 MiddleOf(RaftBehaviour raft)
    {
        var middle = Vector2.Zero;
        foreach (var piece in raft._raftPieces) middle += Flat(piece) / raft.CurrentSize;
        return middle;
    }

    private static Vector2 Flat(RaftPiece piece) => new(piece.Transform.Position.X, piece.Transform.Position.Z);
}
