/*
 * Holds the templates for what drifts about and can be taken aboard, for cannon balls, and for the
 * short bursts of bits and sound that go with them. Each template's function builds a tree of
 * scene objects and hands its components references to one another. Touch, Foam, Dial and Person
 * make the pieces that several templates or long ones need. In wood, kegs and people the rules and
 * the foam hold the same collider, so switching it off also takes the foam away.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>All that floats about: wood, powder kegs, people and cannons. The water is y = 0.</summary>
public static class Flotsam
{
    private const float Reach = .42f, CannonRise = -Cannon.FLOATING_HEIGHT, BallRadius = .18f, BallSize = 1.45f, Raised = 24, DialSize = 42;

    /// <summary>So much higher than its middle driftwood floats: else only a sliver would look out of the foam.</summary>
    private const float Draught = .05f;

    private static readonly ParticleStyle Chips = new()
    {
        Mesh = Rafting.Splinter, Size = .3f, Speed = 2.2f, Spread = 70, Gravity = 8, Life = .5f, Radius = .3f, Spin = 500, Pass = DrawPass.Solid,
        Colours = [Palette.WoodLight, Palette.Wood],
    };

    /// <summary>A thread over a gun that is ready.</summary>
    private static readonly ParticleStyle FuseSmoke = SeaEffects.MuzzleSmoke with
    {
        Size = .07f, Speed = .8f, Spread = 10, Radius = .02f, Life = .5f, Growth = 2, Rate = 9,
    };

    /// <summary>A keg as high as 1, and wide enough for a gun.</summary>
    private static readonly Vector3 StandSize = new(3, 1 / .3f, 3);

    private static readonly ParticleStyle Sparks = new()
    {
        Mesh = Play.PlainBall, Size = .10f, Speed = 2.6f, Spread = 80, Gravity = 3, Drag = .6f, Life = .55f, Radius = .2f, Spin = 0, Glow = .8f,
        Colours = [Palette.YellowLight, Palette.White],
    };

    public static readonly Template Taken = new(static () => Burst("Taken", Sparks, 6, SoundBook.PickUp, .6f));

    public static readonly Template WoodLands = new(static () => Burst("Wood Lands", Chips, 4, SoundBook.Hammer, .5f));

    public static readonly Template Landing = new(static () => Burst("Landing", Sparks, 8, SoundBook.Land, .7f));

    private static readonly Template Thrown = new(static () => Burst("Thrown", Chips, 5, SoundBook.Villager, .9f));

    /// <summary>
    /// Leaping sets the scale of the rotator in each frame, so any other size has to go on another
    /// object: at a height of 1 the log is half as big, from 1.3 upwards it stays at .35. The foam
    /// is long and narrow and therefore gets the rotator to lie along; it takes over the angles
    /// only while it grows or shrinks.
    /// </summary>
    public static readonly Template<RaftPart> Part = new(static () =>
    {
        var collider = Touch();
        SceneObject rotator = new("Rotator") { Rafting.Driftwood.Drawn(), new Leaping() }, model = new("Model") { rotator };
        return new("Part", layer: SeaLayers.Afloat)
        {
            new RaftPart { Model = model.Transform, ModelRotator = rotator.Transform, Collider = collider, _pickupEffect = Taken }, collider,
            new SceneObject("Floating", new Vector3(0, Draught, 0)) { new Afloat(), model }, Foam(collider, new(.49f, 1, .18f), rotator.Transform),
        };
    });

    public static readonly Template<Resource> Keg = new(static () =>
    {
        // Resource, Rocking and the foam share this collider. Once it is disabled, the foam
        // shrinks away at 7 a second, in about .14 s.
        var collider = Touch();
        var model = new SceneObject("Model", new Vector3(0, -.06f, 0), scale: 1.5f) { RaftMeshes.Keg.Drawn() };
        return new("Keg", layer: SeaLayers.Afloat)
        {
            new Resource { Model = model.Transform, Collider = collider, _pickupEffect = Taken }, collider,
            new SceneObject("Floating") { new Rocking { Collider = collider }, model },
            Foam(collider, new(.30f, 1, .30f)),
        };
    });

    /// <summary>
    /// Of the three kinds only this one cries for help and begins with its collider on.
    /// </summary>
    public static readonly Template<RaftCharacter> Swimmer = Person(isInitial: false, isCaptain: false);

    public static readonly Template<RaftCharacter> Sailor = Person(isInitial: true, isCaptain: false);

    /// <summary>
    /// Differs from a sailor only in the flag for Crews.IsLedBy, which counts while the crew of the
    /// player's raft is still empty; after that the first in the crew leads.
    /// </summary>
    public static readonly Template<RaftCharacter> Captain = Person(isInitial: true, isCaptain: true);

    /// <summary>
    /// The ball is enlarged on its child "Look", so the sphere that hits keeps its radius of .18
    /// and is smaller than what one sees.
    /// </summary>
    private static readonly Template<Projectile> Ball = new(static () => new("Cannon Ball", layer: SeaLayers.Shots)
    {
        new SceneObject("Look", scale: BallSize) { Gunnery.CannonBall.Drawn() },
        new Trail { Width = .4f, Time = .45f, Gap = .3f, Colour = new(255, 190, 60, 230), EndColour = Palette.White },
        new SphereCollider { Radius = BallRadius, IsTrigger = true, Meets = SeaLayers.OnlyRafts },
        new Projectile { _explosionEffect = SeaEffects.Explosion, _splashEffect = SeaEffects.Splash },
        SeaEffects.Heard(SoundBook.Cannon, .55f),
    });

    public static readonly Template<Cannon> Gun = new(static () =>
    {
        var pickup = Touch();
        // Takes back the height at which a gun floats: with the cannon at y = FLOATING_HEIGHT the
        // sphere's centre lies at y = 0.
        pickup.Centre = new(0, CannonRise, 0);
        var smoke = new Particles { Style = SeaEffects.MuzzleSmoke with { Size = .3f, Speed = 3.8f, Life = 1 } };
        var carriage = Gunnery.Carriage.Drawn();
        // The barrel is turned by -24 degrees and the muzzle by 90 - 24 = 66, so the z axis of the
        // one and the y axis of the other both point 24 degrees upwards. The shoot point hangs
        // under the model and not under the lift: it meets the muzzle when the lift stands at
        // -SeatHeight, where the stand is too.
        SceneObject shoot = new("Shoot Point", new Vector3(0, Gunnery.Axle + .28f - Rafting.SeatHeight, Gunnery.Muzzle * .92f)),
            land = new("Landing", new Vector3(0, -.4f, 2.3f)),
            pontoon = new("Pontoon", new Vector3(0, -.26f, 0), scale: .9f) { Rafting.Deck.Drawn(Palette.Wood), Waves.Wash.Airy() },
            barrel = new("Barrel", new Vector3(0, Gunnery.Axle, 0), new(-Raised, 0, 0)) { Gunnery.Barrel.Drawn() },
            muzzle = new("Muzzle", new Vector3(0, Gunnery.Axle + .28f, Gunnery.Muzzle * .92f), new(90 - Raised, 0, 0)) { smoke },
            stand = new("Stand", new Vector3(0, -Rafting.SeatHeight, 0), scale: 0)
            {
                new SceneObject("Keg") { RaftMeshes.Keg.Drawn(Palette.Wood) },
            },
            touchHole = new("Touch Hole", new Vector3(0, .22f, -.12f), scale: 0) { RaftMeshes.Ember.Airy() },
            bore = new("Bore", new Vector3(0, 0, Gunnery.Muzzle - .08f), scale: 0) { RaftMeshes.Ember.Airy() },
            lift = new("Lift") { pontoon, carriage, barrel, muzzle },
            model = new("Model") { stand, lift, shoot }, meter = new("Charge");
        // The uneven size is on the keg, so the stand above it can go from 0 to 1 as a whole.
        stand.Children[0].Transform.LocalScale = StandSize;
        var fuse = new Particles { Style = FuseSmoke };
        // Beside the touch hole and not inside it: that begins at scale 0, which its children
        // would inherit.
        barrel.Add(new SceneObject("Fuse", touchHole.Transform.LocalPosition) { fuse });
        barrel.Add(touchHole);
        barrel.Add(bore);
        var (dial, filling) = Dial();
        // The meter is an empty object. Cannon holds its transform as _chargeMeter, and ChargeRing
        // gets the same one together with the ring to fill.
        dial.Add(meter);
        var cannon = new Cannon
        {
            _pickupCollider = pickup, _projectileTemplate = Ball, _shootPoint = shoot.Transform, _chargeMeterParent = dial,
            _chargeMeter = meter.Transform, _model = model.Transform,
            _landpoint = land.Transform, _fireParticles = smoke,
        };
        // Added late, since the cannon needs the dial and the ring needs the cannon.
        dial.Add(new ChargeRing { Cannon = cannon, Meter = meter.Transform, Filling = filling, Barrel = barrel.Transform });
        return new("Cannon", layer: SeaLayers.Afloat)
        {
            cannon, pickup, model, land, dial,
            new CannonLook
            {
                Cannon = cannon, Lift = lift.Transform, Barrel = barrel.Transform, Pontoon = pontoon.Transform, Carriage = carriage, Muzzle = muzzle,
                Stand = stand.Transform, Embers = [touchHole.Transform, bore.Transform], FuseSmoke = fuse,
            },
        };
    });

    /// <summary>Bits that fly about for a moment, and a sound.</summary>
    public static SceneObject Burst(string name, ParticleStyle bits, int count, SoundClip sound, float volume) => new(name)
    {
        new Particles { Style = bits, Burst = count, IsPassing = true }, SeaEffects.Heard(sound, volume),
    };

    /// <summary>
    /// A new one at each call, because every object switches its own on and off.
    /// </summary>
    private static SphereCollider Touch() => new() { Radius = Reach, IsTrigger = true, Meets = SeaLayers.OnlyRafts };

    private static SceneObject Foam(Collider collider, Vector3 size, Transform? along = null)
    {
        // The size is on the inner object, since Foaming overwrites the scale of its own: 0 at
        // first, then up to 1 in x and z.
        var look = new SceneObject("Look") { Waves.Ripple.Airy() };
        look.Transform.LocalScale = size;
        return new("Foam") { new Foaming { Collider = collider, Along = along }, look };
    }

    /// <summary>
    /// Only the two flags are caught here. All else is made inside the function, so no two people
    /// share a collider, an animator or a coat.
    /// </summary>
    private static Template<RaftCharacter> Person(bool isInitial, bool isCaptain) => new(() =>
    {
        var figure = Sailors.Figure(out var paddle);
        var ring = new SceneObject("Ring", new Vector3(0, -.05f, 0)) { Waves.LifeRing.Drawn() };
        var (animator, coat, collider) = (new Animator(Sailors.Moves), new Coat(), Touch());
        var load = new SceneObject("Ball", new Vector3(0, .12f, 0), scale: 0) { Gunnery.CannonBall.Drawn() };
        // The figure must have a part named "Load", or this fails. The ball there begins at size
        // 0, and Duty shows it while the animator is in "Loading".
        figure.FindDeep("Load")!.Add(load);
        figure.Add(animator);
        figure.Add(coat);
        var land = new SceneObject("Landing", new Vector3(0, -.4f, -2.4f));
        Label call = new("Help!", Theme.Floating(46, Theme.Stop));
        // Null for those who begin aboard, and passed on as _helpBubble all the same: whoever uses
        // that has to allow for null.
        var help = isInitial ? null : WorldPanel.WithText("Help", call, new(0, 1.45f, 0));
        var character = new RaftCharacter
        {
            _animator = animator, _collider = collider, _initialCharacter = isInitial, _landpoint = land.Transform, _splashEffect = SeaEffects.Splash,
            _pickupEffect = Taken, _deattachEffect = Thrown, _outline = coat, _playerMaterial = Crews.Player, _enemyMaterial = Crews.Adrift,
            _helpBubble = help,
        };
        // IsCaptain is a function because the answer changes: when the first of the crew is gone,
        // the next one leads.
        var person = new SceneObject("Person", layer: SeaLayers.Afloat)
        {
            character, collider, land, new Stature { Person = character, Figure = figure.Transform },
            new Sailor
            {
                IsCaptain = () => Crews.IsLedBy(character, isCaptain), Animator = animator, Figure = figure, Ring = ring.Transform,
                Paddle = paddle.Transform,
            },
            new Duty { Person = character, Animator = animator, Ball = load.Transform },
            new SceneObject("Floating") { new Rocking { Collider = collider }, figure, ring }, Foam(collider, new(.66f, 1, .62f)),
        };
        if (help != null)
        {
            help.Require<WorldPanel>().Nearness = 2;        // no log before him hides his cry
            person.Add(help);
        }

        // Manning hands these people to their raft directly, so they need no touch; without it
        // they have no foam either.
        if (isInitial) collider.Enabled = false;
        return person;
    });

    /// <summary>How soon it fires.</summary>
    private static (SceneObject Dial, Image Filling) Dial()
    {
        var filling = new Image { Fill = ImageFill.Radial, RingWidth = 12, FillAmount = 0 };
        // 42 + 10 = 52, which leaves 5 around the filling; as that is moved by 2, it is 3 on one
        // side and 7 on the other.
        const float well = DialSize + 10;
        var card = new SceneObject("Well", RectTransform.At(Anchor.Centre, 0, 0, well, well)) { Looks.Card(well / 2, 3) };
        card.Add(new SceneObject("Filling", RectTransform.At(Anchor.Centre, 0, 2, DialSize, DialSize)) { filling });
        // Begins inactive; the cannon holds it as _chargeMeterParent.
        return (new("Dial", scale: .66f, active: false) { new WorldPanel { Nearness = 1 }, card }, filling);
    }
}
