/*
 * Builds a walled-in choice of goals for forty walkers: a square with fixed stalls, a bench that
 * moves every three seconds, and shoppers who pick random places. Build serves two uses, with the
 * drawn parts or with colliders and agents alone, and the walking is set up alike in both.
 * Shopping gives an agent its next goal once it has no path, while Wandering moves the bench and
 * has the shared WalkGround refreshed.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A market square on a busy day: everybody walks from stall to stall and gives way to the others, and every few seconds a bench is put
/// down somewhere else, so that all must find a new way.
/// </summary>
public sealed class MarketContent : Content
{
    public const string Key = "Showroom/Market";

    public const int Shoppers = 40;

    private const float Side = 18;

    private static readonly MeshRecipe Floor = new("Market Floor", 3000, static () => Kit.Sheet(60, 60, 30, 30).Paint(Palette.MintLight)),
        Pavement = new("Market Pavement", 1200, static () => Kit.Box(Side, .04f, Side, .02f, 1).Paint(Palette.Cream));

    private static readonly (MeshRecipe Thing, float X, float Z, float Wide, float Deep)[] Stalls =
    [
        (Kitchen.Counter, -5, 4, 3.8f, 1.1f), (Kitchen.Counter, 4, 5, 3.8f, 1.1f), (Kitchen.Table, -4, -1, 1.7f, 1.7f),
        (Kitchen.Table, 1, .5f, 1.7f, 1.7f),
        (Kitchen.Table, 5.5f, -.5f, 1.7f, 1.7f), (Art.Home.Plant, -1.5f, -5, .9f, .9f), (Art.Home.Plant, 3, -5, .9f, .9f),
        (Leisure.Piano, -6, -5.5f, 2, 1.4f),
    ];

    public override void Register() => Assets.RegisterScene(Key, static () => Build(isDrawn: true));

    /// <param name="isDrawn">False for the walking alone.</param>
    public static IEnumerable<SceneObject> Build(bool isDrawn)
    {
        // Only colliders on the default layer are obstacles. The square has its own collider and
        // is therefore put on the ground layer, or it would count as one.
        var ground = new WalkGround { Size = new(Side, Side), ObstacleLayers = 1 << Layers.Default };
        var floor = new SceneObject("Square", layer: Layers.Ground)
        {
            new BoxCollider { Size = new(Side, 1, Side), Centre = new(0, -.5f, 0) }, ground
        };
        yield return floor;
        foreach (var (thing, x, z, wide, deep) in Stalls) yield return Standing(thing, x, z, wide, deep, isDrawn);
        var bench = Standing(Town.Bench, 0, 3, 1.8f, .8f, isDrawn);
        bench.Add(new Wandering { Ground = ground });
        yield return bench;
        for (int i = 0; i < Shoppers; i++) yield return Shopper(i, isDrawn);
        // What follows is only for the eye. The floor is already in the scene by now, and its
        // drawn parts are added to that same object.
        if (!isDrawn) yield break;
        floor.Add(new SceneObject("Grass", new Vector3(0, -.05f, 0)) { Floor.Drawn() });
        floor.Add(new SceneObject("Pavement", new Vector3(0, -.035f, 0)) { Pavement.Drawn() });
        yield return new SceneObject("Camera", new Vector3(0, 24, -25), new(44, 0, 0)) { new OutputCamera { FieldOfView = 36 } };
        yield return new SceneObject("Air") { new Mood() };
    }

    /// <summary>
    /// The collider has the given width and depth whether or not the thing is drawn, so the size of
    /// the mesh has no say in the walking.
    /// </summary>
    private static SceneObject Standing(MeshRecipe thing, float x, float z, float wide, float deep, bool isDrawn)
    {
        var stall = new SceneObject(thing.Name, new Vector3(x, 0, z)) { new BoxCollider { Size = new(wide, 1, deep), Centre = new(0, .5f, 0) } };
        if (!isDrawn) return stall;
        stall.Add(thing.Drawn());
        stall.Add(new ContactShade { Sides = new(wide + .3f, deep + .3f) });
        return stall;
    }

    private static SceneObject Shopper(int i, bool isDrawn)
    {
        // Eight in a row, five rows, at the near end of the square: shopper 9 starts at x 1 * 2 -
        // 7 = -5 and z .9 - 8 = -7.1.
        var place = new Vector3(i % 8 * 2 - 7, 0, i / 8 * .9f - 8);
        var shopper = isDrawn ? Figure.Create(Outfit.Guest(i)) : new SceneObject("Shopper");
        shopper.Transform.LocalPosition = place;
        // Five speeds from 1.6 to 2.6 take turns, shopper 7 getting 1.6 + 2 * .25 = 2.1. Each
        // priority occurs once.
        shopper.Add(new WalkAgent { Speed = 1.6f + i % 5 * .25f, Priority = i });
        if (isDrawn)
        {
            shopper.Add(FigureMoves.Animator());
            shopper.Add(new ContactShade { Radius = .42f });
        }

        shopper.Add(new Shopping());
        return shopper;
    }

    /// <summary>
    /// Keeps one unit from the edge: with a side of 18 both axes run from -8 to 8.
    /// </summary>
    private static Vector3 AnyPlace() => new(Dice.Range(1 - Side / 2, Side / 2 - 1), 0, Dice.Range(1 - Side / 2, Side / 2 - 1));

    /// <summary>Goes somewhere, looks around for a moment, and goes on.</summary>
    private sealed class Shopping : Component
    {
        private WalkAgent agent = null!;
        private Animator? moves;
        private float pause;

        /// <summary>
        /// Undrawn shoppers have no animator, so its absence is normal, whereas a missing agent is
        /// not.
        /// </summary>
        protected override void OnStarted() => (agent, moves) = (Object.Require<WalkAgent>(), Object.Get<Animator>());

        protected override void OnUpdate()
        {
            // Compares squares to spare a root: .04 stands for a speed of .2.
            if (moves != null) moves.Set("moving", agent.Velocity.LengthSquared() > .04f);
            // The pause runs only while there is no path. It starts at 0, so the first goal is
            // chosen at once, and a goal that yields no path is replaced after .4 seconds.
            if (agent.HasPath || (pause -= Clock.Delta) > 0) return;
            pause = .4f;
            agent.Destination = AnyPlace();
        }
    }

    /// <summary>Furniture that is put down somewhere else now and then.</summary>
    private sealed class Wandering : Component
    {
        private const float Pause = 3;

        private float left = Pause;

        public required WalkGround Ground { get; init; }

        protected override void OnUpdate()
        {
            if ((left -= Clock.Delta) > 0) return;
            left = Pause;
            Transform.LocalPosition = AnyPlace();
            // Must come after the move, so that the ground is worked out with the bench in its new
            // place.
            Ground.Refresh();
        }
    }
}
