/*
 * Runs the game as one round in its own scene and then sends the player home. Run begins the round
 * first, because the camera, the player and the waypoint are set up from what that scene holds;
 * then it shows the controls and waits for cancellation. Meanwhile Tick copies the frame count
 * into _frameCount, which the UI handle shares, and the handle calls back through OnLog.
 */
namespace Quandrel.CritterCare;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.UI;
using Quandrel.CritterCare.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.Rounds;
using Quandrel.Shared.WaypointGuide;
using R3;

/// <summary>Lets the player walk with the pets until he goes home. Nothing is won here, and nothing lost.</summary>
public sealed class CritterCareController(
    IRoundController roundController,
    IUIController uiController,
    ICameraController cameraController,
    IPlayerCharacterController playerCharacterController,
    IJoystickController joystickController,
    IMilestoneBarController milestoneBarController,
    IWaypointGuideController waypointGuideController) : IGameController, ITickable, CritterCareUIHandle.ICallbacks
{
    private const string CRITTER_CARE_SCENE = "CritterCare/Main";

    private readonly ReactiveProperty<int> _frameCount = new(0);

    public void Tick() => _frameCount.Value = (int)Clock.FrameCount;

    public void OnLog() => Log.Info("Hello World!");

    public async Task<GameId> Run(CancellationToken ct)
    {
        // The round is disposed whenever Run is left, by an exception or cancellation too.
        await using var round = await roundController.Begin(CRITTER_CARE_SCENE, ct);
        Log.Info("CritterCare!");
        cameraController.SetupFromCurrentScene();
        playerCharacterController.SetupFromCurrentScene(System.Numerics.Vector3.Zero);
        waypointGuideController.AddWaypoint(Scenes.Find<CritterCareEngine>()!.NextBoar);
        milestoneBarController.ShowMilestoneBar(default, default, default);
        joystickController.ShowUI(true);
        // Not awaited, so that Run gets on to the wait below while the UI is open.
        uiController.ShowUI(new CritterCareUIHandle(_frameCount, this), ct).Forget();
        await round.Run(Wait.Cancelled, static () => 0, ct);
        return CommonGameIds.HOME;
    }
}
