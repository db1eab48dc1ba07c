/*
 * Builds the object trees of the player and of a rival, and ties their components together. The
 * player comes as one tree under his follower's object, a rival as three separate objects: his
 * way, his controller and his look. No state is kept between calls; the components share it
 * through lambdas over the locals, which read the controller, look or follower anew at each call.
 * So the objects of one rival belong in the scene together.
 */
namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Slide;

/// <summary>Who slides, on which leaf.</summary>
public static class Riders
{
    /// <summary>
    /// Yellow is the player's. The number wraps round: with six pairs, rival 6 gets violet again,
    /// as rival 0 does.
    /// </summary>
    private static readonly (Rgba Leaf, Rgba Veins)[] Leaves =
    [
        (Palette.Violet, Palette.VioletLight), (Palette.Orange, Palette.OrangeLight), (Palette.Pink, Palette.PinkLight),
        (Palette.Red, Palette.RedLight),
        (Palette.Mint, Palette.MintLight), (Palette.Blue, Palette.BlueLight),
    ];

    private const float SpeedSpread = 3;

    /// <summary>So many seconds after he has set out, or landed, the player lies on the water.</summary>
    private const float ComesIn = .5f;

    /// <summary>So high over the lake he leaves his leaf and goes in head first.</summary>
    private const float Plunge = 1.6f;

    /// <summary>The player, below whoever carries him down the flume.</summary>
    public static SceneObject Player(Transform waiting, VirtualCamera shot, out SlidePlayerController player)
    {
        SceneObject grip = new("Grip"), leaf = Leaf(Palette.Yellow, 0xFFF0A8), waves = Waves();
        Particles wake = new() { Style = LeafParts.Wake }, leaves = new() { Style = LeafParts.Leaves };
        SplineFollower follower = new();
        SplineProjector projector = new();
        // Lambdas and local functions can't capture an out parameter, so they hold on to this
        // local instead.
        var rider = player = new SlidePlayerController
        {
            dragTarget = grip.Transform, follower = follower, speed = 15, flySpeed = 12, fallSpeed = 4, flyRotateSpeed = 3,
            rotationMultiplier = Flume.Lean, flyCamera = shot, slideParticles = wake, flyParticles = leaves, splineProjector = projector,
            layerMask = Layers.Mask(Layers.Ground), startScreenPoint = waiting,
        };
        // Added only now, as each needs the other: the controller takes the grip's transform, the
        // grip the controller.
        grip.Add(new Grip { Rider = rider });
        SoundSource source = new();
        ImpulseSource jolt = new() { Strength = new(.03f, -.14f, 0), Seconds = .3f };
        // Inactive alone would also fit him who still waits for the start; a time above zero tells
        // the two apart.
        bool HasRaced() => !rider.active && rider.time > 0;
        // Measured in the world, not from his parent. Below this height IsDiving takes over once
        // he has raced, so the two never hold together.
        bool Leaps() => !rider.active && rider.Transform.Position.Y >= Plunge;
        // While active and not flying, a time of .3 holds him and .6 lets him go; inactive, he is
        // held until he has raced.
        bool IsHeld() => rider.active ? !rider.flying && rider.time <= ComesIn : !HasRaced();
        // The player starts as a direct child of the follower's object, because IsInAir here and
        // IsInFlume in RiderFeel compare his parent with it. ShortCut looks for LandingAim on its
        // own object, and RiderFeel for ShortCut, so these stay together.
        return new("Way")
        {
            follower, grip,
            new SceneObject("Player", layer: Layers.Player, tag: "Player")
            {
                rider, projector, new Body { IsKinematic = true, UsesGravity = false }, new SphereCollider { Radius = .5f, Centre = new(0, .6f, 0) },
                source, jolt, new RiderFeel { Rider = rider, Source = source, Jolt = jolt },
                new RidesBackwards { Rider = () => rider.cv, Leaps = Leaps },
                new SitsReady { Rider = () => rider.cv },
                new LandingAim { Rider = rider }, new ShortCut { Rider = rider },
                new SceneObject("Wake", new Vector3(0, .1f, -.9f), new(-68, 0, 0)) { wake },
                new SceneObject("Leaves", new Vector3(0, .4f, -.6f)) { leaves },
                new SceneObject("Seat") { new SoftTurn(), leaf, waves },
                new LeafFeel
                {
                    Rider = () => rider.cv, IsDiving = () => HasRaced() && rider.Transform.Position.Y < Plunge, Leaps = Leaps,
                    IsInAir = () => rider.flying || !ReferenceEquals(rider.Transform.Parent, follower.Transform),
                    IsHeld = IsHeld, Sunk = .14f, Leaf = leaf.Transform, Waves = waves.Transform,
                },
            },
        };
    }

