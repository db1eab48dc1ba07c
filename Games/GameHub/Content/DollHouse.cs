namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The measures of the house, and what its walls and floors are made of. Nothing ever stands on the near side, so one looks into all rooms.
/// </summary>
public static class DollHouse
{
    /// <summary>Rooms are square, because one wall serves all their sides.</summary>
    public const float RoomSize = 3.5f, HallWide = 2.2f, Thick = .2f, WallHigh = 1.9f, BackWall = 1.2f, LowWall = .56f, HallWall = .8f;

    public const int Rows = 4;
    public const float TerraceDeep = 5.6f, HouseWide = HallWide + 2 * RoomSize, HouseDeep = Rows * RoomSize;

    /// <summary>Where the hallway opens towards the rooms: from wall to wall, so that nobody is caught in a corner beside the way out.</summary>
    public const float DoorFrom = -DoorTo, DoorTo = RoomSize / 2 - Thick;

    private const float PanelHigh = .5f;

    /// <summary>The middle of a section: x -1, 0 or 1, row 0 right behind the terrace.</summary>
    public static Vector3 Cell(int x, int row) => new(x * (HallWide + RoomSize) / 2, 0, (row + .5f) * RoomSize);

    /// <summary>A wall along x with white rims; its front looks along -z.</summary>
    public static Shape Wall(float length, float high, Rgba paint, Rgba panel)
    {
        var wall = Kit.Box(length, high, Thick, .03f, 1, .45f).Paint(paint);
        if (high > PanelHigh + .2f)
            wall.Add(
                Kit.Box(length, PanelHigh, Thick + .04f, .02f, 1, .45f).Paint(panel),
                Kit.Box(length, .06f, Thick + .09f, .022f, 1).At(0, PanelHigh - .02f, 0).Paint(Palette.White));
        return wall.Add(
            Kit.Box(length + .04f, .12f, Thick + .1f, .045f, 1).At(0, high - .06f, 0).Paint(Palette.White),
            Kit.Box(length, .09f, Thick + .09f, .025f, 1).Paint(Palette.White));
    }

    /// <summary>A chequered floor with its top at 0.</summary>
    public static Shape Tiles(float width, float depth, int columns, int rows, Rgba first, Rgba second)
    {
        var floor = Bed(width, depth, second);
        float w = width / columns, d = depth / rows;
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                floor.Add(Kit.Box(w - .02f, .1f, d - .02f, .018f, 1).Paint((row + column) % 2 == 0 ? first : second)
                    .At((column + .5f) * w - width / 2, -.1f, (row + .5f) * d - depth / 2));
        return floor;
    }

    /// <summary>Boards across, each a little different.</summary>
    public static Shape Planks(float width, float depth, int count, Rgba first, Rgba second)
    {
        var floor = Bed(width, depth, second);
        float d = depth / count;
        for (int i = 0; i < count; i++)
        {
            float cut = width * (.3f + i * 7 % 5 * .1f), z = (i + .5f) * d - depth / 2;
            floor.Add(
                Kit.Box(cut - .02f, .1f, d - .02f, .018f, 1).Paint(i % 2 == 0 ? first : second).At(cut / 2 - width / 2, -.1f, z),
                Kit.Box(width - cut - .02f, .1f, d - .02f, .018f, 1).Paint(i % 2 == 0 ? second : first).At((cut + width) / 2 - width / 2, -.1f, z));
        }

        return floor;
    }

    /// <summary>Lies under tiles and boards, so that no lawn shows through their joints.</summary>
    private static Shape Bed(float width, float depth, Rgba colour) =>
        new(
            Kit.Plate([new(-width / 2, -depth / 2), new(width / 2, -depth / 2), new(width / 2, depth / 2), new(-width / 2, depth / 2)], .02f)
                .TurnX(90).At(0, -.06f, 0).Paint(Rgba.Lerp(colour, Palette.WoodDark, .25f)));

    /// <summary>A finished thing as part of a larger mesh, in the colours that it would wear by itself.</summary>
    public static Shape Part(MeshRecipe thing, Rgba? tint = null)
    {
        var part = thing.Shape();
        foreach (ref var corner in part.Corners)
        {
            var paint = corner.Colour * Rgba.Lerp(Rgba.White, tint ?? thing.Tint, corner.Surface.B / 255f);
            corner.Colour = paint * Rgba.Lerp(Rgba.White, thing.TintB, corner.Surface.A / 255f) with { A = 255 };
            corner.Surface = corner.Surface with { B = 0, A = 0 };
        }

        return part;
    }

    /// <summary>Lit like everything, but without a shadow.</summary>
    public static MeshRenderer Airy(MeshRecipe mesh)
    {
        var drawn = mesh.Drawn();
        drawn.Pass = DrawPass.Airy;
        return drawn;
    }

    /// <summary>Something that stops everybody, given by its middle on the floor.</summary>
    public static SceneObject Solid(float x, float z, float wide, float deep, float high = 1) =>
        new("Solid", new Vector3(x, 0, z), layer: Layers.Ground) { new BoxCollider { Size = new(wide, high, deep), Centre = new(0, high / 2, 0) } };

    /// <summary>A shot from above, as the player sees the house.</summary>
    public static SceneObject Shot(string name, Vector3 target, float distance, float height = 43)
    {
        var pose = CameraPose.Orbit(target, 0, height, distance);
        return new(name, pose.Position, new Vector3(height, 0, 0)) { new VirtualCamera { BlendSeconds = .8f } };
    }
}
