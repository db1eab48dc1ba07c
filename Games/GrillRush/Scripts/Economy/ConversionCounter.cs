/*
 * Takes burgers from a sink into an open box and turns the full box into one item of the
 * provider's pile. The counter does not run itself: HandleOperationCounter removes a burger from
 * the sink, awaits AddItemsForOperation, and once StoredItems equals ItemsForConversion awaits
 * AnimateItemForConversion and then calls Reset. The box and StoredItems belong together, so both
 * must start afresh before the next burger comes.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;

/// <summary>Packs burgers into a box, one by one; the full box hops onto the pile beside it.</summary>
public sealed class ConversionCounter : Component, IConversionCounter, ISpeedAdjustable
{
    private const float HopHeight = 1, HopSeconds = 0.2f;

    /// <summary>Where the burgers lie in a box; further ones are put between them unseen.</summary>
    private static readonly Vector3[] Places = [new(-0.2f, 0, -0.2f), new(-0.2f, 0, 0.2f), new(0.2f, 0, -0.2f), new(0.2f, 0, 0.2f)];

    public required ItemSink _sinkOfItems;
    public required ItemProvider _itemProvider;
    public required WorkForceBehaviour _workForceBehaviour;
    public required Template _crateTemplate;

    /// <summary>The box that is being filled; the first one stands there already.</summary>
    public required Transform _crate;

    public int _itemsRequiredForConversion = 4;

    private TimeSpan _conversionInterval;
    private TickTimer _timer;

    public IPileOfThingsSink Sink => _sinkOfItems.Sink;

    public IPileOfThingsProvider Provider => _itemProvider.Provider;

    public int AmountAvailable => _sinkOfItems.ItemCount;

    public int ItemsForConversion => _itemsRequiredForConversion;

    public int StoredItems { get; set; }

    public bool IsStaffed => _workForceBehaviour.HasEmployeeWorkForce;

    public CarryableItemType SinkGoodsType => _sinkOfItems.ItemType;

    public CarryableItemType ProvidedGoodsType => _itemProvider.ProvidedItemType;

    public TimeSpan Interval => _conversionInterval;

    public void UpdateSpeedByUpgrade(TimeSpan timeSpan) => _conversionInterval = timeSpan;

    public bool TickTime(TimeSpan deltaTime) => _timer.Tick(deltaTime, _conversionInterval);

    public async Task AddItemsForOperation(IReadOnlyList<SceneObject> itemsAdded, CancellationToken ct)
    {
        foreach (var item in itemsAdded)
        {
            // StoredItems is also the index of the next place. With four places, burgers 0 to 3
            // hop in, and a fifth would only be counted.
            if (StoredItems < Places.Length)
            {
                var place = _crate.ToWorld(Places[StoredItems]);
                // As a child of the box, the burger travels along when the box later hops away.
                item.SetParent(_crate.Object);
                await item.Transform.TweenJump(place, HopHeight, HopSeconds).Finished(ct);
            }

            StoredItems++;
        }
    }

    public async Task AnimateItemForConversion(IPileOfThingsProvider provider, CancellationToken ct)
    {
        // Box and place are noted before the hop, because the hop moves _crate and the next box
        // must stand where this one stood.
        var (crate, place) = (_crate.Object, _crate.Position);
        await _crate.TweenJump(provider.NextPosition(true), HopHeight, HopSeconds).Finished(ct);
        provider.AddTo(crate);
        // The counter may be destroyed during the hop; then no new box is made.
        if (IsDestroyed) return;
        _crate = _crateTemplate.Create(Object).Transform;
        _crate.Position = place;
    }

    public void Reset() => StoredItems = 0;
}
