namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// While two who are near each other reload, one of them fires across the other's bows, turn by turn: the ball falls into the water between them. It
/// harms nobody, but nobody aboard likes it.
/// </summary>
public sealed class WarningShots : Component
{
    private const float Near = 11, Pause = .2f, Seconds = 1.25f, Arc = 1.8f, Volume = .3f;

    /// <summary>From the outermost block to the splash, towards the other raft and aside of the way there.</summary>
    private const float Before = 1.15f, Aside = 1.5f;

    private float next;
    private int turn;

    public required Raft Player { get; init; }
    public required IReadOnlyList<Raft> Rivals { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + Pause;
        if (Player.Dead || Player.Blocks.Count == 0 || FindRival() is not { } rival) return;
        PointGuns(Player, rival);
        PointGuns(rival, Player);
        if (Scenes.FindAll<Projectile>().Exists(static ball => ball.Transform.Position.Y > 0)) return;
        var (shooter, warned) = turn++ % 2 == 0 ? (rival, Player) : (Player, rival);
        if (Warn(warned, shooter) || Warn(shooter, warned)) next = Clock.Time + Seconds;
    }

    /// <returns>Whether a gun of the shooter's reaches that far.</returns>
    private bool Warn(Raft warned, Raft shooter)
    {
        for (int i = 0; i < shooter.Cannons.Count; i++)
        {
            var gun = shooter.Cannons[(turn + i) % shooter.Cannons.Count];
            if (gun == null) continue;
            var goal = FindWaterBefore(warned, shooter, gun);
            if (Vector3.Distance(gun.Transform.Position, goal) > gun._attackRange) continue;
            Fire(gun.Object.Require<CannonLook>(), goal);
            Spirits.TakeCover(warned, Seconds);
            return true;
        }

        return false;
    }

    private Raft? FindRival()
    {
        var (nearest, least) = ((Raft?)null, Near);
        foreach (var rival in Rivals)
        {
            float away = Vector3.Distance(rival.Transform.Position, Player.Transform.Position);
            if (!rival.Dead && rival.Blocks.Count > 0 && away < least) (nearest, least) = (rival, away);
        }

        return nearest;
    }

    private static void PointGuns(Raft raft, Raft foe)
    {
        foreach (var gun in raft.Cannons)
            if (gun != null) gun.Object.Require<CannonLook>().Foe = foe;
    }

    /// <summary>On the side on which the gun stands: on its way there no ball comes near a face.</summary>
    private static Vector3 FindWaterBefore(Raft warned, Raft shooter, Cannon gun)
    {
        var (place, edge) = (warned.Transform.Position, 0f);
        var way = ((shooter.Transform.Position - place) with { Y = 0 }).Direction();
        foreach (var block in warned.Blocks) edge = MathF.Max(edge, Vector3.Dot(block.Transform.Position - place, way));
        var aside = new Vector3(way.Z, 0, -way.X) * Aside;
        if (Vector3.Dot(gun.Transform.Position - shooter.Transform.Position, aside) < 0) aside = -aside;
        return (place + way * (edge + Before) + aside) with { Y = 0 };
    }

    private void Fire(CannonLook gun, Vector3 goal)
    {
        gun.Kick();
        gun.Cannon._fireParticles.Emit(Cannon.Smoke);
        var ball = new SceneObject("Warning Shot", gun.Muzzle.Transform.Position) { Flotsam.BallLook(), SeaEffects.Heard(SoundBook.Cannon, Volume) };
        Object.Scene!.Add(ball);
        ball.Transform.TweenJump(goal, Arc, Seconds).OnComplete(() =>
        {
            SeaEffects.Splash.Create(goal, Quaternion.Identity);
            ball.Destroy();
        });
    }
}
