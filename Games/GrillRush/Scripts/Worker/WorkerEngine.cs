/*
 * Keeps the crew and a register of the places that hand out or take in items. Setup stores the
 * speed sources, follows the wanted number of employees and then fills the register; a rise in
 * that number creates workers, which get this engine, their index and their speed. The register is
 * a snapshot of the scene: UpdateProvidersAndSinks has to run again after places come or go, or
 * the answers rest on old ones. The queries read the register and the crew, and GetBestBurgerSink
 * also remembers its last answer, so asking it changes what the next caller gets.
 */
namespace Quandrel.GrillRush.Workers;

using System.Numerics;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Brings new employees in, and tells them all where things are to be had and wanted.</summary>
public sealed class WorkerEngine : Component, IWorkerEngine
{
    public required Template<WorkerBehaviour> _workerTemplate;
    public required Transform _spawnPosition;
    public required Template _upgradeEffect;

    /// <summary>Where one stands to take boxes.</summary>
    public required Transform BurgerBoxPickupPoint;

    private readonly List<WorkerBehaviour> _workers = [];
    /// <summary>
    /// Equals the length of _workers after SetWorkerAmount and serves as its loop counter; the two
    /// have to grow together.
    /// </summary>
    private int _workerCount;
    /// <summary>
    /// The last answer of GetBestBurgerSink, for the whole crew and not for one worker.
    /// </summary>
    private ItemSink? _lastBurgerSink;
    private ReadOnlyReactiveProperty<float>? _timeScale;
    private Observable<float>? _movementSpeed;

    public List<ItemProvider> Grills { get; } = [];
    public List<ItemProvider> TrashPiles { get; } = [];
    public ItemProvider? BurgerBoxPile { get; private set; }
    public List<ItemSink> BurgerSinks { get; } = [];
    public ItemSink? BurgerBoxSink { get; private set; }
    public ItemSink? TrashSink { get; private set; }

    /// <summary>
    /// The worker created last, or an empty option while there is none.
    /// </summary>
    public Option<WorkerBehaviour> LatestWorker => _workers.Count > 0 ? _workers[^1].ToOption() : default;

    public void Setup(Observable<int> employees, Observable<float> employeeMovementSpeed, ReadOnlyReactiveProperty<float> timeScale)
    {
        (_timeScale, _movementSpeed) = (timeScale, employeeMovementSpeed);
        // The two speed sources are stored before this line because a subscription may deliver a
        // value at once, and SetWorkerAmount creates nobody while either is null. The subscription
        // ends with DestroyToken.
        employees.Subscribe(SetWorkerAmount).RegisterTo(DestroyToken);
        UpdateProvidersAndSinks();
    }

    public void UpdateProvidersAndSinks()
    {
        var providers = Scenes.FindAll<ItemProvider>();
        var sinks = Scenes.FindAll<ItemSink>();
        // The same list object is refilled, so whoever holds Grills sees the new content without
        // asking again.
        Sort(Grills, providers.FindAll(static provider => provider._givenItem == CarryableItemType.Burger));
        Sort(TrashPiles, providers.FindAll(static provider => provider._givenItem == CarryableItemType.Trash));
        BurgerBoxPile = providers.Find(static provider => provider._givenItem == CarryableItemType.BurgerBox);
        Sort(BurgerSinks, sinks.FindAll(static sink => sink._sinkedItem == CarryableItemType.Burger));
        BurgerBoxSink = sinks.Find(static sink => sink._sinkedItem == CarryableItemType.BurgerBox);
        // The sink that takes anything is the one for trash; it stays null when the scene has
        // none.
        TrashSink = sinks.Find(static sink => sink._sinkedItem == CarryableItemType.Anything);
    }

    public void PlayUpgradeEffect() => _upgradeEffect.Create(_spawnPosition.Object);

    /// <summary>Nobody else is on the way there.</summary>
    public bool NoWorkerHasProvider(ItemProvider provider) => !_workers.Exists(worker => worker.TargetProvider == provider);

    /// <summary>The crew takes turns between the places that want burgers.</summary>
    public ItemSink? GetBestBurgerSink()
    {
        // With two sinks A and B the answers run A, B, A. A single sink is given again and again,
        // since the skip needs more than one, and an empty list gives null and leaves the memory
        // as it was. Room is not looked at here; that is what HasRoom is for.
        foreach (var sink in BurgerSinks)
        {
            if (sink == _lastBurgerSink && BurgerSinks.Count > 1) continue;
            return _lastBurgerSink = sink;
        }

        return null;
    }

    /// <summary>Whether anybody would take some of it.</summary>
    public bool IsWanted(CarryableItemType type) => type switch
    {
        CarryableItemType.Burger => BurgerSinks.Exists(HasRoom),
        CarryableItemType.BurgerBox => BurgerBoxSink != null && HasRoom(BurgerBoxSink),
        _ => TrashSink != null,
    };

    /// <summary>
    /// Items on their way count as if they had arrived, so that no more are sent than fit: with a
    /// capacity of 5, 3 there and 2 under way leave no room, while 3 and 1 leave room for one.
    /// </summary>
    public static bool HasRoom(ItemSink sink) => sink.Sink.Amount + sink.Sink.ItemsUnderWay < sink.Sink.Capacity;

    private void SetWorkerAmount(int amount)
    {
        // The crew only grows: from 1 to an amount of 3 it creates two workers, and an equal or
        // smaller amount creates none and removes none.
        for (; _workerCount < amount && _timeScale is not null && _movementSpeed is not null; _workerCount++)
        {
            var worker = _workerTemplate.Create(_spawnPosition.Position, Quaternion.Identity, Object);
            // The index is the length of the list before the worker is added, so the first gets 0.
            // The speed is worked out anew when either source changes: 2 at a scale of 1.5 gives
            // 3.
            worker.Setup(this, _workers.Count, _timeScale, _movementSpeed.CombineLatest(_timeScale, static (speed, scale) => speed * scale));
            _workers.Add(worker);
        }
    }

    /// <summary>
    /// Empties the target before filling it, so both arguments must not be the same list, or
    /// nothing would be left. The order is that of the found items.
    /// </summary>
    private static void Sort<T>(List<T> into, List<T> found)
    {
        into.Clear();
        into.AddRange(found);
    }
}
