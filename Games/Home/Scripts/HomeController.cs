/*
 * Loads the home scene, prepares it, and keeps the run alive until a game to go to has been asked
 * for. Run awaits LoadHomeScene and then watches the field that ExitToGame writes; its result is
 * the id of the next game. Dispose unloads the scene if it is still loaded.
 */
namespace Quandrel.Home;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <summary>Opens the home, waits until something in it asks to leave, and closes it.</summary>
public sealed class HomeController(
    ISceneEnginesController sceneEnginesController, ILoadingScreenController loadingScreenController, IUIBlockerController uiBlockerController,
    CancellationToken cancellationToken) : IHomeController, IDisposable
{
    private const string KEY_HOME_SCENE = "Home";

    private readonly List<IHomeSceneLoadedHandler> _homeSceneLoadedHandlers = [];
    private Option<GameId> _requestedGameToExit;
    private Scene? _sceneHandle;

    public void RegisterHomeSceneLoadedHandler(IHomeSceneLoadedHandler handler) => _homeSceneLoadedHandlers.Add(handler);

    public void ExitToGame(GameId gameId) => _requestedGameToExit = new(gameId);

    public async Task<GameId> Run(CancellationToken ct)
    {
        await LoadHomeScene(cancellationToken);
        await Wait.Until(() => _requestedGameToExit.HasValue, ct);
        // Taken before the loading screen is shown and held until Run returns, so it covers the
        // whole time the screen takes to appear.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        // Read only now, so a request made while the loading screen appeared still replaces the
        // first.
        return _requestedGameToExit.GetOrElse(CommonGameIds.HOME);
    }

    /// <summary>For developers: begins the visit anew.</summary>
    public void CHEATS_ResetHome() => ExitToGame(CommonGameIds.HOME);

    public void Dispose()
    {
        if (_sceneHandle is { IsLoaded: true } scene) Scenes.Unload(scene).Forget();
    }

    private async Task LoadHomeScene(CancellationToken ct)
    {
        _sceneHandle = await Scenes.Load(KEY_HOME_SCENE, ct);
        await Wait.NextFrame(ct);
        Scenes.Active = _sceneHandle;
        // The engines are set up before the handlers start. The handlers run side by side, so none
        // may count on another having finished.
        sceneEnginesController.SetupWithScene(_sceneHandle);
        await Wait.All(_homeSceneLoadedHandlers.ConvertAll(handler => handler.OnSceneLoaded(ct)));
    }
}
