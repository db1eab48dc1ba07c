/*
 * Runs one visit to the game, from beginning the round to handing back the home game's id. Run
 * begins the round, loads the configs and passes control to GameLoop, which hooks both engines and
 * lets the round play PlayLevels. That loop builds a level, opens the round, waits for
 * _isLevelOver and closes the round, turn after turn, until Open or Close answers true or the
 * token is cancelled. The configs must be loaded before the engines are hooked, because hooking
 * hands the sounds config to both of them.
 */
namespace Quandrel.TitanDash;

using Quandrel.AddressableResources;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;
using Quandrel.TitanDash.Ads;
using Quandrel.TitanDash.Analytics;
using Quandrel.TitanDash.UI;
using Quandrel.Utils;
using R3;
using static TitanDashStatic;

/// <summary>
/// The rules of the game. One visit plays level after level in the same scene: a menu, a run, a fight, a flight, a reward. Whatever a
/// level has started ends with it.
/// </summary>
public sealed partial class TitanDashController(
    IRoundController roundController,
    IPrizeController prizeController,
    IAddressableResourcesProvider<ITitanDashConfig> configProvider,
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    ISoundsController soundsController,
    IHapticsController hapticsController,
    ICameraController cameraController,
    IHatsController hatsController,
    ISaveStateController saveStateController,
    ISoftCurrencyController softCurrencyController,
    IUIController uiController,
    IMilestoneBarController milestoneBarController,
    ITitanDashAdsController adsController,
    ITitanDashAnalyticsController analyticsController,
    GameId gameId) : IGameController, ITitanDashController,
    TitanDashMovementInputUIHandle.ICallbacks, TitanDashMenuUIHandle.ICallbacks, TitanDashRageAdvertisementPopupUIHandle.ICallbacks,
    TitanDashFailScreenUIHandle.ICallbacks, TitanDashFightingUiHandle.ICallbacks, TitanDashWinScreenUIHandle.ICallbacks
{
    private const string GAME_SCENE = "TitanDash/Scene";

    private readonly ReactiveProperty<bool> _levelStarted = new(false), _runSegmentCompleted = new(false), _closeAllUIs = new(false),
        _hardWallHit = new(false);
    private readonly ReactiveProperty<int> _rageScore = new(0), _charactersCollected = new(0), _coinsCollected = new(0), _playerSizeScore = new(0);
    private readonly ReactiveProperty<int> _kickLevel = new(0), _wallDistanceLevel = new(0);
    private readonly ReactiveProperty<int> _currentKickLevelCost = new(0), _currentWallDistanceLevelCost = new(0);
    private readonly ReactiveProperty<int> _coinInBank = new(0), _level = new(0), _levelAttempts = new(0);
    private readonly ReactiveProperty<int> _playerHp = new(0), _bossHp = new(0);
    private readonly ReactiveProperty<float> _fightTempoScore = new(0);
    private readonly ReactiveProperty<double> _hardWallMultiplier = new(0);
    private readonly List<IUIHandle> _activeUiHandles = [];

    private ITitanDashConfig _config = null!;
    private ITitanDashLevelConfig _currentLevelConfig = null!;
    private ITitanDashCharacterEngine _characterEngine = null!;
    private ITitanDashLevelEngine _levelEngine = null!;
    private Option<ISoundsConfig> _soundsConfig;
    private Option<GameTask> _currentGameTask;
    /// <summary>
    /// The visit token is the one PlayLevels is given. The level token is linked to it and is also
    /// cancelled when a level ends, so work that must not outlast its level has to take the level
    /// token.
    /// </summary>
    private CancellationToken _visitToken, _levelToken;
    private Color _playerColor;
    private int _bossSize, _playerDamage, _bossDamage, _bossMaxHp;
    private bool _isLevelOver;

    /// <summary>
    /// Reaching the maximum is enough: with a MaxRageScore of 50, a score of 49 gives false and 50
    /// gives true. It reads the current level's config, so it must not be asked before a level has
    /// set one.
    /// </summary>
    public bool IsRageModeOn => _rageScore.Value >= _currentLevelConfig.MaxRageScore;

    public bool IsGameRunning { get; private set; }

    public async Task<GameId> Run(CancellationToken ct)
    {
        // The round is disposed on every way out, also after a failed config load or a
        // cancellation.
        await using var round = await roundController.Begin(GAME_SCENE, ct);
        // A failed load only skips the loop, so the player still ends up at HOME.
        if (await LoadConfigs(ct)) await GameLoop(round, ct);
        return CommonGameIds.HOME;
    }

    /// <summary>
    /// Only raises a flag. PlayLevels sees it while waiting, closes the round and, unless that ends
    /// the visit, builds a level on its next turn.
    /// </summary>
    public void ActivateMenuAndLoadCurrentLevel() => _isLevelOver = true;

    private async Task<bool> LoadConfigs(CancellationToken ct)
    {
        // Each path through the body returns, so one config at most is used, and an empty answer
        // falls through to the error below.
        foreach (var config in await configProvider.Get(ct))
        {
            _config = config;
            // A missing sounds config does not fail the load; the Option goes to the engines as it
            // is.
            _soundsConfig = await soundsConfigProvider.Get(ct);
            // A single null entry refuses the whole config, so no level is played from a list with
            // gaps.
            if (!config.LevelConfigs.Contains(null)) return true;
            Log.Error("Titan dash config had null level entries!");
            return false;
        }

        Log.Error("No config found for Titan Dash!");
        return false;
    }

    private async Task GameLoop(Round round, CancellationToken ct)
    {
        cameraController.SetupFromCurrentScene();
        HookEngines(round);
        // The finally below takes this back even when play throws or is cancelled.
        IsGameRunning = true;
        try
        {
            if (await round.Play(token => PlayLevels(round, token), ct)) await round.Close(SavedLevel, ct);
        }
        finally { IsGameRunning = false; }
    }

    /// <summary>Ends when the player is to leave, with the game covered.</summary>
    private async Task PlayLevels(Round round, CancellationToken ct)
    {
        _visitToken = ct;
        // Started once per visit and not awaited. It gets the visit's token, not a level's, so it
        // carries on from one level to the next.
        adsController.AdLoadedCheckLoop(this, ct).Forget();
        while (true)
        {
            using var end = CancellationTokenSource.CreateLinkedTokenSource(ct);
            _levelToken = end.Token;
            // Cleared before building, or the request that ended the last level would end the new
            // one at once.
            _isLevelOver = false;
            // The finally cancels the level token on a normal turn, a return and an exception
            // alike. It runs before the source is disposed, since cancelling a disposed source
            // throws.
            try
            {
                await BuildCurrentLevel(ct);
                if (await round.Open(ct)) return;
                await Wait.Until(() => _isLevelOver, ct);
                if (await round.Close(SavedLevel, ct)) return;
            }
            finally { end.Cancel(); }
        }
    }

    /// <summary>
    /// Called once per visit, outside the level loop. Hooking again for each level would add the
    /// same event handlers once more, and one sound event would then play several times.
    /// </summary>
    private void HookEngines(Round round)
    {
        _characterEngine = round.GetEngine<ITitanDashCharacterEngine>();
        _characterEngine.LoadPlayerVisuals(hatsController);
        _characterEngine.HookCollectableCollected(CollectableCollected);
        _characterEngine.HookColorGatePass(ColorGatePass);
        _characterEngine.HookSizeColorGatePass(SizeColorGatePass);
        _characterEngine.HookWallCollision(WallCollision);
        _characterEngine.HookTrapCollision(TrapCollision);
        _characterEngine.HookRunSegmentCompleted(RunSegmentCompleted);
        _characterEngine.LoadSoundsConfig(_soundsConfig);
        _characterEngine.PlaySoundEvent += PlaySound;
        _characterEngine.LightHapticsEvent += PlayLightHapticsFeedback;

        _levelEngine = round.GetEngine<ITitanDashLevelEngine>();
        _levelEngine.HookBossFlyingStops(BossFlyingStops);
        _levelEngine.HookPlayerDied(PlayerDiedVisually);
        _levelEngine.LoadSoundsConfig(_soundsConfig);
        _levelEngine.PlaySoundEvent += PlaySound;
        _levelEngine.PlaySoundWithIncreasingPitchEvent += PlaySoundWithIncreasingPitch;
        _levelEngine.LightHapticsEvent += PlayLightHapticsFeedback;
    }
}
