/*
 * Loads a scene and returns a handle that owns it: disposing of the handle is what unloads the
 * scene.
 */
namespace Quandrel.Shared.Scenes;

using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;

/// <summary>Loads a game's scene, makes it the active one and lets its parts be found.</summary>
public sealed class ScenesController(ISceneEnginesController sceneEnginesController) : IScenesController
{
    public async Task<ISceneHandle> LoadScene(string addressableKey, CancellationToken ct)
    {
        var scene = await Scenes.Load(addressableKey, ct);
        // Reached only after a successful load, so a failed or cancelled one leaves the active
        // scene and the engine search as they were.
        Scenes.Active = scene;
        sceneEnginesController.SetupWithScene(scene);
        return new SceneHandle(scene);
    }

    private sealed class SceneHandle(Scene scene) : ISceneHandle
    {
        private readonly Scene _sceneHandle = scene;

        /// <summary>
        /// Starts the unloading without waiting for it, whereas DisposeAsync ends only when the
        /// scene is unloaded.
        /// </summary>
        public void Dispose() => Scenes.Unload(_sceneHandle).Forget();

        public async ValueTask DisposeAsync() => await Scenes.Unload(_sceneHandle);
    }
}
