/*
 * Plays the island game in a simulated world and checks what a player would see, pay and get back.
 * The constructor registers the content and opens the scene, so each test starts on an island of
 * 16 pieces of land whose places cost 20 at first. Tests then move the player or fill cells
 * directly, let time pass with Step, and read the state from the grid. Open loads the scene again,
 * which is how saving is tested. Dispose lets a test pass only if no error was logged.
 */
namespace Quandrel.Tests.Games.Hexa;

using System.Numerics;
using global::Hexa;
using Quandrel.Application;
using Quandrel.Art;
using Quandrel.HexIsland;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;
using Cell = global::Hexa.Cell;
using Gardener = global::Hexa.Player;

/// <summary>
/// Tests of one xUnit collection don't run side by side, which matters because the worker flag and
/// the instances used here are static.
/// </summary>
[Collection(nameof(Product.DataFolder))]
public sealed class HexaTests : IDisposable
{
    private readonly OwnFolder folder = new();
    private readonly World world = new() { Random = new(4) };

    public HexaTests()
    {
        // A static flag that outlives the test, so Dispose sets it back.
        Worker.RunsAtOnce = true;
        new HexaContent().Register();
        Open();
    }

    /// <summary>
    /// Asked afresh at each use, because Open replaces the scene and a grid kept from before would
    /// be the old one.
    /// </summary>
    private static GridManager Grid => GridManager.Instance!;

    private static PlayerController Walker => PlayerController.Instance!;

    private static int Land => Grid.cells.Count(static cell => cell.ground != null);

    public void Dispose()
    {
        // Read before the world that owns the log is disposed.
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
        Worker.RunsAtOnce = false;
        folder.Dispose();
    }

    /// <summary>
    /// The row decides the offset, since odd rows are shifted to the right: upper left of (2, 3)
    /// keeps its x and is (2, 4), while upper left of (2, 4) is (1, 5). Row -1 counts as odd too.
    /// </summary>
    [Theory]
    [InlineData(2, 3, CellDirection.Right, 3, 3)]
    [InlineData(2, 3, CellDirection.UpperLeft, 2, 4)]
    [InlineData(2, 4, CellDirection.UpperLeft, 1, 5)]
    [InlineData(0, -1, CellDirection.LowerRight, 1, -2)]
    public void Neighbours_lie_side_by_side(int x, int y, CellDirection direction, int toX, int toY)
    {
        var cell = Grid.CreateCell(new(x, y, 0), createGround: false);
        var place = GridManager.GetCoodinatesByDirection(cell, direction);
        Assert.Equal(new(toX, toY, 0), place);
        // Two cells that share a side have their middles two inner radii apart.
        Assert.Equal(Grid.grid.Inner * 2, Vector3.Distance(Grid.grid.CentreOf(cell.coordinates), Grid.grid.CentreOf(place)), .001f);
        var middle = Grid.grid.CentreOf(place);
        // A point nine tenths of the way from the middle to the right side must still be found in
        // the same cell.
        Assert.Equal(place, HexGrid.CellAt(new(middle.X + .9f * Grid.grid.Inner, middle.Z), Grid.grid.Size));
    }

    [Fact]
    public void Only_the_border_offers_places_each_a_different_one_and_water_lies_around()
    {
        // Opening the scene has already made offers and noted water. With these lists left as they
        // were, CheckFillableCells would skip cells that are listed as offering.
        Grid.coodinatesToBeFilled.Clear();
        Grid.cellsWithFillableNeighbor.Clear();
        Grid.waterCells.Clear();
        Grid.CreateGrid();
        Assert.Equal((63, "Cell 0, 0", "Cell 6, 8"), (Land, Grid.cells[0].Object.Name, Grid.cells[^1].Object.Name));
        Grid.CheckFillableCells();
        Assert.Equal(Grid.coodinatesToBeFilled.Count, Grid.coodinatesToBeFilled.Distinct().Count());
        Assert.All(Grid.cellsWithFillableNeighbor, static cell => Assert.Contains(Grid.GetNeighbours(cell), static next => next.ground == null));
        // All six neighbours of (3, 4) lie inside the 7 by 9 field, so it finds nothing free and
        // its arrow is switched off.
        Assert.False(Grid.GetCell(new(3, 4, 0))!.depositIndicator.ActiveSelf);
        // Six neighbours for each piece of land, those on the border included, show that water was
        // laid wherever land was missing.
        Assert.All(Grid.cells.Where(static cell => cell.ground != null).ToArray(), static cell => Assert.Equal(6, Grid.GetNeighbours(cell).Count));
    }

