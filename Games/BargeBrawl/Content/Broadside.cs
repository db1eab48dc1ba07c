namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// While no raft is near enough to fight, a pirate ship turns up ahead of the player and shells the water before his planks, and his guns answer. It
/// harms nobody, and is gone after a few hits, but soon back.
/// </summary>
internal sealed class Broadside : Component
{
    private const float Deep = -3, Pause = .55f, Flight = 1.05f, Arc = 1.5f, Recoil = .16f, Fire = .75f;

    /// <summary>From the player's outermost planks to where a ball falls into the water.</summary>
    private const float Short = 1.15f;

    private const int HitsToSink = 9;

    /// <summary>Nobody fires while he is still coming up.</summary>
    private const float Ready = .95f;

    /// <summary>After it has been sunk, or has found no room: it doesn't go up and down all the time.</summary>
    private const float AwaySeconds = 2;

    /// <summary>Where balls strike it, from its middle.</summary>
    private static readonly Vector3[] Wounds = [new(-.6f, .5f, -.95f), new(.5f, .45f, -.95f), new(1.1f, .8f, -.8f), new(-1.2f, .5f, -.75f)];

    private float next, backAt;
    private int turn, hits;

    public required Surfacing Surfacing { get; init; }

    /// <summary>All that is seen of it.</summary>
    public required Transform Look { get; init; }
    public required SceneObject[] Guns { get; init; }
    public required SceneObject[] Crew { get; init; }

    /// <param name="findRoom">Where there is room for it, from where it is and whether it is there already; none: nowhere.</param>
    public static SceneObject Build(Func<Vector3, bool, Vector3?> findRoom)
    {
        var ship = PirateShip.Build(out var guns, out var crew);
        Broadside? broadside = null;
        var surfacing = new Surfacing
        {
            Deep = Deep, Outline = [new(-1.3f, 0, 0), new(1.3f, 0, 0), new(0, 1.9f, 0)],
            FindRoom = place => broadside!.IsAway ? null : broadside.OrLeave(findRoom(place, broadside.Surfacing.IsUp)),
        };
        var foam = new SceneObject("Foam") { Waves.Ripple.Airy(Weather.Halo) };
        foam.Transform.LocalScale = new(1.85f, 1, .95f);
        var look = new SceneObject("Look") { new SceneObject("Floating") { new Afloat { Liveliness = 1.4f }, ship }, foam };
        broadside = new() { Surfacing = surfacing, Look = look.Transform, Guns = guns, Crew = crew };
        return new("Broadside", new Vector3(0, Deep, 0)) { surfacing, broadside, look };
    }

    public bool IsAway => Clock.Time < backAt;

    protected override void OnUpdate()
    {
        if (Surfacing.Risen < Ready || IsAway || Clock.Time < next) return;
        next = Clock.Time + Pause;
        var player = Scenes.FindAll<RaftBehaviour>().Find(static raft => raft.IsPlayerRaft);
        if (player == null || player.CurrentSize == 0) return;
        if (turn++ % 2 == 0 || !Answer(player)) Shell(player);
    }

    /// <summary>It shrinks away where it is: of a ship that sinks one would see only the sail.</summary>
    protected override void OnLateUpdate()
    {
        Look.LocalScale = new(Surfacing.Risen);
        Look.Position = Transform.Position with { Y = 0 };
    }

    /// <summary>Where it has room; without any it stays away for a while.</summary>
    private Vector3? OrLeave(Vector3? room)
    {
        if (room is null) backAt = Clock.Time + AwaySeconds;
        return room;
    }

    /// <summary>Into the water between them, now on this side, now on that.</summary>
    private void Shell(RaftBehaviour player)
    {
        var gun = Guns[turn % Guns.Length];
        float far = float.MinValue, aside = turn % 4 < 2 ? -1.1f : 1.1f;
        foreach (var piece in player.Pieces) far = MathF.Max(far, piece.Transform.Position.Z);
        var goal = new Vector3(player.Transform.Position.X + aside, 0, far + Short);
        gun.Add(new SceneObject("Fire", new Vector3(0, 0, Gunnery.Muzzle), default, Fire / 3)
        {
            Gunnery.Flash.Airy(), new Bursting { To = Fire, Seconds = .4f },
        });
        gun.Add(new SceneObject("Smoke", new Vector3(0, 0, Gunnery.Muzzle), new(90, 0, 0))
        {
            new Particles { Style = SeaEffects.MuzzleSmoke, Burst = 6, IsPassing = true },
        });
        gun.Transform.CompleteTweens();
        gun.Transform.TweenPunchPosition(new(0, 0, Recoil), .45f, 2, .2f);
        BlankShot.Throw(CannonTemplates.BallLook(), gun.Transform.Position, goal, Arc, Flight, () =>
        {
            SeaEffects.Splash.Create(goal, Quaternion.Identity);
            if (player != null) player.Object.Require<Spirits>().Flinch(goal);
        });
    }

    /// <returns>Whether the player has a gun.</returns>
    private bool Answer(RaftBehaviour player)
    {
        var guns = player.Object.GetAllInChildren<Cannon>();
        if (guns.Count == 0) return false;
        var gun = guns[turn / 2 % guns.Count];
        if (!gun.IsReady || gun.CurrentTargetVector.HasValue) return false;
        var wound = Wounds[turn / 2 % Wounds.Length];
        var goal = Transform.Position + wound;
        var (ball, muzzle) = CannonTemplates.FireBlank(gun, goal);
        BlankShot.Throw(ball, muzzle, goal, Arc, Flight, () => TakeHit(wound));
        return true;
    }

    private void TakeHit(Vector3 wound)
    {
        SeaEffects.Explosion.Create(Transform.Position + wound, Quaternion.Identity);
        foreach (var pirate in Crew) Fright.Show(pirate, 1);
        if (Scenes.FindAll<Spirits>().Find(static one => one.Raft.IsPlayerRaft) is { } own && own != null) own.Rejoice();
        if (++hits % HitsToSink == 0) backAt = Clock.Time + AwaySeconds;
    }
}
