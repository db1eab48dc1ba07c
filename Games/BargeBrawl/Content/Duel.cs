namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A battle needs an enemy: the current carries the nearest one to where the player has him before his guns, and never behind the player's back.
/// There he does as he likes. Whoever has no gun left can sail away from him.
/// </summary>
public sealed class Duel : Component
{
    private const float Pace = 6.5f, PerUnit = 1.5f, Slack = .5f, FromShore = 2.2f, FromEdge = 2, StaysWith = 3;

    /// <summary>Between his nearest gun and the player's nearest piece: in range, and room for the balls to be seen.</summary>
    private const float Apart = 4.1f;

    /// <summary>Nobody comes so near on this side of the player, where he would hide him; and so fast he is carried round.</summary>
    private const float Aside = 4.5f, Below = 7, Rounding = 3;

    /// <summary>From the player, in the order in which he is looked for; x counts from where the enemy is already.</summary>
    private static readonly Vector2[] Places =
        [new(.28f, 1), new(-.28f, 1), new(.85f, .55f), new(-.85f, .55f), new(1, 0), new(-1, 0), new(.6f, -.9f)];

    private readonly List<(Vector2 Place, float Reach)> coasts = [];
    private RaftBehaviour? foe;

    protected override void OnPhysicsStep()
    {
        RaftBehaviour? player = null, nearest = null;
        var rafts = Scenes.FindAll<RaftBehaviour>();
        foreach (var raft in rafts)
            if (raft.IsPlayerRaft) player = raft;
        if (player == null || player.CurrentSize == 0) return;
        float least = float.MaxValue;
        foreach (var raft in rafts)
        {
            if (raft == player || raft.CurrentSize == 0) continue;
            raft.Object.Require<Refloating>().Current = IsInFront(raft, player) ? new(0, Rounding) : default;
            if (!Company.IsManned(raft)) continue;
            float away = Vector2.Distance(raft.Position, player.Position) - (raft == foe ? StaysWith : 0) + (raft.CannonCount == 0 ? 100 : 0);
            if (away < least) (nearest, least) = (raft, away);
        }

        foe = nearest;
        if (foe == null || player.CannonCount == 0) return;
        var way = FindPlace(player, foe) - foe.Position;
        float length = way.Length();
        if (length < Slack) return;
        var with = player._rigidbody.Velocity;
        var current = new Vector2(with.X, with.Z) + way / length * ((length - Slack) * PerUnit);
        foe.Object.Require<Refloating>().Current = current * MathF.Min(1, Pace / MathF.Max(current.Length(), .01f));
    }

    private Vector2 FindPlace(RaftBehaviour player, RaftBehaviour enemy)
    {
        var level = Scenes.Find<LevelBehaviour>();
        if (level == null) return enemy.Position;
        if (coasts.Count == 0) FindCoasts();
        float side = enemy.Position.X < player.Position.X ? -1 : 1;
        var room = level.LevelArea.Grow(-FromEdge);
        foreach (var place in Places)
        {
            var way = Vector2.Normalize(place * new Vector2(side, 1));
            var point = player.Position + way * (Apart + Reach(player, way, false) + Reach(enemy, -way, enemy.CannonCount > 0));
            if (room.Contains(point) && !coasts.Exists(coast => Vector2.Distance(coast.Place, point) < coast.Reach)) return point;
        }

        return enemy.Position;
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

    /// <summary>How far its pieces go from its first one in a direction, or only those with guns.</summary>
    private static float Reach(RaftBehaviour raft, Vector2 way, bool armed)
    {
        float most = float.MinValue;
        foreach (var piece in raft.Pieces)
            if (!armed || piece.HasCannon) most = MathF.Max(most, Vector2.Dot(new(piece.Coordinates.X, piece.Coordinates.Y), way));
        return most;
    }
}
