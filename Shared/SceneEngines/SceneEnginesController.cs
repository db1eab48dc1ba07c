/*
 * Holds a single scene, which each call of SetupWithScene replaces, and searches its roots
 * whenever an engine is asked for.
 */
namespace Quandrel.Shared.SceneEngines;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Remembers the scene of the running game.</summary>
public sealed class SceneEnginesController : ISceneEnginesController
{
    private Option<Scene> _sceneInstance;

    public void SetupWithScene(Scene scene) => _sceneInstance = scene.ToOption();

    /// <summary>
    /// With no scene held, the search is skipped and the answer is empty.
    /// </summary>
    public Option<TEngine> GetEngineAtSceneRoot<TEngine>() where TEngine : class => _sceneInstance.Map(static scene => scene.GetOnRoots<TEngine>());
}
