namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who stands on the roofs, and what he shoots.</summary>
public static class Archers
{
    private const float Size = .84f, Loosed = .5f;

    /// <summary>Arrows of rivals are slow enough for those who look out; the player's own archers hit who carries his bricks away.</summary>
    private const float SecondsPerUnit = .28f, OwnSecondsPerUnit = .13f;

    /// <summary>Seen from above, a hat says whose they are.</summary>
    private static readonly Gear Uniform = Gear.Archer with { Head = FortParts.WoollyHat };

    /// <summary>The bow is drawn, the eyes wander.</summary>
    private static readonly Clip Ready = new Clip("Ready", 2.4f, loops: true)
        .Turn("Arm.L", [(0, new(-92, 0, 0)), (.5f, new(-96, 0, 0)), (1, new(-92, 0, 0))])
            .Turn("Arm.R", [(0, new(-66, 0, -34)), (1, new(-66, 0, -34))])
        .Turn("Hips", [(0, new(0, -7, 0)), (.5f, new(0, 7, 0)), (1, new(0, -7, 0))]).Turn("Leg.L", [(0, new(-12, 0, 0))])
            .Turn("Leg.R", [(0, new(12, 0, 0))]);

    private static readonly Clip Loose = new Clip("Loose", .62f)
        .Turn("Arm.L", [(0, new(-94, 0, 0)), (Loosed, new(-98, 0, 0)), (.6f, new(-84, 0, 0)), (1, new(-92, 0, 0))])
        .Turn("Arm.R", [(0, new(-66, 0, -34)), (Loosed, new(-84, 0, -52)), (.58f, new(-40, 0, 30)), (1, new(-66, 0, -34))])
        .Turn("Hips", [(0, Vector3.Zero), (Loosed, new(-10, 0, 0)), (.6f, new(8, 0, 0)), (1, Vector3.Zero)]);

    private static readonly StateTable Moves = new StateTable().Add("Idle", Ready).Add("Loose", Loose, next: "Idle")
        .AddTriggered("Cheer", FigureClips.Cheer).GoFromAny("Loose", When.Trigger("shoot")).Go("Loose", "Loose", When.Trigger("shoot"));

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Play.Cube, Size = .13f, Speed = 4.5f, Spread = 80, Gravity = 9, Life = .8f, Radius = .3f, Glow = .5f,
    };

    private static readonly Template Gone = new(static () => new("Gone", new Vector3(0, .5f, 0))
    {
        new Particles { Style = Stars, Burst = 20, IsPassing = true }, SeaEffects.Heard(SoundBook.Kick, .9f),
    });

    public static readonly Template<RampartRaiseProjectile> Arrow = new(static () =>
    {
        MeshRenderer look = FortParts.Arrow.Airy(Palette.White);
        var trail = new Trail { Width = .34f, Time = .6f, Gap = .3f };
        var arrow = new RampartRaiseProjectile();
        return new("Arrow")
        {
            arrow, new SphereCollider { IsTrigger = true, Radius = .1f, Meets = Layers.Mask(Layers.Player) },
            new SceneObject("Look", scale: 1.6f) { look, trail }, new Fletching { Look = look, Trail = trail }, new Strike(),
            SeaEffects.Heard(SoundBook.Shoot, .28f),
        };
    });

    private static readonly Template<RampartRaiseArcher> Own = new(static () => Build(OwnSecondsPerUnit)),
        Others = new(static () => Build(SecondsPerUnit));

    /// <summary>For a fort that begins on this side.</summary>
    public static Template<RampartRaiseArcher> Of(int side) => side == Sides.Player ? Own : Others;

    private static SceneObject Build(float secondsPerUnit)
    {
        var figure = PlainFigure.Create(Outfit.Guest(Dice.Next(12)) with { HairColour = Palette.WoodDark }, Uniform, "Figure");
        var animator = new Animator(Moves);
        figure.Transform.LocalScale = new(Size);
        figure.Add(animator);
        var bow = new SceneObject("Bow", new Vector3(0, .62f, .35f));
        var archer = new RampartRaiseArcher
        {
            _animator = animator, _shootPoint = bow.Transform, _projectileTemplate = Arrow, _characterTargetFlySpeed = secondsPerUnit,
            _deathEffect = Gone,
        };
        return new("Archer")
        {
            archer, new Coat(), figure, bow, new ClimbsOut { Figure = figure.Transform }, new GlancesBack { IsActor = true, HoldsHeadUp = .5f },
            new ContactShade { Radius = .34f },
        };
    }
}

/// <summary>Shows whose arrow it is, by its feathers and by the light that it leaves in the air.</summary>
public sealed class Fletching : Component
{
    /// <summary>By the number of a side: golden light for the player's, or one would lose it before the sea.</summary>
    private static readonly Rgba[] Light = [new(0xFF, 0xE6, 0x7A, 235), new(0xFF, 0xA0, 0x80, 150), new(0xD8, 0x9A, 0xFF, 150)];

    public required MeshRenderer Look { get; init; }
    public required Trail Trail { get; init; }

    protected override void OnStarted()
    {
        int side = Object.Require<RampartRaiseProjectile>().Side;
        (Look.Colour, Trail.Colour) = (Sides.Colours[side], Light[side]);
    }
}

/// <summary>Climbs out onto his roof, and the roof feels it.</summary>
public sealed class ClimbsOut : Component
{
    private const float Depth = 1.1f, Seconds = .4f;

    public required Transform Figure { get; init; }

    protected override void OnEnabled()
    {
        var size = Figure.LocalScale;
        Figure.LocalPosition = new(0, -Depth, 0);
        Figure.TweenLocalMove(Vector3.Zero, Seconds).Ease(Ease.OutBack)
            .OnComplete(() => Figure.TweenPunchScale(size * new Vector3(.25f, -.3f, .25f), .35f, 3, .6f));
    }
}
