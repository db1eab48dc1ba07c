namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// While two who are near each other reload, one of them fires across the other's bows, turn by turn: the ball falls into the water between them. It
/// harms nobody, but nobody aboard likes it.
/// </summary>
public abstract class WarningShots<TRaft, TGun> : Component where TRaft : Component where TGun : Component
{
    private const float Pause = .2f, Seconds = 1.25f, Arc = 1.8f;

    /// <summary>From the outermost plank to the splash, towards the other raft and aside of the way there.</summary>
    private const float Before = 1.15f, Aside = 1.5f;

    private float next;
    private int turn;

    /// <summary>The player and whom he fights; none while nobody does, or while a ball flies that counts.</summary>
    protected abstract (TRaft Player, TRaft Rival)? FindDuel();

    protected abstract IReadOnlyList<Component> PlanksOf(TRaft raft);

    /// <summary>Some may be none.</summary>
    protected abstract IReadOnlyList<TGun> GunsOf(TRaft raft);

    /// <summary>How far it shoots.</summary>
    protected abstract float ReachOf(TGun gun);

    /// <summary>Goes off.</summary>
    /// <returns>The ball, and where it leaves the gun.</returns>
    protected abstract (SceneObject Ball, Vector3 Muzzle) Fire(TGun gun, Vector3 goal);

    /// <summary>A ball is on its way to the water before somebody.</summary>
    protected abstract void Startle(TRaft raft, Vector3 goal, float seconds);

    /// <summary>Whether nobody swims there.</summary>
    protected virtual bool IsFree(Vector3 water) => true;

    protected override void OnUpdate()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + Pause;
        if (FindDuel() is not var (player, rival)) return;
        var (shooter, warned) = turn++ % 2 == 0 ? (rival, player) : (player, rival);
        if (Warn(warned, shooter) || Warn(shooter, warned)) next = Clock.Time + Seconds;
    }

    /// <returns>Whether a gun of the shooter's reaches that far.</returns>
    private bool Warn(TRaft warned, TRaft shooter)
    {
        var guns = GunsOf(shooter);
        for (int i = 0; i < guns.Count; i++)
        {
            var gun = guns[(turn + i) % guns.Count];
            if (gun == null) continue;
            var goal = FindWaterBefore(warned, shooter, gun);
            if (Vector3.Distance(gun.Transform.Position, goal) > ReachOf(gun) || !IsFree(goal)) continue;
            var (ball, muzzle) = Fire(gun, goal);
            BlankShot.Throw(ball, muzzle, goal, Arc, Seconds, () => SeaEffects.Splash.Create(goal, Quaternion.Identity));
            Startle(warned, goal, Seconds);
            return true;
        }

        return false;
    }

    /// <summary>On the side on which the gun stands: on its way there no ball comes near a face.</summary>
    private Vector3 FindWaterBefore(TRaft warned, TRaft shooter, TGun gun)
    {
        var (place, edge) = (warned.Transform.Position, 0f);
        var way = ((shooter.Transform.Position - place) with { Y = 0 }).Direction();
        foreach (var plank in PlanksOf(warned)) edge = MathF.Max(edge, Vector3.Dot(plank.Transform.Position - place, way));
        var aside = new Vector3(way.Z, 0, -way.X) * Aside;
        if (Vector3.Dot(gun.Transform.Position - shooter.Transform.Position, aside) < 0) aside = -aside;
        return (place + way * (edge + Before) + aside) with { Y = 0 };
    }
}
