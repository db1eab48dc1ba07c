/*
 * Runs the PileDelve game with its real installers and blank neighbours, and plays it through
 * simulated touches. The constructor binds the services, registers the content and starts the
 * game's task, which runs on as the world is stepped. Win and Lose share one loop that asks a rule
 * from CarefulPlayer in each frame whether to hold the finger down, until the key of the expected
 * screen appears. Counters and the event book collect what tests want to check.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.Application.Analytics;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Hats;
using Quandrel.Application.Highlight;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.TweenedIcons;
using Quandrel.PileDelve;
using Quandrel.PileDelve.Content;
using Quandrel.PileDelve.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Shared;
using Quandrel.Utils;
using R3;

/// <summary>A visit to the game, with its own services and screens, played with a finger on the glass.</summary>
public sealed class DelveVisit : IDisposable
{
    /// <summary>
    /// One token for the experience setup and the game's run; cancelling it is how Dispose ends
    /// both.
    /// </summary>
    private readonly CancellationTokenSource leaving = new();

    public DelveVisit(string? save = null)
    {
        // Bind uses Reports, which is there already because property initializers run before the
        // constructor's body.
        Services = new(save, bind: Bind);
        // A fixed seed, set before the game starts, makes its random choices the same in each run.
        World.Random = new(3);
        Content.RegisterAll(typeof(MilestoneBarContent).Assembly);
        Content.RegisterAll(typeof(PileDelveContent).Assembly);
        Services.Get<IExperienceController>().SetupController(leaving.Token).Forget();
        // Not awaited: the task only gets on while the world is stepped, and it yields the next
        // game when the player leaves.
        Next = Services.Get<IGameController>().Run(leaving.Token);
        World.Step(60);
    }

    public PlayerServices Services { get; }

    public EventBook Reports { get; } = new();

    /// <summary>The game that follows, once the player has left this one.</summary>
    public Task<GameId> Next { get; }

    /// <summary>
    /// Raised by the blank chest controller in Bind each time the game asks for chest progress.
    /// </summary>
    public int FullChestBars { get; private set; }

    /// <summary>How often the finger was lifted during the latest attempt.</summary>
    public int Releases { get; private set; }

    public World World => Services.World;

    /// <summary>
    /// Asked anew at each call; before anything has been stored, it is an empty record.
    /// </summary>
    public IPileDelveSaveState Record => Services.Get<ISaveStateController>().GetPileDelveSaveState().GetOrElse(new PileDelveSaveState());

    public void Win() => Play(static ball => CarefulPlayer.IsSafe(ball), "Continue");

    public void Lose() => Play(static ball => CarefulPlayer.WantsToLose(ball), "Try again");

    /// <summary>Ends the attempt as the player leaves the application.</summary>
    public void Dispose()
    {
        leaving.Cancel();
        // The cancelled tasks get two frames to wind up while their services still exist, so the
        // order of these three lines matters.
        World.Step(2);
        Services.Dispose();
    }

    /// <summary>Holds while it should, until a screen with a key of that name has come.</summary>
    private void Play(Func<BallBehaviour, bool> shouldFall, string key)
    {
        var middle = GameView.Size / 2;
        bool isHeld = false;
        // Starts over with each attempt, so read it before the next Win or Lose.
        Releases = 0;
        for (int i = 0; i < 20000; i++)
        {
            // Looked for before the ball is, so no touch from the game goes on into the screen.
            // The finger is lifted and 90 frames let the screen settle; this last lift is not
            // counted.
            if (Scenes.FindObject(key) != null)
            {
                Input.Hands.Release();
                World.Step(90);
                return;
            }

            if (Scenes.Find<BallBehaviour>() is { } ball)
            {
                // Only a change from held to free counts as a release: held, held, free, free,
                // held, free makes two. In frames without a ball the finger stays as it was.
                bool wasHeld = isHeld;
                isHeld = shouldFall(ball);
                if (isHeld) Input.Hands.Press(middle);
                else Input.Hands.Release();
                if (wasHeld && !isHeld) Releases++;
            }

            World.Step();
        }

        // Reached after 20000 frames, so an attempt that gets stuck fails with the name of the
        // missing key.
        throw new InvalidOperationException($"\"{key}\" never came.");
    }

    /// <summary>
    /// Installs the parts under test as they are and puts blanks in place of the controllers around
    /// them. A blank is given its answers by member name, as strings, so renaming a member of such
    /// an interface needs a change here that the compiler will not ask for.
    /// </summary>
    private void Bind(Bindings bindings)
    {
        bindings.BindInstance(PileDelveConstants.GAME_ID);
        bindings.BindInstance<IAnalyticsController>(Reports);
        bindings.Install<ExperienceInstaller>();
        bindings.Install<ExperienceAnalyticsInstaller>();
        bindings.Install<HighlightInstaller>();
        bindings.Install<SoftCurrencyInstaller>();
        bindings.Install<TweenedIconsInstaller>();
        bindings.Install<PileDelveInstaller>();
        var unlock = new GameUnlockRequirement { GameId = PileDelveConstants.GAME_ID };
        // The game counts as unlocked, and its own requirement is the only one there is.
        bindings.BindInstance(Blank.Of<IGameUnlockingController>(
            ("GetUnlockedGames", static () => new[] { PileDelveConstants.GAME_ID }), ("GetUnlocks", () => new[] { unlock })));
        bindings.BindInstance(Blank.Of<IChestRewardsController>(("IncreaseChestProgression", () =>
        {
            // Counts the call and returns no steps, so there is no chest progress to show.
            FullChestBars++;
            return Array.Empty<ChestProgressionStep>();
        }
        )));
        bindings.BindInstance(Blank.Of<IGameFlowController>(("IsPlayerAllowedHome", static () => true)));
        bindings.BindInstance(Blank.Of<IGameInfoProvider>());
        bindings.BindInstance(Blank.Of<IHatsController>());
        bindings.BindInstance(Blank.Of<ILoadingScreenController>());
        bindings.BindInstance(Blank.Of<IShopController>());
        // No tokens and no gems, held in reactive properties because the game may subscribe to
        // them.
        bindings.BindInstance(Blank.Of<IBoostTokensController>(("TokensCount", static () => new ReactiveProperty<int>(0))));
        bindings.BindInstance(Blank.Of<IChestUnlockSlotsController>(("GetChestUnlockSlots", static () => Array.Empty<IChestUnlockSlotHandle>())));
        bindings.BindInstance(Blank.Of<IPremiumCurrencyController>(
            ("CurrentAmount", static () => new ReactiveProperty<int>(0)), ("HasGainedPremiumCurrency", static () => new ReactiveProperty<bool>(false))));
    }
}
