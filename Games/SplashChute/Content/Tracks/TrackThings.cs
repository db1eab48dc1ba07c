/*
 * Builds the rows of boosts, jump pads and urchins that TrackBuilder sets along a chute. The three
 * public methods all go through Row, which stands a frame on the spline at the given distance,
 * fills the two outer lanes and adds a SlideObject that knows both slots. TrackBuilder then
 * requires that SlideObject on the row's root to give it its track, so it has to stay there. The
 * meshes of mats and ramps come from Each, one for each lane, bent to the chute's wall beforehand.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What lies in a chute, in rows.</summary>
internal static class TrackThings
{
    /// <summary>
    /// Lanes 0, 1 and 2 lie at -3, 0 and 3 units across; Row fills only 0 and 2.
    /// </summary>
    private const int Lanes = 3;
    private const float Lane = 3, Seen = 18, Flat = .8f;

    /// <summary>The chute without bends, to lay things on.</summary>
    private static readonly Chute Level = new(new(new(0, 0, -12), new(0, 0, 0), new(0, 0, 12)));

    private static readonly MeshRecipe[]
        Boosts = Each("Chute Boost", static () => BoostMat()), Pads = Each("Chute Pad", static () => PadRamp());

    private static readonly ParticleStyle Bits = new()
    {
        Mesh = Play.PlainBall, Size = .34f, SizeSpread = .6f, Speed = 11, SpeedSpread = .5f, Spread = 75, Gravity = 18, Life = .7f, Radius = .7f,
        Growth = .4f, Glow = .4f,
        Colours = [Palette.Harm, Palette.HarmLight, Palette.HarmDark, Palette.White, 0x9DEEF8],
    };

    public static SceneObject BoostRow(Chute chute, float distance, bool isRight) =>
        Row("Boost", chute, distance, Mat, keepsOne: true, fromRight: isRight);

    public static SceneObject PadRow(Chute chute, float distance, bool isRight) =>
        Row("Pad", chute, distance, Pad, keepsOne: true, fromRight: isRight);

    /// <summary>An urchin in the middle, in the fastest water, and one beside it: the gap is on the other side.</summary>
    public static SceneObject UrchinRow(Chute chute, float distance, bool isGapRight)
    {
        // The side of the gap goes in as the first slot, with keepsOne false, so the SlideObject
        // is told to remove an object and that others avoid what is left.
        var row = Row("Urchins", chute, distance, static _ => Urchin(), keepsOne: false, isGapRight);
        // Hangs on the row itself and in no slot, so it is not among the things the SlideObject
        // chooses from.
        row.Add(Urchin());
        // Reaches from 20.5 to 15.5 units before the urchins, so it is entered ahead of them.
        row.Add(new BoxCollider { IsTrigger = true, Size = new(11, 5, 5), Centre = new(0, 2, -Seen) });
        return row;
    }

    private static SceneObject Mat(int lane) => new("Boost")
    {
        Boosts[lane].Airy(), new SlideSpeedBoost(), new BoxCollider { IsTrigger = true, Size = new(2.6f, Flat, 5), Centre = new(0, Flat / 2, 0) },
        Sign("Bolt", 2.6f),
    };

    private static SceneObject Pad(int lane) => new("Pad")
    {
        Pads[lane].Airy(), new SlideJumpPad(), new BoxCollider { IsTrigger = true, Size = new(2.7f, Flat, 3.4f), Centre = new(0, Flat / 2, .2f) },
        Sign("Up", 3.4f),
    };

    /// <summary>What it is good for; gone before anybody slides behind it.</summary>
    private static SceneObject Sign(string icon, float height)
    {
        var sign = WorldPanel.With("Sign", new Image { Sprite = icon, Shadow = .3f }, new(210, 210), new(0, height, 0));
        // Full size from 44 units away, half at 37, nothing at 30 and nearer.
        sign.Add(new FromAfar { Gone = 30, Whole = 44 });
        return sign;
    }

    private static SceneObject Urchin()
    {
        // Made first because it is used twice: as a child of the urchin and as what the obstacle
        // holds. It starts inactive.
        var bits = new SceneObject("Bits", position: new(0, .9f, 0), active: false) { new Particles { Style = Bits, Burst = 26, IsPassing = true } };
        return new("Urchin")
        {
            new SceneObject("Look", scale: 1.5f)
            {
                WaterPark.Urchin.Drawn(), new SceneObject("Foam", scale: .62f) { WaterPark.Foam.Airy() }, new Wobbling(),
            },
            new SlideObstacle { DeathPaticles = bits }, bits,
            new BoxCollider { IsTrigger = true, Size = new(1.9f, 2.2f, 1.9f), Centre = new(0, 1, 0) },
        };
    }

    /// <summary>Two things, left and right, of which the first one stays or goes. Nothing good lies in the middle: one has to steer for it.</summary>
    private static SceneObject Row(string name, Chute chute, float distance, Func<int, SceneObject> build, bool keepsOne, bool fromRight)
    {
        // The spline is asked by share of its length, not by units: 85 units down a chute of 850
        // is .1. SlidePositionPercent below gets the same share, from 0 to 1.
        var frame = chute.Way.At(distance / chute.Length);
        var projector = new SplineProjector { Spline = chute.Way };
        var row = new SceneObject(name) { projector };
        (row.Transform.LocalPosition, row.Transform.LocalRotation) = (frame.Position, frame.Rotation);
        int first = fromRight ? Lanes - 1 : 0;
        var slots = new SlideObjectSlot[2];
        for (int i = 0; i < slots.Length; i++)
        {
            // The second slot takes the opposite outer lane: from the right the lanes are 2 and 0,
            // so aside is 3 and then -3.
            int lane = i == 0 ? first : Lanes - 1 - first;
            float aside = (lane - 1) * Lane;
            var thing = build(lane);
            slots[i] = new SlideObjectSlot { SlotObject = thing };
            // The profile is the same on both sides, so it takes the bare distance, but the lean
            // keeps its sign to tip each thing towards its own wall.
            row.Add(new SceneObject(
                "Slot", new Vector3(aside, Chute.Profile.At(MathF.Abs(aside)), 0), new(0, 0, aside * Chute.LeanPerUnit)) { slots[i], thing });
        }

        row.Add(new SlideObject
        {
            _splineProjector = projector, ObjectSlots = slots, SlidePositionPercent = distance / chute.Length,
            _useOneRandomObject = keepsOne, _removeOneRandomObject = !keepsOne, _npcAvoidsObjects = !keepsOne,
        });
        return row;
    }

    /// <summary>A shape for each lane, bent to the wall of the chute there and seen from its slot.</summary>
    private static MeshRecipe[] Each(string name, Func<Shape> build)
    {
        var lanes = new MeshRecipe[Lanes];
        for (int lane = 0; lane < Lanes; lane++)
        {
            // Declared inside the loop, so each recipe's function captures its own value, whenever
            // it runs.
            float aside = (lane - 1) * Lane;
            lanes[lane] = new(name, 2600, () =>
            {
                Matrix4x4.Invert(Level.At(12, aside).Matrix, out var toSlot);
                // Laid halfway down the level chute, which bends it, then taken back by the
                // inverse of that place. Without this the slot, which adds the same offset and
                // lean, would apply them twice.
                return Level.Lay(build(), 12, aside).Apply(toSlot);
            });
        }

        return lanes;
    }

    /// <summary>Arrows on a bright mat.</summary>
    private static Shape BoostMat()
    {
        var mat = new Shape(
            Kit.Box(2.6f, .12f, 5.4f, .05f, 1, .7f).At(0, .02f, 0).Paint(Palette.White),
            Kit.Box(2.3f, .12f, 5.1f, .05f, 1, .7f).At(0, .06f, 0).Paint(Palette.VioletDark, Palette.VioletDeep).Glow(.25f));
        for (int i = 0; i < 3; i++)
            mat.Add(Chevron(1.6f).At(0, .2f, -1.6f + i * 1.6f).Paint(Rgba.Lerp(Palette.VioletLight, Palette.White, i / 2f)).Glow(.7f));
        return mat;
    }

    /// <summary>A springy ramp.</summary>
    private static Shape PadRamp() => new(
        Ramp(2.8f, 3.9f, 1.35f).Paint(Palette.White), Ramp(2.4f, 3.6f, 1.35f).At(0, .1f, 0).Paint(Palette.Leaf, Palette.LeafLight).Glow(.2f),
        Chevron(1.7f).Deform(static p => p with { Y = p.Y + Rise(p.Z, 3.6f, 1.35f) * 2 + .22f }).Paint(Palette.White).Glow(.6f));

    private static Shape Chevron(float wide)
    {
        float half = wide / 2;
        return Kit.Plate([new(-half, -.75f), new(0, .1f), new(half, -.75f), new(half, -.15f), new(0, .7f), new(-half, -.15f)], .04f).TurnX(90);
    }

    /// <summary>
    /// Thickens the box towards its far end: with a height of 1.35 the factor on Y grows from .3 to
    /// 7.05.
    /// </summary>
    private static Shape Ramp(float wide, float deep, float high) =>
        Kit.Box(wide, .2f, deep, .08f, 1, .7f).Deform(p => p with { Y = p.Y * (.3f + Rise(p.Z, deep, high) * 5) });

    /// <summary>
    /// Climbs with the square of the way along, so it starts flat: halfway up a height of 1.35 it
    /// is about .34. Beyond either end it stays at 0 or at the full height.
    /// </summary>
    private static float Rise(float z, float deep, float high)
    {
        float share = Math.Clamp(z / deep + .5f, 0, 1);
        return high * share * share;
    }
}
