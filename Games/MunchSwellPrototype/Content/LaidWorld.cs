/*
 * Builds the scene of either game as a stream of objects: eater, air, ground, fence, food and the
 * screen that follows the feast. Build picks the weather and the first sizes, Lay then walks
 * outward ring by ring, Choose finds a dish for each arc, and Put sets it down, still or running.
 * The radius of a ring drives the size of its food. Edge ties rings, ground, fence and runners
 * together, so a change to it moves all four. The food has to be laid before Ending, which takes
 * the number of things from the finished tables.
 */
namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A round world in rings, like a table for somebody who grows: crumbs in its middle, then cakes, a garden, a farm, a town and its towers.
/// The farther out, the larger everything is, in the same measure in which the eater grows on his way.
/// </summary>
public static class LaidWorld
{
    public const float Edge = 62;

    /// <summary>
    /// At radius 20 a thing measures 20 * .155 = 3.1 from corner to corner, and the next ring lies
    /// 3.1 * 1.22 = 3.78 farther out.
    /// </summary>
    private const float Slope = .155f, Gap = 1.22f, RoadWide = .42f, Over = 1.6f, StormBlanket = 3.6f;
    private const int Roads = 5;

    /// <summary>Of the <see cref="Dishes"/>: the treats come first, and later those that no storm overlooks.</summary>
    private const int Treats = 8, FirstLarge = 17;

    /// <summary>Of the line around what can be eaten.</summary>
    private const float Shine = 9;

    private static readonly Rgba Glow = 0xFFE23D;

    private static readonly Rgba[] Paints = [0xF5533F, 0xFFC62E, 0x3FA9F5, 0xFF8BB0, 0x9A7BF0, 0x4FD1B0];

    /// <summary>What there is to eat, by kind; some of it runs.</summary>
    private static readonly Dish[] Dishes =
    [
        new(Breakfast.Strawberry, IsTreat: true), new(Breakfast.Macaron, IsPainted: true, IsTreat: true), new(Breakfast.Cupcake, IsTreat: true),
        new(Breakfast.Cookie, IsTreat: true), new(Sweets.GummyBear, IsPainted: true, IsTreat: true), new(Breakfast.Donut, IsTreat: true),
        new(Sweets.Bonbon, IsPainted: true, IsTreat: true), new(Fruit.Cherries, IsTreat: true),
        new(Breakfast.GingerbreadMan, .5f), new(Garden.Apple), new(Fruit.Orange), new(Playthings.Pawn, .5f, true),
        new(Livestock.Chick, .55f), new(Nature.Mushroom),
        new(Garden.Melon), new(Garden.Pumpkin), new(Sweets.IceCream), new(Livestock.Hen, .6f), new(Crockery.Cup, IsPainted: true),
        new(Livestock.Pig, .5f), new(Livestock.Sheep, .55f),
        new(Outdoors.Gnome), new(Nature.Bush), new(Livestock.Cow, .5f), new(Town.Bench), new(Outdoors.Beehive), new(Nature.Stump),
        new(Outdoors.Scarecrow), new(Outdoors.Tent, IsPainted: true),
        new(Vehicles.Car, .7f, true), new(Nature.PlainTree), new(Outdoors.Parasol), new(Vehicles.Truck, .65f, true), new(Nature.PlainPine),
        new(Town.PlainCottage, IsPainted: true),
        new(Landmarks.Fountain), new(Vehicles.Locomotive), new(Nature.RoundTree), new(Town.Cottage, IsPainted: true), new(Landmarks.Portal),
    ];

    /// <summary>
    /// Runs only as it is enumerated: a second pass would draw a storm's world anew and make all
    /// objects again.
    /// </summary>
    public static IEnumerable<SceneObject> Build(bool isStorm)
    {
        // The feast stays at 0, so its rings hold the same dishes each time; a storm's number
        // shifts the choice in Lay.
        int world = isStorm ? Dice.Next(Weather.Storms) : 0;
        var weather = isStorm ? Weather.ForStorm(world) : Weather.Fair;
        // One instance is shared: the eater's parts get the same Mood that the Air object holds.
        var air = new Mood
        {
            SkyTop = weather.SkyTop, SkyHorizon = weather.Horizon, SkyBottom = weather.Horizon,
            FogFrom = 34, FogTo = 110, FogMost = .6f, SunHeight = 52, Clouding = .03f
        };
        float size = isStorm ? 1.15f : .3f, from = isStorm ? 1.7f : .55f;
        foreach (var part in Eater.Build(isStorm, size, air)) yield return part;
        yield return new SceneObject("Air") { air };
        yield return Ambience.Of(isStorm ? SoundBook.Breeze : SoundBook.Meadow);
        yield return new SceneObject("World")
        {
            weather.Ground.Drawn(), new SceneObject("Ground", new Vector3(0, -1, 0), layer: Layers.Ground)
            {
                new BoxCollider { Size = new(Edge * 2 + 10, 2, Edge * 2 + 10) }
            }, Fence(),
        };
        yield return new SceneObject("Blanket", new Vector3(0, .004f, 0), new(0, 20, 0), isStorm ? StormBlanket : 1)
        {
            weather.Blanket.Airy()
        };
        yield return new SceneObject("Flowers", new Vector3(0, .012f, 0)) { weather.Flowers.Airy() };
        // Lay is an iterator, and its result is needed twice, for the objects and for their count.
        // Without the array, the count would come from a second set of tables.
        SceneObject[] tables = [.. Lay(from, size, world)];
        foreach (var table in tables) yield return table;
        yield return OlderPlayer.Stick();
        // Each thing to eat is a direct child of one of the two tables. Any other child put there
        // would raise the number that the feast waits for.
        yield return Ending(isStorm, tables.Sum(static table => table.Children.Count));
    }

