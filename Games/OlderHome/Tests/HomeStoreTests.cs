/*
 * Checks how a resource store piles up its pieces, gives them to a player who stands near, and
 * takes boosts from a booster beside it. Each test starts in an emptied home from HomeVisit, sets
 * furniture down by cell, and steps the world so that pieces and boosts have time to arrive.
 * Dispose also fails a test that logged an error.
 */
namespace Quandrel.Tests.Games.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Application;
using Quandrel.Runtime;
using Xunit;

[Collection(nameof(Product.DataFolder))]
public sealed class HomeStoreTests : IDisposable
{
    private readonly HomeVisit visit = new HomeVisit().Open();

    public void Dispose()
    {
        Assert.Equal(0, visit.World.Log.Errors);
        visit.Dispose();
    }

    [Fact]
    public void All_but_the_newest_piece_come_to_who_is_near()
    {
        Stand(-3, -4);
        var store = HomeVisit.Place("Pumpkin Patch", 2, -8).resourceStorage!;
        for (int i = 0; i < 10; i++) store.AddResource(addToCount: true);
        // Nine pieces make a layer: the tenth begins the next, so index is back at 1, row is 1,
        // and the piece lies one spacing up.
        Assert.Equal((10, 1, 1), (store.resourceCount, store.index, store.row));
        Assert.Equal(store.spacing, store.resources[9].Transform.LocalPosition.Y, store.randomPos);
        visit.World.Step(60);
        int held = store.resourceCount, supply = HomeVisit.Purse.supply;
        Assert.InRange(held, 10, 11);

        Stand(1, -6);
        visit.World.Step(120);
        Assert.Equal((1, 1, 1, 0), (store.resourceCount, store.resources.Count, store.index, store.row));
        Assert.Equal(supply + held - 1, HomeVisit.Purse.supply);
    }

    [Fact]
    public void What_is_still_in_the_air_belongs_to_the_player_who_leaves()
    {
        Stand(1, -6);
        var store = HomeVisit.Place("Pumpkin Patch", 2, -8).resourceStorage!;
        for (int i = 0; i < 12; i++) store.AddResource(addToCount: true);
        visit.World.Step(20);
        Assert.InRange(store.resourceCount, 2, 11);
        int all = HomeVisit.Purse.supply + 12;
        int left = store.resourceCount;
        visit.Return(TimeSpan.Zero);
        // The pieces missing from the store, 12 - left, have to be credited on leaving, even those
        // still flying. The upper end allows for the rest and for one that grew meanwhile.
        Assert.InRange(HomeVisit.Purse.supply, all - left, all + 1);
    }

    [Fact]
    public void A_full_store_waits_and_a_booster_with_it()
    {
        Stand(-3, -4);
        var store = HomeVisit.Place("Honey Stand", 2, -8).resourceStorage!;
        var gnome = (ResourceBooster)HomeVisit.Place("Watering Gnome", 1, -6);
        Assert.Same(store, gnome.storageToBoost);
        store.resourceCount = 250;
        store.AddResources();
        visit.World.Step(2);
        Assert.Equal((12, 12, true), (store.resourceCount, store.resources.Count, store.Full()));
        store.time = 0;
        gnome.Boost();
        visit.World.Step(60);
        // A second of the store's own clock and the boost would make about two together; only one
        // of them may count while the store is full.
        Assert.InRange(store.time, .9f, 1.1f);
        store.AddResourceBase();
        Assert.Equal(12, store.resourceCount);
    }

    [Theory]
    [InlineData(-3, -6, false)]
    [InlineData(0, -6, true)]
    [InlineData(0, -8, true)]
    public void A_booster_feeds_what_stands_within_two_cells(int x, int y, bool feeds)
    {
        HomeVisit.Place("Watering Gnome", x, y);
        var far = HomeVisit.Place("Honey Stand", 2, -4).resourceStorage;
        var gnome = (ResourceBooster)HomeVisit.ItemAt(x, y);
        // From (0, -8) the Honey Stand is four rows off, so nothing is fed until the Pumpkin Patch
        // arrives two columns away.
        Assert.Equal(feeds && y == -6 ? far : null, gnome.storageToBoost);
        var near = HomeVisit.Place("Pumpkin Patch", 2, -8).resourceStorage;
        Assert.Equal(feeds ? y == -8 ? near : gnome.storageToBoost : null, gnome.storageToBoost);
        Assert.Equal(feeds, gnome.storageToBoost != null);
    }

    /// <summary>Fifty at most, and none for a clock that was set back.</summary>
    [Theory]
    [InlineData(100_000, 50)]
    [InlineData(9, 2)]
    [InlineData(-500, 0)]
    public void Boosts_are_made_up_for_after_an_absence(float seconds, int boosts)
    {
        Stand(-3, -4);
        var store = HomeVisit.Place("Pumpkin Patch", 2, -8).resourceStorage!;
        var gnome = (ResourceBooster)HomeVisit.Place("Watering Gnome", 1, -6);
        visit.World.Step(2);
        (store.generationTime, store.time, gnome.generationTime) = (1e6f, 0, 4);
        gnome.AddBoostByTime(seconds).Forget();
        // By now the boosts are already counted from the four seconds, 9 / 4 giving 2. The long
        // time keeps regular boosts out of the sum, which is 7 seconds + 2.
        gnome.generationTime = 1e6f;
        visit.World.Step(60 * 7);
        Assert.Equal(7 + boosts, store.time, .1f);
    }

    private void Stand(float x, float z)
    {
        HomeVisit.Grid.player.Transform.Position = new Vector3(x, 0, z);
        visit.World.Step(2);
    }
}
