namespace Quandrel.Shared.Rounds;

using Quandrel.Application.LoadingScreen;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;

/// <summary>
/// A game's scene, and what every game owes the player who is in it: a way home at any time, the game unlocked once he has come far
/// enough, a covered screen while scenes change. Disposing of it hides the top bar and unloads the scene, whichever way the game ended.
/// </summary>
public sealed class Round : IAsyncDisposable
{
    private readonly string _sceneKey;
    private readonly ISceneHandle _scene;
    private readonly ISceneEnginesController _sceneEnginesController;
    private readonly IMilestoneBarController _milestoneBarController;
    private readonly ILoadingScreenController _loadingScreenController;
    private readonly IUIBlockerController _uiBlockerController;
    private readonly CancellationToken _visit;

    internal Round(
        string sceneKey, ISceneHandle scene, ISceneEnginesController sceneEnginesController, IMilestoneBarController milestoneBarController,
        ILoadingScreenController loadingScreenController, IUIBlockerController uiBlockerController, CancellationToken visit)
    {
        (_sceneKey, _scene, _visit) = (sceneKey, scene, visit);
        (_sceneEnginesController, _milestoneBarController) = (sceneEnginesController, milestoneBarController);
        (_loadingScreenController, _uiBlockerController) = (loadingScreenController, uiBlockerController);
    }

    /// <summary>The scene's part of that type. A scene without it cannot be played, and says so.</summary>
    public TEngine GetEngine<TEngine>() where TEngine : class
    {
        foreach (var engine in _sceneEnginesController.GetEngineAtSceneRoot<TEngine>()) return engine;
        throw new InvalidOperationException($"The scene \"{_sceneKey}\" has no {typeof(TEngine).Name} on a root.");
    }

    /// <summary>
    /// A whole round, from the loading screen to the next one. True when the player leaves the game: he went home, was sent there, or
    /// has just unlocked the game. Games that do something in between call <see cref="Open"/>, <see cref="Play"/> and <see cref="Close"/>.
    /// </summary>
    /// <param name="play">One level with its result; cancelled when the player goes home.</param>
    /// <param name="reachedLevelIndex">Asked when the level is over. The first level is 0.</param>
    public async Task<bool> Run(Func<CancellationToken, Task> play, Func<int> reachedLevelIndex, CancellationToken ct)
    {
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        if (await Open(ct)) return true;
        bool isGoingHome = await Play(play, ct);
        return await Close(reachedLevelIndex(), ct) || isGoingHome;
    }

    /// <summary>Uncovers the game. True when a new player was sent home instead; it is covered again then.</summary>
    public async Task<bool> Open(CancellationToken ct)
    {
        await _loadingScreenController.HideLoadingScreen(ct);
        if (!await _milestoneBarController.TryForcingPlayerHomeDuringFTUE(ct)) return false;
        await _loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        return true;
    }

    /// <summary>Lets the player touch the game until it has ended, or until he goes home: then it is cancelled, and the answer is true.</summary>
    public async Task<bool> Play(Func<CancellationToken, Task> play, CancellationToken ct)
    {
        using var freedom = _uiBlockerController.AddUIBlock(UIBlockType.None);
        return await Wait.Race(ct, play, _milestoneBarController.WaitUntilUserConfirmedToGoHome) == 1;
    }

    /// <summary>Unlocks the game if its milestone is reached, and covers it. True when that was now: the player is to see it at home.</summary>
    public async Task<bool> Close(int reachedLevelIndex, CancellationToken ct)
    {
        bool hasUnlockedGame = await _milestoneBarController.TryUnlockGameThroughMilestoneReached(reachedLevelIndex, ct);
        await _loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        return hasUnlockedGame;
    }

    public async ValueTask DisposeAsync()
    {
        _milestoneBarController.HideMilestoneBar();
        if (_visit.IsCancellationRequested) _scene.Dispose();       // there may be no further frame in which to end
        else await _scene.DisposeAsync();
    }
}