    /// <summary>Something that has been taken from such a world, any size.</summary>
    public static MeshRenderer Souvenir(int number) => Painted(Dishes[FirstLarge + number * 7 % (Dishes.Length - FirstLarge)], number);

    /// <summary>
    /// Goes round the eight treats, so 9 gives the macaron at place 1. The number must not be
    /// negative, as the index would be, too.
    /// </summary>
    public static MeshRenderer Treat(int number) => Painted(Dishes[number % Treats], number);

    private static MeshRenderer Painted(Dish dish, int number) => dish.Look.Drawn(dish.IsPainted ? Paints[number % Paints.Length] : null);

    /// <summary>What lies on a ring so far out measures so much from corner to corner.</summary>
    private static float SizeAt(float radius, float first) => MathF.Max(first * .55f, radius * Slope);

    private static IEnumerable<SceneObject> Lay(float from, float first, int world)
    {
        // Still things get no Eatable from Put; their root carries the manager instead. Runners
        // bring an Eatable that is already set up, and so they hang under a root without one.
        SceneObject still = new("Table") { new EatableManager { _randomYRotation = 12, _outlineWidth = Shine } }, living = new("Living");
        int ring = 0;
        for (float radius = from; radius < Edge - 1.5f; ring++)
        {
            float size = SizeAt(radius, first), step = size * Gap;
            // Never fewer than six. Once Slope decides the size, step is .1891 of the radius, so a
            // ring has (int)(6.283 / .1891) = 33 places however far out it lies.
            int places = Math.Max((int)(MathF.Tau * radius / step), 6), arcs = 3 + ring % 3;
            for (int i = 0; i < places; i++)
            {
                // Odd rings are shifted by half a place. share stays below 1, which keeps arc
                // below arcs. road is the way along the ring to the nearest road: share .1 * 5
                // leaves .5, the middle of one, and share .2 leaves 0, halfway between two.
                float share = (i + ring % 2 * .5f) / places, road = MathF.Abs(share * Roads % 1 - .5f) * MathF.Tau * radius / Roads;
                // The three innermost rings are closed; from the fourth on, a road stays free for
                // .84 of a size to either side.
                if (ring > 2 && road < RoadWide * size * 2) continue;
                int arc = (int)(share * arcs);
                var dish = Choose(size, ring * 7 + arc * 3 + world);
                var (x, z) = MathF.SinCos(share * MathF.Tau);
                // One factor for a whole arc, between .86 and 1.13: the arcs of ring 0 get .86,
                // .95 and 1.04.
                float part = size * (.86f + (arc * 5 + ring) % 4 * .09f);       // those beside each other can all be eaten, or none
                // Dividing by the dish's own diagonal makes it exactly as large as wanted: part 3
                // and extent 1.5 give scale 2.
                Put(dish, new(x * radius, 0, z * radius), share * 360 + (dish.Speed > 0 ? i * 40 : 180), part / dish.Extent,
                    Paints[(i + ring) % Paints.Length], still, living);
            }

            radius += step;
        }

        yield return still;
        yield return living;
    }

    /// <summary>Something that is about so large by nature, and something else on the next arc.</summary>
    private static Dish Choose(float size, int number)
    {
        // A dish of extent 2 fits sizes above 1.44 and below 3. Treats have no lower limit, so the
        // smallest rings find something as well.
        var fitting = Dishes.Where(dish => size < dish.Extent * 1.5f && (dish.IsTreat || size > dish.Extent * .72f)).ToArray();
        // If nothing fits, the four nearest by ratio step in; by the logarithm, twice as large is
        // as far off as half as large.
        if (fitting.Length == 0) fitting = [.. Dishes.OrderBy(dish => MathF.Abs(MathF.Log(size / dish.Extent))).Take(4)];
        return fitting[number % fitting.Length];
    }

