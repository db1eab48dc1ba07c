/*
 * Runs the game as a loop of attempts and returns the id of the home screen when the loop ends.
 * Run sets up what outlasts an attempt, then calls PlayAttempt until _escapeGameLoop is set.
 * PlayAttempt opens a round with its scene, lets Initialize fetch config, record and engines, lets
 * PrepareLevel wire them together, and then goes through menu, level, boss and reward. The config
 * and engine fields are replaced in each attempt, so they belong to the attempt that is running.
 * Progress is read from the save record and changed through commands.
 */
namespace Quandrel.MunchSwell;

using Quandrel.AddressableResources;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.Highlight;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.Time;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.MunchSwell.Ads;
using Quandrel.MunchSwell.Analytics;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.MunchSwell.SaveState;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;
using R3;

/// <summary>
/// The game from the first menu until the player leaves. Every attempt has a scene of its own: menu, level, boss, reward. The other
/// files hold one subject each.
/// </summary>
public sealed partial class MunchSwellController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    ISoundsController soundsController,
    IHapticsController hapticsController,
    IAddressableResourcesProvider<IMunchSwellConfig> configProvider,
    IUIController uiController,
    IMunchSwellAdvertisementController advertisementController,
    ICameraController cameraController,
    IRoundController roundController,
    IPrizeController prizeController,
    ILoadingScreenController loadingScreenController,
    IJoystickController joystickController,
    IMunchSwellLevelController levelController,
    IEngineMunchSwellLevelController engineLevelController,
    MunchSwellBossUIHandle.ICallbacks bossCallbacks,
    ISaveStateController saveStateController,
    IBoostTokensController boostTokensController,
    IMilestoneBarController milestoneBarController,
    IHatsController hatsController,
    IMunchSwellAnalyticsController analyticsController,
    ITweenedIconsController tweenedIconsController,
    IHighlightController highlightController,
    ITimeController timeController,
    IShopConnectedPremiumCurrencyController premiumCurrencyController,
    ITargetFrameRateController targetFrameRateController,
    GameId gameId,
    CancellationToken cancellationToken) : IGameController, IMunchSwellQueries, MunchSwellMenuUIHandle.ICallbacks,
    MunchSwellTimeOutUIHandle.ICallbacks,
    MunchSwellLevelCompleteUIHandle.ICallbacks, MunchSwellGiftSkinUnlockUIHandle.ICallbacks, MunchSwellSkinsUIHandle.ICallbacks,
    MunchSwellUpgradeSkinUIHandle.ICallbacks
{
    private const string GAME_SCENE = "MunchSwell/Scene";

    private readonly GameId _gameId = gameId;
    private readonly CancellationToken _ct = cancellationToken;
    // Setting _escapeGameLoop does not break off an attempt: Run tests it only between two of
    // them. The loop that checks for loaded videos gets the same flag.
    private readonly ReactiveProperty<bool> _closeAllUIs = new(false), _escapeGameLoop = new(false);
    private readonly ReactiveCollection<string> _freeUpgradeTags = [];
    private Option<ISoundsConfig> _soundsConfig;
    // Null until the first attempt: Initialize sets the config and the engines, PrepareLevel the
    // level's config. Members that use them, such as IsStatMaxLevel, must not be called earlier.
    private IMunchSwellConfig _config = null!;
    private IMunchSwellLevelConfig _levelConfig = null!;
    private IMunchSwellLevelEngine _levelEngine = null!;
    private IMunchSwellPlayerEngine _playerEngine = null!;

    private IMunchSwellLevelState LevelState => levelController.LevelState;

    private int LevelBossFights => Read(static record => record.LevelBossFights);

    public int GetPlayerCoins() => Read(static record => record.Coins);

    public int GetCurrentLevel() => Read(static record => record.Level);

    public int GetCurrentLevelAttempts() => Read(static record => record.LevelAttempts);

    public async Task<GameId> Run(CancellationToken ct)
    {
        using var rate = targetFrameRateController.AddTarget(FrameRate.Low);
        await joystickController.ShowUI(shouldShowTutorial: true).FirstAsync(static state => state == UIState.Idle, ct);
        advertisementController.AdLoadedCheckLoop(_escapeGameLoop, ct).Forget();
        _soundsConfig = await soundsConfigProvider.Get(ct);
        while (!_escapeGameLoop.Value)
        {
            // Gives a frame back before each attempt, so that even attempts which end at once
            // cannot hold up the main loop.
            await Wait.NextFrame(ct);
            await PlayAttempt(ct);
        }

        return CommonGameIds.HOME;
    }

    private async Task PlayAttempt(CancellationToken ct)
    {
        // These using declarations are released in reverse order on each way out: the round goes
        // first, the joystick subscriptions after it.
        using var connections = new CompositeDisposable();
        await using var round = await roundController.Begin(GAME_SCENE, ct);
        if (!await Initialize(round, ct))
        {
            // Without a config a further attempt would be no use, so the loop ends and Run returns
            // home.
            _escapeGameLoop.Value = true;
            return;
        }

        await PrepareLevel(connections, ct);
        // Set by the level and passed on to boss and reward. The race gives the index of what
        // ended first: 0 is the level, and play goes on; 1 is the confirmed way home, and the game
        // is left. When ShowMenu gives true, the level is not begun at all.
        int extensions = 0;
        if (await ShowMenu(ct)
            || await Wait.Race(ct, async token => extensions = await PlayLevel(token), milestoneBarController.WaitUntilUserConfirmedToGoHome) == 1)
        {
            await Leave(ct);
            return;
        }

        milestoneBarController.SetReturnHomeInteractable(false);
        if (LevelState.UsingGiftedSkin.Value && advertisementController.ADLoaded.CurrentValue) await OfferGiftedSkin();
        // Lasts until PlayAttempt returns, so the reward runs under it too, beside the low target
        // that Run holds.
        using var boss = targetFrameRateController.AddTarget(FrameRate.High);
        using var closeBossUI = new ReactiveProperty<bool>(false);
        joystickController.SetJoystickEnabled(false);
        // A level without a boss goes straight to the reward; false from FightBoss leaves the game
        // instead.
        if (!_levelConfig.DisableBoss && !await FightBoss(extensions, closeBossUI, ct))
        {
            await Leave(ct);
            // Only after Leave, when the loading screen covers the view: otherwise the player
            // would see the boss and its display vanish.
            closeBossUI.Value = true;
            levelController.RemoveBoss();
            return;
        }

        await Reward(extensions, closeBossUI, ct);
    }

    /// <summary>What every attempt needs from the fresh scene and from the record. False when the game cannot be played.</summary>
    private async Task<bool> Initialize(Round round, CancellationToken ct)
    {
        cameraController.SetupFromCurrentScene();
        var config = await configProvider.Get(ct);
        if (!config.HasValue) Log.Error("Could not load vast gulper main config!");
        // Runs once with a config and not at all without one, which leads to the false at the end.
        foreach (var present in config)
        {
            _config = present;
            // Asked before the change, because the first visit needs a new record and later ones
            // need theirs mended. This happens in each attempt, not just once a session.
            bool isKnown = saveStateController.GetGameSaveState().HasValue;
            saveStateController.ModifyState(
                isKnown ? new MunchSwellSkinMigrationCommand(_gameId, present) : new MunchSwellInitializeCommand(_gameId, present),
                SerializationTime.Instant);
            // The engines come from this round's scene, so those of the last attempt cannot be
            // kept.
            _levelEngine = round.GetEngine<IMunchSwellLevelEngine>();
            _playerEngine = round.GetEngine<IMunchSwellPlayerEngine>();
            return true;
        }

        return false;
    }

    private async Task PrepareLevel(CompositeDisposable connections, CancellationToken ct)
    {
        joystickController.SetJoystickEnabled(false);
        // Collected for release with the attempt; otherwise the joystick would go on driving the
        // player of a scene that is gone.
        connections.Add(joystickController.Pressed.Subscribe(_playerEngine.MovementStarted));
        connections.Add(joystickController.DirectionChanged.Subscribe(_playerEngine.MovementChanged));
        connections.Add(joystickController.Released.Subscribe(_playerEngine.MovementEnded));
        cameraController.ApplyCamera(_playerEngine.InitialCamera);
        _playerEngine.ResetPlayerPosition();
        // Looked up anew each time, since a won attempt has moved the record on to the next level.
        _levelConfig = _config.GetLevelConfig(GetCurrentLevel());

        var record = saveStateController.GetGameSaveState();
        levelController.Initialize(_levelEngine, _config, _levelConfig,
            record.Match(static record => record.SelectedSkinId, static () => null) ?? "");
        // Comes after the level controller's Initialize, because LevelState is taken from that
        // controller.
        _playerEngine.Initialize(LevelState, _config, _levelConfig, engineLevelController, hatsController);
        _playerEngine.LoadSoundsConfig(_soundsConfig);
        _playerEngine.PlaySoundEvent += PlaySound;
        _playerEngine.LightHapticsEvent += PlayLightHapticsFeedback;
        await levelController.LoadLevel(_soundsConfig, _levelConfig, _config, this, ct);
        // Fills the running state from the record once the level is loaded. The cast is there
        // because Initialize is called on the concrete class.
        record.Match(((MunchSwellLevelState)LevelState).Initialize, static () => Log.Error("MunchSwellController: No save state found"));
    }

    /// <summary>Covered, so that nobody sees the scene go.</summary>
    private Task Leave(CancellationToken ct)
    {
        // Set before the wait, so the loop ends even if showing the screen is cancelled.
        _escapeGameLoop.Value = true;
        return loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
    }

    // Without a record the answer is 0. A level is read as 1 or more, so level 0 can only mean
    // that there is no record.
    private int Read(Func<IMunchSwellSaveState, int> value) => saveStateController.GetGameSaveState().Match(value, static () => 0);

    /// <summary>Stored with the next frame.</summary>
    private void Store(MunchSwellSaveStateCommand command) => saveStateController.ModifyState(command, SerializationTime.NextFrame);

    // The shown coins do not follow the record by themselves: call this after a change to them.
    private void ShowCoins() => LevelState.VisiblePlayerCoins.Value = GetPlayerCoins();

    private Task ShowUi<THandle>(THandle handle, CancellationToken ct) where THandle : class, IUIHandle => uiController.ShowUI(handle, ct);

    private void PlaySound(SoundClip clip, float volume) => soundsController.Play(clip, 1, volume, ISoundsController.Source.FX1);

    private void PlayLightHapticsFeedback() => hapticsController.LightFeedback();
}
