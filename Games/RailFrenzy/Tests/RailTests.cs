/*
 * Plays the rail scene in a simulated World and checks its boards, ride, guests and payments.
 * xUnit builds a new instance for each test, so the constructor loads a fresh scene and Dispose
 * ends it, failing the test if an error was logged. Some tests call GameManager directly and look
 * at its state; others press and drag through Input.Hands at screen points. Routines, delays and
 * input move on through world steps.
 */
namespace Quandrel.Tests.Games.RailFrenzy;

using System.Numerics;
using Quandrel.Application;
using Quandrel.RailFrenzy;
using Quandrel.RailFrenzy.Content;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Content;
using Xunit;

/// <summary>
/// Classes that share this collection name are not run in parallel with each other by xUnit.
/// </summary>
[Collection(nameof(Product.DataFolder))]
public sealed class RailTests : IDisposable
{
    private readonly World world = new();
    private readonly OwnFolder folder = new();
    private readonly GameManager rails;

    public RailTests()
    {
        // The seed is set before the scene loads, because the first boards are filled while it
        // starts.
        world.Random = new(5);
        new RailFrenzyContent().Register();
        var loading = Scenes.Load(RailFrenzyContent.SCENE);
        world.Step(2);
        Scenes.Active = loading.Result;
        rails = Scenes.Find<GameManager>()!;
        Step(.5f);
    }

    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Every_board_has_a_whole_track_that_begins_where_the_last_one_ended()
    {
        for (int i = 0; i < 300; i++)
        {
            // Read before the call, which appends a board and so changes what grids[^1] is.
            int column = rails.grids[^1].endCell!.coordinates.X;
            rails.CreateNextGrid();
            var grid = rails.grids[^1];
            Assert.Equal(column, grid.startCell!.coordinates.X);
            var block = grid.startCell.block!;
            Assert.True(block.Opens(CellDirection.Down));
            for (int steps = 0; block.parentCell != grid.endCell; steps++)
            {
                // A track that repeats nothing has no more blocks than the board has cells, so
                // that many steps mean a circle.
                Assert.True(steps < grid.cells.Length, $"Board {i} leads in a circle");
                block = rails.Follow(block) ?? throw new Xunit.Sdk.XunitException($"Board {i} has a gap behind {block.parentCell.coordinates}");
            }

            Assert.Equal(CellDirection.Up, block.exitDirection);
        }
    }

    [Fact]
    public void A_board_whose_file_is_missing_is_made_up()
    {
        Array.Fill(rails.levels, "nowhere");
        // Above zero, so the next board takes its name from levels instead of becoming a station.
        rails.gridsUntilStation = 2;
        rails.CreateNextGrid();
        Assert.Equal(("nowhere", true), (rails.grids[^1].levelName, rails.grids[^1].endCell != null));
        rails.MoveTrainToNextGrid();
        Step(1);
        // The move also appends a board behind the one entered, so the train's is last but one.
        Assert.Same(rails.grids[^2], rails.train.grid);
    }

    [Fact]
    public void The_last_missing_piece_sends_the_train_off_at_full_speed_with_a_coin_for_each_block()
    {
        Assert.Null(Record.Exception(() => rails.CheckIfLevelComplete(rails.train.currentBlock)));
        Assert.False(rails.train.boosting);
        Mend();
        // Longer than the .2 seconds (2 * LightSeconds) that levelComplete waits when the mending
        // piece is not the first on the way.
        Step(.4f);
        Assert.Equal((6, true), (rails.trainSpeed, rails.train.boosting));
        Step(5);
        // A coin comes with each block entered while boosting, so the sum depends on the track.
        // Leaving the board then raises totalLevel from 1 to 2.
        Assert.InRange(rails.coins, 10, 20);
        Assert.Equal(2, rails.totalLevel);
    }

    /// <summary>Trains ran into gaps that nobody had seen.</summary>
    [Fact]
    public void Whoever_puts_the_marked_piece_into_the_marked_gap_mends_every_board()
    {
        for (int i = 0; i < 60; i++)
        {
            rails.CreateNextGrid();
            var grid = rails.grids[^1];
            if (grid.levelName == CellGrid.STATION) continue;
            (rails.train.grid, rails.train.currentBlock) = (grid, grid.startCell!.block!);
            // CreateNextGrid leaves the train where it is, so the engine is set on the new board
            // by hand, and its block pinned as OnStarted does.
            rails.train.currentBlock.inmovable = true;
            // Asks for 1 to 8 pieces in turn: board 0 for one, board 7 for eight, board 8 for one
            // again.
            grid.DisplaceTrackPieces(1 + i % 8);
            for (int swaps = 0; NextGap.Find(rails, out var fits, out _) is { } gap; swaps++)
            {
                Assert.True(fits != null && swaps < 20, $"Board {i}: nothing fits into {gap.coordinates}");
                // Both blocks are taken before the swap, since the first assignment changes what
                // the gap holds.
                var (piece, other) = (fits.block!, gap.block!);
                grid.AssignBlockToCell(piece, gap);
                grid.AssignBlockToCell(other, fits);
            }

            // The engine's own block is not in the list from FindWay, so IndexOf gives -1, last
            // becomes 0 and levelComplete runs at once, without a step.
            rails.CheckIfLevelComplete(grid.startCell.block!);
            Assert.True(rails.train.boosting, $"Board {i} is marked whole, and is not");
            // Clears boosting. Left set, it would make the next check return early and the next
            // assertion prove nothing.
            rails.NormalSpeed();
        }
    }

