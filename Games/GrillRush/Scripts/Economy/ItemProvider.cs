/*
 * Connects a pile with the handler that moves its things into a hand. The pile's event and
 * CollectItems both end in the private Collect, which adds the item type and the worker, null for
 * the player. Setup has to supply the handler before a collection has an effect. Time is counted
 * separately: TickTime only reports that an interval is over, and the caller then decides what to
 * Add.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;

/// <summary>Hands out what lies on a pile: a grill its burgers, a packing table its boxes, a dirty table its trash.</summary>
public sealed class ItemProvider : Component, IItemProvider, ISpeedAdjustable
{
    private const string ANIM_BOOL_IS_ACTIVE = "isActive";

    public required PileOfThingsProvider _pile;
    public Animator? _animator;

    /// <summary>Shown while the pile is full.</summary>
    public SceneObject? _maxCapacityText;

    public CarryableItemType _givenItem;
    public int _baseIntervalInMilliseconds = 1000;

    private IItemCollectionHandler? _handler;
    private TimeSpan? _upgradedInterval;
    /// <summary>
    /// TickTimer is a mutable struct, so this field must not be readonly: Tick would then change a
    /// copy and the gathered time would be lost.
    /// </summary>
    private TickTimer _timer;

    public bool IsUnlocked => !IsDestroyed && Object.IsActive;

    public CarryableItemType ProvidedItemType => _givenItem;

    public IPileOfThingsProvider Provider => _pile;

    public int Amount => _pile.Amount;

    /// <summary>
    /// The upgraded interval replaces the base one entirely; until an upgrade sets it, 1000
    /// milliseconds give one second.
    /// </summary>
    public TimeSpan Interval => _upgradedInterval ?? TimeSpan.FromMilliseconds(_baseIntervalInMilliseconds);

    public void Setup(IItemCollectionHandler handler) => _handler = handler;

    public void UpdateSpeedByUpgrade(TimeSpan timeSpan) => _upgradedInterval = timeSpan;

    public bool TickTime(TimeSpan deltaTime) => _timer.Tick(deltaTime, Interval);

    public void Add(int amount)
    {
        // The pile is set before the visuals are refreshed, because UpdateVisuals reads the amount
        // back from it.
        _pile.SetTo(_pile.Amount + amount);
        UpdateVisuals();
    }

    public void UpdateVisuals()
    {
        // Reaching the capacity already counts as full: 8 of 8 shows the text and stops the active
        // animation, 7 of 8 does the reverse.
        bool isFull = _pile.Amount >= _pile.Capacity;
        if (_maxCapacityText != null) _maxCapacityText.SetActive(isFull);
        if (_animator != null) _animator.Set(ANIM_BOOL_IS_ACTIVE, !isFull);
    }

    /// <summary>For the staff; the player is noticed by the pile.</summary>
    public void CollectItems(IWorker worker) => Collect(_pile, worker);

    protected override void OnStarted() => _pile.CollectFromPile += Collect;

    protected override void OnDestroyed() => _pile.CollectFromPile -= Collect;

    /// <summary>
    /// With no handler the whole chain is skipped, Forget included. DestroyToken lets a running
    /// collection be cancelled once this component is destroyed.
    /// </summary>
    private void Collect(IPileOfThingsProvider pile, IWorker? worker) => _handler?.Collect(pile, this, _givenItem, worker, DestroyToken).Forget();
}
