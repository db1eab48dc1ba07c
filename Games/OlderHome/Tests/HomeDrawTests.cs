/*
 * Checks what a draw costs and when its friend arrives. Summon takes the gems at once and opens a
 * view; the friend joins the companions when that view is closed, or when the player leaves with
 * it open. The sums rest on a new home's 30 gems, a price of 15 at the Friend Machine and of 5 at
 * the Lost Chest.
 */
namespace Quandrel.Tests.Games.OlderHome;

using global::Home;
using Quandrel.Application;
using Quandrel.Runtime;
using Xunit;

[Collection(nameof(Product.DataFolder))]
public sealed class HomeDrawTests : IDisposable
{
    private readonly HomeVisit visit = new HomeVisit().Open();

    public HomeDrawTests()
    {
        HomeVisit.Place("Friend Machine", 2, -4);
        visit.World.Step(60);
    }

    /// <summary>
    /// Found anew at each use, through the cell where the constructor has put it.
    /// </summary>
    private static Gacha Machine => HomeVisit.ItemAt(2, -4).Object.Require<Gacha>();

    public void Dispose()
    {
        Assert.Equal(0, visit.World.Log.Errors);
        visit.Dispose();
    }

    [Fact]
    public void One_press_or_many_draw_one_friend_who_comes_when_the_view_is_closed()
    {
        HomeVisit.Purse.AddGems(30);
        int before = Scenes.FindAll<NPC>().Count;
        for (int i = 0; i < 4; i++) Machine.gachaButton!.ButtonPressed();
        visit.World.Step(30);
        // 30 gems and 30 more, less 15 for a single draw, make 45; the other three presses cost
        // nothing.
        Assert.Equal((45, 0), (HomeVisit.Purse.gems, HomeVisit.Purse.companions.Count));
        for (int i = 0; i < 3; i++) HomeVisit.Screens.ButtonCloseGacha();
        visit.World.Step(30);
        Assert.Single(HomeVisit.Purse.companions);
        Assert.Equal(before + 1, Scenes.FindAll<NPC>().Count);
        Machine.Summon();
        // Once the view is closed a new draw is paid for again: 45 - 15 = 30.
        Assert.Equal(30, HomeVisit.Purse.gems);
    }

    /// <summary>There may be several machines, and one view.</summary>
    [Fact]
    public void The_view_begins_where_it_was_paid_for_and_fills_the_picture()
    {
        Machine.Summon();
        visit.World.Step(60);
        var start = Machine.animator!.Transform;
        var view = Assert.Single(Scenes.FindAll<Canvas>(), canvas => canvas.Object.Parent == start.Object);
        Assert.Equal(Machine.Transform.Position, start.Position);
        Assert.Equal(new Rect(0, 0, GameView.Width, GameView.Height), view.Rect.ScreenRect);
    }

    /// <summary>The friend is paid for.</summary>
    [Fact]
    public void Who_leaves_with_the_view_open_finds_his_friend_at_home()
    {
        Machine.Summon();
        visit.World.Step(10);
        visit.Return(TimeSpan.FromMinutes(1));
        Assert.Equal((15, 1), (HomeVisit.Purse.gems, HomeVisit.Purse.companions.Count));
    }

    [Fact]
    public void An_opened_chest_is_gone_for_good()
    {
        var chest = HomeVisit.Place("Lost Chest", 3, -5).Object.Require<Gacha>();
        visit.World.Step(60);
        chest.Summon();
        visit.World.Step(10);
        HomeVisit.Screens.ButtonCloseGacha();
        visit.World.Step(10);
        // The reference itself is still set; the comparison holds because a destroyed component
        // equals null.
        Assert.True(chest == null);
        Assert.Null(HomeVisit.Grid.GetCell(new(3, -5, 0))!.item);
        visit.Return(TimeSpan.FromMinutes(1));
        Assert.True(HomeVisit.ItemAt(3, -5) == null);
        Assert.Equal((25, 1), (HomeVisit.Purse.gems, HomeVisit.Purse.companions.Count));
    }

    [Fact]
    public void Who_has_too_few_gems_draws_nothing()
    {
        HomeVisit.Purse.AddGems(-20);
        Machine.Summon();
        // 30 - 20 leaves 10, too few for the price of 15.
        Assert.Equal((10, false), (HomeVisit.Purse.gems, HomeVisit.Screens.IsSummoning));
        // Closing a view that was not opened must not hand out a friend either.
        HomeVisit.Screens.ButtonCloseGacha();
        Assert.Empty(HomeVisit.Purse.companions);
    }
}