    [Fact]
    public void Who_stands_at_the_shore_pays_and_land_rises_at_a_price_that_grows()
    {
        var cell = Stand();
        Step(.2);
        int paid = cell.requiredResources[0].filled;
        // Some is paid, but not all 20, so the price is still the first one.
        Assert.InRange(paid, 1, 19);
        Away();
        Step(1);
        Assert.Equal($"{cell.requiredResources[0].filled}/20", cell.cellUI!.requirementUIs[0].requiredAmountText.Text);
        // One more unit may be counted after he has left, but no more than that.
        Assert.InRange(cell.requiredResources[0].filled, paid, paid + 1);
        Assert.Equal(16, Land);
        Stand(cell);
        Step(2.2);
        // The rest of the 20 is paid, one piece of land is added to the 16, and the price of the
        // same cell has doubled.
        Assert.Equal((17, 40), (Land, cell.requiredResources[0].amount));
    }

    [Theory]
    [InlineData(Key.S), InlineData(Key.A), InlineData(Key.W), InlineData(Key.D)]
    public void Who_walks_straight_to_the_water_stands_by_an_arrow(Key way)
    {
        Input.Hands.Hold(way);
        Step(3);
        Input.Hands.Lift(way);
        Step(1);
        // Either sign will do: land has risen already, or some cell has been paid at least one
        // unit. On failure the message tells where he stood and which arrows there were.
        Assert.True(Land > 16 || Grid.cells.Any(static cell => cell.requiredResources[0].filled > 0),
            $"at {Walker.Transform.Position}, offers {string.Join("; ", Grid.cellsWithFillableNeighbor.Select(static cell => $"{cell.depositPoint.Position} {cell.cellUI != null}"))}");
    }

    /// <summary>Its price grew before him, and nothing ran until he stepped to the arrow.</summary>
    [Fact]
    public void Who_comes_back_only_near_an_arrow_does_not_seem_to_pay()
    {
        var cell = Stand();
        Step(.2);
        var game = GameManager.instance!;
        Assert.True(game.IsBeingPaid(cell));
        Away();
        Step(.2);
        // At 1.6 from the arrow IsAt already holds while IsBeingPaid must not, so the test stands
        // or falls with this distance.
        Walker.Transform.Position = cell.depositPoint.Position + new Vector3(0, 0, 1.6f);
        Step(.2);
        Assert.True(game.IsAt(cell));
        Assert.False(game.IsBeingPaid(cell));
    }

    /// <summary>He had never left the first arrow, so nothing was paid there until he had gone away and come back.</summary>
    [Fact]
    public void Who_looks_in_at_another_arrow_on_his_way_pays_on_at_the_first()
    {
        var first = Grid.cellsWithFillableNeighbor[0];
        // The nearest other arrow; the first is left out by its position, which would otherwise
        // win with a distance of zero.
        Vector3 here = first.depositPoint.Position, there = Grid.cellsWithFillableNeighbor.Select(static cell => cell.depositPoint.Position)
            .Where(place => place != here).MinBy(place => Vector3.Distance(place, here));
        Walker.Transform.Position = here;
        Step(.1);
        Walker.Transform.Position = (here + there) / 2;
        Step(.1);
        // One unit past the first arrow, on the side away from the second, so that he leaves the
        // second without having left the first.
        Walker.Transform.Position = here + Vector3.Normalize(here - there);
        Step(2);
        Assert.Equal(40, first.requiredResources[0].amount);
    }

    /// <summary>Once the land at one of them had risen, nothing was paid until he had gone away and come back.</summary>
    [Fact]
    public void Who_stands_between_two_arrows_pays_for_both()
    {
        var first = Grid.cellsWithFillableNeighbor[0];
        // The first cell gets the greatest distance there is, so MinBy can't choose it as its own
        // neighbour.
        var second = Grid.cellsWithFillableNeighbor.MinBy(cell =>
            ReferenceEquals(cell, first) ? float.MaxValue : Vector3.Distance(cell.depositPoint.Position, first.depositPoint.Position))!;
        Walker.Transform.Position = (first.depositPoint.Position + second.depositPoint.Position) / 2;
        // Long enough to pay 20 at each of the two arrows.
        Step(4);
        Assert.Equal((40, 40), (first.requiredResources[0].amount, second.requiredResources[0].amount));
    }

