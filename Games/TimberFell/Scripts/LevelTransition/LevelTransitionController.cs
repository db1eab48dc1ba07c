/*
 * Plays the car's arrival and departure while the UI is blocked and the player is hidden. Both
 * ways share Begin, then start the engine's animation and wait a fixed time; only the arrival
 * brings the player back. SetUpAfterSceneLoad has to run first, as it fetches the sounds and the
 * engine. Without an engine both transitions end at once after the call for the sound.
 */
namespace Quandrel.TimberFell.LevelTransition;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Sounds;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.Sounds;
using Quandrel.Utils;

/// <inheritdoc cref="ILevelTransitionController"/>
public sealed class LevelTransitionController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    ISceneEnginesController sceneEnginesController,
    IUIBlockerController uiBlockerController,
    ICameraController cameraController,
    IPlayerCharacterController playerCharacterController,
    ISoundsController soundsController) : ILevelTransitionController
{
    private const float ArrivalSeconds = 1.5f, DepartureSeconds = 1;

    private Option<ILevelTransitionEngine> _engine;
    private Option<ISoundsConfig> _soundsConfig;

    public async Task SetUpAfterSceneLoad(CancellationToken ct)
    {
        _soundsConfig = await soundsConfigProvider.Get(ct);
        _engine = sceneEnginesController.GetEngineAtSceneRoot<ILevelTransitionEngine>();
    }

    public async Task StartLevelTransition(CancellationToken ct)
    {
        soundsController.Play(_soundsConfig, static sounds => sounds.CarTransitionEnterSound);
        foreach (var engine in _engine)
        {
            // The block lasts to the end of this pass and is lifted even when the wait is
            // cancelled.
            using var block = Begin(engine);
            engine.StartLevelTransition();
            await Wait.Seconds(ArrivalSeconds, ct);
            // The player reappears only after the wait, and is then put at the origin.
            playerCharacterController.ShowPlayer();
            playerCharacterController.SetPlayerPosition(Vector3.Zero);
        }
    }

    public async Task ExitLevelTransition(CancellationToken ct)
    {
        soundsController.Play(_soundsConfig, static sounds => sounds.CarTransitionExitSound);
        foreach (var engine in _engine)
        {
            using var block = Begin(engine);
            engine.ExitLevelTransition();
            // The wait is a fixed time, not tied to the engine, so a longer departure would be cut
            // short by whatever follows.
            await Wait.Seconds(DepartureSeconds, ct);
        }
    }

    /// <summary>
    /// The caller owns the returned block and has to dispose of it, or the UI stays blocked.
    /// </summary>
    private IUIBlock Begin(ILevelTransitionEngine engine)
    {
        var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        playerCharacterController.HidePlayer();
        engine.ActivateCamera(cameraController);
        return block;
    }
}
