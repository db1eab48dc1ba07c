/*
 * Stands between the game and the engine that holds the logs of the scene. Calls are passed on to
 * that engine, while each new or collected log is also entered in the saved state. Pickups come
 * back through the stream of the engine and bring a haptic tick, a sound and a save command. As
 * long as no engine is found, the spawning and stopping calls do nothing.
 */
namespace Quandrel.TimberFell.WoodLogs;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Haptics;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Shared.SceneEngines;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.Sounds;
using Quandrel.TimberFell.Trees;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IWoodLogsController"/>
public sealed class WoodLogsController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    ISceneEnginesController sceneEnginesController,
    ISaveStateController saveStateController,
    IHapticsController hapticsController,
    ISoundsController soundsController) : IWoodLogsController, IDisposable
{
    private readonly CompositeDisposable _disposables = [];
    private Option<IWoodLogsEngine> _woodLogsEngine;
    private Option<ISoundsConfig> _soundsConfig;

    public async Task SetupAfterLevelLoad(CancellationToken ct)
    {
        // Awaited before the cleaning; if the load fails or is cancelled, the logs stay as they
        // are.
        _soundsConfig = await soundsConfigProvider.Get(ct);
        foreach (var engine in FindEngine()) engine.Clean();
    }

    public void SpawnInitialLogsIntoStack(IEnumerable<TreeType> logs, IWoodLogCollectionStack stack)
    {
        foreach (var engine in FindEngine())
            foreach (var type in logs) engine.SpawnInitialLogIntoStack(type, stack);
    }

    public void SpawnInitialLogs(TreeId treeId, TreeType treeType, Vector3 spawnOriginLocation, int amount)
    {
        // No save command here, as these logs come from the saved state and would be counted
        // twice.
        foreach (var engine in FindEngine()) engine.SpawnInitialLogsFromPosition(treeId, treeType, amount, spawnOriginLocation);
    }

    public void SpawnLogs(TreeId treeId, TreeType treeType, Vector3 spawnOriginLocation, int amount)
    {
        foreach (var engine in FindEngine())
            for (int i = 0; i < amount; i++)
            {
                engine.SpawnLogFromPosition(treeId, treeType, spawnOriginLocation);
                // One command for each log: an amount of 3 spawns three and records three, 0 does
                // neither.
                saveStateController.ModifyState(new SpawnLogTimberFellCommand(treeId, treeType), SerializationTime.NextFrame);
            }
    }

    public void StopCollecting()
    {
        foreach (var engine in FindEngine()) engine.StopCollecting();
    }

    public void Dispose() => _disposables.Dispose();

    private Option<IWoodLogsEngine> FindEngine()
    {
        // Once found, the engine is kept and its stream is subscribed to just once; a second
        // subscription would record each pickup twice. While there is none, every call looks
        // again.
        if (_woodLogsEngine.HasValue) return _woodLogsEngine;
        _woodLogsEngine = sceneEnginesController.GetEngineAtSceneRoot<IWoodLogsEngine>();
        foreach (var engine in _woodLogsEngine)
            _disposables.Add(engine.ObserveRemoveSpawnedLog.Subscribe(log => HandleCollected(log.TreeId, log.TreeType)));
        return _woodLogsEngine;
    }

    private void HandleCollected(TreeId treeId, TreeType treeType)
    {
        hapticsController.LightFeedback();
        // Empty until SetupAfterLevelLoad has loaded it.
        soundsController.Play(_soundsConfig, static sounds => sounds.WoodLogCollectingSound);
        // Changes the state but asks for no writing of its own, unlike spawning, which asks for
        // one on the next frame.
        saveStateController.ModifyState(new CollectLogTimberFellCommand(treeId, treeType), SerializationTime.Never);
    }
}