    private static void Put(Dish dish, Vector3 place, float turn, float scale, Rgba paint, SceneObject still, SceneObject living)
    {
        var look = dish.Look.Drawn(dish.IsPainted ? paint : null);
        look.OutlineColour = Glow;
        if (dish.Speed == 0)
        {
            still.Add(new SceneObject(dish.Look.Name, place, new(0, turn % 360, 0), scale) { look });
            return;
        }

        // The diagonal as it stands in the world. Pace and distances follow it: at 2, the escape
        // distance is 5.2 and the calm distance 8.
        float size = dish.Extent * scale;
        var bounds = dish.Look.Mesh;
        // The box keeps the mesh's own measure, since the object carries the scale, and takes its
        // centre from the bounds, as a mesh need not lie evenly round its origin.
        living.Add(new SceneObject(dish.Look.Name, place, new(0, turn % 360, 0), scale)
        {
            new Eatable
            {
                _preSetup = true, _isNPC = true, _renderer = look, _outlineWidth = Shine, _escapeSpeed = dish.Speed * Eater.PaceAt(size),
                _escapeDistance = size * 2.6f, _calmDistance = size * 4
            },
            new BoxCollider { Size = bounds.Size, Centre = (bounds.Min + bounds.Max) / 2, IsTrigger = true }, new StaysOnLand { Radius = Edge - 2 },
            HopClips.Animator(turn), new SceneObject("Look") { look },
        });
    }

    private static SceneObject Fence()
    {
        var fence = new SceneObject("Fence", layer: Layers.Walls);
        for (int i = 0; i < 24; i++)
        {
            // Boxes 18 wide stand every 15 degrees, about 16.5 apart at radius 63, so they overlap
            // and leave no gap. Being 2 deep, they have their inner faces at Edge.
            var (x, z) = MathF.SinCos(i * MathF.Tau / 24);
            fence.Add(new SceneObject("Edge", new Vector3(x, .05f, z) * (Edge + 1), new(0, i * 15, 0),
                layer: Layers.Walls) { new BoxCollider { Size = new(18, 14, 2) } });
        }

        return fence;
    }

    private static string TellBites(int count) => count == 1 ? "The last bite!" : $"{count} bites!";

    private static SceneObject Ending(bool isStorm, int all)
    {
        var bites = new Label("", Theme.Floating(64, Theme.Way));
        var end = new SceneObject("Over", RectTransform.Fill(), active: false)
        {
            new AsksAgain { Pause = Over }, new SceneObject("Confetti", RectTransform.Fill()) { new ConfettiFace { Shot = 130 } },
            new SceneObject("Over Text",
                RectTransform.At(Anchor.Centre, 0, 575, 1000, 190)) { new Label(isStorm ? "What a mess!" : "All gone!", Theme.Title(136, Theme.Treat)) },
            new SceneObject("Bites", RectTransform.At(Anchor.Centre, 0, 460, 1000, 90)) { bites },
        };
        // The feast gets the same overlay and label that hang in the screen below, so what it does
        // to them is what is seen. The overlay starts inactive.
        var feast = new Feast
        {
            End = end, Bites = bites, All = all,
            Tell = isStorm ? static count => $"{count} things flew!" : TellBites,
        };
        var screen = new SceneObject("Feast", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, end, feast,
            HintLine.Until(() => feast.Eaten > HowMuchIsLeft.FirstBites, isStorm ? "Drag to suck it all in!" : "Drag to eat what shines!"),
        };
        // The hint above ends when more than FirstBites are eaten, and this line starts to count
        // at the same moment, so the two don't speak at once.
        if (!isStorm) screen.Add(HowMuchIsLeft.Build(feast));
        return screen;
    }

    /// <param name="Speed">A share of the speed of whoever can eat it; 0: it stays where it is.</param>
    /// <param name="IsTreat">Baked as small as anybody likes: even the first crumbs are cakes.</param>
    private sealed record Dish(MeshRecipe Look, float Speed = 0, bool IsPainted = false, bool IsTreat = false)
    {
        private float extent;

        /// <summary>
        /// Measured at first use and then kept; 0 means not measured yet.
        /// </summary>
        public float Extent => extent > 0 ? extent : extent = Look.Mesh.Size.Length();
    }

    /// <summary>Who runs, runs along the edge and not over it, for as long as nobody has him in his mouth.</summary>
    private sealed class StaysOnLand : Component
    {
        public required float Radius { get; init; }

        /// <summary>
        /// Runs after the frame's updates and draws a runner straight back to the rim: at 61 with
        /// Radius 60, X and Z shrink by 60/61 and the height stays. It needs an Eatable on the same
        /// object, and lets go once that is no longer alive, so that it doesn't hold back what is
        /// being swallowed.
        /// </summary>
        protected override void OnLateUpdate()
        {
            var place = Transform.Position;
            float far = new Vector2(place.X, place.Z).Length();
            if (far > Radius && Object.Require<Eatable>().IsAlive) Transform.Position = new(place.X * Radius / far, place.Y, place.Z * Radius / far);
        }
    }
}