    /// <summary>The first one is paid in full, its last unit still in the air.</summary>
    [Fact]
    public void Nothing_that_is_paid_is_lost_by_stepping_on()
    {
        var first = Stand();
        while (!first.IsPaid) world.Step();
        var second = Grid.cellsWithFillableNeighbor.First(cell => !ReferenceEquals(cell, first));
        Stand(second);
        Step(.3);
        // The price has grown although he left before the last unit came in.
        Assert.Equal(40, first.requiredResources[0].amount);
        second.AskForResources();       // within the half second before the land rises
        Step(1);
        Assert.True(Grid.GetCell(first.cellToFillCoodinates) != null);
        // He stands by the second arrow meanwhile, so its land may rise as well.
        Assert.True(Land >= 17);
    }

    [Fact]
    public void Who_builds_without_a_pause_is_stored_all_the_same()
    {
        for (int i = 0; i < 4; i++)
        {
            Grid.FillCell(Grid.cellsWithFillableNeighbor[i]);
            Step(.9);
        }

        // Four fills bring 16 to 20. The file is read without a further wait, so it may lag behind
        // by up to two of them.
        Assert.InRange(SaveSystem.LoadLevelProgress(IslandScene.LEVEL)!.gridData.Length, 18, 20);
    }

    /// <summary>
    /// Without a list of cells the island starts anew with 16. In the second file the two
    /// neighbours at the origin are kept and the cell at 9000, 9000 is dropped, which leaves 2.
    /// </summary>
    [Theory]
    [InlineData("""{"gridData":null}""", 16)]
    [InlineData("""{"gridData":[{"coordinates":{"x":0,"y":0,"z":0}},{"coordinates":{"x":1,"y":0,"z":0}},{"coordinates":{"x":9000,"y":9000,"z":0}}]}""", 2)]
    public void A_damaged_island_is_no_end_of_it(string file, int land)
    {
        // The constructor has opened the island once already, so the file is replaced first and
        // then read by a second Open.
        File.WriteAllText(SaveSystem.PersistentPath(IslandScene.LEVEL), file);
        Open();
        Assert.Equal(land, Land);
    }

    [Fact]
    public void Only_the_player_pays()
    {
        var cell = Grid.cellsWithFillableNeighbor[0];
        // It lies right at the arrow with a collider and a body, but has no PlayerController.
        Scenes.Active.Add(new SceneObject("Pet", cell.depositPoint.Position)
        {
            new SphereCollider { Radius = .3f }, new Body { IsKinematic = true }
        });
        Step(.5);
        Assert.Null(GameManager.Instance!.activeCell);
    }

    [Fact]
    public void Places_that_rise_together_are_walked_on_together_after_one_rebuild()
    {
        // Noted before the fill, because a later offer writes a new place into the same field.
        var goal = Grid.cellsWithFillableNeighbor[0].cellToFillCoodinates;
        var place = Grid.grid.CentreOf(goal);
        Grid.FillCell(Grid.cellsWithFillableNeighbor[0]);
        Assert.False(Grid.surface.CanReach(default, place));
        // The rebuild must come between 3.9 and 4.2 seconds after the fill. The request is still
        // marked as open then, and is cleared within the 6 seconds that follow.
        Step(3.9);
        Assert.False(Grid.surface.CanReach(default, place));
        Step(.3);
        Assert.True(Grid.surface.CanReach(default, place));
        Assert.True(Grid.navmeshRequested);
        Step(6);
        Assert.False(Grid.navmeshRequested);
    }

    [Fact]
    public void Something_rare_rises_now_and_then_wherever_one_builds_and_first_beside_the_beginning()
    {
        Assert.DoesNotContain(Grid.cells, static cell => cell.ground != null && RareLand.IsAt(cell.coordinates));
        Assert.Contains(Grid.coodinatesToBeFilled.Concat(Grid.waterCells), RareLand.IsAt);
        // Twenty-five squares of 6 by 6 places, laid edge to edge, must each hold 1 to 9 rare
        // ones. Within a square i counts row by row: i = 8 is two to the right and one up.
        for (int x = -12; x <= 12; x += 6)
            for (int y = -12; y <= 12; y += 6) Assert.InRange(Enumerable.Range(0, 36).Count(i => RareLand.IsAt(new(x + i % 6, y + i / 6, 0))), 1, 9);
    }

