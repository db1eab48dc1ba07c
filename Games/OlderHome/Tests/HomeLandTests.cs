/*
 * Checks how land is offered and bought, and what becomes of the things that stand on it. The
 * constructor furnishes the home, partly on locked land, and opens it again, so that each test
 * begins as a later visit would. Buying goes through a segment's price button or straight through
 * UnlockSegment; then the world is stepped until cells, objects and boosters have followed.
 */
namespace Quandrel.Tests.Games.OlderHome;

using global::Home;
using Quandrel.Application;
using Quandrel.Runtime;
using Xunit;

[Collection(nameof(Product.DataFolder))]
public sealed class HomeLandTests : IDisposable
{
    private readonly HomeVisit visit = new HomeVisit().Open();

    /// <summary>Most of it waits on land for sale.</summary>
    public HomeLandTests()
    {
        HomeVisit.Place("Armchair", -3, -5);
        HomeVisit.Place("Campfire", 0, -10);
        HomeVisit.Place("Scarecrow", -4, -5);
        HomeVisit.Place("Honey Stand", -6, -6);
        HomeVisit.Place("Watering Gnome", -5, -8);
        // Comes back at once, with no time passed for anything to grow.
        visit.Return(TimeSpan.Zero);
    }

    private static GridManager Grid => HomeVisit.Grid;

    public void Dispose()
    {
        Assert.Equal(0, visit.World.Log.Errors);
        visit.Dispose();
    }

    [Fact]
    public void Land_is_paid_once_however_often_its_price_is_pressed()
    {
        var camp = Segment("Camp");
        var fire = HomeVisit.ItemAt(0, -10);
        // Before the purchase the cell is locked, and both the segment and the campfire on it are
        // inactive.
        Assert.Equal((true, false, false), (Grid.GetCell(new(0, -10, 0))!.locked, camp.Object.IsActive, fire.Object.IsActive));
        var price = camp.button!;
        // The presses come three steps apart, so some fall while the purchase is still under way.
        for (int i = 0; i < 5; i++)
        {
            price.ButtonPressed();
            visit.World.Step(3);
        }

        visit.World.Step(200);
        // Paid once: 30 - 10 = 20. Five payments would need 50.
        Assert.Equal(20, HomeVisit.Purse.gems);
        Assert.Equal(["Camp"], Grid.unlockedIDs);
        Assert.Equal((false, true, true), (Grid.GetCell(new(0, -10, 0))!.locked, camp.Object.IsActive, fire.Object.IsActive));
        Assert.True(price == null);
        Assert.False(camp.areaIndicator!.IsActive);
        Assert.True(Segment("Patch").button != null);
    }

    /// <summary>Bought land sprouted its furniture around a player.</summary>
    [Fact]
    public void Nobody_is_shut_in_by_furniture()
    {
        var walker = Grid.player!.Transform;
        // The depth of the machine in front of the walker; being beyond it means that he has got
        // past.
        float wall = Grid.GetCell(new(0, -7, 0))!.Transform.Position.Z;
        walker.Position = Grid.GetCell(new(0, -8, 0))!.Transform.Position;
        // Machines on all four sides of his cell leave no free neighbour to step to.
        foreach (var (x, y) in ((int, int)[])[(0, -7), (0, -9), (1, -8), (-1, -8)]) HomeVisit.Place("Arcade Machine", x, y);
        visit.World.Step(60);
        Input.Hands.Hold(Key.W);
        visit.World.Step(30);
        Input.Hands.Lift(Key.W);
        Assert.True(walker.Position.Z > wall + .5f, $"He can't get out: {walker.Position}");
        visit.World.Step(30);
        Input.Hands.Hold(Key.S);
        // He walks back twice as long as he walked out, so only the machine can keep him beyond
        // it.
        visit.World.Step(60);
        Assert.True(walker.Position.Z > wall, $"He walks through walls: {walker.Position}");
    }

    [Fact]
    public void Who_has_too_few_gems_keeps_them()
    {
        HomeVisit.Purse.AddGems(-25);
        Segment("Camp").button!.ButtonPressed();
        // 30 - 25 leaves 5, less than the 10 that Camp costs.
        Assert.Equal((5, 0, false), (HomeVisit.Purse.gems, Grid.unlockedIDs.Count, Segment("Camp").unlocked));
        Assert.Equal((true, false), (Grid.StepBack(), Grid.IsOnMap));       // out of the offer of gems, and no further
    }

    /// <summary>Any one group is enough, and only if all of it is there.</summary>
    [Theory]
    [InlineData("", true, false, false)]
    [InlineData("Orchard", true, true, false)]
    [InlineData("Camp", true, true, false)]
    [InlineData("Camp Orchard", true, true, true)]
    public void Land_is_offered_once_the_way_to_it_is_open(string bought, bool camp, bool patch, bool meadow)
    {
        // Sets the flag directly, without paying; the empty string yields no id, so its row starts
        // with nothing bought.
        foreach (string id in bought.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Segment(id).unlocked = true;
        // Either Orchard or Camp opens the way to Patch, but Meadow needs both. Camp stays true
        // even when it is bought itself.
        Assert.Equal((camp, patch, meadow), (Segment("Camp").UnlockAble(), Segment("Patch").UnlockAble(), Segment("Meadow").UnlockAble()));
    }

    /// <summary>A scarecrow stands there already, and nobody sees it; beside it, an armchair can be lifted.</summary>
    [Theory, InlineData(-3, true), InlineData(-4, false)]
    public void What_waits_on_land_for_sale_cannot_be_taken(int x, bool isLifted)
    {
        visit.World.Step(120);
        Grid.ButtonToggleMoveObjects();
        // The world is shown bent, so the finger must go where the cell appears on the screen.
        var seen = Stage.Current.CurvedScreenPoint(new(x, 0, -5));
        Input.Hands.Press(new(seen.X, seen.Y));
        visit.World.Step(2);
        Assert.Equal(isLifted, Grid.IsHoldingItem);
        Input.Hands.Release();
        visit.World.Step(2);
    }

    [Fact]
    public void What_comes_with_bought_land_is_watered_at_once()
    {
        var gnome = (ResourceBooster)HomeVisit.ItemAt(-5, -8);
        // The gnome stands on Patch, still for sale, and so has nothing to water yet.
        Assert.Null(gnome.storageToBoost);
        Grid.UnlockSegment("Patch");
        visit.World.Step(200);
        Assert.Same(HomeVisit.ItemAt(-6, -6).resourceStorage, gnome.storageToBoost);
    }

    /// <summary>
    /// An unknown id gives null here, and the test then fails where the segment is used.
    /// </summary>
    private static GroundSegment Segment(string id) => Array.Find(Grid.groundSegments, segment => segment.unlockID == id)!;
}
