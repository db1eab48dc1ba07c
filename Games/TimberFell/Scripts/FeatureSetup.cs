/*
 * Runs the setup of the features in two stages, first once for the scene and then for each level
 * loaded into it. The level stage relies on the scene stage: the economy and the environment, for
 * instance, find their engines there and do nothing useful without them. Steps run one after
 * another, and an awaited one holds back those behind it, so a cancelled token leaves the rest
 * undone.
 */
namespace Quandrel.TimberFell;

using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.Rounds;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.Environment;
using Quandrel.TimberFell.LevelTransition;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.TriggerZones;
using Quandrel.TimberFell.WoodLogs;
using Quandrel.Utils;
using R3;

/// <summary>Gives every feature its turn when the scene, and then each level in it, has been loaded.</summary>
public sealed class FeatureSetup(
    ICameraController cameraController,
    IJoystickController joystickController,
    ISoundsController soundsController,
    ISaveStateController saveStateController,
    IHatsController hatsController,
    IEconomyController economyController,
    ITreeController treeController,
    IWoodLogsController woodLogsController,
    IPowerUpController powerUpController,
    IPlayerCharacterController playerCharacterController,
    ITriggerZonesController triggerZonesController,
    ILevelTransitionController levelTransitionController,
    IEnvironmentController environmentController)
{
    public async Task SetupAfterSceneLoad(Round round, CancellationToken ct)
    {
        round.GetEngine<ISoundGenerator>().Setup(soundsController);
        cameraController.SetupFromCurrentScene();
        economyController.SetupAfterSceneLoad();
        await treeController.SetupAfterSceneLoad(ct);
        powerUpController.SetupAfterSceneLoad();
        await playerCharacterController.SetupAfterSceneLoad(ct);
        triggerZonesController.SetupAfterSceneLoad();
        await levelTransitionController.SetUpAfterSceneLoad(ct);
        environmentController.SetupAfterSceneLoad();
        // The joystick stays off until LevelCompletion switches it on for play.
        joystickController.SetJoystickEnabled(false);
        // The subscription outlives this method and ends when the token is cancelled.
        hatsController.PutOnFirstHat((hat, end) => playerCharacterController.SetupHat(hat.ToOption(), end), ct).RegisterTo(ct);
        await joystickController.ShowUI(false).FirstAsync(static state => state == UIState.Idle, ct);
    }

    public async Task SetupAfterLevelLoad(CancellationToken ct)
    {
        await woodLogsController.SetupAfterLevelLoad(ct);
        // The trees take the player's strength as it stands before his own level setup in the next
        // step.
        treeController.SetupAfterLevelLoad(playerCharacterController.PlayerStrengthAtLevelStart);
        playerCharacterController.SetupAfterLevelLoad();
        economyController.SetupAfterLevelLoad();
        // The portal's trigger zone and its visible object are switched separately, so both calls
        // have to agree.
        triggerZonesController.SetEnabledForHomePortal(false);
        environmentController.SetEnabledForHomePortal(false);
        // The inner await fetches the stored hat before the outer one puts it on.
        await playerCharacterController.SetupHat(await saveStateController.GetPlayerHatConfig(hatsController, ct), ct);
    }
}
