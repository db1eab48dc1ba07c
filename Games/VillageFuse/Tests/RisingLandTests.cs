/*
 * Builds a board with BoardFixture for each test, from a save given as JSON or from a scene, and
 * asks its engine what became of the land and of what stands on it. Raising, merging and tapping
 * take effect over time, so a test acts, lets the world step on, and only then asserts. Places
 * come from the board itself where they can, so most tests hold wherever the content puts its
 * land. Picture tests project a block's position through the current stage and compare the result
 * or tap on it.
 */
namespace Quandrel.Tests.Games.VillageFuse;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Runtime;
using Quandrel.VillageFuse;
using Quandrel.VillageFuse.Content;
using Xunit;

/// <summary>A board whose land comes up little by little, and what stands over the sea meanwhile.</summary>
[Collection(nameof(Product.DataFolder))]
public sealed class RisingLandTests
{
    /// <summary>
    /// A save without blocks still yields a board with sunken land, as the tests below find some on
    /// it at once.
    /// </summary>
    private const string Untouched = """{"Blocks":[]}""";

    [Fact]
    public void A_house_over_the_water_is_there_at_the_next_visit()
    {
        // Both are declared outside the block because they must outlive the first board, which is
        // disposed of before the second one loads the file.
        string file;
        Vector3Int place;
        using (var first = new BoardFixture(Untouched))
        {
            // The cell above is searched with inactive blocks included, so a hidden villager or
            // house there also rules this piece of sea out.
            var sea = first.Engine.Blocks.Find(block => block.Ground && block.Sunken
                && first.Engine.GetBlock(block.Coordinates + VillageFuseEngine.Up, false) == null)!;
            // Only X and Z are handed over; the height is whatever the board chose, hence the
            // coordinates are read back from the placed block.
            place = first.Put(sea.Coordinates.X, sea.Coordinates.Z, level: 3).Coordinates;
            first.Engine.SaveData();
            file = File.ReadAllText(Path.Combine(Product.DataFolder, "VillageFuseData.json"));
        }

        using var second = new BoardFixture(file);
        // With onlyActive a house that was loaded but stayed hidden fails too.
        Assert.NotNull(second.Engine.GetBlock(place, onlyActive: true));
    }

    [Theory, InlineData(1), InlineData(3), InlineData(8)]
    public void All_land_that_has_risen_is_in_the_picture(int level)
    {
        using var board = new BoardFixture(Untouched);
        // FindAll returns a list of its own, so raising a block cannot disturb the loop. Land
        // above the given level stays sunken and is left out of the check.
        foreach (var land in board.Engine.Blocks.FindAll(block => block.Ground && block.Sunken && block.UnlockLevel <= level)) land.RaiseBlock();
        // Steps at least once, then until no villager's close-up is on; measured through a
        // close-up, the screen points would say nothing about the usual picture.
        do board.World.Step(240);
        while (board.Engine.Characters.Exists(static villager => villager.CloseUpCamera!.Enabled));
        // Checks the one point at each block's position, not its corners, so a block whose rim is
        // cut off still passes.
        Assert.All(board.Engine.Blocks.Where(static block => block.Ground && !block.Sunken), static land =>
        {
            var seen = Stage.Current.ScreenPoint(land.Transform.Position);
            Assert.InRange(seen.X, 0, GameView.Size.X);
            Assert.InRange(seen.Y, 0, GameView.Size.Y);
        });
    }

    [Theory, InlineData(1), InlineData(4), InlineData(8)]
    public void No_land_that_can_be_raised_lies_below_the_hills_across_the_bay(int level)
    {
        // With two dollar signs only doubled braces are filled in, and the single ones stay JSON.
        using var board = new BoardFixture($$"""{"Blocks":[],"Playerlevel":{{level}},"TutorialStep":2}""");
        board.World.Step(240);
        var hills = Scenes.Find<OtherShore>()!.Transform;
        // Counts land already risen as well as sunken land. The position goes into the hills' own
        // space first, since DistanceAt is asked there; zero already counts as hidden.
        Assert.All(board.Engine.Blocks.Where(land => land.Ground && land.UnlockLevel <= level),
            land => Assert.True(HomeShore.DistanceAt(hills.ToLocal(land.Transform.Position)) > 0, $"{land.Coordinates} is hidden"));
    }

