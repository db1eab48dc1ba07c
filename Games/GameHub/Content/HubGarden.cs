/*
 * Makes what stands around the house and the floor that people walk on. Build yields what is
 * common to all houses, with Behind, Surroundings and the waving or cheering figures as its
 * helpers. OfEachHouse gives one inactive garden for each house, the player's own at index 0 and
 * the friends' after it, in the same order as HouseStyle.All. What stands on the grass is set to
 * GroundMeshes.LawnHeight, while callers and playmates stand at 0, the top of the walked floor.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>What surrounds the house: the lawn, trees that make room for it, fences, and the ground that people walk on.</summary>
public static class HubGarden
{
    /// <summary>
    /// Edge and Front are the middles of barriers .3 thick. Edge lies .15 outside the house, so the
    /// inner face of a side barrier is flush with HouseWide / 2.
    /// </summary>
    private const float Edge = HouseWide / 2 + .15f, Front = -TerraceDeep + .1f, FenceZ = -TerraceDeep - .5f;

    private const int Seed = 4;

    /// <summary>
    /// Seen from above: Y holds the Z of the scene. The child by the pile stands at the sum of
    /// both, x = 2.05 and z = -5.2.
    /// </summary>
    private static readonly Vector2 LeavesAt = new(1.5f, -4.9f), BesideLeaves = new(.55f, -.3f);

    /// <summary>Before the way to friends, where nobody who heads for it runs into them.</summary>
    private static readonly Vector2[] CallersAt = [new(-1.5f, -5.2f), new(-3.1f, -5.1f)];

    private static readonly StateTable Waving = new StateTable().Add("Wave", FigureClips.WaveHand);

    /// <summary>So high that their crowns are seen over the roof, and away from where the gable is.</summary>
    private static readonly (float X, float Z, float Size, bool IsPine)[] Trees =
    [
        (-4.1f, 1.9f, 1.75f, false), (-2.7f, 2.9f, 1.9f, true), (-1.2f, 3.6f, 1.8f, false), (1.5f, 3.3f, 1.95f, false), (3.1f, 2.6f, 1.8f, true),
        (4.2f, 1.8f, 1.8f, false), (-6.8f, 2.6f, 2, true), (7, 2.8f, 1.9f, true), (-9.3f, 1.4f, 1.8f, false), (9.5f, 1.2f, 1.8f, false),
    ];

    /// <summary>
    /// An iterator: nothing is made until the caller enumerates it, and the handler on
    /// LayoutUpdated is set only when it gets that far. So it has to be run to its end, and once: a
    /// second run would make everything again and subscribe again.
    /// </summary>
    public static IEnumerable<SceneObject> Build(HouseBehaviour house)
    {
        yield return Behind(house);
        yield return LeafPile.Create(new(LeavesAt.X, .03f, LeavesAt.Y));
        yield return Scenery.Stand(Outdoors.Wheelbarrow, 2.75f, -4.95f, 250, .8f, .5f);      // who has swept them will take them away
        // Repeats the barrow's x and z, so the two have to be moved together.
        yield return Solid(2.75f, -4.95f, .8f, .5f);
        // The box is 1 high with its centre at -.5, so its top is y = 0. It reaches from z =
        // -TerraceDeep - 1 to HouseDeep + 1, one beyond terrace and house.
        yield return new SceneObject("Ground", layer: Layers.Ground)
        {
            new BoxCollider { Size = new(HouseWide + 2, 1, HouseDeep + TerraceDeep + 2), Centre = new(0, -.5f, (HouseDeep - TerraceDeep) / 2) },
        };
        yield return Solid(-Edge, (HouseDeep - TerraceDeep) / 2, .3f, HouseDeep + TerraceDeep + 1, 2);
        yield return Solid(Edge, (HouseDeep - TerraceDeep) / 2, .3f, HouseDeep + TerraceDeep + 1, 2);
        yield return Solid(0, Front, HouseWide, .3f, 2);

        var carpet = new SceneObject("Carpet", new Vector3(.25f, .006f, -3.1f), default, .66f) { Carpets.Round.Airy(Palette.Mint) };
        carpet.Require<MeshRenderer>().SecondColour = Palette.Cream;
        yield return carpet;
        for (int i = 0; i < CallersAt.Length; i++)
        {
            yield return Caller(i, CallersAt[i]);
            yield return Solid(CallersAt[i].X, CallersAt[i].Y, .5f, .4f);
        }

        yield return InTheLeaves();

        // Floor and obstacles are looked for on one and the same layer. Set at the middle of house
        // and terrace, the size covers half a unit more than both on every side.
        var ground = new WalkGround
        {
            Size = new(HouseWide + 1, HouseDeep + TerraceDeep + 1), GroundLayers = 1 << Layers.Ground, ObstacleLayers = 1 << Layers.Ground,
        };
        // A new layout changes where one can walk; without this the ground would keep to the old
        // one.
        house.LayoutUpdated += () => ground.Refresh();
        yield return new SceneObject("Walking Ground", position: new(0, 0, (HouseDeep - TerraceDeep) / 2)) { ground };

        foreach (var thing in Surroundings()) yield return thing;
    }

    /// <summary>The lawn to its end, and what grows there, before a summer sky.</summary>
    private static SceneObject Behind(HouseBehaviour house)
    {
        var behind = new SceneObject("Behind the House") { GroundMeshes.Lawn.Drawn(), new BehindHouse { _house = house } };
        foreach (var (x, z, size, isPine) in Trees) behind.Add(OnLawn(isPine ? Nature.PlainPine : Nature.PlainTree, x, z, x * 60, size));
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 9; i++)
            {
                // % and * bind alike, from the left: i * 7 % 4 gives 0, 3, 2, 1 and so on again,
                // so the distance grows by 0, 1.05, .7 or .35, the same in every run. z goes from
                // 1 down to -15.8.
                float away = Edge + 1.5f + i * 7 % 4 * .35f, z = 1 - i * 2.1f;
                // 1, 4 and 7 become trees, the others bushes, of size 1.2 for an even i and 1.7
                // for an odd one.
                behind.Add(i % 3 == 1
                    ? OnLawn(i % 2 == 0 ? Nature.PlainTree : Nature.PlainPine, side * (away + .6f), z, i * 50, 1.1f)
                    : OnLawn(Nature.Bush, side * away, z, i * 70, 1.2f + i % 2 * .5f));
                // for wide windows
                if (i % 2 == 0) behind.Add(OnLawn(i % 4 == 0 ? Nature.PlainTree : Nature.PlainPine, side * (away + 3.2f + i % 3), z, i * 40, 1.2f));
            }

        return behind;
    }

    /// <summary>That is what they have been swept together for.</summary>
    private static SceneObject InTheLeaves()
    {
        var figure = PlainFigure.Create(Outfit.Guest(9), "Child");
        figure.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        return new("In the Leaves", new Vector3(LeavesAt.X + BesideLeaves.X, 0, LeavesAt.Y + BesideLeaves.Y), new(0, 190, 0), .85f)
        {
            figure, new ContactShade { Radius = .42f },
        };
    }

    /// <summary>A friend who has come to fetch the player, and waves.</summary>
    private static SceneObject Caller(int number, Vector2 place)
    {
        // This gives guests 4 and 7, other numbers than the 9 in the leaves and the 5 and 8 in
        // Own.
        var figure = PlainFigure.Create(Outfit.Guest(number * 3 + 4), "Caller");
        figure.Add(new Animator(Waving));
        return new("Friend", new Vector3(place.X, 0, place.Y), new(0, 170 + number * 25, 0))
        {
            new SceneObject("Stance") { new GivesView { Most = .6f }, figure, new ContactShade { Radius = .42f } },
        };
    }

    /// <summary>What only one house has: the player's own comes first, then one for each friend.</summary>
    public static List<SceneObject> OfEachHouse() =>
        [.. Neighbour.All.Select(static friend => (Func<IEnumerable<SceneObject>>)friend.Build).Prepend(Own)
            .Select(static build => new SceneObject("Garden", active: false) { new MadeWhenSeen(build) })];

    /// <summary>
    /// OfEachHouse hands this on uncalled, so the player's garden is made only when MadeWhenSeen
    /// runs it.
    /// </summary>
    private static IEnumerable<SceneObject> Own() =>
    [
        Playmate(Pets.Dog, -.75f, -2.85f, 155), Playmate(Pets.Bunny, .5f, -2.95f, 200),
        OnLawn(Art.Garden.Pumpkin, -1.95f, -6.95f, 40, 1.8f), OnLawn(Outdoors.Gnome, -1.05f, -7, 170, .9f),
        OnLawn(Landmarks.FlowerBox, 1.95f, -6.95f, 180), Child(5, .95f, -7.15f, 195), Child(8, 2.95f, -7.1f, 180),
    ];

    /// <summary>Plays before the fence until it is his turn in the house.</summary>
    private static SceneObject Child(int look, float x, float z, float turn)
    {
        var figure = PlainFigure.Create(Outfit.Guest(look), "Child");
        // An even look waves, an odd one cheers: of the two in Own, 8 waves and 5 cheers.
        figure.Add(look % 2 == 0 ? new Animator(Waving) : new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        return new("Child", new Vector3(x, GroundMeshes.LawnHeight, z), new(0, turn, 0), .9f)
        {
            new SceneObject("Stance") { figure, new ContactShade { Radius = .42f } },
        };
    }

    /// <summary>Hops about on the carpet.</summary>
    private static SceneObject Playmate(PetKind kind, float x, float z, float turn)
    {
        var pet = Pet.Create(kind);
        pet.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        return new("Playmate", new Vector3(x, 0, z), new(0, turn, 0), 1.4f) { new MakesRoom(), pet, new ContactShade { Radius = .4f } };
    }

    /// <summary>
    /// A fence with a gate, and a path that leads up to it. Nothing is high here: one looks over it.
    /// </summary>
    private static IEnumerable<SceneObject> Surroundings()
    {
        foreach (int side in (int[])[-1, 1])
        {
            for (int i = 0; i < 5; i++)
                yield return new SceneObject(
                    "Fence", new Vector3(side * (Edge + .5f), GroundMeshes.LawnHeight, -TerraceDeep + .6f + i), new(0, 90, 0)) { Airy(Town.Fence) };
            // The innermost pieces have their middles at -1.2 and 1.2, the rest follow 1 apart,
            // which leaves the gate open for the path.
            for (int i = 0; i < 4; i++)
                yield return new SceneObject("Fence", position: new(side * (1.2f + i), GroundMeshes.LawnHeight, FenceZ)) { Airy(Town.Fence) };
        }

        // Stones lie .01 over the lawn and the patches below .008, so a stone stays on top where
        // they cross. The turn comes from z, which gives each stone another angle.
        foreach (var (x, z) in ((float, float)[])[(0, -6.2f), (-.1f, -7.1f), (.15f, -8), (.1f, -8.9f), (.4f, -9.8f), (.6f, -10.8f)])
            yield return new SceneObject("Stepping Stone", new Vector3(x, GroundMeshes.LawnHeight + .01f, z), new(0, z * 80, 0))
            {
                GroundMeshes.SteppingStone.Airy(),
            };
        foreach (var (x, z, size) in ((float, float, float)[])[(-3, -9.5f, 1.8f), (3.5f, -8.6f, 1.6f)])
        {
            var patch = Scenery.Patch(x, z, size, Palette.GrassLight);
            patch.Transform.LocalPosition += new Vector3(0, GroundMeshes.LawnHeight + .008f, 0);
            yield return patch;
        }

        // The filter keeps the path free where x is between -.9 and .9. It sees x before the shift
        // below, which therefore may change only y and z.
        foreach (var plant in Ground.Growth(Seed, 90, 5, 1.6f, static (x, _) => MathF.Abs(x) > .9f))
        {
            plant.Transform.LocalPosition += new Vector3(0, GroundMeshes.LawnHeight, FenceZ - 2.2f);
            yield return plant;
        }
    }

    /// <summary>
    /// The lawn's height is added to the position that Scenery.Stand has set, not put in its place,
    /// so x, z and any height from there are kept. The object itself needs a MeshRenderer, whose
    /// pass is changed here.
    /// </summary>
    private static SceneObject OnLawn(MeshRecipe thing, float x, float z, float turn, float size = 1)
    {
        var standing = Scenery.Stand(thing, x, z, turn, size, .65f);
        standing.Transform.LocalPosition += new Vector3(0, GroundMeshes.LawnHeight, 0);
        standing.Require<MeshRenderer>().Pass = DrawPass.Airy;      // nobody misses a shadow on the grass
        return standing;
    }
}
