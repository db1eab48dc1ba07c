/*
 * Assembles the ball from its behaviour, a tiny trigger collider, its look and its particle
 * effects, whose styles are shared static values. Build makes the parts first and then wires them:
 * BallBehaviour gets the collider, the trail and the boost and victory effects, while BallFeel
 * gets the emitters for crumbs, dust, splinters, stars and smoke. Drops, puddles and shards are
 * handed over as factories, and each call of one builds a fresh object. The engine must already
 * hold a camera whose object carries a DivingCamera, since Build looks it up.
 */
namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The ball, and everything that flies when it lands, breaks, burns or bursts. Its foot is its place.</summary>
public static class DelveBall
{
    /// <summary>
    /// The probe is less than a tenth as wide as the drawn ball, 0.04 against 0.46, so contact is
    /// felt at the foot and not at the sides.
    /// </summary>
    private const float ProbeRadius = 0.04f, BoostNeeded = 0.5f, BoostLost = 1, BoostSeconds = 1.65f;

    /// <summary>
    /// Leads from the foot to the centre of the drawn ball. BehindHim is computed from it and must
    /// stay below it, as static fields are set in the order of the text.
    /// </summary>
    private static readonly Vector3 Middle = new(0, DelveMeshes.BallRadius, 0);

    /// <summary>From there crumbs fly past the friend, and not before his face.</summary>
    private static readonly Vector3 BehindHim = Middle + new Vector3(0, 0, 1.5f);

