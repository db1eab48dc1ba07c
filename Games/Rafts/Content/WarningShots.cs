namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// While two who are near each other reload, one of them fires across the other's bows, turn by turn: the ball falls into the water beside him. It
/// harms nobody, but nobody aboard likes it.
/// </summary>
public sealed class WarningShots : Component
{
    private const float Near = 11, Pause = .45f, Seconds = 1.25f, Arc = 2.2f, Volume = .3f;

    /// <summary>From the outermost block to the splash, aside and towards us.</summary>
    private const float Aside = 1.1f, Before = .5f;

    private static readonly Vector3 Muzzle = new(0, .8f, 0);

    private float next;
    private int turn;

    public required Raft Player { get; init; }
    public required IReadOnlyList<Raft> Rivals { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + Pause;
        if (Player.Dead || Player.Blocks.Count == 0 || Scenes.Find<Projectile>() != null || FindRival() is not { } rival) return;
        var (shooter, warned) = turn++ % 2 == 0 ? (rival, Player) : (Player, rival);
        if (FindGun(shooter, warned) == null) (shooter, warned) = (warned, shooter);
        if (FindGun(shooter, warned) is not { } gun) return;
        next = Clock.Time + Seconds;
        Fire(gun, FindWaterBeside(warned, turn / 2 % 2 == 0 ? -1 : 1));
        foreach (var sailor in warned.Crew) Fright.Show(sailor.Object);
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

    /// <summary>One that looks at the other raft already, turn by turn.</summary>
    private Cannon? FindGun(Raft raft, Raft warned)
    {
        for (int i = 0; i < raft.Cannons.Count; i++)
        {
            var gun = raft.Cannons[(turn + i) % raft.Cannons.Count];
            if (gun != null && gun.IsAimingAt(warned)) return gun;
        }

        return null;
    }

    private static Vector3 FindWaterBeside(Raft raft, int side)
    {
        float edge = float.MinValue, near = float.MaxValue;
        foreach (var block in raft.Blocks)
        {
            edge = MathF.Max(edge, block.Transform.Position.X * side);
            near = MathF.Min(near, block.Transform.Position.Z);
        }

        return new((edge + Aside) * side, 0, near + Before);
    }

    private void Fire(Cannon cannon, Vector3 goal)
    {
        cannon.Object.Require<CannonLook>().Kick();
        cannon._fireParticles.Emit(Cannon.Smoke);
        var ball = new SceneObject("Warning Shot", cannon.Transform.Position + Muzzle)
        {
            Flotsam.BallLook(1.6f), SeaEffects.Heard(SoundBook.Cannon, Volume),
        };
        Object.Scene!.Add(ball);
        ball.Transform.TweenJump(goal, Arc, Seconds).OnComplete(() =>
        {
            SeaEffects.Splash.Create(goal, Quaternion.Identity);
            ball.Destroy();
        });
    }
}
