/*
 * Dresses one board with scenery when it starts: the table below it, a tower, houses, and either
 * walls at the sides or a station's forecourt. What else it needs depends on its place in the
 * manager's list of grids: the first board gets a depot in front, and later ones fill the gap to
 * their predecessor. The grid must therefore have its manager, size and position before this
 * component starts. Everything is added as a child, so it moves and goes with the board.
 */
namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The table mountain below a board, its neighbours, and ground for the crack that low boards leave.</summary>
public sealed class BoardGround : Component
{
    /// <summary>
    /// Length is the board depth the table's mesh is made for; other depths stretch it. A gap
    /// narrower than Crack is left open.
    /// </summary>
    private const float Length = 9, Crack = .1f;

    private static readonly MeshRecipe Table = new("Canyon Table", 2600, static () => Canyon.Butte(7.6f, Length + .4f, 6, .012f));

    /// <summary>Wears some of the sky's violet.</summary>
    public static readonly MeshRecipe Tower = new("Canyon Tower", 2600, static () => Distant(0x9A4FB8, .30f));

    /// <summary>Farther away, and rosy with the evening.</summary>
    private static readonly MeshRecipe Wall = new("Canyon Wall", 2600, static () => Distant(0xF7A3A6, .62f));

    public required CellGrid Grid { get; init; }

    protected override void OnStarted()
    {
        Object.Add(BuildTable(0, Grid.gridSize.Y));
        var tower = new SceneObject("Tower", new Vector3(Dice.Range(7f, 8.4f), Dice.Range(-3.4f, -.8f), Dice.Range(-3f, 3f))) { Tower.Airy() };
        tower.Transform.LocalScale = new(Dice.Range(2.2f, 3.2f), 1.4f, Dice.Range(2.2f, 3.2f));
        Object.Add(tower);
        Object.Add(Neighbourhood.Build(Dice.Next(Palette.Houses.Length)));
        if (Grid.levelName != CellGrid.STATION)
            foreach (int side in FigureParts.Sides) Object.Add(BuildWall(side));

        if (Grid.levelName == CellGrid.STATION) Object.Add(Forecourt.Build());
        int index = Grid.gm.grids.IndexOf(Grid);
        if (index == 0) AddDepot();
        // A grid that is not in the list has index -1 and, like the first, no predecessor to join
        // up with.
        if (index <= 0) return;
        var previous = Grid.gm.grids[index - 1];
        // Measures from the far edge of the previous board to the near edge of this one. Two
        // boards 9 deep at Z 0 and 10 give 10 - 4.5 - 0 - 4.5 = 1.
        float begin = -Grid.gridSize.Y * .5f, gap = Transform.Position.Z + begin - previous.Transform.Position.Z - previous.gridSize.Y * .5f;
        if (gap < Crack) return;
        for (int x = 0; x < Grid.gridSize.X; x++)
        {
            // Rails cross the gap only in the column of the start cell; without a start cell all
            // pieces are plain ground.
            bool isWay = Grid.startCell != null && Grid.startCell.coordinates.X == x;
            // Centres the columns on the board: with seven of them x runs from -3 to 3. In depth
            // the piece lies in the middle of the gap.
            var piece = new SceneObject("Joint", new Vector3(x - Grid.gridSize.X * .5f + .5f, 0, begin - gap / 2))
            {
                (isWay ? Railway.Straight : Railway.Block).Drawn(0xFFCB8C)
            };
            piece.Transform.LocalScale = new(1, 1, gap);
            Object.Add(piece);
        }
    }

    /// <summary>So high that it frames the sky, wherever one looks from.</summary>
    private static SceneObject BuildWall(int side)
    {
        var tower = new SceneObject("Tower") { Wall.Airy() };
        tower.Transform.LocalScale = new(Dice.Range(3.4f, 4.8f), 1.8f, Dice.Range(3.4f, 4.8f));
        // The outer object holds the place and the rising, the inner one the scale, so neither
        // disturbs the other.
        return new("Wall", new Vector3(side * Dice.Range(15f, 19f), Dice.Range(0f, 5f), Dice.Range(-2f, 2f))) { new RisesBehind(), tower };
    }

    private static Shape Distant(Rgba air, float share)
    {
        var tower = Canyon.Butte(1, 1, 8, .08f);
        // Writes through the reference into the shape itself. A share of 0 would leave the colours
        // alone, and 1 would give nothing but air.
        foreach (ref var corner in tower.Corners) corner.Colour = Rgba.Lerp(corner.Colour, air, share);
        return tower;
    }

    private static SceneObject BuildTable(float z, float deep)
    {
        // Lies lower by the thickness of the rail blocks, which rest on it.
        var table = new SceneObject("Table", new Vector3(0, -Railway.Thick, z)) { Table.Drawn() };
        table.Transform.LocalScale = new(1, 1, deep / Length);
        return table;
    }

    private void AddDepot()
    {
        // Puts the depot's far edge exactly at the board's near one: half of both depths added
        // together, towards negative Z.
        float middle = -(Grid.gridSize.Y + Depot.Deep) * .5f;
        // The first board must have its start cell by now, since the depot lines up with that
        // column.
        var depot = Depot.Build(Grid.gridSize.X, Grid.startCell!.coordinates.X);
        depot.Transform.LocalPosition = new(0, 0, middle);
        Object.Add(depot);
        Object.Add(BuildTable(middle, Depot.Deep));
        var beside = Neighbourhood.Build(1);
        beside.Transform.LocalPosition = new(0, 0, middle);
        Object.Add(beside);
    }
}
