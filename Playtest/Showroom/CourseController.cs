/*
 * Sets up the course scene with its camera, player, waypoint, milestone bar and stick while the
 * loading screen still covers it, then holds the game until the player confirms going home. Run
 * spans the whole stay: its result names the game that comes next, and the scene is disposed on
 * leaving. Dream runs beside that wait and opens the clothes screen once the character has lain in
 * bed for two seconds.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.PlayerCharacter.Customization;
using Quandrel.Shared.Scenes;
using Quandrel.Shared.WaypointGuide;
using R3;

/// <summary>Lets the player walk the course until the way home is taken. Who lies down dreams of other clothes.</summary>
public sealed class CourseController(
    IScenesController scenesController,
    ICameraController cameraController,
    IPlayerCharacterController playerCharacterController,
    IPlayerCharacterCustomizationController customizationController,
    IJoystickController joystickController,
    IMilestoneBarController milestoneBarController,
    IWaypointGuideController waypointGuideController,
    ILoadingScreenController loadingScreenController) : IGameController
{
    public async Task<GameId> Run(CancellationToken ct)
    {
        await using var scene = await scenesController.LoadScene(CourseContent.Key, ct);
        cameraController.SetupFromCurrentScene();
        playerCharacterController.SetupFromCurrentScene(Vector3.Zero);
        GuideToSeat();
        milestoneBarController.ShowMilestoneBar(default, default, default);
        joystickController.ShowUI(true);
        await loadingScreenController.HideLoadingScreen(ct);
        // Dream loops without end, so a normal finish of this wait can only come from the
        // confirmation.
        await Wait.First(ct, Dream(ct), milestoneBarController.WaitUntilUserConfirmedToGoHome(ct));
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        return CommonGameIds.HOME;
    }

    /// <summary>Until the character rests anywhere.</summary>
    private void GuideToSeat()
    {
        var seat = Scenes.Find<WaypointGuideTarget>()!;
        seat.Setup(playerCharacterController.CurrentInteractionPoint.Select(static spot => !spot.HasValue));
        waypointGuideController.AddWaypoint(seat);
    }

    private async Task Dream(CancellationToken ct)
    {
        while (true)
        {
            await Wait.Until(() => IsInBed, ct);
            await Wait.Seconds(2, ct);
            // Asked again, since the character may have got up during the two seconds.
            if (IsInBed) await customizationController.ShowPlayerCustomizationUI(false, ct);
            // Without this wait the screen would open again two seconds after it closes, with the
            // character still lying there.
            await Wait.Until(() => !IsInBed, ct);
        }
    }

    private bool IsInBed
    {
        get
        {
            // The loop merely unwraps the optional spot: it returns on its first pass, and no spot
            // at all gives false.
            foreach (var spot in playerCharacterController.CurrentInteractionPoint.CurrentValue) return spot.Position == CourseContent.Bed;
            return false;
        }
    }
}
