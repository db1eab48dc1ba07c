/*
 * Checks what a board makes of its save file, from sound ones to damaged ones. Each test hands
 * JSON to a BoardFixture, which writes it to disk before the scene opens, and then looks at the
 * engine's blocks, the error log and the files left behind. Steps of the world let villagers and
 * animations finish where a result takes time.
 */
namespace Quandrel.Tests.Games.VillageFuse;

using Quandrel.Application;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.VillageFuse;
using Xunit;

/// <summary>
/// Tests of one xUnit collection do not run in parallel, which matters because the data folder is
/// reached through a static member.
/// </summary>
[Collection(nameof(Product.DataFolder))]
public sealed class BoardFileTests
{
    [Fact]
    public void What_the_file_holds_is_on_the_board_and_what_it_cannot_hold_harms_nothing()
    {
        // Two pieces claim the cell 0, 1, 0, one has an unknown ID, one has a level and a stack
        // out of range, and "Later" is a key that the save data does not have.
        using var board = new BoardFixture("""
            {"Blocks":[{"Coordinates":{"x":1,"y":0,"z":0},"ID":"","Sunken":false},
            {"Coordinates":{"x":0,"y":1,"z":0},"ID":"Wood","Level":1,"StackCount":1},{"Coordinates":{"x":0,"y":1,"z":0},"ID":"Wood","Level":2},
            {"Coordinates":{"x":-1,"y":1,"z":0},"ID":"Unheard of"},{"Coordinates":{"x":0,"y":1,"z":-1},"ID":"Wood","Level":99,"StackCount":-4}],
            "CompletedCharacterBlocks":["Gardener","Mason"],"Playerlevel":4,"TutorialStep":2,"Later":1}
            """);
        var engine = board.Engine;
        Assert.Equal((4, 2), (engine.PlayerLevel, engine.TutorialStep));
        Assert.False(engine.GetBlock(new(1, 0, 0), false)!.Sunken);
        // Level 99 comes down to 3 and the stack of -4 up to 0, while values that make sense stay
        // as they were.
        Assert.Equal([(1, 1), (2, 0), (3, 0)], engine.Blocks.Where(static block => block.ID == "Wood")
            .Select(static block => (block.Level, block.StackCount)));
        // Three different cells for three pieces: the second claimant of 0, 1, 0 has been moved
        // elsewhere instead of being dropped.
        Assert.Equal(3, engine.Blocks.Where(static block => block.ID == "Wood").DistinctBy(static block => block.Coordinates).Count());
        Assert.DoesNotContain(engine.Blocks, static block => block.ID is "Gardener" or "Mason" or "Unheard of");
        Assert.Equal(0, board.World.Log.Errors);

        // The worth is taken before saving and compared at the end. A piece counts three to the
        // power of its level, times its stack plus one: level 3 gives 27, level 2 gives 9, and
        // level 1 with one more on its stack gives 2 * 3 = 6.
        int worth = Islander.Worth("Wood");
        engine.SaveData();
        var stored = FreeSaveSystem.LoadVillageFuseData()!;
        Assert.Equal((4, 2, engine.Blocks.Count), (stored.Playerlevel, stored.TutorialStep, stored.Blocks.Length));
        // The text is compared literally, so renaming or reordering the fields of BlockData breaks
        // this line. It also shows that the first claimant kept its cell.
        Assert.Contains("""{"Coordinates":{"x":0,"y":1,"z":0},"ID":"Wood","Level":1,"StackCount":1,"Sunken":false,"Character":false}""",
            File.ReadAllText(Path.Combine(Product.DataFolder, "VillageFuseData.json")));
        Assert.Equal(27 + 9 + 6, worth);
    }

