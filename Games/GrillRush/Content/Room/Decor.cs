/*
 * Yields the scenery of hall and street as separate scene objects. Build walks through fixed lists
 * of places, adds what WallDecor gives and ends with Street; the meshes come from recipes held
 * here or in the shared art classes. Placement is plain arithmetic without chance, so the same
 * scene comes out each time. Indoor things are mostly placed from FloorPlan, but many coordinates
 * are plain numbers and must be changed by hand if the plan moves.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What only pleases: plants and boards in the hall, a street with lamps, benches, flowers and neighbours.</summary>
internal static class Decor
{
    /// <summary>
    /// Each length shapes its carpet and also places it in Build, so a change here keeps the two in
    /// step.
    /// </summary>
    private const float LineLong = 10.2f, HallLong = 4.6f;

    /// <summary>They lie under the waiting line, and on the way to it from the door.</summary>
    private static readonly MeshRecipe LineRunner = Runner("Waiting Carpet", LineLong), HallRunner = Runner("Hall Carpet", HallLong);

    /// <summary>Hangs on a wall behind it, towards +z: 1.5 wide, with what there is to eat.</summary>
    private static readonly MeshRecipe Menu = new("Menu Board", 950, static () =>
    {
        // The front looks towards -z: each layer lies a little farther that way than the one it
        // covers, or it would be hidden.
        var board = new Shape(
            Kit.Box(1.5f, 1.0f, 0.1f, 0.04f, 1).Paint(Palette.WoodLight), Kit.Box(1.32f, 0.82f, 0.1f, 0.02f, 1).At(0, 0.09f, -0.02f).Paint(0x3E5C63));
        Rgba[] dishes = [Palette.Yellow, Palette.Red, Palette.Mint];
        for (int i = 0; i < dishes.Length; i++)
        {
            // Rows at .68, .45 and .22. A box is placed by its underside, so the bars, .05 high,
            // start .025 lower to be level with the middle of the ball.
            float y = 0.68f - i * 0.23f;
            board.Add(Kit.Ball(0.075f, 2).Scale(1, 1, 0.4f).At(-0.48f, y, -0.08f).Paint(dishes[i]),
                Kit.Box(0.5f, 0.05f, 0.03f, 0.01f, 1).At(-0.06f, y - 0.025f, -0.07f).Paint(Palette.White),
                Kit.Box(0.18f, 0.05f, 0.03f, 0.01f, 1).At(0.46f, y - 0.025f, -0.07f).Paint(Palette.YellowLight));
        }

        return board;
    });

    /// <summary>Lets the day in: 1.9 wide, with a box of flowers. Hangs on a wall behind it, towards +z.</summary>
    private static readonly MeshRecipe Window = new("Diner Window", 2000, static () =>
    {
        var window = new Shape(
            Kit.Box(1.9f, 1.16f, 0.1f, 0.05f, 1).Paint(Palette.White),
            Kit.Box(1.68f, 0.94f, 0.1f, 0.02f, 1).At(0, 0.11f, -0.02f).Paint(0x8FD6FF, 0xE2F8FF).Glow(0.5f),
            Kit.Box(0.07f, 0.94f, 0.1f, 0.02f, 1).At(0, 0.11f, -0.04f).Paint(Palette.White),
            Kit.Box(1.68f, 0.06f, 0.1f, 0.02f, 1).At(0, 0.62f, -0.04f).Paint(Palette.White),
            Kit.Box(1.8f, 0.2f, 0.26f, 0.05f, 1).At(0, -0.1f, -0.12f).Paint(Palette.WoodLight));
        Rgba[] flowers = [Palette.Red, Palette.Leaf, Palette.Yellow, Palette.Leaf];
        // Nine balls from -.72 to .72. Odd ones are leaves and sit .03 higher, while the even ones
        // alternate between red and yellow.
        for (int i = 0; i < 9; i++)
            window.Add(Kit.Ball(0.1f, 2).At(-0.72f + i * 0.18f, 0.14f + i % 2 * 0.03f, -0.14f).Paint(flowers[i % flowers.Length]));
        return window;
    });

    /// <summary>
    /// An iterator: nothing is made until somebody walks through it, and walking through it twice
    /// makes a second set of objects.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        // Half the length, less .7, puts the carpet's near end .7 before the head of the line, and
        // the rest runs towards +x.
        yield return new SceneObject("Waiting Carpet",
            position: new(FloorPlan.LineHead.X + LineLong / 2 - 0.7f, 0, FloorPlan.LineHead.Z)) { LineRunner.Airy() };
        // The runner is modelled along x, so it is turned by 90 degrees to lead inwards; its near
        // end lies .6 from the south wall.
        yield return new SceneObject("Hall Carpet", new Vector3(FloorPlan.Entrance.X, 0, FloorPlan.South + 0.6f + HallLong / 2), new(0, 90, 0))
        {
            HallRunner.Airy(),
        };
        foreach (float x in (float[])[2.9f, -8.6f])
            yield return new SceneObject("Menu Board", position: new(x, 1.25f, FloorPlan.North - 0.02f)) { Menu.Drawn() };
        foreach (float x in (float[])[5.4f, -11.9f, -14.2f])
            yield return new SceneObject("Window", position: new(x, 1.45f, FloorPlan.North - 0.02f)) { Window.Drawn() };
        // The heading comes from x, 6.5 giving 260 degrees, so that plants in a row do not look
        // alike; those with the same x share a turn.
        foreach (var (x, z) in ((float, float)[])[(6.5f, -8.7f), (3.0f, -8.7f), (-1.6f, -8.7f), (-15, -8.7f), (-15, -0.3f), (6.5f, -0.6f)])
        {
            var plant = Scenery.Stand(Home.Plant, x, z, x * 40, 1.1f, 0.5f, 0.3f);
            plant.Require<MeshRenderer>().Pass = DrawPass.Airy;
            yield return plant;
        }

        foreach (var (kind, place, heading) in ((PetKind, Vector3, float)[])[
                (Pets.Dog, new(-1.9f, 0, -11.8f), 150), (Pets.Cat, new(-8.9f, 0, 4.4f), 190), (Pets.Bunny, new(5.5f, 0, 0.1f), 200)])
            yield return Friend(kind, place, heading);
        foreach (var thing in WallDecor.Build()) yield return thing;
        foreach (var thing in Street()) yield return thing;
    }

    /// <summary>
    /// Three boxes, each smaller and a little higher than the last, so that the inner colours show
    /// on top. On all sides a white border of .08 and a darker band of .17 remain. Lengths must
    /// stay above .5, or the innermost box has no size left.
    /// </summary>
    private static MeshRecipe Runner(string name, float length) => new(name, 400, () => new Shape(
        Kit.Box(length, 0.024f, 1.3f, 0.01f, 1).Paint(Palette.White), Kit.Box(length - 0.16f, 0.028f, 1.14f, 0.01f, 1).Paint(0xFF9E8A),
        Kit.Box(length - 0.5f, 0.031f, 0.8f, 0.01f, 1).Paint(0xFFB8A3)));

    /// <summary>Somebody who is glad that the player is there.</summary>
    private static SceneObject Friend(PetKind kind, Vector3 place, float heading)
    {
        var pet = Pet.Create(kind);
        pet.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        return new("Friend", place, new(0, heading, 0), 1.15f)
        {
            pet, new ContactShade { Radius = .3f }, new CapsuleCollider { Radius = .22f, Height = 2, Centre = new(0, 1, 0) },
        };
    }

    private static IEnumerable<SceneObject> Street()
    {
        yield return Sign(new(4.2f, 0, -10.6f));
        foreach (var (x, z) in ((float, float)[])[(-5.2f, -12.4f), (3.4f, -14.7f), (10.7f, -1), (10.7f, 8)])
            yield return Scenery.Stand(Town.StreetLamp, x, z, 0, 1.25f, 0.4f, 0.2f);
        foreach (var (x, z, turn) in ((float, float, float)[])[(-6.6f, -12.2f, 0), (5.9f, -12, 0)])
            yield return Scenery.Stand(Town.Bench, x, z, turn, 1.1f, 0.9f, 0.5f);
        // The third number picks only the roof's colour. Houses short of the east wall turn with
        // the camera's heading, the others by 90 - z, so one at z -14 stands at 104 degrees.
        foreach (var (x, z, house) in ((float, float, int)[])[
                (-12.5f, 14.5f, 0), (-5.5f, 15.2f, 1), (1.8f, 14.8f, 4), (15.6f, 3.6f, 1), (15.8f, -5.4f, 0), (15.4f, -14, 3)])
            yield return Scenery.Stand(
                Town.Cottage, x, z, x < FloorPlan.East ? FloorPlan.CameraHeading + x * 2 : 90 - z, 1.5f, 2.4f, tint: Palette.Houses[house].Roof);

        Rgba[] petals = [Palette.Pink, Palette.Yellow, Palette.White, Palette.Violet];
        // Even flowers go to the bed around x -4.4, odd ones to that around 6.2. As there are four
        // colours, the first bed gets only pink and white, the second only yellow and violet.
        // Steps of 2.4 radians scatter them without chance, from .7 to 2.5 away in x: number 0
        // lands at (-4.4, -10.5), number 1 near (7.0, -12.9).
        for (int i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            float x = (i % 2 == 0 ? -4.4f : 6.2f) + sin * (0.7f + i % 5 * 0.45f), z = -11.6f - i % 3 * 0.5f + cos * 1.1f;
            yield return new SceneObject("Flower", new Vector3(x, 0, z), new(0, i * 70, 0), 1.6f) { Nature.Flower.Drawn(petals[i % petals.Length]) };
        }
    }

    /// <summary>A burger that is seen from far.</summary>
    private static SceneObject Sign(Vector3 place) => new("Sign", place)
    {
        Diner.Post.Drawn(), new ContactShade { Radius = 0.5f }, new CapsuleCollider { Radius = 0.25f, Height = 2, Centre = new(0, 1, 0) },
        new SceneObject("Burger", new Vector3(0, 1.42f, 0), new(0, FloorPlan.CameraHeading, 0), 3.2f) { Kitchen.Burger.Drawn() },
    };
}