    [Fact]
    public void What_drifts_in_the_sea_stands_on_the_land_that_rises_there()
    {
        var promises = Scenes.Find<Promises>()!;
        Assert.InRange(promises.Places.Count, 5, 40);
        var place = promises.Places.First();
        string load = RareLand.At(place)!.Name;
        var source = Grid.cellsWithFillableNeighbor[0];
        // FillCell reads the place from the cell, so writing it here makes land rise anywhere,
        // even far from the source.
        source.cellToFillCoodinates = place;
        Grid.FillCell(source);
        Step(1);
        Assert.NotEmpty(promises.Reached.Name);
        Assert.DoesNotContain(place, promises.Places);
        Assert.NotNull(Grid.GetCell(place)!.ground!.Object.FindDeep(load));
    }

    /// <summary>Land rose with a lighthouse on it, and the other lighthouse, to which somebody was building, was gone before his eyes.</summary>
    [Fact]
    public void What_one_sees_drifting_stays_when_land_rises_with_the_same_on_it()
    {
        var promises = Scenes.Find<Promises>()!;
        var seen = promises.Places.Where(place => Promises.IsWhole(Grid.grid.CentreOf(place) with { Y = IslandScene.Sea })).ToArray();
        Assert.NotEmpty(seen);
        string name = RareLand.At(seen[0])!.Name;
        var source = Grid.cellsWithFillableNeighbor[0];
        // Starts far out in row 40 and goes right until a place bears the same name, so the land
        // rises away from those he sees.
        source.cellToFillCoodinates = new(0, 40, 0);
        while (RareLand.At(source.cellToFillCoodinates)?.Name != name) source.cellToFillCoodinates += new Vector3Int(1, 0, 0);
        Grid.FillCell(source);
        Step(1);
        Assert.Equal(name.ToLowerInvariant(), promises.Reached.Name);
        // The first argument is the larger set: whatever was seen before must still be among the
        // places.
        Assert.Subset(promises.Places.ToHashSet(), seen.ToHashSet());
    }

    /// <summary>Somebody stood on three other sides of it for a minute. Whoever has paid at the arrow isn't sent there again.</summary>
    [Fact]
    public void Only_who_stands_at_the_wrong_shore_of_what_drifts_there_is_told_whose_arrow_leads_to_it()
    {
        const string advice = "Stand by the arrow to the ";
        var promises = Scenes.Find<Promises>()!;
        Grid.FillCell(Grid.cellsWithFillableNeighbor[^1]);
        Step(4);
        var source = promises.Neighbour!;
        // Another piece of land that touches the same place but whose arrow doesn't lead there.
        var beside = Grid.GetNeighbours(Grid.GetCell(source.cellToFillCoodinates)!)
            .Find(cell => cell.ground != null && !ReferenceEquals(cell, source))!;
        Walker.Transform.Position = beside.Transform.Position with { Y = 0 };
        Step(.5);
        Assert.Contains(advice, Sight.Describe());
        Stand(source);
        Step(.3);
        // From the right arrow the advice must be absent in every frame until the place is
        // reached.
        for (; promises.Reached.Name.Length == 0; world.Step()) Assert.DoesNotContain(advice, Sight.Describe());
    }

    /// <summary>From the outermost shores nothing but sea was seen on one side, and the price was cut off on the other.</summary>
    [Fact]
    public void He_and_the_land_that_he_pays_are_in_the_picture_on_every_shore()
    {
        // Sorted by x, so the first and the last are the shores farthest left and right.
        var shores = Grid.cellsWithFillableNeighbor.OrderBy(static cell => cell.depositPoint.Position.X).ToArray();
        foreach (var shore in (Cell[])[shores[0], shores[^1]])
        {
            var land = shore.cellUI!.worldPos;
            shore.requiredResources[0].amount = 1000;       // he stands there for long
            Stand(shore);
            Step(2.5);
            Assert.True(Promises.IsWhole(land, .9f), $"The land at {land}");
            Assert.True(Promises.IsWhole(Walker.Transform.Position, .9f), $"He at {Walker.Transform.Position}");
        }
    }

