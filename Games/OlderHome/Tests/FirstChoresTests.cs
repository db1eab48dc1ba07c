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
        HomeVisit.Purse.gems = 3;
        Assert.Equal("Tap the land's price: free amber!", Call());
        HomeVisit.Grid.UnlockSegment("Patch");
        home.World.Step(200);
        Assert.Equal("Tap the land's price: free amber!", Call());
        HomeVisit.Grid.ButtonToggleMoveObjects();
        Assert.Equal("Drag things where you like!", Call());
    }

    private string Call()
    {
        home.World.Step(60);
        var line = Scenes.Find<HintLine>()!;
        return line.Object.Require<CanvasGroup>().Alpha > 0 ? line.Object.GetInChildren<Label>()!.Text : "";
    }
}
