/*
 * Opens the dressing screen with the hats from the save state and the known skins, and waits for
 * it to end. While the screen is up, the CurveOffset components of the loaded scenes are switched
 * off. The screen hands its choice to OnClose from its own Idle, where it is stored, put on the
 * character and reported.
 */
namespace Quandrel.Shared.PlayerCharacter.Customization;

using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Skins;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter.Analytics;
using Quandrel.Utils;

/// <summary>Shows what the player owns, and dresses the character of the scene in what was chosen.</summary>
public sealed class PlayerCharacterCustomizationController(
    IPlayerCharacterController playerCharacterController,
    IUIController uiController,
    ISaveStateController saveStateController,
    IHatsController hatsController,
    ISkinsController skinsController,
    IPlayerCharacterAnalyticsController playerCharacterAnalyticsController)
    : IPlayerCharacterCustomizationController, PlayerCharacterCustomizationUIHandle.ICallbacks
{
    /// <summary>Milliseconds until the screen covers the world, whose bend is then switched off.</summary>
    private const int CURVEATURE_DELAY = 150;

    private readonly ReactiveCollection<HatId> _unlockedHats = [];

    public async Task ShowPlayerCustomizationUI(bool areThereHatNotifications, CancellationToken ct)
    {
        var hats = saveStateController.GetCurrentState().HatsSaveState;
        // The collection is reused by each opening, so without this the hats would be listed twice
        // the second time.
        _unlockedHats.Clear();
        foreach (var record in hats)
            foreach (var hat in record.UnlockedHats) _unlockedHats.Add(hat);

        var handle = new PlayerCharacterCustomizationUIHandle(
            _unlockedHats, new ReactiveCollection<string>(PlayerSkin.All.Keys), hats.FlatMap(static record => record.CurrentHat),
            skinsController.CurrentSkin, hatsController, saveStateController, this);
        playerCharacterAnalyticsController.SendOpenPlayerCustomizationUI(areThereHatNotifications);
        // Started but not yet awaited, so that the delay below runs while the screen comes in.
        var screen = uiController.ShowUI(handle, ct);
        await Wait.Seconds(CURVEATURE_DELAY / 1000.0, ct);
        SetCurveEnabled(false);
        try { await screen; }
        finally { SetCurveEnabled(true); }

        // Must come after the screen, whose hat buttons read the new hats from the save state
        // while they load. Skipped if the screen throws.
        hatsController.ClearNewHats();
    }

    void PlayerCharacterCustomizationUIHandle.ICallbacks.OnClose(Option<HatId> equippedHatId, Option<string> equippedSkinId)
    {
        // An empty hat is passed on as well, because a bare head is a choice too. An empty skin
        // leaves the stored one as it is.
        hatsController.SetHatUsed(equippedHatId);
        foreach (string skin in equippedSkinId) skinsController.SetSkinUsed(skin);
        playerCharacterController.UpdatePlayerCharacterVisuals(equippedHatId, equippedSkinId);
        playerCharacterAnalyticsController.SendClosePlayerCustomizationUI(equippedHatId);
    }

    private static void SetCurveEnabled(bool isEnabled)
    {
        foreach (var scene in Scenes.Loaded)
            foreach (var root in scene.Roots)
                foreach (var curve in root.GetAllInChildren<CurveOffset>()) curve.CurveEnabled = isEnabled;
    }
}
