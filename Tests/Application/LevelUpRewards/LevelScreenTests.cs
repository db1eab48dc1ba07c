/*
 * Shows the level-up screen, the player popup and the experience bar, and reads back their labels,
 * rows and fill. Each test opens a screen through the services, steps the world by frames until it
 * has settled, and compares the texts that Texts collects by path. The player starts at level 3
 * with 90 of the 200 experience that level 4 takes.
 */
namespace Quandrel.Tests.Application.LevelUpRewards;

using Quandrel.Application.Experience;
using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Application.PlayerInfoPopup;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;
using Xunit;

public sealed class LevelScreenTests : IDisposable
{
    private readonly LevelServices services = new("""
        {"ExperienceSaveState":{"Level":3,"CurrentExperienceTowardsNextLevel":90},"FirstTimeUserExperienceSaveState":{"FirstGame":"piledelve"}}
        """);

    public void Dispose() => services.Dispose();

    [Theory]
    [InlineData(1, "1")]
    [InlineData(3, "3")]
    [InlineData(4, "2 2")]
    [InlineData(5, "3 2")]
    [InlineData(6, "3 3")]
    [InlineData(8, "3 5")]
    public void Rewards_stand_in_rows_however_many_there_are(int rewards, string rows)
    {
        // The coins take one tile, so one item less than the wanted number is added: 5 rewards are
        // one tile of coins and four of sofas, in rows of 3 and 2.
        var package = new LevelUpRewardUIPackage { SoftCurrency = 30, ItemRewards = Enumerable.Repeat((new ItemId("Sofa"), 2), rewards - 1) };
        var party = services.Get<IUIController>().ShowUI(
            new LevelUpRewardsUIHandle(2, package, services.Get<IItemsController>(), services.Get<IHatsController>(),
                services.Get<IPetsController>()), default);
        services.World.Step(200);
        Assert.Equal(rows, string.Join(' ', services.World.Scenes.FindAll<GridLayout>(includeInactive: false)
            .Select(static row => row.Object.Children.Count)));
        // Sorted downwards as text, "30" comes before each "2", whatever order the tiles stand in.
        // The slice leaves out labels beyond the expected number.
        Assert.Equal(["30", .. Enumerable.Repeat("2", rewards - 1)], Texts("Tile/Amount").Order().Reverse().ToArray()[..rewards]);
        PressEscape();
        Assert.True(party.IsCompletedSuccessfully);
        Assert.Equal(0, services.World.Log.Errors);
    }

    [Fact]
    public void The_popup_tells_where_the_player_stands_and_what_comes_next()
    {
        var popup = services.Get<IPlayerInfoPopupController>().ShowUI(default);
        services.World.Step(60);
        Assert.Equal(["Player Lv.3", "Title 3", "90/200", "3", "4", "Reach Lv.4 to Receive:", "New game!"],
            new[] { "Ribbon/Text", "Popup/Title", "Bar/Text", "Star/Number", "Wanted", "Game/Title" }.SelectMany(Texts));

        // The title follows the experience, all else stands as it was when the popup came up.
        services.Get<IExperienceController>().AddExperience(120, "tests");
        // 90 + 120 = 210 passes the 200 that level 4 takes, but the ribbon keeps the level the
        // popup opened with.
        Assert.Equal(["Title 4", "Player Lv.3"], new[] { "Popup/Title", "Ribbon/Text" }.SelectMany(Texts));
        PressEscape();
        Assert.True(popup.IsCompletedSuccessfully);
    }

    [Fact]
    public void The_popup_shows_no_empty_tiles_where_the_next_level_brings_nothing()
    {
        var player = services.Get<IExperienceController>();
        // Built by hand instead of through the popup's controller, so that it can be given no
        // rewards for the next level.
        services.Get<IUIController>().ShowUI(
            new PlayerInfoPopupUIHandle(player.ExperienceStatus, player.ExperienceTitle, default,
                services.Get<IItemsController>(), services.Get<IHatsController>(), services.Get<IPetsController>()), default).Forget();
        services.World.Step(60);
        Assert.Equal(["Reach Lv.4 to Receive:"], Texts("Wanted"));
        Assert.Empty(services.World.Scenes.FindAll<LevelUpRewardBehaviour>(includeInactive: false));
    }

    [Fact]
    public void The_bar_fills_level_by_level_and_closes_by_itself()
    {
        var screen = services.Get<IExperienceUIController>();
        Assert.True(screen.ShowUI([], default).IsCompletedSuccessfully);
        var shown = screen.ShowUI(screen.AddExperience(160, "tests"), default);
        services.World.Step(30);
        var bar = services.Find("Popup/Bar").Get<SliderBar>()!;
        Assert.Equal(["+160 XP", "3"], new[] { "Popup/Gain", "Star/Number" }.SelectMany(Texts));
        // The bar starts at 90 / 200 = 0.45, so above 0.46 it has moved, and below 1 it is still
        // on its way.
        Assert.InRange(bar.Value, 0.46f, 0.99f);
        PressEscape();
        Assert.Equal(1, bar.Value);
        Assert.Equal(["4"], Texts("Star/Number"));
        services.World.Step(100);
        // 90 + 160 = 250 leaves 50 after level 4, and level 5 takes 250, so the bar comes to rest
        // at 50 / 250 = 0.2.
        Assert.Equal(0.2f, bar.Value, 0.001f);
        services.World.Step(40);
        Assert.True(shown.IsCompletedSuccessfully);
    }

    /// <summary>
    /// The slash put before the path makes its first name match whole: "Bar/Text" does not find a
    /// label under "SideBar".
    /// </summary>
    private IEnumerable<string> Texts(string path) =>
        from label in services.World.Scenes.FindAll<Label>(includeInactive: false) where label.Object.Path.EndsWith(
            "/" + path, StringComparison.Ordinal) select label.Text;

    /// <summary>
    /// Holds the key for one frame, then gives the screen 70 more to react before the test looks
    /// again.
    /// </summary>
    private void PressEscape()
    {
        Input.Hands.Hold(Key.Escape);
        services.World.Step();
        Input.Hands.Lift(Key.Escape);
        services.World.Step(70);
    }
}