    /// <summary>Somebody was held fast beside a sand castle three times, and between the pillars of a ruin until he found the one way out.</summary>
    [Theory]
    [InlineData("Hot Spring"), InlineData("Nest"), InlineData("Ruin"), InlineData("Lighthouse"), InlineData("Fountain")]
    [InlineData("Beehive"), InlineData("Sand Castle"), InlineData("Cottage"), InlineData("Snowman"), InlineData("Flock of Gulls")]
    public void Who_walks_straight_on_or_around_what_stands_on_the_land_is_held_nowhere(string name)
    {
        var middle = Raise(name);
        foreach (int side in FigureParts.Sides)
        {
            foreach (int way in FigureParts.Sides)
            {
                // He starts .75 beside the middle and 1.5 before it, and within 50 frames must be
                // more than 1.5 past it on the other end.
                Walk(new(side * .75f, 0, -1.5f * way), 50, _ => new(0, 0, way));
                Assert.True(FromMiddle().Z * way > 1.5f, $"Beside it at {FromMiddle()}, on the way to {way}");
            }

            float turned = 0;
            // Leads him around the middle, always at a right angle to the line from it. The cross
            // product over both lengths is the sine of the angle gained in a frame, which for
            // small steps is nearly the angle itself; side makes it positive both ways round.
            Walk(new(0, 0, .75f), 180, place => new Vector3(place.Z, 0, -place.X) * side, (before, after) =>
                turned += (before.Z * after.X - before.X * after.Z) / (before.Length() * after.Length()) * side);
            // A full turn, about 6.28, within 180 frames. Someone who is held fast gains no angle
            // and falls short.
            Assert.InRange(turned, MathF.Tau, float.MaxValue);
        }

        Vector3 FromMiddle() => (Walker.Transform.Position - middle) with { Y = 0 };

        void Walk(Vector3 from, int steps, Func<Vector3, Vector3> wayAt, Action<Vector3, Vector3>? watch = null)
        {
            Walker.Transform.Position = middle + from + new Vector3(0, .01f, 0);
            var body = Walker.Object.Require<Body>();
            for (int i = 0; i < steps; i++)
            {
                var before = FromMiddle();
                // Set anew each frame, since a collision may have slowed him. The vertical speed
                // is left to the physics.
                body.Velocity = (Vector3.Normalize(wayAt(before)) * Walker.moveSpeed) with { Y = body.Velocity.Y };
                world.Step();
                watch?.Invoke(before, FromMiddle());
            }
        }
    }

    /// <summary>Somewhere in the sea, with water on its left and right and bare land before and behind it.</summary>
    private Vector3 Raise(string name)
    {
        var place = new Vector3Int(0, 40, 0);
        while (RareLand.At(place)?.Name != name) place += new Vector3Int(1, 0, 0);
        var source = Grid.cellsWithFillableNeighbor[0];
        // The place itself, then the two above and the two below. These offsets fit even rows
        // only, and row 40 is even; left and right are left out and stay water.
        foreach (var next in (Vector3Int[])[new(0, 0, 0), new(0, 1, 0), new(0, -1, 0), new(-1, 1, 0), new(-1, -1, 0)])
        {
            source.cellToFillCoodinates = place + next;
            Grid.FillCell(source);
            if (next == default) continue;
            // Clears the four neighbours down to their column, so only the named figure can stand
            // in his way. The copy is needed because destroying changes the list of children.
            foreach (var thing in Grid.GetCell(place + next)!.ground!.Object.Find("Land")!.Children.ToArray())
                if (thing.Name != "Column") thing.DestroyNow();
        }

        Step(1);
        // With the controller off, the velocity that Walk sets is what moves him.
        Walker.Enabled = false;
        return Grid.GetCell(place)!.Transform.Position with { Y = 0 };
    }

    [Fact]
    public void The_price_counts_while_it_is_paid()
    {
        var cell = Grid.cellsWithFillableNeighbor[0];
        cell.requiredResources[0].filled = 7;
        world.Step(2);
        Assert.Equal("7/20", cell.cellUI!.requirementUIs[0].requiredAmountText.Text);
        // 7 of 20 is .35. After two frames the bar must have left zero, but may still be on its
        // way there.
        Assert.InRange(cell.cellUI.Object.GetInChildren<SliderBar>(true)!.Value, .01f, .36f);
    }

