namespace Quandrel.GameHub;

using Quandrel.AddressableResources;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.Experience;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.PlayerInfoPopup;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Settings;
using Quandrel.Application.Shop;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Sounds;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.Analytics;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.GameHub.SaveState;
using Quandrel.GameHub.Social;
using Quandrel.GameHub.Sounds;
using Quandrel.GameHub.Tutorial;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.PlayerCharacter.Customization;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;
using Quandrel.Utils;
using R3;

/// <summary>
/// Runs the hub pass by pass: each shows one house, the player's own or a friend's, in a fresh scene, until a game is entered or the
/// player leaves.
/// </summary>
public sealed partial class GameHubController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    IAddressableResourcesProvider<IHouseConfig> houseConfigProvider,
    ILoadingScreenController loadingScreenController,
    ISaveStateController saveStateController,
    IGameUnlockingController gameUnlockingController,
    IGameInfoProvider gameInfoProvider,
    IUIBlockerController uiBlockerController,
    IUIController uiController,
    ISoundsController soundsController,
    IHapticsController hapticsController,
    ITimeController timeController,
    ISoftCurrencyController softCurrencyController,
    IPremiumCurrencyController premiumCurrencyController,
    IBoostTokensController boostTokensController,
    IExperienceController experienceController,
    ILevelUpRewardsController levelUpRewardsController,
    IShopController shopController,
    IPlayerInfoPopupController playerInfoPopupController,
    IHatsController hatsController,
    ISettingsController settingsController,
    ISceneEnginesController sceneEnginesController,
    IScenesController scenesController,
    ICameraController cameraController,
    IJoystickController joystickController,
    IPlayerCharacterController playerCharacterController,
    IPlayerCharacterCustomizationController playerCharacterCustomizationController,
    IVisitorController visitorController,
    IGameHubChestsController chestsController,
    ITutorialController tutorialController,
    IGameRoomController gameRoomController,
    ISocialController socialController,
    IGameHubAnalyticsController analyticsController,
    IRemoteConfigController remoteConfigController,
    CancellationToken cancellationToken) : IGameHubController, GameHubUIHandle.ICallbacks, IGameHubChestsOpenCallbackHandler
{
    /// <summary>Ends with the hub, not with the house that is shown.</summary>
    private readonly CancellationToken _cancellationToken = cancellationToken;

    private readonly ReactiveProperty<bool> _isExitZoneAvailable = new(false), _hasNewGamesAvailableAtOtherHouses = new(false);
    private Option<ISocialPlayerConfig> _socialPlayerConfig;
    private Option<ISoundsConfig> _soundsConfig;
    private Option<HouseState> _currentHouseState;

    public Option<IGameHubSaveState> SaveState => saveStateController.GetGameHubSaveState();

    public bool IsVisitingOtherPlayer => _socialPlayerConfig.HasValue;

    public async Task<GameId> Run(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            using var pass = CancellationTokenSource.CreateLinkedTokenSource(ct);
            Option<GameId> next;
            try { next = await RunGameHubFlow(pass.Token); }
            finally { pass.Cancel(); }

            foreach (var game in next) return game;
            await Wait.NextFrame(ct);
        }

        return CommonGameIds.GAME_HUB;
    }

    public Task HandleAfterChestOpen(CancellationToken ct) => TryLevelUp(ct);

    /// <summary>Takes every level that the player has earned, and shows what each brings.</summary>
    private async Task TryLevelUp(CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        while (experienceController.HasPendingLevel)
        {
            int next = experienceController.SavedLevel + 1;
            var rewards = await levelUpRewardsController.PrepareLevelUp(next, ct);
            bool isOvertaken = experienceController.SavedLevel + 1 != next;        // a chest and a room may both have brought experience
            if (isOvertaken || !experienceController.LevelUp())
            {
                foreach (var reward in rewards)
                    foreach (var handler in reward) handler.Dispose();
                break;
            }

            levelUpRewardsController.ProvideLevelRewards(next, rewards);
            await levelUpRewardsController.ShowUI(next, rewards, ct);
            await ShowRoomsThatCanBeUnlocked(ct);
        }

        foreach (var houseState in _currentHouseState)
        {
            UpdateCheapestAvailableRoomUnlock(houseState);
            UpdateExitZone(houseState);
        }
    }

    private void Play(Func<ISoundsConfig, SoundClip> choose)
    {
        foreach (var sounds in _soundsConfig) soundsController.Play(choose(sounds), 1, 1, ISoundsController.Source.FX1);
    }
}
