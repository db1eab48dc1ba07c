namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Rafts grow onto whatever they lie beside, and would hang on an island or on the edge of the level for ever. One that does glides back
/// into open water, and meets land again when it is free.
/// </summary>
public sealed class Refloating : Component
{
    private const float Aground = .2f, Speed = 2.5f;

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
        var (way, middle) = (Vector2.Zero, Vector2.Zero);
        foreach (var piece in Raft.Pieces) middle += Flat(piece) / Raft.CurrentSize;
        foreach (var piece in Raft.Pieces)
        {
            var place = Flat(piece);
            way += Vector2.Clamp(place, new(area.X, area.Y), new(area.Right, area.Top)) - place;
            foreach (var (post, reach) in coasts)
                if (Vector2.DistanceSquared(post, place) < reach * reach) way += (middle - post).Direction() + new Vector2(.01f, 0);
        }

        return way.Direction();
    }

    private static Vector2 Flat(RaftPiece piece) => new(piece.Transform.Position.X, piece.Transform.Position.Z);
}
