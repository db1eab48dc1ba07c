/*
 * Plays the rules of merging, dragging, houses and boxes on an empty board. Tests lay pieces with
 * Put, call the engine or move a simulated finger, and step the world until flights have ended.
 * Most of them then compare levels, stacks and cells, and the merging tests also compare
 * Islander.Worth before and after, which shows a piece lost or gained.
 */
namespace Quandrel.Tests.Games.VillageFuse;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.VillageFuse;
using Xunit;

[Collection(nameof(Product.DataFolder))]
public sealed class MergingTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test and each row of data, so no board is shared.
    /// </summary>
    private readonly BoardFixture board = new();

    public void Dispose()
    {
        // Every test here also fails if anything was logged as an error on the way.
        Assert.Equal(0, board.World.Log.Errors);
        board.Dispose();
    }

    /// <summary>Three make one better piece; what is too much goes back.</summary>
    [Theory]
    [InlineData(0, new[] { 0, 0 }, 1, 0, new int[0])]
    [InlineData(1, new[] { 0, 0 }, 1, 0, new[] { 0 })]
    [InlineData(0, new[] { 3 }, 1, 0, new[] { 1 })]
    [InlineData(0, new[] { 0 }, 0, 1, new int[0])]
    public void Equal_pieces_fill_a_stack_and_not_one_is_lost(int held, int[] others, int level, int stack, int[] left)
    {
        // A stack of n stands for n + 1 pieces. In the third row 1 + 4 make 5: three become one
        // piece of level 1, and the two left over stay as a piece with a stack of 1. In the last
        // row 1 + 1 are too few, so the level stays 0 and the stack grows to 1.
        var target = board.Put(0, 0, stack: held);
        for (int i = 0; i < others.Length; i++) board.Put(i - 1, 1, stack: others[i]);
        int worth = Islander.Worth("Wood");
        board.Engine.MergeIntoBlock(target, mergeSingle: false, default).Forget();
        board.World.Step(90);
        Assert.Equal((level, stack), (target.Level, target.StackCount));
        Assert.Equal(left, board.Engine.Blocks.Where(block => block.ID == "Wood" && block != target).Select(static block => block.StackCount));
        Assert.Equal(worth, Islander.Worth("Wood"));
    }

    [Fact]
    public void That_there_is_no_space_is_said_below_the_lesson()
    {
        RectTransform lesson = PlaceOf("Lesson"), message = PlaceOf("No Space");
        // Smaller Y is lower on the screen: the message has to lie below the lesson's position
        // less its height, but not below -400.
        Assert.InRange(message.AnchoredPosition.Y, -400, lesson.AnchoredPosition.Y - lesson.SizeDelta.Y);

        RectTransform PlaceOf(string name) => (RectTransform)board.Engine.GameUI.Object.FindDeep(name)!.Transform;
    }

    /// <summary>Two taps within the flight of the first piece: the stack has room for one of them.</summary>
    [Fact]
    public void A_hurried_finger_gets_nothing_for_free_and_the_file_misses_no_piece()
    {
        // The target stands for two pieces and three single ones lie around it, five in all, so
        // only one more fits.
        var target = board.Put(0, 0, stack: 1);
        for (int i = 0; i < 3; i++) board.Put(i - 1, 1);
        int worth = Islander.Worth("Wood");
        for (int i = 0; i < 3; i++)
        {
            board.Engine.MergeIntoBlock(target, mergeSingle: true, default).Forget();
            board.World.Step(3);
            // The sum ignores levels, so it stays 5 only while the merge is unfinished; three
            // rounds of three frames are short enough for that. A piece in flight has to be
            // counted in the save data as well.
            Assert.Equal(5, new VillageFuseSaveData(board.Engine).Blocks.Where(static block => block.ID == "Wood")
                .Sum(static block => block.StackCount + 1));
        }

        board.World.Step(60);
        // One piece went in and made level 1; the other two came back, so the worth is still 3 + 1
        // + 1 = 5.
        Assert.Equal((1, 0), (target.Level, target.StackCount));
        Assert.Equal(worth, Islander.Worth("Wood"));
    }

    /// <summary>A log in front is flat, and a half-built house narrow: the finger goes past them.</summary>
    [Fact]
    public void A_finger_takes_the_piece_that_it_sees()
    {
        var pieces = new[] { board.Put(0, 0), board.Put(0, 1), board.Put(0, 2), board.Put(1, 0, level: 2) };
        board.World.Step(60);
        foreach (var piece in pieces)
        {
            // Aims a little below the piece's centre, and the ray through that pixel must hit this
            // piece before any neighbour.
            var place = Stage.Current.ScreenPoint(piece.Transform.Position - .35f * Vector3.UnitY);
            var ray = Stage.Current.ScreenRay(new(place.X, place.Y));
            Assert.True(Physics.Raycast(ray.Origin, ray.Direction, out var hit));
            Assert.Same(piece, hit.Object.Get<VillageFuseBlock>());
        }
    }

    [Fact]
    public void A_house_pays_soon_and_a_box_gives_until_the_land_is_full()
    {
        board.Put(0, 0, level: 3);
        Assert.Equal(1, board.Engine.HouseCount);
        board.World.Step(60 * 5 + 80);
        Assert.Equal(3, GenericCoinUI.Instance!.CoinCount);

        // Three coins do not buy the box, so nothing may appear. With nine more there are 12, and
        // the 2 left afterwards show a price of 10.
        board.Engine.CreateContainer(premiumContainer: true);
        Assert.DoesNotContain(board.Engine.Blocks, static block => block.ContainerContent is not null);
        GenericCoinUI.Instance.ChangeCoinCount(9);
        board.Engine.CreateContainer(premiumContainer: true);
        var box = board.Engine.Blocks.Find(static block => block.ContainerContent is not null)!;
        Assert.Equal((2, 1), (GenericCoinUI.Instance.CoinCount, box.ContainerContentLevel));

        while (board.Engine.GetNearestFreeGroundBlock(default) is { } land) board.Put(land.Coordinates.X, land.Coordinates.Z, id: "Stone");
        // With all other land covered, the cell emptied here is the only place where the content
        // can land.
        board.Engine.RemoveBlock(board.Engine.GetBlock(new(1, 1, 0), false)!);
        int before = box.ContainerContentCount;
        board.Engine.DepositContainerContent(box, default).Forget();
        board.World.Step(60);
        // One piece has left the box and lies there with the box's content level, 1.
        Assert.Equal((before - 1, 1), (box.ContainerContentCount, board.Engine.GetBlock(new(1, 1, 0), false)!.Level));
    }

    [Fact]
    public void Fingers_move_swap_and_pile_up()
    {
        VillageFuseBlock log = board.Put(0, 0), stone = board.Put(1, -1, id: "Stone"), house = board.Put(-1, 0, level: 3),
            other = board.Put(1, 1, level: 3);
        board.World.Step(40);
        // The drags build on each other, so their order matters. This first one goes to free land.
        board.Play(player => Drag(player, log, new(0, .5f, -1)));
        Assert.Equal(new Vector3Int(0, 1, -1), log.Coordinates);
        // Pieces of different kinds change places.
        board.Play(player => Drag(player, log, stone.Transform.Position));
        Assert.Equal((new Vector3Int(1, 1, -1), new Vector3Int(0, 1, -1)), (log.Coordinates, stone.Coordinates));
        // A log dropped on a house is refused and stays where it was.
        board.Play(player => Drag(player, log, house.Transform.Position));
        Assert.Equal(new Vector3Int(1, 1, -1), log.Coordinates);
        // A house dropped on a house goes on top, at height 2, and the lower one knows it as
        // BlockAbove.
        board.Play(player => Drag(player, house, other.Transform.Position));
        Assert.Equal(new Vector3Int(1, 2, 1), house.Coordinates);
        Assert.Same(house.House, other.House!.BlockAbove);
        board.Play(player => Drag(player, house, new(-3, VillageFusePlane, 0)));
        Assert.Equal(new Vector3Int(-3, 1, 0), house.Coordinates);      // on poles in the water
        board.World.Step(60);
        Assert.Equal(new(-3, 1, 0), house.Transform.Position);
        // The house now stands over water, so changing places would put the log there; the move is
        // refused.
        board.Play(player => Drag(player, house, log.Transform.Position));
        Assert.Equal(new Vector3Int(1, 1, -1), log.Coordinates);        // a log would hang over the sea
    }

    private const float VillageFusePlane = .45f;

    private static Task Drag(Player player, VillageFuseBlock block, System.Numerics.Vector3 to)
    {
        // The goal is turned into a pixel once, before the drag begins, so it is right only while
        // the camera stays still.
        var end = Stage.Current.ScreenPoint(to);
        return player.Drag(Islander.Find(block), new(end.X, end.Y), .15f);
    }
}
