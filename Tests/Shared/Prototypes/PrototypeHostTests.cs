/*
 * Runs whole prototype sessions, from the first level to the return to game selection, and checks
 * the progress, the saved file, the scenes and the menu. Run registers a config and starts the
 * controller without awaiting it, because the session moves on only as the tests step the world. A
 * test then acts as the level or the player, through the current level object or the back button,
 * and steps again so that the controller can respond. Saves go to a file in memory whose last
 * write shows what would be kept.
 */
namespace Quandrel.Tests.Shared.Prototypes;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.Hats.Analytics;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.GameSelection.UI;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Kit;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;
using Xunit;

public sealed class PrototypeHostTests : IDisposable
{
    private readonly World world = new();
    private readonly ShownScreens screens = new();
    private readonly MemoryFile file = new(null);
    private readonly SaveStateController save;
    private readonly HatsController hats;
    private readonly HapticsController haptics = new(new SilentHapticsDevice());
    /// <summary>
    /// Stands for the game window: cancelling it ends the session from outside.
    /// </summary>
    private readonly CancellationTokenSource window = new();

    public PrototypeHostTests()
    {
        save = new(file, default);
        hats = new(save, new HatsAnalyticsController(new EventBook()));
        // A shown menu stays up until its handle is told to close, so Close on a handle tells
        // whether the controller has taken its menu away.
        screens.Player = static menu => Wait.Until(() => ((TopMenuUIHandle)menu).Close);
        Assets.RegisterScene("First", static () => [new SceneObject("First")]);
        Assets.RegisterScene("Second", static () => [new SceneObject("Second")]);
    }

    public void Dispose()
    {
        world.Dispose();
        window.Dispose();
        hats.Dispose();
    }

    private sealed class NoCover : ILoadingScreenController
    {
        /// <summary>
        /// Takes one frame to appear, which leaves a gap between the end of a level and the next
        /// one in which the player can still press something.
        /// </summary>
        public async Task ShowLoadingScreen(LoadingScreenType type, CancellationToken ct) => await Wait.NextFrame(ct);

        public Task HideLoadingScreen(CancellationToken ct) => Task.CompletedTask;

        public void EnforceLoadingScreen() { }
    }

    /// <summary>
    /// The config is found although the game is called "Test Game" and the id is "testgame". The
    /// three frames bring the first level up, so tests can use Level right after the call.
    /// </summary>
    private Task<GameId> Run(params List<string> scenes)
    {
        Assets.Register("Config", () => new PrototypeConfig { _gameId = "testgame", _levelSceneNames = scenes }, PrototypeConfig.LABEL);
        var run = new PrototypeController(new NoCover(), save, new PrototypeConfig.Provider(), screens, new("Test Game"), hats, haptics)
            .Run(window.Token);
        world.Step(3);
        return run;
    }

    /// <summary>
    /// Looked up on each use, as another level may have replaced the one seen before the last step.
    /// </summary>
    private static PrototypeMainBehaviour Level => PrototypeMainBehaviour.Instance;

    [Fact]
    public void The_last_word_of_a_level_counts_and_nothing_of_it_stays()
    {
        var run = Run("First", "Second");
        Assert.Equal((1, 0), (Level.Level, Level.Attempts));
        var leftover = new SceneObject("Leftover");
        Scenes.Active.Add(leftover);
        // Both calls come before the next frame. The later one decides, so the level is won and no
        // failed attempt is counted.
        Level.EndLevel(false, false);
        Level.EndLevel(true, false);
        world.Step(4);
        Assert.Equal((2, 0), (Level.Level, Level.Attempts));
        // An object that was added to the level's scene goes away with it.
        Assert.True(leftover.IsDestroyed);
        Assert.Equal((null, true), (Scenes.FindObject("First"), Scenes.FindObject("Second") != null));

        // A lost level keeps its number and adds an attempt: (2, 0) becomes (2, 1).
        Level.EndLevel(false, false);
        world.Step(4);
        Assert.Equal((2, 1), (Level.Level, Level.Attempts));
        // The second argument ends the session along with the level, and the victory still counts.
        Level.EndLevel(true, true);
        world.Step(4);
        Assert.Equal(CommonGameIds.GAME_SELECTION, run.Result);
        Assert.Equal(("Lasting", 1), (Scenes.Active.Name, Scenes.Loaded.Count));
        // Two victories lead from level 1 to 3, and the last of them sets the attempts back to 0.
        // Whitespace is removed so that the layout of the file does not matter.
        Assert.Contains("\"testgame\":{\"Level\":3,\"LevelAttempts\":0}", file.Writes[^1].ReplaceLineEndings("").Replace(" ", ""));
    }

