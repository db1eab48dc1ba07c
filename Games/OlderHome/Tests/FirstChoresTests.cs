/*
 * Checks the line of advice that a home shows: it must name something that can be done now, and
 * change with land, machines, gems and the player's place. Each test alters the home through
 * HomeVisit and then reads the line with Call.
 */
namespace Quandrel.Tests.Games.OlderHome;

using Quandrel.Application;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

[Collection(nameof(Product.DataFolder))]
public sealed class FirstChoresTests : IDisposable
{
    private readonly HomeVisit home = new HomeVisit().Open();

    public void Dispose() => home.Dispose();

    /// <summary>Newcomers stood in the garden and asked: what now?</summary>
    [Fact]
    public void A_new_garden_says_what_there_is_to_do_as_long_as_it_can_be_done()
    {
        Assert.Equal("Buy new land!", Call());
        home.World.Step(20 * 60);
        Assert.Equal("Buy new land!", Call());
        HomeVisit.Place("Friend Machine", 2, -4);
        Assert.Equal("Win a friend for this garden!", Call());
        // A draw costs 15 gems, so with 3 the machine is out of reach and the advice turns back to
        // land.
        HomeVisit.Purse.gems = 3;
        HomeVisit.Grid.UnlockSegment("Patch");
        home.World.Step(200);
        Assert.Equal("Buy new land!", Call());
        HomeVisit.Grid.ButtonToggleMoveObjects();
        Assert.Equal("Drag things where you like!", Call());
    }

    /// <summary>He was sent to a price while none was in sight.</summary>
    [Fact]
    public void Who_lacks_amber_learns_where_it_is_once_he_sees_the_price()
    {
        HomeVisit.Purse.gems = 3;
        Assert.Equal("Buy new land!", Call());
        HomeVisit.Grid.player.Transform.Position = new(-1, 0, -8.6f);
        home.World.Step(120);
        Assert.Equal("Tap the land's price for amber!", Call());
    }

    private string Call()
    {
        // Lets the line catch up first; one that has faded out wholly counts as no advice.
        home.World.Step(60);
        var line = Scenes.Find<HintLine>()!;
        return line.Object.Require<CanvasGroup>().Alpha > 0 ? line.Object.GetInChildren<Label>()!.Text : "";
    }
}
