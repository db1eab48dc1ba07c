/*
 * Builds a racer as a tree of scene objects and returns the Slider that runs it. Racer makes the
 * effects, wing and figure first, then the character, then the Slider, which refers to those same
 * instances. Parts that need the Slider come last, and a root holds it all. The figure hangs
 * beside the character in that tree, not inside it.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Puts racers together: who slides, on what, and under which wing.</summary>
internal static class RacerParts
{
    /// <summary>
    /// Figure and wing are both scaled by this. WingPlace divides by it because its parent is
    /// scaled already: 2.15 / 1.3 is about 1.65, which times 1.3 is 2.15 again.
    /// </summary>
    public const float Size = 1.3f;

    /// <summary>From where another racer is felt: wide at the sides, short ahead, so that one can come alongside.</summary>
    private static readonly Vector3 Reach = new(2.3f, 2.4f, .9f);

    private const float GliderHeight = 2.15f;

    /// <summary>A wing that is seen from near by is so much narrower, or it would not fit into the picture.</summary>
    public static readonly Vector3 OwnWing = new(.8f, 1, 1);

    /// <summary>Above somebody who hangs in it, in units of his size.</summary>
    public static readonly Vector3 WingPlace = new(0, GliderHeight / Size, 0);

    /// <summary>All begin beside the stream, by turns on its left and its right: it is fastest in the middle, and one has to steer there.</summary>
    private const float StartAside = 2.3f;

    /// <summary>
    /// Walls are left out because the character's own box meets them, and Limbs because the
    /// character itself is on that layer.
    /// </summary>
    private const int Felt = Layers.Everything & ~(1 << Layers.Walls) & ~(1 << Layers.Limbs);

    /// <summary>
    /// Colours ring and sail alike, with the racer's number as index: 0 to 7, and a higher one
    /// throws.
    /// </summary>
    private static readonly Rgba[] Rings = [Palette.Red, Palette.Blue, Palette.Mint, Palette.Pink, Palette.Violet, Palette.Orange, Palette.Leaf,
        Palette.Yellow];

    /// <summary>
    /// Both clips find their target by the name "Wing", which must match the child built in Racer.
    /// The wing swells to 1.495, then settles at 1.3; when it goes, it is switched off only at the
    /// end, once it has shrunk to 0.
    /// </summary>
    private static readonly Clip GliderAppear = new Clip("Glider Appear", .35f).Scale("Wing", [(0, 0), (.7f, Size * 1.15f), (1, Size)], Ease.OutQuad)
            .Switch("Wing", (0, true)),
        GliderDisappear = new Clip("Glider Disappear", .3f).Scale("Wing", [(0, Size), (1, 0)], Ease.InQuad).Switch("Wing", (0, true), (1, false));

    /// <summary>
    /// Built anew at each access, so it reads the player's outfit at that moment, while Others is
    /// made once.
    /// </summary>
    private static CharacterPallette Players => new() { Characters = [Skin("Me", Outfit.Player)] };

    /// <summary>Each is called like the picture of his face.</summary>
    private static readonly CharacterPallette Others = new()
    {
        Characters = [.. Enumerable.Range(1, Icons.RacerCount).Select(static number => Skin($"Racer{number}", Outfit.Guest(number)))],
    };

    /// <param name="number">0 is the player.</param>
    /// <param name="place">Where he waits for the start, beside the chute.</param>
    public static Slider Racer(int number, Vector3 place)
    {
        bool isPlayer = number == 0;
        var spray = new Particles { Style = RacerEffects.Spray };
        var air = new Particles { Style = RacerEffects.Air };
        var glider = new ClipPlayer(GliderAppear, GliderDisappear);
        // The player's narrowing lies on the seat, since the clips overwrite the scale of the wing
        // itself.
        var seat = new Transform { LocalPosition = new(0, GliderHeight, 0), LocalScale = isPlayer ? OwnWing : Vector3.One };
        var wing = new SceneObject("Glider", seat, active: false)
        {
            glider, new SceneObject("Wing", scale: Size)
            {
                Sail(Rings[number], isPlayer), WingTip(-1, isPlayer), WingTip(1, isPlayer),
            },
        };
        var visuals = Visuals(isPlayer ? Players : Others, out var figure);
        var ring = new SceneObject("Ring") { WaterPark.SwimRing.Drawn(Rings[number]), new SceneObject("Foam") { WaterPark.Foam.Airy() } };
        var waves = new SceneObject("Waves", scale: 0) { BowWave.Sides.Airy() };
        var wake = new Trail { Width = 1.7f, Time = .45f, Gap = 1, Colour = new(255, 255, 255, 110), EndColour = new(200, 248, 255, 20) };
        var drops = new Particles { Style = RacerEffects.Landing };
        var character = new SceneObject("Character", layer: Layers.Limbs)
        {
            new Body { IsKinematic = true, UsesGravity = false, Locked = Axes.Turn },
            new BoxCollider { Size = new(1, 1, 1), Centre = new(0, 1, 0), Meets = 1 << Layers.Walls },
            new SceneObject("Spray", new Vector3(0, .3f, -.7f), angles: new(-50, 0, 0)) { spray },
            new SceneObject("Air", new Vector3(0, 1, -1), angles: new(-90, 0, 0)) { air },
            wing, ring, waves, new SceneObject("Wake", position: new(0, .16f, 0)) { wake }, new SceneObject("Drops", position: new(0, .2f, 0)) { drops },
        };
        // Only the sign of place.X counts: -4 gives -2.3, and 0 the middle. The profile is read at
        // the positive distance, so left and right start equally high, while the lean follows the
        // sign.
        float aside = MathF.Sign(place.X) * StartAside;
        (character.Transform.LocalPosition, character.Transform.LocalAngles) =
            (new(aside, Chute.Profile.At(StartAside), 0), new(0, 0, aside * Chute.LeanPerUnit));
        var follower = new SplineFollower();
        var projector = new SplineProjector();
        // The jump delays are scattered over the numbers: 0 waits .02, 1 waits .17, 2 waits .32, 3
        // waits .07. As 3 and 8 share no divisor, numbers 0 to 7 get eight different delays, up to
        // .37.
        var slider = new Slider
        {
            _isPlayer = isPlayer, _character = character.Transform, _characterRigidbody = character.Require<Body>(), _cv = visuals,
            _splashEffect = RacerEffects.Splash, _bumpEffect = RacerEffects.Blow, _follower = follower, _splineProjector = projector,
            _jumpDelay = .02f + number * 3 % 8 * .05f, _rotationMultiplier = Chute.LeanPerUnit, _quarterPipe = Chute.Profile,
            _slideParticles = spray, _flyParticles = air, _glider = glider,
            _flySpeedMultiplierOverTime = new((0, 1.15f), (1, 1.55f), (3, 1.6f), (6, 1.5f)),
            _flyFallSpeedOverTime = new((0, -3), (.4f, 0), (1, 4), (2, 8), (3, 15), (4, 25), (5, 38)),
        };
        // The box that meets walls and the trigger that feels others report to the same Slider.
        // They are added only here because the Slider had to be given the character first.
        character.Add(new SliderCharacterCollider { _slider = slider });
        character.Add(new SceneObject("Touch", position: new(0, 1, 0))
        {
            new SliderCharacterCollider { _slider = slider }, new BoxCollider { IsTrigger = true, Size = Reach, Meets = Felt },
        });
        _ = new SceneObject(isPlayer ? "Me" : $"Racer {number}", place, new(0, place.X > 0 ? -90 : 90, 0))
        {
            slider, new RacerFeel
            {
                Racer = slider, Seat = visuals.characterSlot, Ring = ring.Transform, Waves = waves.Transform, Drops = drops, Wake = wake,
            },
            new SceneObject("Way") { follower, character }, new SceneObject("Projector") { projector }, figure,
        };
        // Has to follow the building of the root, which gives the Slider its Object. The animator
        // is fetched by a function, as it may not exist yet.
        slider.Object.Add(new Eager { Moves = () => visuals.animator, Ahead = number * .7f });
        figure.Add(new GlancesBack
        {
            Away = isPlayer ? 0 : 1.2f, LiesFlat = () => slider.IsFinishing || slider.IsFlying && !slider.HasCrashed,
        });
        return slider;
    }

    /// <summary>The player's would darken his face.</summary>
    private static MeshRenderer Sail(Rgba colour, bool isPlayer)
    {
        var sail = WaterPark.HangGlider.Drawn(colour);
        sail.CastsShadow = !isPlayer;
        return sail;
    }

    /// <summary>We fly right behind the player: his would be drawn across the picture.</summary>
    private static SceneObject WingTip(int side, bool isPlayer) => new("Tip", position: new(side * 2.3f, -.14f, -.2f))
    {
        new Trail { Width = .13f, Time = isPlayer ? .05f : .2f, Colour = new(255, 255, 255, 200) },
    };

    /// <summary>
    /// The slot serves twice, as characterSlot and as the Seat of RacerFeel; the caller has to hang
    /// the figure into the tree.
    /// </summary>
    private static CharacterVisuals Visuals(CharacterPallette palette, out SceneObject figure)
    {
        var slot = new SceneObject("Seat", scale: Size);
        var visuals = new CharacterVisuals { characterSlot = slot.Transform, pallette = palette };
        figure = new SceneObject("Figure") { visuals, slot, RacerEffects.Swimming(visuals) };
        return visuals;
    }

    private static CharacterPallette.Character Skin(string name, Outfit outfit) =>
        new(new Template(() => Figure.Create(outfit, name).Animated()), "Person");
}
