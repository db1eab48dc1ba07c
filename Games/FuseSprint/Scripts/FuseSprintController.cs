/*
 * Plays runs back to back until one of them ends with something other than ReadyForReload, then
 * names home as the next game. PlayRun opens a round on the runner scene, prepares the run behind
 * the loading screen, plays it, and covers the scene again before it cleans up. The overlay
 * watches one reactive level number, which changes only when ShowLevelNumber reads it from the
 * save.
 */
namespace Quandrel.FuseSprint;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.FuseSprint.Gameplay;
using Quandrel.FuseSprint.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.Rounds;
using R3;

/// <summary>Runs the game: one run after the other, each in a fresh scene, until the player goes home.</summary>
public sealed class FuseSprintController(
    ILoadingScreenController _loadingScreenController,
    IMilestoneBarController _milestoneBarController,
    IRoundController _roundController,
    IGameplayController _gameplayController,
    ISaveStateController _saveStateController,
    IUIController _uiController) : IGameController
{
    private const string KEY_RUNNER_SCENE = "FuseSprint/Scene";

    /// <summary>As players count.</summary>
    private readonly ReactiveProperty<int> _currentDisplayedLevel = new(1);

    public async Task<GameId> Run(CancellationToken ct)
    {
        _saveStateController.ModifyState(new EnsureInitializedFuseSprintSaveStateCommand(), SerializationTime.NextFrame);
        ShowLevelNumber();
        _uiController.ShowUI(new OverlayUIHandle(_currentDisplayedLevel), ct).Forget();
        while (await PlayRun(ct) == GameplayResult.ReadyForReload) { }
        return CommonGameIds.HOME;
    }

    private async Task<GameplayResult> PlayRun(CancellationToken ct)
    {
        // Disposed when the method is left, also by an exception or a cancellation, so each pass
        // begins with a new round.
        await using var round = await _roundController.Begin(KEY_RUNNER_SCENE, ct);
        await _gameplayController.SetupGame(ct);
        // A won run has raised the saved level, so the number is read anew while the loading
        // screen still hides the change.
        ShowLevelNumber();
        await _loadingScreenController.HideLoadingScreen(ct);
        var result = await _gameplayController.RunGame(ct);
        await _loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        TemplatePoolProvider.DisposePoolsFromFirstController();
        _milestoneBarController.SetReturnHomeInteractable(false);
        return result;
    }

    private void ShowLevelNumber() => _currentDisplayedLevel.Value = _saveStateController.GetLevelNumber();
}
