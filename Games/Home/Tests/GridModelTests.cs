/*
 * Checks the grid's arithmetic without a running home: turning a rotation, the box around a set of
 * cells, and the walls around open floor. The wall test hands a section to
 * GridSectionCollisionController together with a proxy engine, WallBook, and then reads from it
 * which boxes were asked for.
 */
namespace Quandrel.Tests.Games.Home;

using System.Reflection;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class GridModelTests
{
    [Theory]
    [InlineData(GridRotation.West, GridRotateDirection.Right, GridRotation.North)]
    [InlineData(GridRotation.North, GridRotateDirection.Left, GridRotation.West)]
    [InlineData(GridRotation.South, GridRotateDirection.None, GridRotation.South)]
    public void Turns_go_round(GridRotation from, GridRotateDirection direction, GridRotation to) => Assert.Equal(to, from.Rotate(direction));

    [Fact]
    public void A_bounding_box_holds_its_cells_and_nothing_below()
    {
        var box = new GridPosition[] { new(0, 0, 0), new(3, 0, 1) }.ToBoundingGridBox().GetOrElse(default);
        // The second part is a size, not a far corner: X from 0 to 3 makes 4, the single layer
        // makes 1, and Z from 0 to 1 makes 2.
        Assert.Equal(new GridBox(new(0, 0, 0), new(4, 1, 2)), box);
        Assert.True(box.Contains(box));
        Assert.False(box.Contains(new(new(-1, 0, 0), new(1, 1, 1))));
        Assert.False(Array.Empty<GridPosition>().ToBoundingGridBox().HasValue);
    }

    /// <summary>Boxes as x, z, width, depth.</summary>
    [Theory]
    [InlineData("0,0", "-1,-1,3,1 -1,0,1,2 0,1,2,1 1,0,1,1")]
    [InlineData("0,0 2,0", "-1,-1,5,1 -1,0,1,2 0,1,4,1 1,0,1,1 3,0,1,1")]
    public void Walls_close_every_gap_around_and_between_open_cells(string floor, string walls)
    {
        var section = new GridSectionConfig
        {
            _gridPositions =
            [
                .. floor.Split(' ').Select(static cell => new Vector3Int(int.Parse(cell.Split(',')[0]), 0, int.Parse(cell.Split(',')[1]))),
            ],
        };
        var engine = DispatchProxy.Create<IGridEngine, WallBook>();
        new GridSectionCollisionController().SetupCollisionFromGridSections([section], engine);
        var built = ((WallBook)engine).Walls;
        // Order counts too, as the boxes are joined into one string. For the floor 0,0 they cover
        // 3 + 2 + 2 + 1 = 8 cells, the full ring around it.
        Assert.Equal(walls, string.Join(' ', built.Select(static box => $"{box.Position.X},{box.Position.Z},{box.Size.X},{box.Size.Z}")));
        Assert.All(built, static box => Assert.Equal((0, 10), (box.Position.Y, box.Size.Y)));
    }

    /// <summary>An engine that only writes down its walls.</summary>
    public class WallBook : DispatchProxy
    {
        public List<GridBox> Walls { get; } = [];

        /// <summary>
        /// Receives each call on the engine, whatever the method, and expects boxes as the first
        /// argument; anything else fails at the cast.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            Walls.AddRange((IEnumerable<GridBox>)arguments![0]!);
            return null;
        }
    }
}