    [Fact]
    public void The_piece_that_floats_above_its_place_is_grasped_where_one_sees_it()
    {
        Step(1);
        NextGap.Find(rails, out var fits, out _);
        var (piece, look) = (fits!.block!, fits.block!.VariationA!.Transform);
        Assert.True(look.Position.Y > piece.Transform.Position.Y);
        Input.Hands.Press(Seen(look.Position));
        world.Step(2);
        Assert.Same(piece, rails.train.grid.activeBlock);
        Input.Hands.Release();
        world.Step(2);
    }

    [Fact]
    public void A_ring_of_rails_is_no_way_out()
    {
        var grid = rails.train.grid;
        grid.CreateGrid();
        foreach (var (x, y, kind) in ((int, int, int)[])[(2, 2, 4), (2, 3, 5), (3, 3, 6), (3, 2, 3), (4, 4, 7)])
            grid.CreateBlock(grid.GetCell(new(x, y))!, grid.blockTypes, kind);
        // The rails from (2, 2) lead back to the engine's block, which FindWay compares separately
        // because its list lacks it. The block at (4, 4) serves as the moved one: it is on the
        // train's grid, so the check gets as far as searching.
        rails.train.currentBlock = grid.GetCell(new(2, 2))!.block!;
        rails.CheckIfLevelComplete(grid.GetCell(new(4, 4))!.block!);
        Assert.False(rails.train.boosting);
    }

    [Fact]
    public void Three_ride_in_a_car_and_the_station_pays_five_for_each()
    {
        // With three seats to a car, the fourth guest finds passangerCapacity at 0 and opens a
        // second one.
        for (int i = 0; i < 4; i++) rails.AddPassanger();
        Assert.Equal([3, 1], rails.TrainCars.Select(static car => car.passangers.Count(static seat => seat.boarded)));
        int coins = rails.coins;
        while (rails.train.grid.levelName != CellGrid.STATION) rails.MoveTrainToNextGrid();
        Assert.Equal((0, coins + 20, "4 passangers delivered"), (rails.passangers, rails.coins, rails.StationPassangers.Text));
        // Leaving the station empties TrainCars and sets passangerCapacity from 2 to 0. Without
        // that reset the next guest would look for a seat in a car that is gone.
        rails.MoveTrainToNextGrid();
        Assert.Empty(rails.TrainCars);
        rails.AddPassanger();
        Assert.Single(rails.TrainCars);
    }

    [Fact]
    public void Who_jumps_on_as_the_train_comes_to_the_station_is_paid_for_there()
    {
        rails.AddPassanger();
        while (rails.train.grid.levelName != CellGrid.STATION) rails.MoveTrainToNextGrid();
        // Taken after the arrival, so the first guest's 5 are already in it. The late one goes
        // straight to Deliver, and passangers stays 0.
        int coins = rails.coins;
        rails.AddPassanger();
        Assert.Equal((0, coins + 5, "2 passangers delivered"), (rails.passangers, rails.coins, rails.StationPassangers.Text));
    }

    [Fact]
    public void Each_board_leaves_its_own_time_to_look_at_it()
    {
        (rails.originalSpeed, rails.gridsUntilStation) = (2, 3);
        rails.MoveTrainToNextGrid();
        Step(3);
        rails.MoveTrainToNextGrid();
        Step(2);
        // Slow speed is 2 * .3. Five seconds have passed since the first move, so its four-second
        // routine would have restored 2 by now had the second move not stopped it.
        Assert.Equal(.6f, rails.trainSpeed, .001f);
        Step(2.2f);
        Assert.Equal(2, rails.trainSpeed);
    }

    [Fact]
    public void The_end_pays_a_gem_for_ten_coins_once_also_to_those_who_leave_at_once()
    {
        GenericCoinUI.Instance!.ChangeCoinCount(25);
        var purse = Manager.instance!;
        int gems = purse.gems;
        rails.GameOver();
        rails.GameOver();
        Assert.Equal("+2", rails.gameOverGems.Text);
        // Shorter than the .7 seconds of GemDelay, so the gems are still pending when the object
        // is switched off and must be credited then.
        Step(.2f);
        purse.Object.SetActive(false);
        Assert.Equal(gems + 2, purse.gems);
        purse.Object.SetActive(true);
        Step(3);
        Assert.Equal(gems + 2, purse.gems);
    }