    /// <summary>Somebody who waits for the signal, and all that belongs to him.</summary>
    /// <param name="place">Where he jumps into the flume.</param>
    /// <param name="stand">Where he waits until then.</param>
    /// <param name="isAfloat">On his leaf, held in the current, and not on his feet.</param>
    public static IEnumerable<SceneObject> Rival(int number, Vector3 place, Transform stand, bool isAfloat, float leastSpeed)
    {
        // A negative number could give a negative index and throw. As an iterator, this runs only
        // when enumerated, and each further enumeration would build another rival.
        var (colour, veins) = Leaves[number % Leaves.Length];
        SceneObject leaf = Leaf(colour, veins), waves = Waves(), slot = new("Figure") { new GlancesBack { IsActor = true } };
        SplineFollower follower = new();
        SplineProjector projector = new();
        var look = new CharacterVisuals { characterSlot = slot.Transform, pallette = Other(number) };
        var spray = look.particleSplashChute = new() { Style = LeafParts.Wake, IsEmitting = true };
        var rival = new SlideNPC
        {
            cv = look, follower = follower, splineProjector = projector, minSpeed = leastSpeed, maxSpeed = leastSpeed + SpeedSpread,
        };
        yield return new SceneObject("Way") { follower };
        yield return new SceneObject("Rival", place) { rival, projector };
        // Afloat he sits ready, with his spray active, and is held until the follower moves. On
        // his feet he gets Eager instead, with .9 ahead for number 0 and 2.3 for number 2, and
        // counts as in the air until then.
        yield return new SceneObject("Look", stand)
        {
            look, LeafParts.Equip(look), new RidesBackwards { Rider = () => look, Leaps = () => !follower.IsFollowing },
            isAfloat ? new SitsReady { Rider = () => look } : new Eager { Moves = () => look.animator, Ahead = number * .7f + .9f },
            new SceneObject("Spray", new Vector3(0, .1f, -.9f), new(-68, 0, 0), active: isAfloat) { spray },
            new SceneObject("Seat")
            {
                new OwnLane
                {
                    Follower = follower, Side = OwnLane.SideOf(number),
                    Sits = () => look.Object.Parent != null && look.animator != null && look.animator.StateOf() == "Slide",
                },
                slot, leaf, waves,
            },
            new LeafFeel
            {
                Rider = () => look, IsDiving = () => rival.HasArrived, IsInAir = () => !isAfloat && !follower.IsFollowing,
                IsHeld = () => isAfloat && !follower.IsFollowing, Leaf = leaf.Transform, Waves = waves.Transform,
            },
        };
    }

    /// <summary>A figure that the player can't be, under a hat of its own: one tells them apart.</summary>
    private static CharacterPallette Other(int number)
    {
        // The first characters, as many as there are player skins, are skipped. At least one must
        // remain, or the remainder below divides by zero.
        var all = CharacterSkins.All();
        var others = all.Characters[PlayerSkin.All.Count..];
        // Lists of one leave no choice. Character and hat wrap separately: with 3 and 4 of them,
        // number 3 gets character 0 under hat 3.
        return all with
        {
            Characters = [others[number % others.Length]], PropsPlain = [all.PropsPlain[number % all.PropsPlain.Length]], RightHandItems = [],
        };
    }

    private static SceneObject Leaf(Rgba colour, Rgba veins) => new("Leaf") { Autumn.LeafBoat.Drawn(colour, veins) };

    private static SceneObject Waves() => new("Waves") { BowWave.Sides.Airy() };
}
