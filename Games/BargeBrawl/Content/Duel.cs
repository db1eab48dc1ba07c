namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A battle needs an enemy: the current carries the nearest one to where the player has him before his guns, and nobody stays where he would hide
/// the player from us. Whoever has no gun left can sail away from him, and has him at his side no longer.
/// </summary>
public sealed class Duel : Component
{
    private const float Pace = 6.5f, FromShore = 2.2f, FromEdge = 2;

    /// <summary>Between his nearest gun and the player's nearest piece: in range, and room for the balls to be seen.</summary>
    private const float Apart = 4.1f;

    /// <summary>Nobody comes so near on this side of the player, where he would hide him; and so fast he is carried round.</summary>
    private const float Aside = 4.5f, Below = 7, Rounding = 3;

    private readonly List<(Vector2 Place, float Reach)> coasts = [];
    private readonly List<RaftBehaviour> enemies = [];
    private readonly Opponent<RaftBehaviour> opponent;
    private Rect room;

    public Duel() => opponent = new()
    {
        Pace = Pace, Apart = Apart, IsArmed = static raft => raft.CannonCount > 0, Reach = Reach,
        IsFree = point => room.Contains(point) && !coasts.Exists(coast => Vector2.Distance(coast.Place, point) < coast.Reach),
    };

    protected override void OnPhysicsStep()
    {
        RaftBehaviour? player = null;
        enemies.Clear();
        foreach (var raft in Scenes.FindAll<RaftBehaviour>())
            if (raft.IsPlayerRaft) player = raft;
            else if (raft.CurrentSize > 0) enemies.Add(raft);
        if (player == null || player.CurrentSize == 0) return;
        foreach (var enemy in enemies) enemy.Object.Require<Refloating>().Current = IsInFront(enemy, player) ? new(0, Rounding) : default;
        var level = Scenes.Find<LevelBehaviour>();
        if (opponent.Choose(player, enemies) is not { } foe || level == null) return;
        bool isArmed = player.CannonCount > 0;
        if (!isArmed && !opponent.IsTooClose(player)) return;
        if (coasts.Count == 0) FindCoasts();
        room = level.LevelArea.Grow(-FromEdge);
        var own = isArmed ? player._rigidbody.Velocity : default;
        if (opponent.Steer(player, new(own.X, own.Z)) is { } current) foe.Object.Require<Refloating>().Current = current;
    }

    private static bool IsInFront(RaftBehaviour raft, RaftBehaviour player)
    {
        var way = raft.Position - player.Position;
        return player.CannonCount > 0 && MathF.Abs(way.X) < Aside && way.Y is < 1 and > -Below;
    }

    private void FindCoasts()
    {
        foreach (var post in Scenes.FindAll<CapsuleCollider>())
            if (!post.IsTrigger && post.Body == null)
                coasts.Add((new(post.Transform.Position.X, post.Transform.Position.Z), post.Radius + FromShore));
    }

    /// <summary>How far its pieces go from its first one in a direction; of an enemy only those with guns, while he has some.</summary>
    private static float Reach(RaftBehaviour raft, Vector2 way)
    {
        bool armed = !raft.IsPlayerRaft && raft.CannonCount > 0;
        float most = float.MinValue;
        foreach (var piece in raft.Pieces)
            if (!armed || piece.HasCannon) most = MathF.Max(most, Vector2.Dot(new(piece.Coordinates.X, piece.Coordinates.Y), way));
        return most;
    }
}
