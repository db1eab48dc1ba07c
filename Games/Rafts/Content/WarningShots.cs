/*
 * Adapts the shared WarningShots to rafts and cannons. FindDuel chooses the two who fight and aims
 * their guns at each other; the other overrides supply blocks, guns and range, and Fire plays the
 * shot at the gun and returns a ball's look with the muzzle's place.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Those between the player and the nearest of his rivals, whose guns look at each other meanwhile.</summary>
public sealed class WarningShots : WarningShots<Raft, Cannon>
{
    private const float Near = 11;

    public required Raft Player { get; init; }
    public required IReadOnlyList<Raft> Rivals { get; init; }

    protected override (Raft Player, Raft Rival)? FindDuel()
    {
        if (Player.Dead || Player.Blocks.Count == 0 || FindRival() is not { } rival) return null;
        PointGuns(Player, rival);
        PointGuns(rival, Player);
        // The guns are already pointed by now, so they keep facing each other even when a real
        // ball above the water means there is no duel.
        return Scenes.FindAll<Projectile>().Exists(static ball => ball.Transform.Position.Y > 0) ? null : (Player, rival);
    }

    protected override IReadOnlyList<Component> PlanksOf(Raft raft) => raft.Blocks;

    protected override IReadOnlyList<Cannon> GunsOf(Raft raft) => raft.Cannons;

    protected override float ReachOf(Cannon gun) => gun._attackRange;

    protected override (SceneObject Ball, Vector3 Muzzle) Fire(Cannon gun, Vector3 goal)
    {
        var look = gun.Object.Require<CannonLook>();
        look.Kick();
        gun._fireParticles.Emit(Cannon.Smoke);
        return (Flotsam.BallLook(), look.Muzzle.Transform.Position);
    }

    protected override void Startle(Raft raft, Vector3 goal, float seconds) => Spirits.TakeCover(raft, seconds);

    /// <summary>
    /// Near is the first least, so a rival at exactly 11 doesn't count; without one the result is
    /// null.
    /// </summary>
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
        // The list may hold cannons that are gone, hence the check.
        foreach (var gun in raft.Cannons)
            if (gun != null) gun.Object.Require<CannonLook>().Foe = foe;
    }
}
