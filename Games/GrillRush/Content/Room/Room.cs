/*
 * Yields the house piece by piece: floor, land, walls, then what is outside and the decor. What is
 * seen and what one bumps into are separate objects for the walls: Wall, Parapet and Kerb only
 * draw, Solid only blocks, so whoever moves one must move the other. Most measures come from
 * FloorPlan, but the east wall and the scenery have fixed numbers that do not follow it. Build is
 * an iterator: nothing is made until it is walked through, and walking through it again makes
 * everything anew.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The house and what is around it. The walls towards the camera are low, so that one looks over them.</summary>
internal static class Room
{
    private const float DoorWidth = 2.8f, Thick = 0.34f;

    /// <summary>Of the floor, from the south.</summary>
    private const int BoardedRows = 9;

    private static readonly Rgba Panels = 0x5CCDB4, Plaster = 0xFFEFD2;

    private static readonly Rgba[] Woods = [0xF5CB93, 0xEFC089, 0xF8D3A0, 0xEBB97F];

    /// <summary>Tiles where people cook and wait, boards where they eat. Flat: there are hundreds, and nobody sees their edges from above.</summary>
    private static readonly MeshRecipe Floor = new("Restaurant Floor", 1400, static () =>
    {
        const float side = .975f;
        // The columns are cut to a whole number, the rows are rounded: 17.5 would give 17 columns,
        // but 18 rows.
        int columns = (int)(FloorPlan.East - FloorPlan.West), rows = (int)(FloorPlan.North - FloorPlan.South + 0.5f);
        var floor = new Shape();
        for (int row = 0; row < rows; row++)
        {
            // Row 0 is the southernmost. The mesh is centred on its own origin, so 16 rows run
            // from -7.5 to 7.5; Build moves it to the middle of the house.
            float z = row - (rows - 1) / 2f;
            if (row < BoardedRows) floor.Add(Boards(row, columns).At(0, 0, z));
            else
                for (int column = 0; column < columns; column++)
                    floor.Add(Kit.Sheet(side, side, 1, 1).At(column - (columns - 1) / 2f, 0, z)
                        .Paint((row + column) % 2 == 0 ? (Rgba)0xFFF6E6 : IsMat(row, column) ? (Rgba)0xA9E2D2 : 0xFFC7A6));
        }

        return floor;
    });

    /// <summary>
    /// The lawn lies 0.1 below the floor, so that the two never share a plane. The slab under the
    /// house juts out by 0.4 on each side.
    /// </summary>
    private static readonly MeshRecipe Land = new("Restaurant Land", 1500, static () => new Shape(
        Kit.Sheet(90, 90, 24, 24).At(0, -0.1f, 0).Paint(0x94D67A),
        Kit.Box(FloorPlan.East - FloorPlan.West + 0.8f, 0.2f, FloorPlan.North - FloorPlan.South + 0.8f, 0.05f, 1)
            .At((FloorPlan.East + FloorPlan.West) / 2, -0.24f, (FloorPlan.North + FloorPlan.South) / 2).Paint(0xE9B28E)));

    public static IEnumerable<SceneObject> Build()
    {
        float middle = (FloorPlan.East + FloorPlan.West) / 2, wide = FloorPlan.East - FloorPlan.West;
        float centre = (FloorPlan.North + FloorPlan.South) / 2;
        yield return new SceneObject("Floor", new Vector3(middle, 0, centre)) { Floor.Airy() };
        // The collider's top is at 0, level with the floor and not with the lawn that is drawn
        // lower; the floor has no collider of its own here, so people walk on this one.
        yield return new SceneObject("Land", layer: Layers.Ground)
        {
            Land.Airy(), new BoxCollider { Size = new(160, 1, 160), Centre = new(0, -0.5f, 0) },
        };

        // The north wall is tall, the others are looked over.
        const int pieces = 2;
        // Cut to a whole number, then made one longer below, so that the pieces overlap instead of
        // leaving a gap: a width of 21 gives pieces of 11, set 10.5 apart.
        int length = (int)(wide / pieces);
        for (int i = 0; i < pieces; i++)
            yield return new SceneObject("Wall", new Vector3(FloorPlan.West + (i + 0.5f) * (wide / pieces), 0, FloorPlan.North + 0.15f))
            {
                Home.Wall(length + 1).Drawn(Panels, Plaster),
            };
        yield return Solid("North Wall", middle, FloorPlan.North + Thick / 2, wide + 1, Thick);

        foreach (var (z, size) in ((float, int)[])[(-6.2f, 6), (-0.2f, 6), (6.9f, 2)]) yield return Parapet(FloorPlan.East + 0.15f, z, size, 90);
        // This one ends at z = 3.4 and the corner begins at 5.8. The opening of 2.4 between them
        // is as long as the block that comes with the window in Kitchenware.
        yield return Solid("East Wall", FloorPlan.East + 0.15f, (FloorPlan.South + 3.4f) / 2, Thick, 3.4f - FloorPlan.South);
        yield return Solid("East Corner", FloorPlan.East + 0.15f, 6.9f, Thick, 2.2f);

        foreach (var wall in LowWalls()) yield return wall;
        foreach (var thing in Outside()) yield return thing;
        foreach (var thing in Decor.Build()) yield return thing;
    }

    /// <summary>Between the counter and the grills, where cooks stand all day.</summary>
    private static bool IsMat(int row, int column) => row is 13 or 14 && column is >= 10 and <= 16;

    public static SceneObject Parapet(float x, float z, int length, float turn) =>
        new("Parapet", new Vector3(x, 0, z), new(0, turn, 0)) { Diner.Parapet(length).Drawn(Panels) };

    /// <summary>
    /// 3 high from the floor up, also where the wall that is drawn is low.
    /// </summary>
    public static SceneObject Solid(string name, float x, float z, float wide, float deep) =>
        new(name, position: new(x, 0, z)) { new BoxCollider { Size = new(wide, 3, deep), Centre = new(0, 1.5f, 0) } };

    /// <summary>A row of the floor in boards that begin and end wherever they like.</summary>
    private static Shape Boards(int row, int wide)
    {
        const int across = 3, longest = 5;
        const float deep = 1f / across, joint = .02f;
        var boards = new Shape();
        for (int line = 0; line < across; line++)
        {
            // Counts the lines of boards through all rows, so that the pattern goes on from one
            // row to the next.
            int number = row * across + line;
            // Begins up to 4 before the edge, so that the joints of neighbouring lines do not
            // meet: the lines start at 0, -2, -4, -1, -3 and then again at 0.
            for (int from = -(number * 2 % longest); from < wide; from += longest)
            {
                // Cuts the board to the row. One that starts at -2 is seen from 0 to 3, and at
                // least 1 is left of any board.
                int start = Math.Max(from, 0), end = Math.Min(from + longest, wide);
                // The start is never below -4, so adding 5 keeps the index into Woods from being
                // negative.
                boards.Add(Kit.Sheet(end - start - joint, deep - joint, 1, 1).At((start + end - wide) / 2f, 0, (line - 1) * deep)
                    .Paint(Woods[(number * 3 + from + longest) % Woods.Length]));
            }
        }

        return boards;
    }

    private static IEnumerable<SceneObject> LowWalls()
    {
        // The lengths of the south wall on both sides of the door, which is left open in what is
        // drawn and in what blocks.
        float door = FloorPlan.Entrance.X, left = door - DoorWidth / 2 - FloorPlan.West, right = FloorPlan.East - door - DoorWidth / 2;
        foreach (var (from, size) in ((float, float)[])[(FloorPlan.West, left), (door + DoorWidth / 2, right)])
        {
            // As many kerbs as keep them at most 4 apart: a length of 9 gets three, 3 apart.
            int pieces = (int)MathF.Ceiling(size / 4);
            for (int i = 0; i < pieces; i++) yield return Kerb(from + (i + 0.5f) * size / pieces, FloorPlan.South - 0.15f, 0);
            yield return Solid("South Wall", from + size / 2, FloorPlan.South - 0.15f, size, Thick);
        }

        float deep = FloorPlan.North - FloorPlan.South;
        // There are four here whatever the depth, so a deeper house would set them farther apart.
        for (int i = 0; i < 4; i++) yield return Kerb(FloorPlan.West - 0.15f, FloorPlan.South + (i + 0.5f) * deep / 4, 90);
        yield return Solid("West Wall", FloorPlan.West - 0.15f, (FloorPlan.North + FloorPlan.South) / 2, Thick, deep);
    }

    private static SceneObject Kerb(float x, float z, float turn) =>
        new("Kerb", new Vector3(x, 0, z), new(0, turn, 0)) { Diner.Kerb.Drawn(Palette.Red) };

    private static IEnumerable<SceneObject> Outside()
    {
        var path = Scenery.Path(3.2f, 0xF4D9B4, new(FloorPlan.Entrance.X, FloorPlan.South - 1), new(FloorPlan.Entrance.X, -13), new(3.4f, -17));
        // Between the lawn at -0.1 and the floor at 0, so that the path covers the one without
        // touching the other.
        path.Transform.LocalPosition = new(0, -0.055f, 0);
        yield return path;
        // One line of marks runs north from z = -23 to 13 past the east side; the next, turned by
        // 90 degrees, goes on eastwards at z = 18.4.
        for (int i = 0; i < 7; i++) yield return new SceneObject("Lane", position: new(8.7f, 0, -23 + i * 6)) { Diner.Lane.Airy() };
        for (int i = 0; i < 4; i++) yield return new SceneObject("Lane", new Vector3(11.7f + i * 6, 0, 18.4f), new(0, 90, 0)) { Diner.Lane.Airy() };
        foreach (var (x, z, size) in ((float, float, float)[])[
                (11.6f, 6.2f, 1.6f), (12.6f, -2.4f, 2.2f), (-6, 10.6f, 2.4f), (-11, -13, 2.8f), (6.4f, -13.5f, 1.5f)])
            yield return Scenery.Patch(x, z, size, 0xB4E67F);
        foreach (var (x, z, size) in ((float, float, float)[])[(-1.2f, 10.3f, 1.2f), (3.6f, 10.9f, 1.3f), (-7.4f, 10.6f, 1.2f),
            (-12.8f, 10.2f, 1.3f), (12.6f, 9.4f, 1.2f), (12.8f, 0.5f, 1.3f),
            (-4.4f, -13.6f, 1.1f), (-9.5f, -14.4f, 1.2f), (12.4f, -8, 1.2f), (-18.4f, -3, 1.3f), (-18.6f, 4, 1.2f)])
            yield return Scenery.Tree(Nature.PlainTree, x, z, size);
        // The fourth number is made from x rather than by chance, so the bushes look the same each
        // time.
        foreach (var (x, z) in ((float, float)[])[(-2.4f, -10.9f), (-3.6f, -11.1f), (3.9f, -10.9f), (5.0f, -11.2f), (11, 3.6f),
            (11.1f, 5), (11, -5.4f)])
            yield return Scenery.Stand(Nature.Bush, x, z, x * 50, 1, 0.7f, 0.4f);
    }
}
