namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who hops, the rules that he hops by, and the two screens that can end it.</summary>
internal sealed class HopperParts
{
    private static readonly ParticleStyle Puffs = new()
    {
        Mesh = Diner.Puff, Size = .20f, SizeSpread = .6f, Speed = 1.7f, Spread = 180, Gravity = .6f, Drag = .8f, Life = .5f, Radius = .4f, Spin = 0,
        Colours = [Palette.White],
    };

    private static readonly ParticleStyle Dust = Puffs with { Size = .17f, Speed = 2.2f, Spread = 86, Gravity = .4f, Radius = .2f, Life = .45f };

    /// <param name="praise">What is said about the coins at the end.</param>
    /// <param name="length">Of the way.</param>
    public HopperParts(HopLevel level, Func<string> praise, float length)
    {
        var body = HopperFigure.Build(out var pose);
        string advice = level.Jumps > 1 ? "\nTap while the ring is white!" : "";
        SomerHopFailUI fail = new() { Message = () => $"{Math.Clamp(body.Transform.Position.X / length, 0, .99f):0%} of the way{advice}" };
        SomerHopLevelCompleteUI complete = new() { Message = praise };
        string cry = level.Place.IsHot ? "Ouch, hot!" : "Splash!";
        SceneObject lost = EndScreens.Lost(new() { Again = fail.Retry, Leave = fail.ReturnToSelection }, cry),
            won = EndScreens.Won(new() { Next = complete.NextLevel, Leave = complete.ReturnToSelection });
        foreach (var (screen, part) in ((SceneObject, Component)[])[(lost, fail), (won, complete)])
        {
            screen.Add(part);
            screen.Add(new Breath());
        }

        won.About(body);        // of who has fallen, only his legs are left to be seen

        var puffs = new Particles { Style = Puffs };
        Rules = new()
        {
            _player = body.Transform, _rb = body.Require<Body>(), _lavaLevel = level.Place.IsHot, _jumpParticle = puffs, _failUI = fail,
            _levelCompleteUI = complete,
            _jumpMaxCount = level.Jumps, _landOffset = HopperFigure.LandOffset,
        };
        var (sounds, notes, jolt) = (new SoundSource(), new SoundSource(), new ImpulseSource { Strength = new(0, -.10f, 0), Seconds = .25f });
        var (dust, drops) = (new Particles { Style = Dust }, new Particles { Style = SplashOf(level.Place) });
        var strokes = Embers.Spin.Airy();
        strokes.Opacity = 0;
        body.Add(new PlayerCollider { somerHopPlayer = Rules });
        body.Add(new Riding { Rules = Rules });
        body.Add(new HopperFeel
        {
            Rules = Rules, Pose = pose, Sounds = sounds, Notes = notes, Tune = level.Tune, Jolt = jolt, Dust = dust, Drops = drops, Strokes = strokes,
            IsHot = level.Place.IsHot,
        });
        MeshRenderer mark = HopMeshes.Mark.Airy(), alarm = HopMeshes.Mark.Airy();
        Roots =
        [
            body, new SceneObject("Rules") { Rules, sounds, jolt, new SceneObject("Notes") { notes } }, new SceneObject("Puffs") { puffs },
            new SceneObject("Dust") { dust },
            new SceneObject("Drops") { drops }, new SceneObject("Strokes", Vector3.Zero, new(0, HopScene.Heading, 0)) { strokes },
            new SceneObject("Mark")
            {
                mark, new LandingMark { Rules = Rules, Ring = mark, Alarm = alarm }, new SceneObject("Alarm") { alarm },
                // or white is lost on white
                new SceneObject("Edge", new Vector3(0, -.025f, 0), scale: 1.14f) { HopMeshes.Mark.Airy(Palette.Ink) },
            },
            lost, won,
        ];
    }

    public SomerHopPlayer Rules { get; }

    public IReadOnlyList<SceneObject> Roots { get; }

    private static ParticleStyle SplashOf(Surroundings place) => new()
    {
        Mesh = Play.PlainBall, Size = .17f, SizeSpread = .6f, Speed = 5.4f, Spread = 42, Gravity = 12, Life = .9f, Radius = .4f, Spin = 0,
        Glow = place.IsHot ? 1 : .4f,
        Colours = place.Drops,
    };
}
