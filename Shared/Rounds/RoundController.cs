/*
 * Starts a round by loading its scene through IScenesController and wrapping the handle in a
 * Round, which unloads it when disposed.
 */
namespace Quandrel.Shared.Rounds;

using Quandrel.Application.LoadingScreen;
using Quandrel.Application.UIBlocker;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;

/// <summary>Hands each round the services that it needs.</summary>
public sealed class RoundController(
    IScenesController scenesController,
    ISceneEnginesController sceneEnginesController,
    IMilestoneBarController milestoneBarController,
    ILoadingScreenController loadingScreenController,
    IUIBlockerController uiBlockerController) : IRoundController
{
    public async Task<Round> Begin(string sceneKey, CancellationToken ct)
    {
        var scene = await scenesController.LoadScene(sceneKey, ct);
        // The token goes along as the round's visit: if it is cancelled by the time of disposal,
        // the round unloads the scene without waiting.
        return new(sceneKey, scene, sceneEnginesController, milestoneBarController, loadingScreenController, uiBlockerController, ct);
    }
}