    [Fact]
    public void Each_blow_brings_a_piece_until_nothing_is_left_and_only_gems_count()
    {
        // Nothing else may be within reach, or it would keep him harvesting and leave pieces of
        // its own.
        foreach (var other in Scenes.FindAll<Harvestable>()) other.Object.DestroyNow();
        foreach (var pet in Scenes.FindAll<NPC>()) pet.Object.DestroyNow();
        int gems = Manager.Instance!.gems;
        foreach (var (template, worth) in ((Template, int)[])[(Harvest.Tree, 0), (Harvest.Crystal, 4)])
        {
            // Just inside his attackDistance of 2.
            var thing = template.Create(Walker.Transform.Position + new Vector3(0, 0, 1.99f), Quaternion.Identity).Require<Harvestable>();
            var islander = Scenes.Find<Gardener>()!;
            // His first look around comes after one second, so by now he has found it.
            Step(1.4);
            Assert.True(islander.cv!.animator!.IsOn("harvesting"));
            int blows = (int)thing.originalHealth;
            // Two blows more than it has health: TakeDamage returns at once when it is dead, so
            // they must bring no further pieces.
            for (int i = 0; i < blows + 2; i++) thing.TakeDamage(1, islander.Transform);
            Step(1);
            Assert.True(thing.IsMarked || thing.Object == null || thing.Object.IsDestroyed);
            Assert.False(islander.cv.animator.IsOn("harvesting"));
            // Each piece is touched twice, which must not make it count twice.
            foreach (var piece in Scenes.FindAll<WorldResource>())
                for (int i = 0; i < 2; i++) piece.OnTriggerEnter(Walker.Object.Require<CapsuleCollider>());
            Step(1.5);
            Assert.Empty(Scenes.FindAll<WorldResource>());
            // The sum goes up inside the check, so the next round starts from the new total.
            Assert.Equal(gems += worth, Manager.Instance.gems);
        }
    }

    /// <summary>Water cells would come back as land.</summary>
    [Fact]
    public void The_island_comes_back_as_it_was_left()
    {
        Grid.FillCell(Grid.cellsWithFillableNeighbor[0]);
        var land = Places();
        Assert.Equal(17, land.Length);
        Open();
        // The order is compared as well, not just which places are land.
        Assert.Equal(land, Places());
        // A name for which nothing is stored must report failure and leave the island of 17
        // standing.
        Grid.CreateLevelFromData("No such island", progress: true);
        Assert.Equal((false, 17), (Grid.loadedLevel, Land));
    }

    /// <summary>All is paid at the first arrow, but its land isn't there yet.</summary>
    [Fact]
    public void Nothing_that_is_paid_is_lost_by_leaving()
    {
        Cell full = Stand(), part = Grid.cellsWithFillableNeighbor[^1];
        part.requiredResources[0].filled = 7;
        while (full.requiredResources[0].amount == 20) world.Step();
        Assert.Equal(16, Land);
        // Opening makes new cells, so the old ones can be found again only by their coordinates.
        var (first, second) = (full.coordinates, part.coordinates);
        Open();
        // The place paid in full was stored as land, and the prices came along: 40 at the first,
        // and 7 already paid at the other.
        Assert.Equal((17, 40, 7),
            (Land, Grid.GetCell(first)!.requiredResources[0].amount, Grid.GetCell(second)!.requiredResources[0].filled));
    }

    private static Vector3Int[] Places() => [.. Grid.cells.Where(static cell => cell.ground != null).Select(static cell => cell.coordinates)];

    private void Open()
    {
        var loading = Scenes.Replace(HexaContent.SCENE, "test");
        // Loading goes on while the world steps; three frames must be enough for it.
        world.Step(3);
        Assert.True(loading.IsCompleted);
    }

    private Cell Stand(Cell? cell = null)
    {
        if (cell == null) cell = Grid.cellsWithFillableNeighbor[0];
        // Puts him at the arrow's spot with height zero, then gives the game two frames to notice
        // him.
        Walker.Transform.Position = cell.depositPoint.Position with { Y = 0 };
        world.Step(2);
        return cell;
    }

    private void Away()
    {
        // Far beyond the island, so that he has left every arrow.
        Walker.Transform.Position = new(0, 0, 60);
        world.Step();
    }

    /// <summary>
    /// Turns seconds into whole frames, rounded to the nearest.
    /// </summary>
    private void Step(double seconds) => world.Step((int)Math.Round(seconds * WorldClock.FramesPerSecond));
}
