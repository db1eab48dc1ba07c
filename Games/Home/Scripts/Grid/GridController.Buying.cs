/*
 * Sells sections of floor for coins. A triggered section starts SpendForGridSectionUnlock, which
 * waits its turn, lets Deposit take the coins step by step and store them, and waits for the
 * player to step off when some are missing. Once the price is met, the unlock is stored first and
 * shown afterwards, so the save state is ahead of what is seen. _isSpending keeps deposits apart.
 * Listeners hear of an unlock twice: right after it is stored, and when the floor has opened.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Application.SaveState;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.Grid.SaveState.Commands;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>How sections are bought: coins flow while the character stands still, not while he sits, and the last one opens the floor.</summary>
public sealed partial class GridController
{
    /// <summary>
    /// Limits the coins shown flying in one step, not the amount that is charged.
    /// </summary>
    private const int MostCoinsInFlight = 10;
    private const float PauseBeforeUnlock = 0.3f, LeastUnlockSeconds = 0.5f;

    private readonly ReactiveProperty<Option<IGridSectionConfig>> _currentDepositingSection = new();
    private readonly List<IGridController.ISectionUnlockListener> _sectionUnlockListeners = [];
    private bool _isSpending;

    public Observable<Option<IGridSectionConfig>> CurrentDepositingSection => _currentDepositingSection;

    public void RegisterSectionUnlockListener(IGridController.ISectionUnlockListener listener) => _sectionUnlockListeners.Add(listener);

    public void UnregisterSectionUnlockListener(IGridController.ISectionUnlockListener listener) => _sectionUnlockListeners.Remove(listener);

    /// <summary>For developers: opens all that is for sale.</summary>
    public void CHEAT_UnlockAllSections() => UnlockAllSections().Forget();

    private void OnCurrentTriggeredSection(Option<IGridSectionConfig> section)
    {
        foreach (var triggered in section)
            foreach (var engine in _loadedGridEngine) SpendForGridSectionUnlock(engine, triggered, cancellationToken).Forget();
    }

    /// <summary>
    /// One after the other: what is prepared for spending belongs to the whole application, and whoever completes it takes all.
    /// </summary>
    private async Task SpendForGridSectionUnlock(IGridEngine engine, IGridSectionConfig section, CancellationToken ct)
    {
        while (_isSpending) await Wait.Until(() => !_isSpending, ct);
        // Checked after the wait: meanwhile the section may have been opened, or the player may
        // have left it.
        if (!_lockedGridSections.Contains(section) || !IsSectionStillTriggered(engine, section)) return;

        _currentDepositingSection.Value = new(section);
        try
        {
            bool isOpen = await Deposit(engine, section, ct);
            UpdateLowestGridUnlock();       // at once: he may leave from here
            if (!isOpen)
            {
                // After a partial payment the section stays the current one until the player steps
                // off it.
                await Wait.Until(() => !IsSectionStillTriggered(engine, section), ct);
                engine.AnimateSectionToDefaultState(section);
            }
        }
        finally
        {
            // During the wait above _isSpending is already false, so another section may have
            // become the current one. Its entry must not be wiped.
            if (_currentDepositingSection.Value.Exists(other => ReferenceEquals(other, section))) _currentDepositingSection.Value = default;
        }
    }

    /// <summary>Takes coins and stores what they bought. False when some are still missing.</summary>
    private async Task<bool> Deposit(IGridEngine engine, IGridSectionConfig section, CancellationToken ct)
    {
        // Earlier payments count: a price of 100 with 30 already spent leaves 70.
        int remainingCost = section.UnlockWithSoftCurrencyCost - SpentFor(section), spent;
        // The guids are chosen before the purchase is stored, so the records and the models that
        // are added later carry the same ones.
        var things = NamePresetItems(section);
        bool isOver = false, isStored;
        _isSpending = true;
        try
        {
            spent = await PayStepByStep(engine, section, remainingCost, ct);
            // From here on the prepared coins are for Commit to settle. The finally block discards
            // them when paying was cancelled or threw.
            isOver = true;
            isStored = Commit(section, spent, isPaid: spent >= remainingCost, things);
        }
        finally
        {
            if (!isOver) softCurrencyController.DiscardPreparedSpending();     // or the next purchase anywhere would pay for it
            _isSpending = false;
        }

        if (spent < remainingCost) return false;
        // A purchase that wasn't stored is neither announced nor shown.
        if (!isStored) return true;
        TellOfUnlock(section);
        gridAnalyticsController.SendGridSectionUnlocked(section, AllUnlockedSectionIds().Count);
        await Wait.Seconds(PauseBeforeUnlock, ct);
        await ShowGridSectionUnlock(section, things, ct);
        return true;
    }

    /// <returns>The coins that were taken out of the counter.</returns>
    private async Task<int> PayStepByStep(IGridEngine engine, IGridSectionConfig section, int remainingCost, CancellationToken ct)
    {
        int spent = 0, iteration = 0, amount = NextAmount(engine, iteration, remainingCost);
        if (Balance > 0 || remainingCost <= 0) engine.AnimateSectionToReadyToSpendState(section);
        // The amount is worked out at the end of the step before and stays the same while the
        // character moves or sits. The balance may have dropped by then, so each pass compares the
        // two again.
        while (spent < remainingCost && Balance > 0 && Balance >= amount && MayPlayerSpend && IsSectionStillTriggered(engine, section))
        {
            if (playerCharacterController.IsCharacterMoving.CurrentValue || playerCharacterController.CurrentInteractionPoint.CurrentValue.HasValue)
            {
                // Moving or sitting merely pauses the payment. Leaving the section, builder mode,
                // a drag or an open window ends it through the loop's condition.
                await Wait.NextFrame(ct);
                continue;
            }

            await Wait.Time(engine.GetSpendIntervalAfterIteration(iteration), ct);
            if (spent == 0) engine.AnimateSectionToSpendingState(section);
            hapticsController.LightFeedback();
            // The last argument is what will be missing after this step: of 70, with 20 paid and
            // 15 paid now, 35 remain, and 10 coins are shown for the 15.
            engine.AnimateSectionSpend(section, Math.Min(amount, MostCoinsInFlight), remainingCost - spent - amount);
            softCurrencyController.PrepareSpending(amount);
            spent += amount;
            amount = NextAmount(engine, ++iteration, remainingCost - spent);
        }

        // An empty counter is what makes the state insufficient. Whoever walks off with coins left
        // sees the default state.
        if (Balance <= 0 && spent < remainingCost) engine.AnimateSectionToInsufficientState(section);
        else engine.AnimateSectionToDefaultState(section);
        return spent;
    }

    private int Balance => softCurrencyController.CurrentAmount.CurrentValue;

    /// <summary>
    /// At least 1, so that the payment moves on, but no more than is missing or owned: a step of 20
    /// with 12 missing and 50 in the counter gives 12. An empty counter or a paid price gives 0,
    /// and the checks in PayStepByStep then end the loop.
    /// </summary>
    private int NextAmount(IGridEngine engine, int iteration, int missing) =>
        Math.Min(Math.Max(engine.GetSpendAmountAfterIteration(iteration), 1), Math.Min(missing, Balance));

    private bool MayPlayerSpend =>
        !_isInBuilderMode.Value && !_currentlyDraggedItem.Value.HasValue && !IsBusy;

    /// <summary>An open window counts, too: behind it coins would flow unseen.</summary>
    private bool IsBusy => uiBlockerController.CurrentBlockType.CurrentValue != UIBlockType.None || uiController.IsGameCovered.CurrentValue;

    private static bool IsSectionStillTriggered(IGridEngine engine, IGridSectionConfig section) =>
        engine.CurrentTriggeredSection.CurrentValue.Exists(triggered => ReferenceEquals(triggered, section));

    /// <summary>
    /// The coins and what they bought are stored together, or neither. All that stands on the section belongs to it: whoever closes the
    /// game while it unfolds would never see the rest.
    /// </summary>
    private bool Commit(IGridSectionConfig section, int spent, bool isPaid, IReadOnlyList<NewThing> things)
    {
        var bought = new List<ISaveStateCommand>();
        if (spent > 0) bought.Add(new SpendForGridSectionCommand(section, spent));
        // A partial payment stores just its coins. The full one adds the unlock and a record for
        // each preset item to the same list.
        if (isPaid) bought.AddRange([new UnlockGridSectionCommand(section), .. things.Select(ToCommand)]);
        // Without coins and without an unlock there is nothing to complete, and that counts as
        // stored.
        return bought.Count == 0 || softCurrencyController.CompleteSpending(bought);
    }

    /// <summary>In the frame in which it is stored: whatever else it brings goes into the same write.</summary>
    private void TellOfUnlock(IGridSectionConfig section)
    {
        // Walks a copy, so a listener may unregister itself while it is told.
        foreach (var listener in _sectionUnlockListeners.ToArray()) listener.StartOfSectionUnlock(section);
    }

    private async Task ShowGridSectionUnlock(IGridSectionConfig section, IReadOnlyList<NewThing> things, CancellationToken ct)
    {
        // Held to the end of the method, including the listeners' own steps, and released on
        // cancellation too.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var engine in _loadedGridEngine)
        {
            _lockedGridSections.Remove(section);
            engine.UnlockGridSection(section);
            // Waits for both: without preset items the step still lasts half a second, and with
            // many it lasts until the last one stands.
            await Wait.All(LeastUnlockSeconds.Seconds(ct), AddPresetItems(things, ct));
            LetNeighboursAppear(engine, section);
            UpdateGridSectionCollision(engine);
        }

        foreach (var listener in _sectionUnlockListeners.ToArray()) await listener.PostSectionUnlock(section, ct);
    }

    private void LetNeighboursAppear(IGridEngine engine, IGridSectionConfig section)
    {
        var unlocked = AllUnlockedSectionIds();
        foreach (var other in GetAllGridSectionConfigs())
        {
            // Sections that are for sale or open already are passed over, so none is put on the
            // list twice.
            if (_lockedGridSections.Contains(other) || unlocked.Contains(other.Id)) continue;
            if (!other.AppearRequirementIds.Contains(section.Id) || !HasUnlockedAllDependenciesForSection(other, unlocked)) continue;
            _lockedGridSections.Add(other);
            engine.AppearGridSection(other);
        }
    }

    private async Task UnlockAllSections()
    {
        // Each pass removes the first section from the list and may add neighbours that now
        // appear, so the list is read afresh instead of walked.
        while (_lockedGridSections.Count > 0)
        {
            var section = _lockedGridSections[0];
            var things = NamePresetItems(section);
            Store(new UnlockGridSectionCommand(section));
            foreach (var thing in things) Store(ToCommand(thing));
            TellOfUnlock(section);
            await ShowGridSectionUnlock(section, things, cancellationToken);
        }
    }
}
