/*
 * Builds the night backdrop that SummonView puts behind its egg and prize: a painted sky and hill,
 * with a tree and plants on it. Build hangs everything on one height, the horizon, given as a
 * distance above the middle of the screen. NightFace paints from it with y counted down, while the
 * models are placed from it with y counted up, so an offset moved from one to the other must
 * change its sign.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The foot of the tree as the ground of a screen: whoever is new here sees where he is at home from now on.</summary>
internal static class GardenAtNight
{
    private const float Size = 136, Level = -10, Steep = -34, Ajar = 104;

    /// <summary>
    /// Places count from the middle of the horizon with y upwards, so a negative y is lower on the
    /// hill. With a horizon of 40 the first bed comes to (-480, -250).
    /// </summary>
    private static readonly (MeshRecipe Mesh, Vector2 Place, float Size, float Heading)[] Plants =
    [
        (FrontGarden.FlowerBed, new(-480, -290), 200, 0), (FrontGarden.FlowerBed, new(490, -320), 210, 90),
        (FrontGarden.FlowerBed, new(-410, -660), 230, 200), (Art.Garden.Pumpkin, new(430, -640), 250, 40),
        (Nature.Mushroom, new(-210, -690), 280, 20), (Nature.Tuft, new(300, -560), 300, 40),
    ];

    /// <param name="horizon">Above the middle of the screen.</param>
    public static SceneObject Build(float horizon)
    {
        var ground = new SceneObject("Ground", RectTransform.Fill())
        {
            new NightFace { Horizon = horizon, CatchesTouches = true }, Stand(Tree(), new(0, horizon - 40), Size, Level),
        };
        foreach (var (mesh, place, size, heading) in Plants)
            ground.Add(Stand(new("Plant", angles: new(0, heading, 0)) { mesh.Drawn() }, place + new Vector2(0, horizon), size, Steep));
        return ground;
    }

    /// <summary>
    /// The rect is a mere point without width or height; size acts only as the scale of the
    /// ModelView. Tilt turns the view, a plant's heading turns the model inside it.
    /// </summary>
    private static SceneObject Stand(SceneObject model, Vector2 place, float size, float tilt)
    {
        var view = new ModelView { Scale = size, Angles = new(tilt, 0, 0) };
        var stand = new SceneObject(model.Name, RectTransform.At(Anchor.Centre, place.X, place.Y, 0, 0)) { view };
        view.Show(model);
        return stand;
    }

    private static SceneObject Tree()
    {
        var tree = new SceneObject("Tree")
        {
            HomeTree.Trunk.Drawn(),
            new SceneObject("Door", new Vector3(0, .02f, -1.95f))
            {
                HomeTree.Front.Drawn(), new SceneObject("Leaf", new Vector3(-.5f, 0, -.2f), new(0, Ajar, 0)) { HomeTree.DoorLeaf.Drawn() },
            },
        };
        // One side mirrors the other: for -1 the window stands at x -1.22 and turns by 34 degrees,
        // for 1 at 1.22 and by -34.
        foreach (int side in (int[])[-1, 1])
        {
            tree.Add(new SceneObject("Window", new Vector3(side * 1.22f, 1.45f, -1.28f), new(0, side * -34, 0), .86f) { HomeTree.Porthole.Drawn() });
            tree.Add(new SceneObject("Leaves", new Vector3(side * 2.9f, 5.9f, 0), scale: 1.7f) { HomeTree.Leafage.Drawn() });
            tree.Add(new SceneObject("Lantern", new Vector3(side * 2.1f, 4.7f, -.8f), scale: 1.3f) { HomeTree.Lantern.Drawn() });
        }

        return tree;
    }

    /// <summary>A hill below the moon and the stars, and the light that falls out of a door. Its middle is the horizon.</summary>
    private sealed class NightFace : Graphic
    {
        private const int Stars = 70;
        private const float Moon = 190, Twinkling = 1.7f;

        /// <summary>The hill is the top of so large a disc; so far below the horizon its shade begins.</summary>
        private const float Hill = 3400, Shade = 300, DoorlightEdge = 120;

        private static readonly Rgba SkyHigh = 0x2B2F8C, SkyLow = 0xB98AE0, Near = 0x63BE93, Front = 0x2C7F7C,
            Moonlight = new(255, 214, 230, 90), Lamplight = new(255, 206, 110, 170);

        /// <summary>From the middle of the horizon, with y down the screen.</summary>
        private static readonly Vector2 MoonAt = new(-330, -560), DoorAt = new(0, 120);

        /// <summary>What falls out of the door.</summary>
        private static readonly Vector2 Doorlight = new(520, 130);

        private static readonly (Vector2 Place, float Radius)[] Craters = [(new(-70, 40), 46), (new(50, -70), 34)];

        private static readonly (float X, float Y, float Size)[] Sky = Scatter();

        public required float Horizon { get; init; }

        protected override void Draw(ShapeBatch batch, in Box box)
        {
            // A Box is given by its middle, and y grows downwards, so Horizon is subtracted. In a
            // box from 0 to 1920 with a Horizon of 40, the line is at 920, and the sky is 920
            // high.
            float horizon = box.Y - Horizon, high = horizon - box.Top;
            // The gradient that follows ends at the horizon; this fill lies behind the hill where
            // its edge curves down below that line, by about 43 at 540 to the side.
            batch.Plain(box, SkyHigh, SkyHigh);
            batch.Plain(new Box(box.X, box.Top + high / 2, box.W, high), SkyHigh, SkyLow);
            for (int i = 0; i < Stars; i++)
            {
                var (x, y, size) = Sky[i];
                // Swings between .2 and 1; adding i shifts the phase from star to star, so they
                // don't twinkle in step.
                float light = .6f + .4f * MathF.Sin(Clock.RealTime * Twinkling + i);
                batch.Fill(new Box(box.X + x * box.W, horizon - y * high, size, size), size / 2, Rgba.White.Fade(light));
            }

            Vector2 middle = new(box.X, horizon), moon = middle + MoonAt, door = middle + DoorAt;
            batch.Soft(new Box(moon.X, moon.Y, Moon * 2, Moon * 2), Moon, Moon, Moonlight);
            Disc(batch, moon, Moon, 0xFFF0DC);
            foreach (var (place, radius) in Craters) Disc(batch, moon + place, radius, 0xF6D0C8);
            // The middle lies one radius below the horizon, so the top of the disc just touches
            // it.
            Disc(batch, middle + new Vector2(0, Hill), Hill, Near);
            float shade = horizon + Shade;
            // With the horizon at 920 and the bottom at 1920, this is 700 high around 1570. If the
            // box ends above the shade line, Max keeps the height at zero instead of negative.
            batch.Plain(new Box(box.X, (shade + box.Bottom) / 2, box.W, MathF.Max(box.Bottom - shade, 0)), Near, Front);
            batch.Soft(new Box(door.X, door.Y, Doorlight.X, Doorlight.Y), Doorlight.Y / 2, DoorlightEdge, Lamplight);
        }

        private static void Disc(ShapeBatch batch, Vector2 middle, float radius, Rgba colour) =>
            batch.Fill(new Box(middle.X, middle.Y, radius * 2, radius * 2), radius, colour);

        private static (float X, float Y, float Size)[] Scatter()
        {
            // The fixed seed repeats the same sky each time. A star takes three draws in this
            // order: x from the middle as a share of the width, y as a share of the way up from
            // the horizon, and a size from 5 to 12. One more draw would shift the stars after it.
            var random = new Random(4);
            var sky = new (float X, float Y, float Size)[Stars];
            for (int i = 0; i < Stars; i++) sky[i] = (random.NextSingle() - .5f, random.NextSingle(), 5 + 7 * random.NextSingle());
            return sky;
        }
    }
}
