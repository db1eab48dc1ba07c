/*
 * Passes requests on to the LoadingScreenBehaviour, which it looks up anew on each call and does
 * not keep. Where no screen is found, the call logs a warning, or just returns in Announce, and
 * does not throw. Showing and hiding return when the transition has ended or was overtaken.
 */
namespace Quandrel.Application.LoadingScreen;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Finds the one loading screen among the loaded objects and plays its transitions at full frame rate.</summary>
public sealed class LoadingScreenController(ITargetFrameRateController targetFrameRateController) : ILoadingScreenController
{
    public async Task ShowLoadingScreen(LoadingScreenType type, CancellationToken ct)
    {
        // A completed hide leaves the screen inactive, so without the inactive objects it could
        // not be found to be shown again.
        if (Scenes.Find<LoadingScreenBehaviour>(includeInactive: true) is not { } screen)
        {
            Log.Warning("Unable to find loading screen to show.");
            return;
        }

        using var target = targetFrameRateController.AddTarget(FrameRate.High);
        await screen.PlayShowTransition(type, ct);
    }

    public async Task HideLoadingScreen(CancellationToken ct)
    {
        if (Scenes.Find<LoadingScreenBehaviour>() is not { } screen)
        {
            Log.Warning("Unable to find loading screen to hide.");
            return;
        }

        if (MeshCatalogue.IsBusy) await Wait.Until(static () => !MeshCatalogue.IsBusy, ct);      // else the scene would come in pieces
        // Added after the wait for the meshes, so the high rate is asked for during the transition
        // alone; leaving the method gives it up, also on cancellation.
        using var target = targetFrameRateController.AddTarget(FrameRate.High);
        await screen.PlayHideTransition(ct);
    }

    public void EnforceLoadingScreen()
    {
        if (Scenes.Find<LoadingScreenBehaviour>(includeInactive: true) is { } screen) screen.Enforce();
        else Log.Warning("Unable to find loading screen to enforce.");
    }

    public async Task Announce(IGameInfo game, CancellationToken ct)
    {
        if (Scenes.Find<LoadingScreenBehaviour>(includeInactive: true) is not { } screen) return;
        using var icon = await game.LoadGameIcon(ct);
        // No picture makes SetGame return to the default picture and name. That is wanted for the
        // game selection, and it also happens for a game whose icon is missing.
        screen.SetGame(game.GameId == CommonGameIds.GAME_SELECTION ? null : icon.Asset.GetOrElse(null), game.NameOnDoor);
    }
}
