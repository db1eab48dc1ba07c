/*
 * Creates the hopper, his rules, both end screens and the effects, and wires them together in the
 * constructor. The parts refer to each other, so the order counts: the body and the screens come
 * first, then the rules that need them, then everything that needs the rules. Two messages look up
 * later parts through lambdas and may be asked for only when the constructor is done. Roots then
 * holds what the scene has to add.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who hops, the rules that he hops by, and the two screens that can end it.</summary>
internal sealed class HopperParts
{
    private const float BetweenHops = 1.9f;

    private static readonly ParticleStyle Puffs = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Size = .14f, SizeSpread = .6f, Growth = 1.5f, Speed = 1.7f, Spread = 180, Gravity = -.2f,
        Drag = .9f, Life = .35f, Radius = .4f, Spin = 60, Colours = [new(0xFF, 0xFF, 0xFF, 190), new(0xFF, 0xF4, 0xE4, 190)],
    };

    /// <summary>
    /// Takes over whatever isn't named here, so a new mesh, drag or colour for the puffs changes
    /// the dust as well.
    /// </summary>
    private static readonly ParticleStyle Dust = Puffs with { Size = .13f, Speed = 2.2f, Spread = 86, Radius = .2f, Life = .32f };

    /// <param name="length">Of the way.</param>
    public HopperParts(HopLevel level, List<SceneObject> coins, float length)
    {
        var body = HopperFigure.Build(out var pose);
        // Null only until the rules exist. The lambda of the winner's screen captures the variable
        // and not its value, so it finds the object that is assigned further down.
        Treat treat = null!;
        SomerHopFailUI fail = new()
        {
            Message = () =>
            {
                // Sinking goes before all other advice. The hint about the second tap is for
                // levels with more than one jump, and only if the mark doesn't say that he hasn't
                // waited.
                string advice = Rules!.HasStayedTooLong ? "! Leap on before it sinks!"
                    : level.Jumps > 1 && !Mark!.HasNotWaited ? "! In the air: tap on green!" : "! Wait for green!";
                // Halfway along, at 12.4 of 24.8, this reads 50%. The upper limit keeps a lost
                // game from claiming 100%, and the lower one keeps a fall behind the start from
                // going negative.
                return $"{Math.Clamp(body.Transform.Position.X / length, 0, .99f):0%}{advice}";
            },
        };
        SomerHopLevelCompleteUI complete = new() { Message = () => treat.Words };
        string cry = level.Place.IsHot ? "Ouch, hot!" : "Splash!";
        SceneObject lost = EndScreens.Lost(new() { Again = fail.Retry, Leave = fail.ReturnToSelection }, cry),
            won = EndScreens.Won(new() { Next = complete.NextLevel, Leave = complete.ReturnToSelection });
        // Each part has to sit on its own screen, because others reach the screen through the
        // part: HopperFeel tells a win by whether the object of the complete part is active.
        foreach (var (screen, part) in ((SceneObject, Component)[])[(lost, fail), (won, complete)])
        {
            screen.Add(part);
            screen.Require<EndScreen>().Calm = BetweenHops;
        }

        var duck = Rescue.Build();
        lost.About(duck);

        var puffs = new Particles { Style = Puffs };
        // This one instance is handed to all that follow, so they agree on jumps and on the end of
        // the game.
        Rules = new()
        {
            _player = body.Transform, _rb = body.Require<Body>(), _lavaLevel = level.Place.IsHot, _jumpParticle = puffs, _failUI = fail,
            _levelCompleteUI = complete,
            _jumpMaxCount = level.Jumps, _landOffset = HopperFigure.LandOffset,
        };
        // Two sources, because pitch belongs to the source: the higher second jump must not bend
        // the note of a landing.
        var (sounds, notes, jolt) = (new SoundSource(), new SoundSource(), new ImpulseSource { Strength = new(0, -.10f, 0), Seconds = .25f });
        treat = new() { Rules = Rules, Coins = coins, Notes = notes };
        body.Add(treat);
        var (dust, drops) = (new Particles { Style = Dust }, new Particles { Style = SplashOf(level.Place) });
        var strokes = Embers.Spin.Airy();
        // Hidden until HopperFeel fades the strokes in with the first leap.
        strokes.Opacity = 0;
        body.Add(new PlayerCollider { somerHopPlayer = Rules });
        body.Add(new Riding { Rules = Rules });
        body.Add(new HopperFeel
        {
            Rules = Rules, Pose = pose, Sounds = sounds, Notes = notes, Tune = level.Tune, Jolt = jolt, Dust = dust, Drops = drops, Strokes = strokes,
            IsHot = level.Place.IsHot,
        });
        // The same mesh three times, since each needs a renderer of its own for its colour, pass
        // and place.
        MeshRenderer ring = HopMeshes.Mark.Airy(), alarm = HopMeshes.Mark.Airy();
        MeshRenderer edge = HopMeshes.Mark.Airy(Palette.Ink);
        alarm.Pass = DrawPass.Signal;        // the floor may lie behind what he stands on
        Mark = new() { Rules = Rules, Ring = ring, Brim = edge, Alarm = alarm };
        // Dust, drops and strokes are roots and not children of the body, or they would turn over
        // with him. HopperFeel moves them to where he is.
        Roots =
        [
            body, new SceneObject("Rules") { Rules, sounds, jolt, new SceneObject("Notes") { notes } }, new SceneObject("Puffs") { puffs },
            new SceneObject("Dust") { dust },
            new SceneObject("Drops") { drops }, new SceneObject("Strokes", Vector3.Zero, new(0, HopScene.Heading, 0)) { strokes },
            new SceneObject("Mark")
            {
                ring, Mark, new SceneObject("Alarm") { alarm },
                // or green is lost on green
                new SceneObject("Edge", new Vector3(0, -.025f, 0), scale: 1.14f) { edge },
            },
            duck, new SceneObject("Rescuer") { new Rescue { Rules = Rules, Duck = duck, Fallen = pose.Feet.Object } }, treat.Cone, lost, won,
        ];
    }

    public SomerHopPlayer Rules { get; }

    public LandingMark Mark { get; }

    public IReadOnlyList<SceneObject> Roots { get; }

    private static ParticleStyle SplashOf(Surroundings place) => new()
    {
        Mesh = Play.PlainBall, Size = .17f, SizeSpread = .6f, Speed = 5.4f, Spread = 42, Gravity = 12, Life = .9f, Radius = .4f, Spin = 0,
        Glow = place.IsHot ? 1 : .4f,
        Colours = place.Drops,
    };
}