    private static readonly ParticleStyle Crumbs = new()
    {
        Mesh = FruitSlices.Drop, Size = 0.15f, SizeSpread = 0.8f, Speed = 9, SpeedSpread = 0.5f, Spread = 85, Gravity = 16, Life = 0.9f,
        Radius = 1.5f,
    };

    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Play.PlainBall, Size = 0.22f, Speed = 3.4f, Spread = 88, Gravity = -1, Drag = 0.97f, Life = 0.4f, Radius = 0.3f, Growth = 1.5f,
        Glow = 0.5f, Colours = [Palette.White],
    };

    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Play.PlainBall, Size = 0.2f, SizeSpread = 0.5f, Speed = 5.4f, Spread = 66, Gravity = 12, Life = 0.75f, Radius = 0.4f,
        Colours = [Palette.VioletDeep, Palette.Violet],
    };

    private static readonly ParticleStyle Shards = new()
    {
        Mesh = Play.PlainBall, Size = 0.26f, SizeSpread = 0.7f, Speed = 8.5f, Spread = 110, Gravity = 14, Life = 1.1f, Radius = 0.3f,
        Colours = [Palette.VioletDeep, Palette.Violet, Palette.VioletLight, Palette.White],
    };

    private static readonly ParticleStyle Splinters = new()
    {
        Mesh = Play.Cube, Size = 0.14f, SizeSpread = 0.6f, Speed = 9, Spread = 80, Gravity = 10, Life = 0.4f, Radius = 0.5f, Glow = 1,
        Colours = [Palette.Harm, Palette.White, Palette.YellowLight],
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Size = 0.5f, Speed = 6, Spread = 75, Gravity = 9, Life = 0.8f, Radius = 0.4f, Glow = 0.4f,
    };

    /// <summary>
    /// Has a Rate because Flames emits it continuously instead of in one burst. The burst at the
    /// start of a boost borrows its colours.
    /// </summary>
    private static readonly ParticleStyle Fire = new()
    {
        Mesh = Play.PlainBall, Size = 0.42f, SizeSpread = 0.5f, Speed = 2.6f, Spread = 70, Gravity = -9, Life = 0.45f, Radius = 0.5f, Rate = 110,
        Glow = 1, Growth = 0.3f, Colours = [Palette.Orange, Palette.Red, Palette.Yellow, Palette.YellowLight],
    };

    private static readonly ParticleStyle Smoke = new()
    {
        Mesh = Play.PlainBall, Size = 0.3f, SizeSpread = 0.6f, Speed = 4.2f, Spread = 90, Gravity = -1, Drag = 0.9f, Life = 0.5f, Radius = 0.8f,
        Growth = 1.7f, Colours = [0xC9C3E6, 0xE6E2F6, 0xA59CD0],
    };

    /// <summary>
    /// The base of Rain and of the burst that starts a boost, so a change here reaches both
    /// wherever they do not override it. Must stay above Rain, which copies it while the static
    /// fields are being set.
    /// </summary>
    private static readonly ParticleStyle Confetti = new()
    {
        Mesh = Play.Cube, Size = 0.2f, Speed = 11, SpeedSpread = 0.5f, Spread = 50, Gravity = 9, Drag = 0.7f, Life = 2.4f, Radius = 0.6f, Spin = 700,
        Glow = 0.2f, Colours = [Palette.Pink, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.Violet, Palette.Red, Palette.White],
    };

    /// <summary>Falls behind them as long as they celebrate.</summary>
    private static readonly ParticleStyle Rain = Confetti with
    {
        Speed = .6f, Gravity = 2.2f, Radius = 2, Rate = 26, Life = 2.6f, Spread = 180,
    };

    public static BallBehaviour Build(PileDelveEngine engine, Animator friend, Transform cameraParent)
    {
        var trail = new Trail { Width = 0.62f, Time = 0.22f, Colour = Palette.VioletLight.Fade(0.75f), EndColour = Palette.Pink, Gap = 0.5f };
        var rend = DelveMeshes.DelveBall.Drawn(Palette.VioletDeep);
        rend.OutlineColour = Palette.YellowLight;
        var crumbs = new Particles { Style = Crumbs };
        var dust = new Particles { Style = Dust };
        var splinters = new Particles { Style = Splinters };
        var stars = new Particles { Style = Stars };
        var smoke = new Particles { Style = Smoke };
        var jolt = new ImpulseSource { Strength = new(0, -0.09f, 0), Seconds = 0.28f };
        // Raising the centre by the radius puts the lowest point of the sphere at the origin of
        // the object, which is the foot of the ball.
        var collider = new SphereCollider { Radius = ProbeRadius, Centre = new(0, ProbeRadius, 0), IsTrigger = true };
        SceneObject start = Burst("Boost Start", Confetti with { Speed = 7, Colours = Fire.Colours, Life = 0.7f }, 40), flames = Flames(),
            active = Glow();
        var victory = Burst("Victory", Confetti, 140);
        // As a child of the victory effect the rain falls only while that is active. Its height
        // counts from Middle, so it starts 4.6 + 0.46 = 5.06 above the foot.
        victory.Add(new SceneObject("Rain", new Vector3(0, 4.6f, 4.2f)) { new Particles { Style = Rain, IsEmitting = true } });
        victory.Add(new VictoryPose { Friend = friend.Transform, Engine = engine });
        // Companion takes an active victory effect for a win, so it has to be off when the ball is
        // built.
        victory.SetActive(false);

        // Made ahead of the scene object because BallBehaviour wants it at construction; the
        // object below must then be given this same transform.
        var transform = new Transform();
        var ball = new BallBehaviour
        {
            _ball = transform, _ballCollider = collider, _boostRequirement = BoostNeeded, _boostDecreaseRate = BoostLost, _boostTime = BoostSeconds,
            _engine = engine, _bounceEffectTemplate = new(static () => Burst("Drops", Drops, 26, passing: true)), _contactEffectTemplate = new(Puddle),
            _deathEffectTemplate = new(static () => Burst("Shards", Shards, 60, passing: true)), _basicTrail = trail,
            _boostStartEffect = start, _boostEffect = flames, _boostActiveEffect = active, _victoryEffect = victory,
            _characterAnimator = friend, _segmentLayer = Layers.Mask(RingSets.SegmentLayer), _cameraParent = cameraParent,
        };
        // The result can be dropped because the behaviour leads back to it: DelveScene reaches
        // this object through ball.Object.
        _ = new SceneObject("Ball", transform, layer: RingSets.BallLayer)
        {
            ball, collider,
            new SceneObject("Look", Middle)
            {
                rend, jolt, new BallColour { Ball = ball, Engine = engine, Rend = rend },
                new BallFeel
                {
                    Ball = ball, Engine = engine, CrumbsOfRings = crumbs, DustOfLandings = dust, SplintersOfImpacts = splinters,
                    StarsOfRescues = stars, SmokeOfFires = smoke, Jolt = jolt, View = engine._camera.Object.Require<DivingCamera>(),
                },
            },
            new SceneObject("Trail", Middle) { trail },
            new SceneObject("Crumbs", BehindHim) { crumbs },
            new SceneObject("Dust") { dust },
            new SceneObject("Splinters") { splinters },
            new SceneObject("Stars", Middle) { stars },
            new SceneObject("Smoke", BehindHim) { smoke },
            start, flames, active, victory,
        };
        return ball;
    }

    /// <summary>
    /// Fading shrinks the outer object while the random size sits on the child, so the two scales
    /// multiply and do not overwrite each other. After 2.5 seconds of waiting and the default 0.5
    /// of shrinking, a puddle is gone at about 3. The paint is lifted by 0.015 so that it does not
    /// flicker against the surface below.
    /// </summary>
    private static SceneObject Puddle() => new("Puddle")
    {
        new PuddleBehaviour(), new Fading { After = 2.5f },
        new SceneObject("Paint", position: new(0, 0.015f, 0), angles: new(0, Dice.Range(0, 360f), 0), scale: Dice.Range(0.75f, 1))
        {
            Play.Splat.Drawn(Palette.VioletDeep),
        },
    };

    /// <param name="passing">Ends with its last particle.</param>
    private static SceneObject Burst(string name, ParticleStyle style, int count, bool passing = false) =>
        new(name, Middle) { new Particles { Style = style, Burst = count, IsPassing = passing } };

    /// <summary>
    /// Joins steady fire with a trail wider than the everyday one, 1.1 against 0.62.
    /// </summary>
    private static SceneObject Flames() => new("Flames", Middle)
    {
        new Particles { Style = Fire, IsEmitting = true },
        new Trail { Width = 1.1f, Time = 0.3f, Colour = Palette.Orange, EndColour = Palette.Red, Gap = 0.35f },
    };

    /// <summary>Stands behind the ball as the camera sees it, so that it surrounds the ball instead of covering it.</summary>
    private static SceneObject Glow() => new("Glow", Middle + new Vector3(0, -0.45f, 0.9f), scale: 1.5f)
    {
        new MeshRenderer { Mesh = DelveMeshes.Halo, Pass = DrawPass.Soft, Colour = Palette.Yellow, Opacity = 0.55f },
    };
}
