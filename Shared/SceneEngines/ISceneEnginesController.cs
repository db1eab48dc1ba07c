namespace Quandrel.Shared.SceneEngines;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Finds the scene-side parts of the running game.</summary>
public interface ISceneEnginesController
{
    void SetupWithScene(Scene scene);

    /// <summary>The first component of a type on a root object of the game's scene; searched anew at each call.</summary>
    Option<TEngine> GetEngineAtSceneRoot<TEngine>() where TEngine : class;
}
