namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What food is laid out on.</summary>
internal static class Floors
{
    /// <summary>How many small squares a large one has along its side, and how far they lean towards their own colour.</summary>
    private const int Threads = 4;
    private const float Woven = .5f;

    /// <summary>
    /// Checked cloth with a white hem that hangs over the edge. Small squares are woven into the large ones: whoever is as small as a macaron
    /// stands on a pattern, too. Both sizes are halves; the colours go from light to dark.
    /// </summary>
    public static MeshRecipe Checked(string name, float wide, float deep, float cell, Rgba light, Rgba middle, Rgba dark) => new(name, 23000, () =>
    {
        int columns = (int)MathF.Round(wide * 2 / cell) * Threads, rows = (int)MathF.Round(deep * 2 / cell) * Threads;
        float thread = cell / Threads;
        Rgba[] weave = [light, middle, dark];
        var cloth = new Shape();
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < rows; row++)
                cloth.Add(Kit.Sheet(thread / 2, 1).At((column - columns / 2f + .5f) * thread, 0, (row - rows / 2f + .5f) * thread)
                    .Paint(Rgba.Lerp(weave[column / Threads % 2 + row / Threads % 2], weave[column % 2 + row % 2], Woven)));
        return cloth.Add(Hem(columns * thread / 2, rows * thread / 2, Palette.White, dark));
    });

    /// <summary>Boards along z, each a little different.</summary>
    public static MeshRecipe Planked(string name, float wide, float deep, float board, Rgba[] woods, Rgba rim) => new(name, 4000, () =>
    {
        int columns = (int)MathF.Round(wide * 2 / board);
        var floor = new Shape();
        for (int i = 0; i < columns; i++)
            floor.Add(Kit.Sheet(board - .05f, deep * 2, 1, 6).At((i - columns / 2f + .5f) * board, 0, 0).Paint(woods[i * 7 % woods.Length]));
        floor.Add(Kit.Sheet(wide * 2, deep * 2, 2, 2).At(0, -.03f, 0).Paint(rim));
        return floor.Add(Hem(columns * board / 2, deep, rim, rim));
    });

    /// <summary>One soft surface with round patches of a second tone.</summary>
    public static MeshRecipe Dotted(string name, float wide, float deep, Rgba colour, Rgba dots, Rgba rim, float gap = 2.4f) => new(name, 5000, () =>
    {
        var floor = Kit.Sheet(wide * 2, deep * 2, 8, 10).Paint(colour);
        for (float z = -deep + gap / 2; z < deep; z += gap * .87f)
            for (float x = -wide + gap / 2; x < wide; x += gap)
            {
                float aside = (int)MathF.Round((z + deep) / (gap * .87f)) % 2 * gap / 2;
                if (x + aside < wide - gap * .3f) floor.Add(Disc(gap * .17f).At(x + aside, .004f, z).Paint(dots));
            }

        return floor.Add(Hem(wide, deep, rim, rim));
    });

    /// <summary>Nothing but ground: whoever needs more lays it on top.</summary>
    public static Shape Sheet(float wide, float deep, Rgba colour, Rgba trim, Rgba fall) =>
        Kit.Sheet(wide * 2, deep * 2, 8, 10).Paint(colour).Add(Hem(wide, deep, trim, fall));

    private static Shape Disc(float radius) => Kit.Lathe([(radius, 0, 0), (0, .001f, 0)], 20, null, 1);

    private static Shape Hem(float wide, float deep, Rgba trim, Rgba fall)
    {
        var hem = new Shape();
        for (int side = 0; side < 4; side++)
        {
            float length = side % 2 == 0 ? wide : deep, away = side % 2 == 0 ? deep : wide;
            hem.Add(
                Kit.Box(length * 2 + .5f, .24f, .44f, .09f, 2).At(0, -.18f, -away - .1f).TurnY(side * 90).Paint(trim),
                Kit.Box(length * 2 + .4f, 2.6f, .14f, .05f, 1).At(0, -2.8f, -away - .16f).TurnY(side * 90).Paint(fall));
        }

        return hem;
    }
}
