/*
 * Passes scans for free bird spots on to the engine found at the root of the current scene; until
 * SetupFromCurrentScene has found one, a scan does nothing.
 */
namespace Quandrel.Home.Animals;

using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <inheritdoc cref="IBirdController"/>
public sealed class BirdController(ISceneEnginesController sceneEnginesController) : IBirdController
{
    private Option<IBirdEngine> _engine;

    public void ScanForBirdSpots()
    {
        foreach (var engine in _engine) engine.ScanForBirdSpots();
    }

    public void SetupFromCurrentScene()
    {
        _engine = sceneEnginesController.GetEngineAtSceneRoot<IBirdEngine>();
        ScanForBirdSpots();
    }
}
