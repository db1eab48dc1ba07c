/*
 * Builds the yard as a stream of scene objects and wires them to each other. The controls come
 * first, because they yield the stick that steers the porter and the label on which the store
 * shows its score; the porter comes next, because the camera follows its transform. Land, scenery
 * and wild growth are then set around the places of play. IsFree keeps the growth off those places
 * with coordinates of its own, so moving the path, the pile, the store or the fire means changing
 * it as well.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Joystick;

/// <summary>
/// The smallest thing that plays: somebody walks about a clearing, picks up logs and brings them to a store. Everything that a game
/// is made of takes part in it, from the stick to the score.
/// </summary>
public sealed class YardContent : Content
{
    public const string Key = "Showroom/Yard";

    /// <summary>
    /// The heading also sets the sun's in Build, so turning the camera turns the light with it.
    /// </summary>
    private const float CameraHeading = 14, CameraHeight = 45, CameraDistance = 21.8f;

    private static readonly Island Land = new("Yard", 4.1f, 6.1f);

    /// <summary>A pallet, 1.3 wide.</summary>
    private static readonly MeshRecipe Pallet = new("Pallet", 1000, static () =>
    {
        var pallet = new Shape();
        // Five boards lie .25 apart and are .22 wide, which leaves gaps of .03. They are raised by
        // .09, the height of the three bearers below. For i = -1 the remainder is -1, not 0, so
        // odd boards get the plank colour on both sides.
        for (int i = -2; i <= 2; i++)
            pallet.Add(Kit.Box(.22f, .06f, 1.25f, .018f, 1).At(i * .25f, .09f, 0).Paint(i % 2 == 0 ? Palette.WoodLight : Palette.WoodPlank));
        for (int i = -1; i <= 1; i++) pallet.Add(Kit.Box(1.25f, .09f, .12f, .02f, 1).Paint(Palette.Wood).At(0, 0, i * .5f));
        return pallet.Occlude(.6f, .2f);
    });

    /// <summary>
    /// Read twice: Clearing plants these trees, and IsFree keeps the growth away from them, so a
    /// tree added here is heeded by both.
    /// </summary>
    private static readonly (MeshRecipe Tree, float X, float Z, float Size)[] Wood =
    [
        (Nature.Tree, -2.6f, -.9f, 1.0f), (Nature.Pine, -3.0f, .6f, 1.15f), (Nature.RoundTree, -1.9f, 1.9f, 1.15f), (Nature.Tree, -2.8f, 2.9f, 1.2f),
        (Nature.Pine, -1.5f, 3.4f, 1.3f), (Nature.RoundTree, -2.0f, 4.4f, 1.15f), (Nature.Tree, -.4f, 4.6f, 1.25f), (Nature.Pine, .9f, 3.7f, 1.3f),
        (Nature.Tree, 2.2f, 4.4f, 1.15f), (Nature.RoundTree, 2.9f, 2.9f, 1.2f), (Nature.Pine, 2.1f, 2.1f, 1.2f), (Nature.Tree, 3.1f, 1.1f, 1.1f),
        (Nature.Pine, 3.2f, -.6f, 1.0f),
    ];

    public override void Register() => Assets.RegisterScene(Key, Build);

    /// <summary>
    /// An iterator: nothing is made before somebody enumerates it, and each enumeration makes a new
    /// set of objects.
    /// </summary>
    private static IEnumerable<SceneObject> Build()
    {
        var controls = YardControls.Build(out var stick, out var score);
        var porter = Porter(stick);
        yield return controls;
        yield return porter;
        yield return SceneCamera.Build(SceneCamera.Follow(porter.Transform, CameraHeight, CameraHeading, CameraDistance, aim: new(.2f, .3f, .1f)));
        yield return new SceneObject("Air") { new Mood { SunHeading = CameraHeading }, new CurveOffset { m_curveValues = new(-2.5f, -1.5f) } };
        foreach (var part in Land.Build()) yield return part;
        foreach (var thing in Clearing()) yield return thing;
        foreach (var plant in Land.Growth(5, 170, IsFree)) yield return plant;
        // The trigger marks a zone around the pile rather than an obstacle. Two logs lie .32
        // apart, and the third rests over the gap between them, .262 higher.
        yield return new SceneObject("Log Pile", position: new(-.1f, 0, 1.55f), angles: new(0, 8, 0))
        {
            new SphereCollider { Radius = 1.1f, IsTrigger = true }, new LogPile(), new ContactShade { Sides = new(1.6f, 1.6f) },
            Log(0, 0, -.16f), Log(0, 0, .16f), Log(0, .262f, 0),
        };
        // The box is 2 high and centred at 1, so it stands on the ground. The position is repeated
        // in IsFree.
        yield return new SceneObject("Log Store", position: new(1.4f, 0, -3.2f), angles: new(0, 12, 0))
        {
            new BoxCollider { Size = new(2, 2, 2), Centre = new(0, 1, 0), IsTrigger = true }, new LogStore { Score = score },
            Pallet.Drawn(), new ContactShade { Sides = new(1.9f, 1.9f) }, new SceneObject("Line") { Play.Zone.Airy() },
        };
    }

    private static SceneObject Porter(JoystickBehaviour stick)
    {
        // The same animator is added to the figure and handed to the Porter component, which thus
        // drives the one that is on the figure.
        var moves = FigureMoves.Animator();
        var figure = Figure.Create(Outfit.Player, "Porter");
        figure.Layer = Layers.Player;
        figure.Transform.LocalPosition = new(-.15f, .02f, -1.35f);
        figure.Transform.LocalAngles = new(0, 150, 0);
        figure.Add(moves);
        // Half the height as the centre puts the capsule's lower end at the feet.
        figure.Add(new CapsuleCollider { Radius = .3f, Height = 1.4f, Centre = new(0, .7f, 0) });
        // With its turning locked, the body is not tipped over by collisions.
        figure.Add(new Body { Locked = Axes.Turn });
        figure.Add(new ContactShade { Radius = .42f });
        // The figure must have a Rig/Load, or building the scene ends here with a null reference.
        figure.Add(new Porter { Stick = stick, Moves = moves, Hands = figure.Find("Rig/Load")!.Transform });
        return figure;
    }

    private static IEnumerable<SceneObject> Clearing()
    {
        foreach (var (x, z, size) in ((float, float, float)[])[(-1.6f, 2.6f, 1.5f), (1.4f, .6f, 1.3f), (-1.5f, -2.2f, 1.2f), (1.9f, 3.7f, 1.1f)])
            yield return Scenery.Patch(x, z, size);
        // Runs from beside the log pile past the store and on towards the jetty.
        yield return Scenery.Path(.85f, Palette.Path, new(.1f, 1.25f), new(-.3f, .2f), new(.45f, -1.9f), new(.45f, -2.75f), new(-.15f, -4.45f));
        foreach (var (tree, x, z, size) in Wood) yield return Scenery.Tree(tree, x, z, size);
        // The turn is reckoned from x, 135 and -117, so that the two stumps do not look alike.
        foreach (var (x, z) in ((float, float)[])[(1.5f, -.3f), (-1.3f, .2f)]) yield return Scenery.Stand(Nature.Stump, x, z, x * 90, solid: .25f);
        yield return Scenery.Stand(Nature.Mushroom, -2.1f, -1.6f, 0, 1.2f, .2f);
        yield return Scenery.Stand(Nature.Mushroom, -1.9f, -1.75f, 90, .8f, .2f);
        yield return Scenery.Stand(Nature.Rock, 2.9f, -2, 20, 1, .7f, .5f);
        yield return Scenery.Stand(Nature.Pebble, 2.55f, -1.55f, 0, 1, .45f);
        yield return Scenery.Stand(Nature.Bush, -2.9f, -1.7f, 0, 1, .6f);
        yield return Scenery.Stand(Nature.Bush, 2.2f, .1f, 70, .8f, .6f);
        yield return Scenery.Stand(Nature.Campfire, -1.55f, -3.1f, 0, 1, .62f, .5f);
        yield return Scenery.Stand(Nature.BenchLog, -2.35f, -2.75f, 65, 1, .6f);
        yield return Scenery.Stand(Nature.BenchLog, -1.2f, -4.05f, -12, 1, .6f);
        yield return new SceneObject("Jetty", position: new(-.55f, -.13f, -5.95f), angles: new(0, 8, 0)) { Harbour.Jetty.Drawn() };
        var dog = Pet.Create(Pets.Dog);
        dog.Transform.LocalPosition = new(-1.05f, 0, -2.45f);
        dog.Transform.LocalAngles = new(0, 120, 0);
        dog.Add(new Animator(PetClips.Moves));
        dog.Add(new ContactShade { Radius = .3f });
        yield return dog;
    }

    /// <summary>
    /// True where a plant may grow. At (.5, -1) the strip of the path says no; (2, -1) is outside
    /// it, 2.28 from the store and 1.26 from the nearest tree, and so is free.
    /// </summary>
    private static bool IsFree(float x, float z)
    {
        // The strip reaches from x -.6 to 1 and has no lower end in z, so it covers the pile, the
        // porter's start and the way down to the jetty. The circle around the store is tested at
        // any z, as && binds before ||.
        if (MathF.Abs(x - .2f) < .8f && z < 2.4f || Vector2.Distance(new(x, z), new(1.4f, -3.2f)) < 1.35f) return false;
        if (Vector2.Distance(new(x, z), new(-1.7f, -3.3f)) < 1.25f) return false;       // the fire and its benches
        // The distance is the same for each tree, whatever its size.
        foreach (var (_, treeX, treeZ, _) in Wood)
            if (Vector2.Distance(new(x, z), new(treeX, treeZ)) < .4f) return false;
        return true;
    }

    private static SceneObject Log(float x, float y, float z) => new("Log", position: new Vector3(x, y, z)) { Nature.Log.Drawn() };
}
