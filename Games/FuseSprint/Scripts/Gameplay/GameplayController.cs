/*
 * Takes a run from an empty scene to its result. Initialize comes first: it loads the coins and
 * subscribes the handler that stores them. SetupGame then works out prices and tutorial, opens the
 * pre-game screen and loads the level with its first runner. RunGame races a confirmed way home
 * against Play, which in turn races victory against a crash. The pre-game screen is given the
 * reactive properties themselves, so setting a value here is how it learns of a change.
 */
namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Application.Ads;
using Quandrel.Application.AdsToken;
using Quandrel.Application.Experience;
using Quandrel.Application.GameFlow;
using Quandrel.Application.Haptics;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Cheats;
using Quandrel.FuseSprint.FuseSprintAnalytics;
using Quandrel.FuseSprint.Levels;
using Quandrel.FuseSprint.SaveState;
using Quandrel.FuseSprint.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <summary>
/// Leads through one run: prepares the scene, waits for the first touch, and follows whichever end comes first. Its other files: what a
/// victory and a loss bring, and what can be bought before the start.
/// </summary>
public sealed partial class GameplayController(
    ICharacterController _characterController,
    ILevelController _levelController,
    ICameraController _cameraController,
    IUIBlockerController _uiBlockerController,
    IUIController _uiController,
    IPrizeController _prizeController,
    ISaveStateController _saveStateController,
    IFuseSprintAnalyticsController _fuseSprintAnalyticsController,
    ISceneEnginesController _sceneEnginesController,
    IMilestoneBarController _milestoneBarController,
    IGameFlowController _gameFlowController,
    IExperienceController _experienceController,
    IHapticsController _hapticsController,
    IAdsTokenController _adsTokenController,
    IAdsController _adsController,
    ISoundsController _soundsController,
    CancellationToken _cancellationToken) : IGameplayController, IInitializable, PreGameUIHandle.ICallbacks
{
    private readonly ReactiveProperty<int> _gameCurrency = new(0);
    private readonly ReactiveProperty<bool> _hasStartedRunning = new(false), _hasUpgradeSectionEnabled = new(false),
        _isInUpgradeFirePowerTutorial = new(false);

    /// <summary>
    /// Set by ShowMilestoneBar during setup and handed over by Reward with the payout of a win.
    /// </summary>
    private Option<GameTask> _currentTask;

    public ReadOnlyReactiveProperty<int> GameCurrency => _gameCurrency;

    /// <summary>
    /// Looked up at each access and not kept, since every run has a fresh scene. It is an option,
    /// so callers must cope with a scene that has no engine.
    /// </summary>
    private Option<IGameplayEngine> Engine => _sceneEnginesController.GetEngineAtSceneRoot<IGameplayEngine>();

    private int LevelNumber => _saveStateController.GetLevelNumber();

    /// <summary>
    /// Without saved data the attempt counts as the first.
    /// </summary>
    private int AttemptNumber => _saveStateController.GetFuseSprintData().Match(static data => data.CurrentLevelAttempts, static () => 1);

    /// <summary>From now on every change of the coins is stored.</summary>
    public void Initialize()
    {
        // Must precede the subscription: a ReactiveProperty sends its current value to a new
        // subscriber at once, and that would store 0 over the saved coins.
        ReadCurrency();
        _gameCurrency.Subscribe(coins => _saveStateController.ModifyState(new SetGameCurrencyCommand(coins), SerializationTime.NextFrame))
            .RegisterTo(_cancellationToken);
        // The cheat works on the save, so the property has to catch up, or the next change would
        // store a sum based on the old amount. Storing uses a different command and therefore
        // doesn't set this off again.
        _saveStateController.SubscribeToChanges<FuseSprintCheatsPageUI.AddCoinsCommand>(ReadCurrency).RegisterTo(_cancellationToken);
    }

    /// <summary>
    /// A negative amount in the save is read as 0, and so is a missing save.
    /// </summary>
    private void ReadCurrency() =>
        _gameCurrency.Value = _saveStateController.GetFuseSprintData().Match(static data => Math.Max(data.IngameCurrency, 0), static () => 0);

    public async Task SetupGame(CancellationToken ct)
    {
        // Comes first because canUpgrade below relies on the price and the video offer it sets.
        UpdatePropertiesFromSaveStateAndEngine();
        var data = _saveStateController.GetFuseSprintData();
        _hasStartedRunning.Value = false;
        // Upgrades stay hidden at level index 0 and while there is no saved data.
        _hasUpgradeSectionEnabled.Value = data.Exists(static saved => saved.LevelIndex > 0);
        bool canUpgrade = _gameCurrency.Value >= _firePowerUpgradeCost.Value || _firePowerAdUpgrade.Value;      // else nothing would end the lesson
        // The lesson appears only at level index 1 and only until fire power is bought. With 15
        // coins, a price of 20 and no video on offer it is left out.
        _isInUpgradeFirePowerTutorial.Value = canUpgrade
            && data.Exists(static saved => saved.LevelIndex == 1 && saved.BaseAttributes.DamageLevel == 0);

        _cameraController.SetupFromCurrentScene();
        _characterController.Setup(_gameCurrency);
        _characterController.SetupEngine();
        _characterController.ShowInputUI();
        foreach (var engine in Engine) ShowMilestoneBar(engine);
        // Not awaited, because ShowUI lasts until the screen is done, and the level has to load
        // while this one is open.
        _uiController.ShowUI(new PreGameUIHandle(
            _hasStartedRunning, _hasUpgradeSectionEnabled, _isInUpgradeFirePowerTutorial, _gameCurrency, _fireRate, _fireRateUpgradeCost, _firePower,
            _firePowerUpgradeCost, _fireRateAdUpgrade, _firePowerAdUpgrade, this), ct).Forget();
        foreach (var engine in Engine) engine.ActivateStartCamera(_cameraController);
        await _levelController.LoadCurrentLevel(ct);
        await _characterController.SpawnFirstCharacter(ct);
    }

    public async Task<GameplayResult> RunGame(CancellationToken ct)
    {
        // Stands if the player confirms going home first; Play replaces it when it gets to its
        // end.
        var result = GameplayResult.ReadyToExit;
        await Wait.Race(ct, _milestoneBarController.WaitUntilUserConfirmedToGoHome, async run => result = await Play(run));
        return result;
    }

    private void ShowMilestoneBar(IGameplayEngine engine)
    {
        _currentTask = LevelGameTaskUtils.GetTaskFromLevels(
            LevelNumber, engine.RewardConfig.TaskRewardEveryXLevels, LevelGameTaskUtils.COMPLETE_LEVELS, default).ToOption();
        _milestoneBarController.ShowProgress();
        _milestoneBarController.ShowMilestoneBar(new(_levelController.CurrentLevelIndex + 1),
            new(new GameCurrency(_gameCurrency, default)), _currentTask);
    }

    /// <summary>From the first touch on nobody goes home until the run is over.</summary>
    private async Task<GameplayResult> Play(CancellationToken ct)
    {
        await _characterController.WaitUntilFirstUserInput(ct);
        _milestoneBarController.SetReturnHomeInteractable(false);
        _hasStartedRunning.Value = true;
        _characterController.StartRunning();
        _characterController.ActivateFollowingCamera();
        // Changes the save before the analytics call reads level and attempt number from it.
        _saveStateController.ModifyState(new StartRunSaveStateCommand(), SerializationTime.NextFrame);
        _fuseSprintAnalyticsController.SendRunStarted(LevelNumber, AttemptNumber);

        // Stands after a crash, as WaitForFailure returns nothing; WaitForSuccess overwrites it
        // with the player's choice.
        var result = GameplayResult.ReadyForReload;
        // The finally part closes the input on victory, crash and cancellation alike. After a win
        // Reward has already done so, which means CloseInputUI must bear a second call.
        try { await Wait.Race(ct, async win => result = await WaitForSuccess(win), WaitForFailure); }
        finally { _characterController.CloseInputUI(); }
        return result;
    }

    /// <summary>Stores the game's coins.</summary>
    public sealed class SetGameCurrencyCommand(int amount) : FuseSprintSaveStateCommand
    {
        /// <summary>
        /// The whole sum and not a difference, so applying the command twice gives the same result.
        /// </summary>
        private readonly int _amount = amount;

        protected override void Change(FuseSprintData data) => data.IngameCurrency = _amount;
    }
}