    [Fact]
    public void A_tap_leaves_alone_what_still_lies_below_the_sea()
    {
        using var board = new BoardFixture(Untouched);
        // A copy taken before the merge, so that a block which vanishes from the engine is still
        // known here.
        VillageFuseBlock[] hidden = [.. board.Engine.Blocks.Where(static block => !block.Object.IsActive && block.Character == null)];
        // Assert.All passes on an empty list, so without this the test could succeed with nothing
        // to check.
        Assert.NotEmpty(hidden);
        var land = board.Engine.GetNearestFreeGroundBlock(default)!.Coordinates;
        // The new block shares ID and level with a hidden one, which makes that one a tempting
        // partner. The merge runs on by itself, and the steps after it give it time to finish.
        board.Engine.MergeIntoBlock(board.Put(land.X, land.Z, hidden[0].Level, id: hidden[0].ID), mergeSingle: false, default).Forget();
        board.World.Step(90);
        Assert.All(hidden, block => Assert.Contains(block, board.Engine.Blocks));
    }

    [Fact]
    public void Whose_home_has_risen_before_him_moves_in_at_once()
    {
        using var board = new BoardFixture(Untouched);
        var gardener = board.Engine.Blocks.Find(static block => block.ID == "Gardener")!;
        // The order is the point: his target rises first and has time to settle, and only then the
        // ground under his feet.
        gardener.Character!.TargetBlock!.RaiseBlock();
        board.World.Step(120);
        board.Engine.GetBlock(gardener.Coordinates + VillageFuseEngine.Down, false)!.RaiseBlock();
        board.World.Step(120);
        Assert.Contains("Gardener", board.Engine.CompletedCharacterBlocks);
    }

    /// <summary>What the player had won turned into a ghost, to let him see such land.</summary>
    [Fact]
    public void Land_behind_a_house_rises_where_its_edge_is_seen_and_the_house_stays_whole()
    {
        using var board = new BoardFixture("""{"Blocks":[],"Playerlevel":2,"TutorialStep":2}""");
        // Raises less than the level in the save allows, so that the land behind the house is
        // still sunken when it is tapped.
        foreach (var near in board.Engine.Blocks.FindAll(static block => block.Ground && block.Sunken && block.UnlockLevel <= 1)) near.RaiseBlock();
        var house = board.Put(0, 1, level: 3).Object;
        board.World.Step(450);
        // Each part must be fully opaque: the house may not be faded to show what is behind it.
        Assert.All(house.GetAllInChildren<MeshRenderer>(), static part => Assert.Equal(1, part.Opacity));
        var land = board.Engine.GetBlock(new(-1, 0, 2), onlyActive: false)!;
        Assert.Equal(DrawPass.Signal, land.Object.FindDeep("Frame")!.Require<MeshRenderer>().Pass);
        var seen = Stage.Current.ScreenPoint(land.Transform.Position);
        board.Play(player => player.Tap(new(seen.X, seen.Y)));
        Assert.False(land.Sunken);
    }

    /// <summary>Its lamp stuck out of a roof.</summary>
    [Fact]
    public void No_pier_leads_into_land()
    {
        using var board = new BoardFixture(scene: VillageFuseContent.Intro);
        var cell = new Vector3Int(2, 0, 0);
        // Makes sure there is something active right next to the cell, one step along -z, or a
        // missing pier would prove nothing.
        Assert.NotNull(board.Engine.GetBlock(new(2, 0, -1), onlyActive: true));
        // Each house is removed again, so every round starts with the same free cell.
        for (int i = 0; i < 60; i++)
        {
            var land = board.Engine.CreateNewBlock(board.Engine._houseBlockTemplate!, default, cell, 0);
            Assert.False(land.House!._parts._pierFront.ActiveSelf);
            board.Engine.RemoveBlock(land);
        }
    }

    [Fact]
    public void Who_taps_on_the_guide_builds_beside_her()
    {
        using var board = new BoardFixture(scene: VillageFuseContent.Intro);
        board.World.Step(60 * 6);
        var seat = board.Engine._character1!.MyBlock!;
        // Aims one unit below her place, then taps where that point appears on the screen.
        var seen = Stage.Current.ScreenPoint(seat.Transform.Position - Vector3.UnitY);
        board.Play(player => player.Tap(new(seen.X, seen.Y)));
        board.World.Step(90);
        // Fails for no house as well as for two. The height is left out of the comparison after
        // it, so a house above or below her would fail as well.
        var house = Assert.Single(board.Engine.Blocks, static block => block.House != null);
        Assert.NotEqual((seat.Coordinates.X, seat.Coordinates.Z), (house.Coordinates.X, house.Coordinates.Z));
    }
}
