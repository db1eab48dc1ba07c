/*
 * Plays the flights in the scene: each applies a transition camera, starts a clip and waits. While
 * a clip runs, it calls back the public AnimEvent and Tween methods, which show or hide layers,
 * steer the fresnel and the matched position, and move or switch cameras. These callbacks are
 * given no arguments, so a flight first stores the controllers it got in the two optional fields,
 * where they find them.
 */
namespace Quandrel.Home;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;

/// <summary>Plays the clips of the flights, which call back at their moments.</summary>
public sealed class TransitionEngine : Component, ITransitionEngine
{
    /// <summary>
    /// The clip player looks the clips up by these names, so the two must agree.
    /// </summary>
    public const string INTRO = "Zoom In From Space", MAP_OPEN = "Enter Map From Home", MAP_EXIT = "Enter Home From Map";
    /// <summary>
    /// The pace is in whole ways per second: at 2, MoveCamera takes about half a second.
    /// </summary>
    private const float MapOpenSeconds = 0.3f, CameraPace = 2;

    public required ClipPlayer _animation;

    /// <summary>For the way in, and for the map.</summary>
    public required VirtualCamera _transitionCamera, _transitionCameraGameSelect;
    public required Transform _transitionCameraParent;
    public required Fresnel _fresnel;

    /// <summary>The layers that are hidden while the home is still far away.</summary>
    public required int _disableMask;
    public required MatchPosition _matchPosition;

    /// <summary>
    /// Both are empty until a flight fills them. The callbacks loop over them, so one that comes
    /// too early does nothing.
    /// </summary>
    private Option<ICameraController> _cameraController;
    private Option<IPlayerCharacterController> _playerCharacterController;

    public async Task PlayIntroTransition(
        ICameraController cameraController, IPlayerCharacterController playerCharacterController, CancellationToken ct)
    {
        // Stored before the clip starts, because the clip may ask for the player's camera while
        // Fly is still waiting.
        _playerCharacterController = new(playerCharacterController);
        await Fly(cameraController, _transitionCamera, INTRO, ct);
    }

    public async Task PlayOpenMapTransition(ICameraController cameraController, CancellationToken ct)
    {
        _cameraController = new(cameraController);
        cameraController.ApplyCamera(_transitionCameraGameSelect);
        _animation.Play(MAP_OPEN);
        // A fixed time and not the clip's length, so the caller may go on while the clip still
        // plays. Unlike Fly, this flight leaves it to the clip to hide the world.
        await Wait.Seconds(MapOpenSeconds, ct);
    }

    public Task PlayExitMapTransition(ICameraController cameraController, CancellationToken ct) =>
        Fly(cameraController, _transitionCameraGameSelect, MAP_EXIT, ct);

    // ---- called by the clips ---------------------------------------------------------------------------------------

    public void AnimEventShowWorldVisuals() => SetWorldVisible(true);

    public void AnimEventHideWorldVisuals() => SetWorldVisible(false);

    public void AnimEventActivateFresnellOffset() => _fresnel.Activate();

    public void AnimEventDisableFresnellOffset() => _fresnel.Disable();

    public void AnimEventResetCurveOffset() => _matchPosition.ResetPosition();

    public void AnimEventMatchTransitionCurveOffset() => _matchPosition.StartMatchingPosition();

    public void AnimEventActivatePlayerCamera()
    {
        foreach (var player in _playerCharacterController) player.ActivateCharacterCamera();
        Log.Info("Activated player camera");
    }

    /// <summary>
    /// Glides from where the parent stands to the player's z, with x and y at 0. The target is a
    /// function that is asked anew in each frame, so a player who moves meanwhile is followed.
    /// </summary>
    public void TweenTransitionCameraToPlayer()
    {
        if (Scenes.Find<PlayerCharacterVisuals>() is { } player)
            MoveCamera(_transitionCameraParent.Position, () => new(0, 0, player.Transform.Position.Z), DisableToken).Forget();
    }

    /// <summary>
    /// Here the player's z is the start and is read once, while the target, the origin, is fixed.
    /// </summary>
    public void TweenTransitionCameraFromPlayer()
    {
        if (Scenes.Find<PlayerCharacterVisuals>() is { } player)
            MoveCamera(new(0, 0, player.Transform.Position.Z), static () => Vector3.Zero, DisableToken).Forget();
    }

    private async Task Fly(ICameraController cameraController, VirtualCamera camera, string clip, CancellationToken ct)
    {
        _cameraController = new(cameraController);
        cameraController.ApplyCamera(camera);
        // Hidden before the clip begins; Fly does not show the layers again, which is left to the
        // clip's AnimEventShowWorldVisuals.
        SetWorldVisible(false);
        _animation.Play(clip);
        // A clip that is not found counts as 0 seconds long.
        await Wait.Seconds(_animation.Find(clip)?.Length ?? 0, ct);
    }

    private void SetWorldVisible(bool isVisible)
    {
        foreach (var cameras in _cameraController) cameras.SetCullingMask(_disableMask, isVisible);
    }

    private async Task MoveCamera(Vector3 start, Func<Vector3> target, CancellationToken ct)
    {
        // With frames of 0.125 s the shares of the way are 0, 0.25, 0.5 and 0.75.
        for (float way = 0; way < 1; way += CameraPace * Clock.Delta)
        {
            _transitionCameraParent.Position = Vector3.Lerp(start, target(), way);
            await Wait.NextFrame(ct);
        }
    }
}