    [Theory]
    [InlineData("")]                // he moves in now
    [InlineData("\"Gardener\"")]    // he has done so at an earlier visit
    public void Whoever_has_found_his_home_stays_on_its_roof(string completed)
    {
        using var board = new BoardFixture($$"""
            {"Blocks":[{"Coordinates":{"x":3,"y":0,"z":0},"ID":"","Sunken":false},{"Coordinates":{"x":0,"y":0,"z":-2},"ID":"","Sunken":false},
            {"Coordinates":{"x":3,"y":1,"z":0},"ID":"Old House"}],"CompletedCharacterBlocks":[{{completed}}],"Playerlevel":4,"TutorialStep":2}
            """);
        board.World.Step(15 * 60);
        // Once he has moved in, the Gardener is no longer a piece of the board but a figure on the
        // roof of his house.
        Assert.DoesNotContain(board.Engine.Blocks, static block => block.ID == "Gardener");
        var home = board.Engine.Blocks.Find(static block => block.ID == "Old House")!;
        var owner = Assert.Single(home.Object.Children, static part => part.Name == "On The Roof").Find("Owner")!.Transform;
        Assert.Equal(1, owner.LocalScale.X, .01f);
        // Put creates the piece at 3, 1, 0, the cell of the house itself; the new coordinates then
        // lift it to 3, 2, 0, on top of the roof.
        board.Put(3, 0, level: 3).Coordinates = home.Coordinates + VillageFuseEngine.Up;
        board.World.Step(60);
        Assert.Equal(0, owner.LocalScale.X);        // in his house, and not in the one above
    }

    /// <summary>Others have come to sit and lie elsewhere since; on the next visit they stood on the water.</summary>
    [Fact]
    public void What_has_not_come_up_yet_waits_for_its_land_wherever_the_file_has_it()
    {
        using var board = new BoardFixture("""
            {"Blocks":[{"Coordinates":{"x":0,"y":1,"z":-2},"ID":"Stone"},{"Coordinates":{"x":-1,"y":1,"z":2},"ID":"Gardener","Character":true}],
            "Playerlevel":1,"TutorialStep":2}
            """);
        // The file says nothing of the land under these two, so it is still sunken, and
        // CheckHiddenBlocks has hidden what lies on it.
        var engine = board.Engine;
        foreach (var (x, z, id) in ((int, int, string)[])[(0, -2, "Stone"), (-1, 2, "Gardener")])
        {
            var waiting = engine.GetBlock(new(x, 1, z), onlyActive: false)!;
            Assert.Equal((id, false), (waiting.ID, waiting.Object.IsActive));
            engine.GetBlock(new(x, 0, z), onlyActive: false)!.RaiseBlock();
            // No frame passes in between: raising the land has to show its piece at once.
            Assert.True(waiting.Object.IsActive);
        }
    }

    [Fact]
    public void A_damaged_file_is_kept_beside_a_fresh_board()
    {
        // The JSON breaks off inside a key and cannot be parsed. That costs one logged error, and
        // the board starts with its usual three pieces of land.
        using var board = new BoardFixture("""{"Blocks":[{"Coord""");
        Assert.Equal(1, board.World.Log.Errors);
        Assert.Equal(3, board.Engine.GetUnsunkenGroundAmouunt());
        board.Engine.SaveData();
        // Saving has written a new file without overwriting the damaged one, hence two.
        Assert.Equal(2, board.Files.Count());
    }

    [Theory]
    [InlineData("""{"Blocks":null}""")]
    [InlineData("""{"Blocks":[],"CompletedCharacterBlocks":null}""")]
    [InlineData("""{"Blocks":[],"Playerlevel":-5,"TutorialStep":-1}""")]
    public void A_value_that_makes_no_sense_costs_nothing_else(string file)
    {
        // Unlike a file that cannot be parsed, these log no error; a negative level is read as 0.
        using var board = new BoardFixture(file);
        Assert.Equal((0, 3, 0), (board.World.Log.Errors, board.Engine.GetUnsunkenGroundAmouunt(), board.Engine.PlayerLevel));
    }

    [Theory]
    [InlineData("../save_state")]
    [InlineData("/etc/passwd")]
    [InlineData("..")]
    public void A_name_leads_nowhere_else(string name) => Assert.Throws<ArgumentException>(() => FreeSaveSystem.PersistentPath(name));
}
