namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What food is laid out on.</summary>
internal static class Floors
{
    /// <summary>Checked cloth with a white hem that hangs over the edge. Both sizes are halves; the colours go from light to dark.</summary>
    public static MeshRecipe Checked(string name, float wide, float deep, float cell, Rgba light, Rgba middle, Rgba dark) => new(name, 4000, () =>
    {
        int columns = (int)MathF.Round(wide * 2 / cell), rows = (int)MathF.Round(deep * 2 / cell);
        Rgba[] weave = [light, middle, dark];
        var cloth = new Shape();
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < rows; row++)
                cloth.Add(Kit.Sheet(cell / 2, 1).At((column - columns / 2f + .5f) * cell, 0, (row - rows / 2f + .5f) * cell)
                    .Paint(weave[column % 2 + row % 2]));
        return cloth.Add(Hem(columns * cell / 2, rows * cell / 2, Palette.White, dark));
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

    /// <summary>Foam tiles that hold on to each other, each with a knob in its neighbours and a flower, a clover or a star in its middle.</summary>
    public static MeshRecipe Puzzled(string name, float wide, float deep, Rgba[] foams, Rgba gap, Rgba rim, float cell = 2) => new(name, 24000, () =>
    {
        int columns = (int)MathF.Round(wide * 2 / cell), rows = (int)MathF.Round(deep * 2 / cell);
        float width = wide * 2 / columns, depth = deep * 2 / rows, knob = cell * .15f;
        var floor = Kit.Sheet(wide * 2, deep * 2, 8, 10).At(0, -.02f, 0).Paint(gap);
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < rows; row++)
            {
                float x = (column - columns / 2f + .5f) * width, z = (row - rows / 2f + .5f) * depth;
                var foam = foams[(column + row * 2) % foams.Length];
                floor.Add(Kit.Sheet(width - .05f, depth - .05f, 1, 1).At(x, 0, z).Paint(foam));
                floor.Add(Petals((column * 2 + row) % 3 + 3, cell * .24f).TurnY(column * 40 + row * 25).At(x, .004f, z)
                    .Paint(Rgba.Lerp(foam, Rgba.White, .42f)));
                if (column < columns - 1) Hold(x + width / 2 + knob * .5f, z, foam);
                if (row < rows - 1) Hold(x, z + depth / 2 + knob * .5f, foam);
            }

        return floor.Add(Hem(wide, deep, rim, rim));

        void Hold(float x, float z, Rgba foam) => floor.Add(Disc(knob + .03f).At(x, .003f, z).Paint(gap), Disc(knob).At(x, .006f, z).Paint(foam));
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

    private static Shape Petals(int count, float radius) =>
        Kit.Lathe([(radius, 0, 0), (0, .001f, 0)], count * 8, t => .8f + .25f * MathF.Cos(count * t), 1);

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
