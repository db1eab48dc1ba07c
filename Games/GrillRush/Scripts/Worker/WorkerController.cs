/*
 * Connects the scene's worker engine with upgrades, time scale and sounds, and decides how many
 * items a worker may take or give. SetupAfterLevelLoad finds the engine and feeds it the upgrade
 * streams; the other engine calls pass through the optional reference it stores. The two item
 * methods keep no state of their own: they change the worker handed in and return the number
 * really moved, which the caller should go by.
 */
namespace Quandrel.GrillRush.Workers;

using Quandrel.AddressableResources;
using Quandrel.Application.Sounds;
using Quandrel.GrillRush.Sounds;
using Quandrel.GrillRush.Upgrade;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <summary>Hires the staff, and knows what fits into its hands.</summary>
public sealed class WorkerController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    ISceneEnginesController sceneEnginesController,
    IUpgradeController upgradeController,
    ITimeScaleController timeScaleController,
    ISoundsController soundsController) : IWorkerController
{
    private Option<IWorkerEngine> _engine;
    private Option<ISoundsConfig> _soundsConfig;

    public void UnlocksUpdated() => _engine.Match(static engine => engine.UpdateProvidersAndSinks());

    public async Task SetupAfterLevelLoad(CancellationToken ct)
    {
        _engine = sceneEnginesController.GetEngineAtSceneRoot<IWorkerEngine>();
        _soundsConfig = await soundsConfigProvider.Get(ct);
        foreach (var engine in _engine)
            engine.Setup(upgradeController.EmployeeAmount, upgradeController.EmployeeMovementSpeed, timeScaleController.TimeScale);
    }

    /// <summary>Trash weighs nothing. Of everything else there is a limit, and one kind at a time.</summary>
    public int TryToAddItems(int amountMoved, CarryableItemType typeOfItem, IWorker worker)
    {
        // A hand holding another kind refuses everything; one marked Nothing accepts any kind.
        if (worker.CarriedItemType != CarryableItemType.Nothing && worker.CarriedItemType != typeOfItem) return 0;
        // Capacity is read on each call, so an upgrade counts from the next pickup. With capacity
        // 5, 3 carried and 4 offered, 2 are taken.
        int room = typeOfItem == CarryableItemType.Trash ? int.MaxValue : upgradeController.EmployeeCarryingCapacity - worker.CarriedItems;
        int taken = Math.Min(amountMoved, room);
        if (taken <= 0) return 0;
        worker.CarriedItems += taken;
        worker.CarriedItemType = typeOfItem;
        worker.SetCarryingState(true);
        return taken;
    }

    public int TryToRemoveItems(int removedItems, CarryableItemType typeOfItem, IWorker worker)
    {
        // Anything matches whatever is held; otherwise the kind must be the same.
        if (worker.CarriedItems < 1 || (typeOfItem != CarryableItemType.Anything && typeOfItem != worker.CarriedItemType)) return 0;
        int given = Math.Min(removedItems, worker.CarriedItems);
        worker.CarriedItems -= given;
        // An emptied hand must go back to Nothing, or it would keep refusing other kinds.
        if (worker.CarriedItems == 0) worker.CarriedItemType = CarryableItemType.Nothing;
        worker.SetCarriedItems(worker.CarriedItems, worker.CarriedItemType);
        return given;
    }

    public Option<WorkerBehaviour> GetLatestWorker() => _engine.FlatMap(static engine => engine.LatestWorker);

    public void PlayUpgradeEffect()
    {
        // Without a sound config the effect in the scene still plays, only silently.
        foreach (var sounds in _soundsConfig)
        {
            soundsController.Play(sounds.UpgradeSound, 1, 1, ISoundsController.Source.FX1);
            soundsController.Play(sounds.ConfettiSound, 1, 1, ISoundsController.Source.FX1);
        }

        foreach (var engine in _engine) engine.PlayUpgradeEffect();
    }
}
