/*
 * Models a wall with two towers as one mesh and moves it behind the board whenever one is loaded.
 * Build joins the mesh with the component, which listens to BoardLoaded; Land then measures the
 * cells and sets the place. The top of the wall is at height 0 of the object, so whoever stands at
 * its position stands on the wall.
 */
namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lies behind the last row of every board, with a wall that one can stand on: its top is this object's place.</summary>
internal sealed class Castle : Component
{
    private const float High = .5f, Shore = 2, Foot = -1;

    private const float Wide = 7, Deep = 1.5f, TowerAside = 3.75f;

    private static readonly Rgba Stone = 0xA68CF0, Light = 0xCDBBFF, Edge = 0xEDE6FF, Dark = 0x6E56C4, Roof = 0xF2668E, Window = 0xFFDE7A;

    private static readonly MeshRecipe Wall = new("Lake Castle", 3400, static () =>
    {
        const int merlons = 7;
        // Each box starts at Foot: the wall is -Foot = 1 high and so ends at 0, and the darker
        // plinth reaches from -1 to -.7.
        var castle = new Shape(
            Kit.Box(Wide, -Foot, Deep, .05f, 1).At(0, Foot, 0).Paint(static (_, normal) => normal.Y > .5f ? Light : Stone),
            Kit.Box(Wide + .3f, .3f, Deep + .4f, .06f, 1).At(0, Foot, 0).Paint(Dark));
        for (int i = 0; i < merlons; i++)
        {
            // Centred on the wall: for i from 0 to 6 this gives -2.64 to 2.64, with the fourth
            // merlon at 0. Windows go below the odd ones, 1, 3 and 5.
            float x = (i - (merlons - 1) / 2f) * .88f;
            castle.Add(Kit.Box(.46f, .3f, .22f, .04f, 1).At(x, -.02f, .1f - Deep / 2).Paint(Edge));
            if (i % 2 == 1) castle.Add(Kit.Button(.13f, .19f, .05f, 12).TurnY(180).At(x, -.3f, -Deep / 2).Paint(Window).Glow(1));
        }

        foreach (int side in FigureParts.Sides)
        {
            var tower = new Shape(
                Kit.Lathe([(0, Foot, 0), (.62f, Foot, .02f), (.52f, .55f, .02f), (.66f, .70f, .03f), (.66f, .92f, .03f), (0, .92f, 0)], 20, null, 1)
                    .Paint(static (p, _) => p.Y > .6f ? Light : Stone),
                Kit.Lathe([(0, .92f, 0), (.74f, .92f, .03f), (.05f, 2.1f, .04f), (0, 2.12f, 0)], 20, null, 1).Paint(Roof),
                Kit.Ball(.09f, 1).At(0, 2.16f, 0).Paint(Palette.Yellow).Glow(.5f),
                Kit.Button(.12f, .2f, .05f, 12).TurnY(180).At(0, .2f, -.56f).Paint(Window).Glow(1));
            castle.Add(tower.At(side * TowerAside, 0, 0));
        }

        return castle;
    });

    public required GridManager Grid { get; init; }

    public static SceneObject Build(GridManager grid) => new("Castle") { Wall.Drawn(), new Castle { Grid = grid } };

    protected override void OnCreated() => Grid.BoardLoaded += _ => Land();

    private void Land()
    {
        // Starting from 0, the row counted as last never lies before Z 0; with a last row at 9 the
        // castle stands at 11.
        float last = 0;
        foreach (var cell in Grid.cells) last = MathF.Max(last, cell.Transform.Position.Z);
        Transform.LocalPosition = new(0, High, last + Shore);
    }
}
