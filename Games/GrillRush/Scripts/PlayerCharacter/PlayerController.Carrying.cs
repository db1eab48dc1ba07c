/*
 * Keeps count of what the player carries and lets sounds, haptics and the engine follow it.
 * TryToAddItems and TryToRemoveItems change count and kind at once and return how many items
 * really moved; the caller then plays the matching animation with that number. AnimateItemsAdded
 * relies on the count already being raised, and shares _itemsToCome with TransferFromPlayerToPile,
 * which waits on it. Without an engine the animations do nothing, while the counting goes on.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The rules of the player's arms, and the music of what goes in and out of them.</summary>
public sealed partial class PlayerController
{
    private const int HighestPop = 24;
    private const double ItemDelay = 0.005;

    /// <summary>
    /// Turns true when an addition fills the last room and false on any removal; SetupPlayer hands
    /// it to the engine and the capacity UI.
    /// </summary>
    private readonly ReactiveProperty<bool> _isCarryingMaxCapacity = new(false);
    /// <summary>
    /// Items already counted in CarriedItems whose flight to the player has not started yet.
    /// </summary>
    private int _itemsToCome;
    private bool _hasReachedForOther;

    public int CarriedItems { get; private set; }

    public CarryableItemType CarriedItemType { get; private set; }

    /// <summary>
    /// A refused kind is remembered until the arms are empty, so this stays true while part of the
    /// old load remains.
    /// </summary>
    public bool IsLoadInTheWay => _hasReachedForOther && CarriedItemType != CarryableItemType.Nothing;

    public bool IsTrashInTheWay => IsLoadInTheWay && CarriedItemType == CarryableItemType.Trash;

    /// <summary>
    /// Rounded down to whole items: a capacity of 5 with a multiplier of 1.5 gives 7.
    /// </summary>
    private int CarryingCapacity => (int)MathF.Floor(upgradeController.CarryingCapacity * _carryingCapacityMultiplier.Value);

    /// <summary>Trash weighs nothing. Of everything else there is a limit, and one kind at a time.</summary>
    public int TryToAddItems(int amountMoved, CarryableItemType typeOfItem)
    {
        bool isFree = CarriedItemType == CarryableItemType.Nothing;
        if (!isFree && CarriedItemType != typeOfItem)
        {
            _hasReachedForOther = true;
            foreach (var engine in _engine) engine.ShakeStack();
            return 0;
        }

        // With a capacity of 7 and 5 carried, an offer of 4 is cut to 2. Should the capacity drop
        // below the load, Max turns the negative room into 0, so nothing is added and nothing is
        // dropped.
        int room = typeOfItem == CarryableItemType.Trash ? int.MaxValue : Math.Max(CarryingCapacity - CarriedItems, 0),
            taken = Math.Min(amountMoved, room);
        // Leaving here keeps the kind untouched; empty arms must not take on a kind without an
        // item.
        if (taken <= 0) return 0;
        CarriedItems += taken;
        CarriedItemType = typeOfItem;
        foreach (var engine in _engine) engine.SetCarriedState(true);
        if (taken == room) _isCarryingMaxCapacity.Value = true;
        return taken;
    }

    public int TryToRemoveItems(int removedItems, CarryableItemType typeOfItem)
    {
        // Anything matches whatever is carried; another kind has to match exactly, or nothing is
        // given.
        if (CarriedItems < 1 || (typeOfItem != CarryableItemType.Anything && typeOfItem != CarriedItemType)) return 0;
        _isCarryingMaxCapacity.Value = false;
        int given = Math.Min(removedItems, CarriedItems);
        CarriedItems -= given;
        // Empty arms must forget their kind, or TryToAddItems would go on refusing the others.
        if (CarriedItems == 0) (CarriedItemType, _hasReachedForOther) = (CarryableItemType.Nothing, false);
        foreach (var engine in _engine) engine.SetCarriedItems(CarriedItems, CarriedItemType);
        return given;
    }

    public async Task AnimateItemsAdded(IReadOnlyList<SceneObject> addedItems, int startingStreak, CancellationToken ct)
    {
        foreach (var engine in _engine)
        {
            // CarriedItems includes the new ones by now: with 5 carried and 3 added, first is 2,
            // and the items fly to places 2, 3 and 4. Count and kind are read once, as both may
            // change during the waits.
            int first = CarriedItems - addedItems.Count;
            var type = CarriedItemType;
            _itemsToCome += addedItems.Count;
            for (int i = 0; i < addedItems.Count; i++)
            {
                hapticsController.LightFeedback();
                PlayPop(soundsController.DefaultPop, startingStreak + i + 1);
                engine.AnimateItem(addedItems[i], first + i, type, gameToken).Forget();
                _itemsToCome--;
                // Waits on gameToken and not on ct, since breaking off halfway would leave
                // _itemsToCome above zero and hold up later transfers.
                await Wait.Seconds(ItemDelay, gameToken);
                engine.SetCarriedItems(first + i + 1, type);
            }
        }
    }

    /// <summary>What was just picked up has to be in the arms before it can leave them.</summary>
    public async Task TransferFromPlayerToPile(IPileOfThingsSink pile, int insertedItems, int startingStreak, CancellationToken ct)
    {
        foreach (var engine in _engine)
        {
            // The whole batch is announced before the first wait, so the pile knows what is
            // coming; each Remove takes one off again.
            pile.ItemsUnderWay += insertedItems;
            if (_itemsToCome > 0) await Wait.Until(() => _itemsToCome == 0, ct);
            for (int i = 0; i < insertedItems; i++)
            {
                PlayPop(soundsController.DefaultPop02, startingStreak + i + 1);
                Remove(engine, pile, ct).Forget();
                await Wait.Seconds(ItemDelay, ct);
            }
        }
    }

    public Task AnimateMoneyToPlayer(IReadOnlyList<SceneObject> moneys, CancellationToken ct)
    {
        hapticsController.LightFeedback();
        return _engine.Match(engine => engine.AnimateMoneyToPlayer(moneys, ct), static () => Task.CompletedTask);
    }

    public void AnimateMoneyFromPlayer(int amount, Vector3 to, TimeSpan depositDelay)
    {
        Play(static sounds => sounds.DepositMoneySound);
        foreach (var engine in _engine) engine.AnimateMoneyFromPlayer(amount, to, depositDelay);
    }

    public void EmitMoneyParticles()
    {
        Play(static sounds => sounds.UpgradeSound);
        foreach (var engine in _engine) engine.EmitMoneyParticles();
    }

    private async Task Remove(IGrillRushPlayerCharacterEngine engine, IPileOfThingsSink pile, CancellationToken ct)
    {
        try
        {
            // The place is asked for when the removal starts, and the item joins the pile after
            // its flight.
            foreach (var item in await engine.AnimateRemoval(pile.NextPosition(true), ct))
            {
                hapticsController.LightFeedback();
                pile.AddTo(item);
            }
        }
        finally { pile.ItemsUnderWay--; }
    }

    /// <summary>Each thing of a visit sounds one note higher.</summary>
    private void PlayPop(Option<SoundClip> pop, int streak)
    {
        // Above a streak of 24 the pitch stays where it is, so 30 sounds like 24.
        float pitch = SoundPitchHelper.GetMusicalScalePitch(SoundPitchHelper.Scale.Major, Math.Min(streak, HighestPop));
        foreach (var clip in pop) soundsController.Play(clip, pitch, 1, ISoundsController.Source.FX2);
    }
}
