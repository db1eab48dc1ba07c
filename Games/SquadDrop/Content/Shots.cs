/*
 * Builds the templates of what fighters shoot and of the effects left where it strikes. Arrows are
 * static because no season changes them, while a balloon takes its colour and its burst from the
 * Season given to the constructor. It can burst in two ways with the same effect: through the
 * projectile's hit effect, or through Landing when the shot ends without having struck. Static
 * initialisers run in the order of the text, so Arrow and LobbedArrow read Struck, which stands
 * below them, only inside their lambdas.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What flies through the air: arrows with suckers, water balloons, snowballs.</summary>
internal sealed class Shots(Season season)
{
    /// <summary>How far a balloon splashes.</summary>
    private const float Splash = 1.35f;

    /// <summary>
    /// Names no colours, since BurstOf sets StartColour from the season: one style serves both
    /// water and snow.
    /// </summary>
    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Sandpit.Drop, Size = .2f, SizeSpread = .5f, Speed = 4.4f, Spread = 62, Gravity = 11, Life = .7f, Radius = .3f, Spin = 0, Glow = .3f,
    };

    /// <summary>Beads that stay behind a ball and tell which way it has come.</summary>
    private static readonly ParticleStyle Wake = new()
    {
        Mesh = Play.PlainBall, Size = .2f, SizeSpread = .2f, Speed = 0, Radius = .03f, Gravity = 0, Life = .4f, Rate = 24, Spin = 0, Glow = .5f,
        Colours = [Palette.White],
    };

    /// <summary>Flies straight on.</summary>
    public static Template<SquadDropProjectile> Arrow { get; } = ArrowOf(static () => new() { _hitEffect = Struck });

    /// <summary>The same from above, down to where somebody stood.</summary>
    public static Template<SquadDropProjectile> LobbedArrow { get; } =
        ArrowOf(static () => new() { _hitEffect = Struck, _flyInArc = true, _arcHeight = .5f });

    /// <summary>Flies in an arc to where somebody stood, and bursts over all who stand there now.</summary>
    public Template<SquadDropProjectile> Balloon { get; } = new(() =>
    {
        var shot = new SquadDropProjectile
        {
            _flyInArc = true, _arcHeight = 2.1f, _exlosionRadius = Splash, _explosionPhysicsForce = 14, _hitEffect = Burst(season),
        };
        // Only the child Skin whirls, so the root with the collider, the shade and the wake does
        // not spin along.
        return new("Balloon", layer: Field.Shots)
        {
            shot, Reach(.34f), new Landing { Shot = shot, Effect = Burst(season) }, new ContactShade { Radius = .34f, Floor = 0 },
            new SceneObject("Skin") { Sandpit.Balloon.Drawn(season.Shot), new Whirling { DegreesPerSecond = 420 } },
            new Particles { Style = Wake, IsEmitting = true },
        };
    });

    private static Template Struck { get; } = new(static () => new("Struck")
    {
        SeaEffects.Heard(SoundBook.Pop2, .25f), new Fading { After = .6f },
        new SceneObject("Star", scale: .2f) { Sandpit.Hit.Airy(), new Bursting { To = .55f, Seconds = .18f } },
    });

    /// <summary>
    /// Takes a function rather than a finished projectile, so that each run of the template puts a
    /// new one into its arrow.
    /// </summary>
    private static Template<SquadDropProjectile> ArrowOf(Func<SquadDropProjectile> shot) => new(() => new("Arrow", layer: Field.Shots)
    {
        shot(), Reach(.16f), new Trail { Width = .09f, Time = .12f, Gap = .4f },
        new SceneObject("Shaft", new Vector3(0, 0, .3f), scale: 1.15f) { Sandpit.Arrow.Airy() },
    });

    /// <summary>
    /// IsWinter compares references: only the Winter instance itself gets Snow, and even an equal
    /// copy of it would get Water.
    /// </summary>
    private static Template Burst(Season season) => season.IsWinter ? Snow : Water;

    private static Template Water { get; } = BurstOf(Season.Summer);

    private static Template Snow { get; } = BurstOf(Season.Winter);

    private static Template BurstOf(Season season) => new(() =>
    {
        // Held in a variable because the burst needs it twice: as a component of its own, and as
        // the one that Jolting refers to.
        var jolt = new ImpulseSource { Strength = new(0, -.07f, 0), Seconds = .2f };
        return new("Burst")
        {
            new Particles { Style = Drops, Burst = 13, StartColour = season.Spray },
            SeaEffects.Heard(season.IsWinter ? SoundBook.Vanish : SoundBook.Splash, .7f), jolt,
            new Jolting { Jolt = jolt }, new Fading { After = 2.4f }, new OnFloor(),
            new SceneObject("Crown", scale: .3f) { Sandpit.Splash.Airy(season.Spray), new Bursting { To = 1.05f, Seconds = .42f } },
            new SceneObject("Wet", new Vector3(0, .02f, 0), new(0, 40, 0), Splash) { Sandpit.Puddle.Airy(season.Wet) },
        };
    });

    private static SphereCollider Reach(float radius) => new() { IsTrigger = true, Radius = radius, Meets = Layers.Mask(Field.Fighters) };
}

/// <summary>Lets a balloon burst also where nobody stands any more.</summary>
internal sealed class Landing : Component
{
    private bool isOver;

    public required SquadDropProjectile Shot { get; init; }
    public required Template Effect { get; init; }

    protected override void OnLateUpdate()
    {
        // Acts once, in the first late update that finds the object marked. Without isOver,
        // further updates of a marked object would each lay another burst.
        if (isOver || !Object.IsMarked) return;
        isOver = true;
        if (!Shot.HasStruck) Effect.Create(Transform.Position, Quaternion.Identity);
    }
}

/// <summary>Water runs down to the ground at once.</summary>
internal sealed class OnFloor : Component
{
    /// <summary>
    /// Changes the height alone: a burst made at 1.3 comes down to .02, and its puddle, set .02
    /// above it, to .04.
    /// </summary>
    protected override void OnCreated() => Transform.Position = Transform.Position with { Y = .02f };
}