    /// <summary>The way back stays in sight while the loading screen comes; who presses it then has won all the same.</summary>
    [Fact]
    public void The_way_back_takes_no_victory_away()
    {
        var menu = new TopMenuUiRoot { _backButton = new() };
        Run("First");
        Level.EndLevel(true, false);
        // Comes before the victory has been dealt with. The session still goes on to level 2 with
        // no attempts, and it takes a second press, once that level is up, to leave.
        menu.BackButtonClicked();
        world.Step(4);
        Assert.Equal((2, 0), (Level.Level, Level.Attempts));
        menu.BackButtonClicked();
        world.Step(4);
        Assert.True(((TopMenuUIHandle)screens.Handles[0]).Close);
    }

    [Fact]
    public void Who_leaves_before_his_victory_is_shown_has_won_all_the_same()
    {
        var menu = new TopMenuUiRoot { _backButton = new() };
        var run = Run("First");
        // Win alone does not end the level; the back button does that. The saved level must be 2
        // all the same.
        Level.Win();
        menu.BackButtonClicked();
        world.Step(4);
        Assert.Equal(CommonGameIds.GAME_SELECTION, run.Result);
        Assert.Contains("\"Level\":2", file.Writes[^1].Replace(" ", ""));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_victory_counts_also_when_the_window_is_closed_at_once(bool hasEnded)
    {
        var run = Run("First");
        if (hasEnded) Level.EndLevel(true, false);
        else Level.Win();
        // One frame passes between the victory and the closing of the window, so the progress has
        // to be saved before the next level begins.
        world.Step();
        window.Cancel();
        world.Step();
        // The task ends as cancelled rather than with a game to go to, yet the last write already
        // holds level 2.
        Assert.True(run.IsCanceled);
        Assert.Contains("\"Level\":2", file.Writes[^1].Replace(" ", ""));
    }

    [Fact]
    public void The_player_wears_his_hat_in_every_level()
    {
        Assets.Register("Cap", static () => new HatConfig { _id = "Cap", _template = new("Hats/Cap") }, HatsController.HAT_CONFIG_KEY);
        // The hat's template makes an object named "Felt", so finding that name in the scene means
        // that the hat was put on.
        Assets.Register("Hats/Cap", static () => new Template(static () => new SceneObject("Felt")));
        Assets.RegisterScene("Dressed", static () => [new SceneObject("Hero") { new PlayersHat(), new SceneObject("Prop Slot") }]);
        hats.SetHatUsed(new HatId("Cap").ToOption());
        Run("Dressed");
        Assert.NotNull(Scenes.FindObject("Felt"));
        // There is a single scene, so a lost level plays it again, and the new hero has to be
        // given the hat once more.
        Level.EndLevel(false, false);
        world.Step(4);
        Assert.NotNull(Scenes.FindObject("Felt"));
    }

    [Fact]
    public void A_prototype_that_cannot_be_played_says_so_and_leaves_no_menu()
    {
        // No scene is registered as "Nowhere". The failure is kept in the task and comes out when
        // its result is asked for.
        Assert.ThrowsAny<Exception>(() => Run("Nowhere").GetAwaiter().GetResult());
        world.Step(2);
        Assert.True(((TopMenuUIHandle)screens.Handles[0]).Close);

        // No config matches "Other". The result is read without stepping the world, so this path
        // has to finish at once, with a log entry and a return to game selection.
        var unknown = new PrototypeController(new NoCover(), save, new PrototypeConfig.Provider(), screens, new("Other"), hats, haptics).Run(default);
        Assert.Equal(CommonGameIds.GAME_SELECTION, unknown.Result);
        Assert.Contains(world.Log.Entries, static entry => entry.Text == "Could not find config for prototype other");
        // The one handle belongs to the first run; the unknown game has shown no menu.
        Assert.Single(screens.Handles);
    }
}
