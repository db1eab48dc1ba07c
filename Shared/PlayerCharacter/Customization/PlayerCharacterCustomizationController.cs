namespace Quandrel.Shared.PlayerCharacter.Customization;

using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter.Analytics;
using Quandrel.Utils;

/// <summary>Shows what the player owns, and dresses the character of the scene in what was chosen.</summary>
public sealed class PlayerCharacterCustomizationController(
    IPlayerCharacterController playerCharacterController,
    IUIController uiController,
    ISaveStateController saveStateController,
    IHatsController hatsController,
    IPlayerCharacterAnalyticsController playerCharacterAnalyticsController)
    : IPlayerCharacterCustomizationController, PlayerCharacterCustomizationUIHandle.ICallbacks
{
    /// <summary>Milliseconds until the screen covers the world, whose bend is then switched off.</summary>
    private const int CURVEATURE_DELAY = 150;

    private const string DefaultSkin = "Character Figure", OtherSkin = "Character Girl";

    private readonly IPlayerCharacterController _playerCharacterController = playerCharacterController;
    private readonly IUIController _uiController = uiController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IHatsController _hatsController = hatsController;
    private readonly IPlayerCharacterAnalyticsController _playerCharacterAnalyticsController = playerCharacterAnalyticsController;
    private readonly ReactiveCollection<HatId> _unlockedHats = [];

    public async Task ShowPlayerCustomizationUI(bool areThereHatNotifications, CancellationToken ct)
    {
        var hats = _saveStateController.GetCurrentState().HatsSaveState;
        _unlockedHats.Clear();
        foreach (var record in hats)
            foreach (var hat in record.UnlockedHats) _unlockedHats.Add(hat);

        var handle = new PlayerCharacterCustomizationUIHandle(
            _unlockedHats, new ReactiveCollection<string>([DefaultSkin, OtherSkin]), hats.FlatMap(static record => record.CurrentHat), DefaultSkin,
            _hatsController, _saveStateController, this);
        _playerCharacterAnalyticsController.SendOpenPlayerCustomizationUI(areThereHatNotifications);
        var screen = _uiController.ShowUI(handle, ct);
        await Wait.Seconds(CURVEATURE_DELAY / 1000.0, ct);
        SetCurveEnabled(false);
        try { await screen; }
        finally { SetCurveEnabled(true); }

        _hatsController.ClearNewHats();
    }

    void PlayerCharacterCustomizationUIHandle.ICallbacks.OnClose(Option<HatId> equippedHatId, Option<string> equippedSkinId)
    {
        _hatsController.SetHatUsed(equippedHatId);
        _playerCharacterController.UpdatePlayerCharacterVisuals(equippedHatId, equippedSkinId);
        _playerCharacterAnalyticsController.SendClosePlayerCustomizationUI(equippedHatId);
    }

    private static void SetCurveEnabled(bool isEnabled)
    {
        foreach (var scene in Scenes.Loaded)
            foreach (var root in scene.Roots)
                foreach (var curve in root.GetAllInChildren<CurveOffset>()) curve.CurveEnabled = isEnabled;
    }
}
