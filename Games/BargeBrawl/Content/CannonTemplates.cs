/*
 * Builds the cannon and its ball as templates. The cannon's builder makes the moving parts first,
 * then gives the same instances both to the Cannon component and to the object tree, so what the
 * component turns, fires from or scales is what is seen. The charge travels through the meter's
 * vertical scale, which ChargeDial reads to fill and show the ring.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Cannons and what comes out of them.</summary>
internal static class CannonTemplates
{
    /// <summary>
    /// Raised is in degrees and is negated where the barrel is made. The player's range reaches one
    /// unit farther than the enemy's.
    /// </summary>
    private const float PlayerRange = 6, EnemyRange = 5, Raised = 26, BallRadius = .18f, DialSize = 36, DialRing = 6;

    /// <summary>So that it hides nobody on the planks around it.</summary>
    private const float Size = .8f;

    /// <summary>Seconds.</summary>
    private const float PlayerCharge = 2.2f;

    /// <summary>
    /// Height is twice the radius, .36, which leaves the capsule no straight part: it is a sphere.
    /// </summary>
    private static readonly Template<Projectile> Ball = new(static () => new("Cannon Ball", layer: SeaLayers.Shots)
    {
        BallLook(),
        new CapsuleCollider { Radius = BallRadius, Height = BallRadius * 2, IsTrigger = true, Meets = SeaLayers.OnlyRafts },
        new Projectile { _explosionEffect = SeaEffects.Explosion, _splashEffect = SeaEffects.Splash },
        new MuzzleFire(), SeaEffects.Heard(SoundBook.Cannon, .55f),
    });

    public static readonly Template<Cannon> Cannon = new(static () =>
    {
        var smoke = new Particles { Style = SeaEffects.MuzzleSmoke with { Size = .3f, Life = .5f }, Burst = 6 };
        // A child of the barrel, so the spawn point and the smoke follow both its raising and the
        // turning of the carriage.
        var muzzle = new SceneObject("Muzzle", new Vector3(0, 0, Gunnery.Muzzle), new(90, 0, 0)) { smoke };
        var carriage = Gunnery.Carriage.Drawn();
        var turning = new SceneObject("Turning", scale: Size)
        {
            carriage, new ContactShade { Sides = new(1.1f, 1.3f) },
            new SceneObject("Barrel", new Vector3(0, Gunnery.Axle, 0), new(-Raised, 0, 0)) { Gunnery.Barrel.Drawn(), muzzle },
        };
        // The deck height is set outside the scaled node, so Size shrinks the cannon without
        // sinking it into the planks.
        var look = new SceneObject("Look", new Vector3(0, Rafting.DeckHeight, 0)) { turning };
        var meter = new SceneObject("Meter");
        // Draws nothing itself: its Y scale is the charge. At 0 it lies below ChargeDial's least
        // charge, so the dial stays shrunk away.
        meter.Transform.LocalScale = new(1, 0, 1);
        CapsuleCollider mine = Range(PlayerRange), theirs = Range(EnemyRange);
        var cannon = new Cannon
        {
            _rotatingContainer = turning.Transform, _cannonBall = Ball, _projectileSpawnPoint = muzzle.Transform, _muzzleBlastParticles = smoke,
            _chargeMeter = meter.Transform, _splashEffect = SeaEffects.Splash, _modelRotator = look.Transform, _playerTriggerCollider = mine,
            _enemyTriggerCollider = theirs, _playerChargeTimeSeconds = PlayerCharge,
        };
        return new("Cannon", layer: SeaLayers.Ranges)
        {
            cannon, mine, theirs, meter, new SceneObject("Floating") { new Afloat(), look }, Dial(cannon, meter.Transform, carriage),
            Parrot.For(cannon, turning.Transform),
        };
    });

    /// <summary>A ball with its trail. That begins inside it and soon gets thin, or it would look like a pane of glass behind it.</summary>
    private static SceneObject BallLook() => new("Look", scale: 1.4f)
    {
        Gunnery.CannonBall.Drawn(),
        new Trail { Width = .34f, Time = .28f, Gap = .12f, Colour = new(255, 255, 255, 200) },
    };

    /// <summary>
    /// The extra 1 is the capsule's straight part: at radius 6 it is 13 high and keeps its full
    /// width for half a unit above and below the middle. It starts disabled, so it detects nothing
    /// until it is enabled.
    /// </summary>
    private static CapsuleCollider Range(float radius) => new()
    {
        Radius = radius, Height = radius * 2 + 1, IsTrigger = true, Meets = SeaLayers.OnlyRafts, Enabled = false,
    };

    /// <summary>How soon it fires. Beside the wheels, where it hides nobody.</summary>
    private static SceneObject Dial(Cannon cannon, Transform meter, MeshRenderer carriage)
    {
        var filling = new Image { Fill = ImageFill.Radial, RingWidth = DialRing, FillAmount = 0 };
        const float rim = 3;
        // 42 across with a band of 12, around a filling of 36 with a band of 6: a rim of 3 shows
        // on both sides of the filling.
        var ring = new SceneObject("Ring", RectTransform.At(Anchor.Centre, 0, 0, DialSize + rim * 2, DialSize + rim * 2))
        {
            new Image { Fill = ImageFill.Radial, RingWidth = DialRing + rim * 2 },      // open in the middle: filled, it would look like a ball
            new SceneObject("Filling", RectTransform.Fill(rim, rim, rim, rim)) { filling },
        };
        return new("Dial", new Vector3(.36f, .34f, -.36f))
        {
            new WorldPanel(), new ChargeDial { Cannon = cannon, Meter = meter, Filling = filling, Carriage = carriage }, ring,
        };
    }
}