    [Fact]
    public void A_way_that_is_mended_at_the_last_moment_takes_the_message_away_and_pays_nothing_twice()
    {
        rails.AddPassanger();
        GenericCoinUI.Instance!.ChangeCoinCount(25);
        rails.GameOver();
        // GameOver returns at once while its popup shows, so the second call counts only because
        // GoOn hides it.
        rails.GoOn();
        Assert.False(rails.gameOverPopup.Object.ActiveSelf);
        GenericCoinUI.Instance.ChangeCoinCount(7);
        rails.GameOver();
        Assert.Equal("+1", rails.gameOverGems.Text);        // 32 coins, of which 20 are paid
    }

    [Fact]
    public void With_cars_the_way_can_still_be_mended_behind_the_message()
    {
        // The car matters: GameOver sets stuck only when there are cars, and a stuck engine tries
        // GoToNextBlock again at each update.
        rails.AddPassanger();
        for (int i = 0; i < 60 && !rails.stuck; i++) Step(1);
        Step(2);        // its keys are there
        Assert.True(rails.gameOverPopup.Object.ActiveSelf);
        Vector3 gap = NextGap.Find(rails, out var fits, out _)!.Transform.Position, piece = fits!.Transform.Position;
        Assert.True(WayOut.IsSeen(gap) && WayOut.IsSeen(piece));
        Drag(piece, gap);
        Assert.Equal((false, true), (rails.gameOverPopup.Object.ActiveSelf, rails.train.IsMoving));
    }

    [Fact]
    public void A_car_for_who_boards_on_the_last_block_sets_off_with_the_engine()
    {
        rails.AddPassanger();
        // The waiting car counts as 1 in trainsCarsToCreate; the move itself must start it, as no
        // step follows.
        rails.MoveTrainToNextGrid();
        Assert.Equal((0, true), (rails.trainsCarsToCreate, rails.TrainCars[0].IsMoving));
    }

    [Fact]
    public void What_is_pinned_stays_and_a_block_that_is_let_go_beside_the_board_returns()
    {
        var grid = rails.train.grid;
        var fixedCell = Array.Find(grid.cells, static cell => cell.block!.inmovable)!;
        var free = Array.Find(grid.cells, static cell => !cell.block!.inmovable && cell.coordinates.Y is 2 or 3)!;
        var block = free.block!;
        // None of the three drags may change anything: a pinned block onto a free one, the
        // reverse, and a free one off the board.
        Drag(fixedCell.Transform.Position, free.Transform.Position);
        Drag(free.Transform.Position, fixedCell.Transform.Position);
        Drag(free.Transform.Position, new(40, 0, 3));
        Step(.5f);
        Assert.Same(block, free.block);
        Assert.Equal(free.Transform.Position, block.Transform.Position);
    }

    [Fact]
    public void A_developer_hurries_the_train_for_as_long_as_the_key_is_held()
    {
        Assert.SkipUnless(DeveloperKeys.AreOn, "The builds of players don't answer developers' keys");
        Input.Hands.Hold(Key.S);
        Step(.1f);
        Assert.Equal((6, true), (rails.trainSpeed, rails.train.boosting));
        Input.Hands.Lift(Key.S);
        Step(.1f);
        Assert.Equal((rails.originalSpeed, false), (rails.trainSpeed, rails.train.boosting));
    }

    /// <summary>
    /// Relies on a displaced track block still being the child of its home cell, and drags it
    /// there. The inner loop looks again because the swap may bring another displaced block into
    /// this cell.
    /// </summary>
    private void Mend()
    {
        foreach (var cell in rails.train.grid.cells)
            while (cell.block!.track && cell.block.Object.Parent != cell.Object)
                Drag(cell.Transform.Position, cell.block.Object.Parent!.Transform.Position);
    }

    private void Drag(Vector3 from, Vector3 to)
    {
        // Frames pass between press, move and release so that the game sees them one after
        // another; the last eight let the drop take effect.
        Input.Hands.Press(Seen(from));
        world.Step(2);
        Input.Hands.Move(Seen(to));
        world.Step(2);
        Input.Hands.Release();
        world.Step(8);
    }

    private static Vector2 Seen(Vector3 place)
    {
        var seen = Stage.Current.ScreenPoint(place);
        return new(seen.X, seen.Y);
    }

    /// <summary>
    /// Turns seconds into whole frames, dropping any fraction, whereas world.Step takes frames.
    /// </summary>
    private void Step(float seconds) => world.Step((int)(seconds * WorldClock.FramesPerSecond));
}
