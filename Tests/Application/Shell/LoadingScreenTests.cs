/*
 * Tests the loading screen as the Boot scene contains it, driven through a
 * LoadingScreenController. The constructor registers the content, loads the scene, finds the
 * screen and puts it up in full, so each test starts with a covered display. The tests then hide,
 * show or announce, step the world and read the alpha values, the active objects, the icon and the
 * name. Fades advance only with the frames that a test steps.
 */
namespace Quandrel.Tests.Application.Shell;

using Quandrel.AddressableResources;
using Quandrel.Application.Content;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Runtime;
using Quandrel.Tests.Shared;
using Quandrel.Utils;
using Xunit;

public sealed class LoadingScreenTests : IDisposable
{
    /// <summary>
    /// Frames: 9 must fall in the middle of the fade, which the first test verifies, and 60 must be
    /// enough to finish it.
    /// </summary>
    private const int Halfway = 9, Long = 60;

    private readonly World world = new();
    private readonly LoadingScreenController controller = new(Blank.Of<ITargetFrameRateController>());
    private readonly LoadingScreenBehaviour screen;

    public LoadingScreenTests()
    {
        // The content has to be registered before the scene that uses it is loaded; two frames
        // later the screen can be found.
        new LoadingScreenContent().Register();
        Scenes.Load("Boot").Forget();
        world.Step(2);
        screen = Scenes.Find<LoadingScreenBehaviour>()!;
        // Switched off so that the bootstrap does not drive the screen alongside the test.
        screen.Object.Get<Quandrel.Application.BootstrapBehaviour>()!.Enabled = false;
        screen.Enforce();
    }

    public void Dispose() => world.Dispose();

    /// <summary>A game that fails while the screen still fades out must not be seen being taken down.</summary>
    [Fact]
    public void Called_back_while_it_goes_it_stays_whole()
    {
        controller.HideLoadingScreen(default).Forget();
        world.Step(Halfway);
        // Makes sure that the fade is truly under way; at 0 or 1 the recall below would prove
        // nothing.
        Assert.InRange(screen._canvasGroup.Alpha, 0.01f, 0.99f);
        controller.EnforceLoadingScreen();
        world.Step(Long);
        // After 60 more frames the interrupted fade would long be over, so full alpha shows that
        // it no longer acts on the screen.
        Assert.Equal((true, 1, 1), (screen.Object.IsActive, screen._canvasGroup.Alpha, screen._primaryBackgroundCanvasGroup.Alpha));
    }

    [Theory]
    [InlineData(LoadingScreenType.Primary)]
    [InlineData(LoadingScreenType.Secondary)]
    public void After_it_was_gone_each_look_covers_the_display_again(LoadingScreenType type)
    {
        var hidden = controller.HideLoadingScreen(default);
        world.Step(Long);
        Assert.Equal((true, false), (hidden.IsCompletedSuccessfully, screen.Object.IsActive));
        // With the screen already gone, a second call only logs that there is nothing to hide, and
        // does so before it returns.
        controller.HideLoadingScreen(default).Forget();
        Assert.Equal("Unable to find loading screen to hide.", world.Log.Entries[^1].Text);
        controller.ShowLoadingScreen(type, default).Forget();
        world.Step(Long);
        // Picks the background that belongs to the type and the one that must be inactive; for
        // Secondary the two change places.
        var (shown, other) = type == LoadingScreenType.Primary
            ? (screen._primaryBackgroundCanvasGroup, screen._secondaryBackgroundCanvasGroup)
            : (screen._secondaryBackgroundCanvasGroup, screen._primaryBackgroundCanvasGroup);
        Assert.Equal((1, 1, true, false), (screen._canvasGroup.Alpha, shown.Alpha, shown.Object.IsActive, other.Object.IsActive));
    }

    /// <summary>On the way to the list the house shows itself again.</summary>
    [Fact]
    public void It_shows_the_game_that_comes()
    {
        // Taken before the first announcement, as the icon and name to which the screen has to
        // return.
        var house = (screen._gameIcon.Sprite, screen._gameNameLabel.Text);
        controller.Announce(Game(new("Drum"), "The Drum", new("Bell")), default);
        Assert.Equal((new Sprite("Bell"), "The Drum"), (screen._gameIcon.Sprite, screen._gameNameLabel.Text));
        // For the selection, the name and icon passed in must be ignored in favour of the house's
        // own.
        controller.Announce(Game(CommonGameIds.GAME_SELECTION, "Game Selection", new("Games")), default);
        Assert.Equal(house, (screen._gameIcon.Sprite, screen._gameNameLabel.Text));
    }

    /// <summary>
    /// Answers just the three members given here. The icon comes as a completed task, so the tests
    /// can check it without stepping a frame.
    /// </summary>
    private static IGameInfo Game(GameId id, string name, Sprite icon) => Blank.Of<IGameInfo>(
        ("GameId", () => id), ("NameOnDoor", () => name),
        ("LoadGameIcon", () => Task.FromResult(Blank.Of<IDisposableAsset<Sprite>>(("Asset", () => icon.ToOption())))));
}
