/*
 * Passes the switch for the home portal on to the engine found at the scene root.
 * SetupAfterSceneLoad has to run first; without an engine the switch does nothing.
 */
namespace Quandrel.TimberFell.Environment;

using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <inheritdoc cref="IEnvironmentController"/>
public sealed class EnvironmentController(ISceneEnginesController sceneEnginesController) : IEnvironmentController
{
    private Option<IEnvironmentEngine> _engine;

    public void SetupAfterSceneLoad() => _engine = sceneEnginesController.GetEngineAtSceneRoot<IEnvironmentEngine>();

    public void SetEnabledForHomePortal(bool isEnabled)
    {
        foreach (var engine in _engine) engine.SetEnabledForHomePortal(isEnabled);
    }
}
