/*
 * Builds the large moving toys of the rooms as scene trees whose clips start at once. The mesh
 * recipes at the top give some toys their shapes, others draw meshes defined elsewhere, and the
 * public methods wrap them in named objects. Toy puts a ClipPlayer on a root and hangs the parts
 * below it, while Titan makes its own root and lets the figure carry the player. Clips address
 * parts by name, or by a path such as "Tilt/Doughnut", so a name changed in a tree must change in
 * its clip too.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>One toy larger than life in each room tells from afar what is played there. It moves by itself, for as long as the room is lit.</summary>
public static class RoomToys
{
    private static readonly MeshRecipe
        Rings = new("Hub Toy Rings", 9500, static () =>
        {
            // Eight slices make 45 degrees each, but six are built, which leaves a gap of 90. A
            // wedge ends one degree early, so a thin slit parts it from the next. Every ring is
            // turned 64 degrees further than the one below, so the gaps wind down the tower.
            const int slices = 8;
            const float inner = .2f, outer = .84f, turn = 360f / slices;
            var tower = new Shape(Kit.Cylinder(.15f, RingStep * RoomMeshes.Hues.Length + .3f, .05f, 18).Paint(Palette.White).Gloss(.4f));
            for (int ring = 0; ring < RoomMeshes.Hues.Length; ring++)
                for (int i = 0; i < slices - 2; i++)        // each has a gap that leads down
                    tower.Add(Kit.Wedge(inner, outer, .13f, i * turn, (i + 1) * turn - 1, .035f, 1.2f).TurnY(ring * 64 + 18)
                        .At(0, .12f + ring * RingStep, 0)
                        .Paint(i % 2 == 0 ? RoomMeshes.Hues[ring] : Rgba.Lerp(RoomMeshes.Hues[ring], Palette.White, .35f)).Gloss(.45f));
            return tower;
        }),
        Sugar = new("Hub Toy Doughnut", 4200, static () =>
        {
            var ring = new Shape(Kit.Torus(.62f, .3f, 32, 4).TurnX(90).Paint(static (_, n) => n.Z < -.1f ? Palette.Pink : 0xF0B878).Gloss(.4f));
            for (int i = 0; i < 14; i++)        // sprinkles, on the side that is seen
            {
                // The remainder of i by 3 puts the sprinkles at .62, .69 and .76 from the middle
                // in turn, so they don't form one neat circle. Their depth of -.29 is on the side
                // that the paint above makes pink.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14 + .2f);
                float reach = .62f + i % 3 * .07f;
                ring.Add(Kit.Capsule(.035f, .16f, 6).TurnZ(i * 50).At(cos * reach, sin * reach, -.29f)
                    .Paint(RoomMeshes.Hues[i % RoomMeshes.Hues.Length]));
            }

            return ring;
        }),
        StuckAxe = new("Hub Toy Axe", 400, static () =>      // its edge in the wood, the handle up to the side
        {
            // Swapping the two parts of head and negating one gives a vector at a right angle to
            // it: about (.87, -.49) and (-.49, -.87). With their cross product they form three
            // unit axes, so Onto turns the axe without skewing it. The shift by -AxeGrip brings
            // the grip to the origin of the mesh, and Axe() puts it back.
            Vector3 head = Vector3.Normalize(new(.9f, -.5f, 0)), edge = new(head.Y, -head.X, 0);
            return DollHouse.Part(Tools.Axe).Scale(1.5f).Onto(-head * .76f - edge * .36f, Vector3.Cross(head, edge), head, edge).At(-AxeGrip);
        }),
        LargeCube = new("Hub Toy Cube", 700, static () => RoomMeshes.Cube(.8f, RoomMeshes.Hues[4])),
            SmallCube = new("Hub Toy Small Cube", 700, static () => RoomMeshes.Cube(.42f, RoomMeshes.Hues[3]));

    /// <summary>
    /// The point that the axe swings about. Static fields are set in the order of the text, so this
    /// one is still zero while the recipes above are constructed; their functions must not run
    /// before it is set.
    /// </summary>
    private static readonly Vector3 AxeGrip = new(-.75f, .6f, 0);

    /// <summary>
    /// RingStep spaces the rings and also sets the height of the column and of the ball.
    /// BounceSeconds is both the length of the clip and the divisor in Bounce, so one loop is one
    /// whole jump.
    /// </summary>
    private const float RingStep = .36f, BounceSeconds = .75f;

    /// <summary>
    /// The clip squashes, lifts and turns "Burger", while the fixed scale of 2.1 stays on "Look"
    /// inside it. The loop ends at 90 degrees and starts again at 0, which goes unseen as long as
    /// the burger looks alike after a quarter turn.
    /// </summary>
    public static SceneObject Burger() => Toy(new(-1.05f, .96f, 1.05f),
        new Clip("Sizzle", 1.5f, loops: true)
            .Scale(
                "Burger",
                [
                    (0, Vector3.One), (.1f, new(1.12f, .8f, 1.12f)), (.3f, new(.94f, 1.1f, .94f)), (.5f, Vector3.One), (.6f, new(1.08f, .88f, 1.08f)),
                    (.75f, Vector3.One), (1, Vector3.One)
                ])
            .Move("Burger", [(0, default), (.1f, default), (.3f, new(0, .3f, 0)), (.5f, default), (1, default)])
            .Turn("Burger", [(0, default), (.1f, default), (.5f, new(0, 90, 0)), (1, new(0, 90, 0))]),
        new SceneObject("Burger") { new SceneObject("Look", scale: 2.1f) { Kitchen.PlainBurger.Drawn() } });

    /// <summary>
    /// The swing rises to 58 degrees between .3 and .66 of the clip and falls back by .74, about a
    /// tenth of a second; the 6 degrees after it are the recoil.
    /// </summary>
    public static SceneObject Axe() => Toy(new(-.25f, .46f, -.1f),
        new Clip("Chop", 1.4f, loops: true)
            .Turn(
                "Axe", [(0, default), (.3f, default), (.66f, new(0, 0, 58)), (.74f, default), (.79f, new(0, 0, 6)), (.84f, default), (1, default)],
                Ease.InOutQuad),
        new SceneObject("Axe", AxeGrip) { StuckAxe.Drawn() });

    /// <summary>
    /// The ball hangs beside "Rings", so it doesn't turn with them. Its distance of .52 is midway
    /// between the inner .2 and the outer .84 of a ring. The 4 is a fixed ring index, giving a
    /// height of .12 + 1.44 + .13 = 1.69, and doesn't follow the number of hues. "Shape" sits .2
    /// above "Look", so a squash presses the ball down towards its foot and not towards its middle.
    /// </summary>
    public static SceneObject Tower() => Toy(new(-.1f, .14f, .25f),
        new Clip("Turn", 12, loops: true).Turn("Rings", [(0, default), (.5f, new(0, 180, 0)), (1, new(0, 360, 0))], Ease.Linear),
        new SceneObject("Rings") { Rings.Drawn() },
        new SceneObject("Ball", new Vector3(0, .12f + RingStep * 4 + .13f, -.52f))
        {
            new ClipPlayer(new Clip("Bounce", BounceSeconds, loops: true).Pose(["Look"], Bounce)) { PlaysAtOnce = true },
            new SceneObject("Look") { new SceneObject("Shape", position: new(0, .2f, 0), scale: .4f) { Play.Ball.Drawn(0x7A4DF0) } },
        });

    public static SceneObject Titan()
    {
        var titan = Figure.Create(
            new(Palette.BlueLight, Palette.BlueDark, Palette.Blue, Palette.BlueDark)
            {
                Hat = Hats.Crown, HatColour = Palette.Red, Shoes = Palette.Ink,
            },
            "Titan");
        titan.Transform.LocalAngles = new(0, 180, 0);
        titan.Transform.LocalScale = new(1.15f);
        // At a speed of .6 the cheer takes about 1.7 times as long as it does on a figure at
        // normal speed.
        titan.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true, Speed = .6f });
        return new SceneObject("Toy", position: new(-.1f, .29f, .45f)) { titan };
    }

    /// <summary>
    /// The tilt of 22 degrees has an object of its own, so the roll runs about the tilted axis and
    /// the clip doesn't touch the tilt.
    /// </summary>
    public static SceneObject Doughnut() => Toy(new(-.2f, 1.0f, .6f),
        new Clip("Roll", 9, loops: true).Turn("Tilt/Doughnut", [(0, default), (.5f, new(0, 0, 180)), (1, new(0, 0, 360))], Ease.Linear),
        new SceneObject("Tilt", new Vector3(0, .06f, 0), new(22, 0, 0)) { new SceneObject("Doughnut") { Sugar.Drawn() } });

    /// <summary>
    /// The large cube lands at .45 and the small one leaves at .5, so they hop in turn. "Beside"
    /// holds the offset of the small cube, which lets its keys start and end at zero.
    /// </summary>
    public static SceneObject Cubes() => Toy(new(-.3f, .8f, .88f),
        new Clip("Stack", 2.4f, loops: true)
            .Move("Large", [(0, default), (.25f, new(0, .5f, 0)), (.45f, default), (1, default)])
            .Turn("Large", [(0, default), (.08f, default), (.4f, new(0, 90, 0)), (1, new(0, 90, 0))])
            .Move("Small", [(0, default), (.5f, default), (.7f, new(0, .4f, 0)), (.85f, default), (1, default)]),
        new SceneObject("Large") { LargeCube.Drawn() },
        new SceneObject("Beside", new Vector3(-.65f, 0, .02f)) { new SceneObject("Small") { SmallCube.Drawn() } });

    /// <summary>
    /// The boat rises twice in a loop, at .25 and .75, once for each swing from side to side. First
    /// and last keys are equal, so the loop has no jump.
    /// </summary>
    public static SceneObject Boat() => Toy(new(-.2f, .04f, .5f),
        new Clip("Sway", 2.8f, loops: true).Turn("Boat", [(0, new(0, 0, -7)), (.5f, new(5, 8, 7)), (1, new(0, 0, -7))])
            .Move("Boat", [(0, default), (.25f, new(0, .07f, 0)), (.5f, default), (.75f, new(0, .07f, 0)), (1, default)]),
        new SceneObject("Boat") { new SceneObject("Look", default, new(0, 70, 0), .85f) { Harbour.Boat.Drawn(Palette.Red) } });

    /// <summary>
    /// "Round" turns about its own middle with the duck .5 away from it, which makes the duck swim
    /// in a circle.
    /// </summary>
    public static SceneObject Duck() => Toy(new(-.2f, .06f, -.2f),
        new Clip("Drift", 7, loops: true).Turn("Round", [(0, default), (.5f, new(0, -180, 0)), (1, new(0, -360, 0))], Ease.Linear),
        new SceneObject("Round") { new SceneObject("Duck", new Vector3(.5f, 0, 0), new(0, 0, 0), .75f) { Nursery.Duck.Drawn() } });

    /// <summary>Turns over the machine that takes it.</summary>
    public static SceneObject Coin() => Toy(new(-.1f, 1.6f, .95f),
        new Clip("Spin", 2.4f, loops: true).Turn("Coin", [(0, default), (.5f, new(0, 180, 0)), (1, new(0, 360, 0))], Ease.Linear)
            .Move("Coin", [(0, default), (.5f, new(0, .16f, 0)), (1, default)]),
        new SceneObject("Coin") { new SceneObject("Look", scale: 1.5f) { Treasure.Coin.Drawn() } });

    /// <summary>Up and down as things fall, flat for a moment where it lands.</summary>
    private static void Bounce(ReadOnlySpan<Transform> parts, float seconds)
    {
        const float high = .62f, squash = .28f;
        // Share runs from 0 to 1 in each jump, and rise is a parabola that is 0 at both ends and 1
        // halfway. Flat is above zero just while rise is below .2. At 0 seconds the scale is
        // (1.14, .72, 1.14) on the ground; at .375 seconds the height is .62 and the scale is 1.
        float share = seconds / BounceSeconds % 1, rise = 4 * share * (1 - share), flat = squash * MathF.Max(0, 1 - rise * 5);
        parts[0].LocalPosition = new(0, rise * high, 0);
        parts[0].LocalScale = new(1 + flat / 2, 1 - flat, 1 + flat / 2);
    }

    /// <summary>
    /// The place is relative to whatever the caller adds the toy to. The player sits on the root,
    /// so the names in its clip are looked up from there.
    /// </summary>
    private static SceneObject Toy(Vector3 place, Clip life, params ReadOnlySpan<SceneObject> parts)
    {
        var toy = new SceneObject("Toy", position: place) { new ClipPlayer(life) { PlaysAtOnce = true } };
        foreach (var part in parts) toy.Add(part);
        return toy;
    }
}
