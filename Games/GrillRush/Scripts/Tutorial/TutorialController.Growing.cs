/*
 * Leads through the purchase of two offices, the free upgrade in each, and the packing and selling
 * of a first box. An office is bought through TutorializeUnlock; ForceUpgrade then alternates
 * between guiding him to it and holding him at one button with time stopped, until the upgrade is
 * taken. The packing lesson is a loop that looks at hands, packing table and counter on every turn
 * and asks only for what is missing. That lets the staff do any part of the work in between, as
 * the recorded sale of a box is what ends it.
 */
namespace Quandrel.GrillRush.Tutorial;

using Quandrel.Application.UIBlocker;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The two offices with their first, free upgrades, and boxes for the cars.</summary>
public sealed partial class TutorialController
{
    private const string STAFF_FREE_UPGRADE_ID = "FreeUpgradeButton", PLAYER_FREE_UPGRADE_ID = "FreeUpgradeButtonPlayer";
    /// <summary>
    /// The line of text in StockPackingTable names the same number and has to change with it.
    /// </summary>
    private const int BurgersForBox = 4;

    private bool HasBox => playerController is { CarriedItemType: CarryableItemType.BurgerBox, CarriedItems: > 0 };

    private int BoxesForSale => _economyEngine.Match(static engine => engine.BurgerBoxCounter?.AmountAvailable ?? 0, static () => 0);

    private async Task TryShowUnlockHROffice(CancellationToken ct)
    {
        if (!await TutorializeUnlock(GrillRusherConsts.STAFF_OFFICE_ID, "Open HR Office", ct)) return;
        TutorialStepCompleted();
        // The goal is the employee level rather than the closed screen, so closing it without the
        // upgrade doesn't count.
        await ForceUpgrade(GrillRusherConsts.STAFF_OFFICE_ID, "Get first employee!", STAFF_FREE_UPGRADE_ID,
            () => upgradeShopController.IsStaffUpgradeUIOpen, () => upgradeController.EmployeeAmountLevel.CurrentValue > 0, ct);
        analyticsController.ForcedStaffFreeUpgradeDone();
        // The result is an option: without a worker that still exists, no zoom takes place.
        foreach (var employee in workerController.GetLatestWorker().FilterDestroyed()) await Zoom(employee.Transform, 25, 2500, 50, ct);
    }

    private async Task TryShowUnlockUpgradeOffice(CancellationToken ct)
    {
        if (!await TutorializeUnlock(GrillRusherConsts.UPGRADE_OFFICE_ID, "Open Upgrade Office", ct)) return;
        TutorialStepCompleted();
        // Goes the same way as the staff office, but watches the player's own screen and his
        // carrying level.
        await ForceUpgrade(GrillRusherConsts.UPGRADE_OFFICE_ID, "Upgrade carrying capacity!", PLAYER_FREE_UPGRADE_ID,
            () => upgradeShopController.IsPlayerUpgradeUIOpen, () => upgradeController.CarryingCapacityLevel.CurrentValue > 0, ct);
        analyticsController.ForcedPlayerFreeUpgradeDone();
    }

    /// <summary>
    /// Leads the player into the office, and holds him there only as long as its screen is open: who has walked on, or has closed it, is led
    /// back instead of being stuck.
    /// </summary>
    private async Task ForceUpgrade(string office, string text, string buttonId, Func<bool> isOpen, Func<bool> isDone, CancellationToken ct)
    {
        ShowText(text);
        foreach (var engine in _engine)
            foreach (var waypoint in engine.GetTutorialFor(office))
                while (!isDone())
                {
                    // Ends when the screen opens, or without it if the upgrade has been taken some
                    // other way.
                    await Guide(waypoint.WaypointGuideTarget, () => isOpen() || isDone(), ct);
                    // Checked again, so that the game isn't paused and blocked for an upgrade that
                    // is done. If the hold ends because the screen was closed, the loop guides him
                    // back to the office.
                    if (!isDone()) await HoldAtButton(buttonId, () => isDone() || !isOpen(), ct);
                }

        TutorialStepCompleted();
    }

    private async Task HoldAtButton(string buttonId, Func<bool> isOver, CancellationToken ct)
    {
        // Disposed on leaving the method, after the finally block: time runs again and the
        // highlight is gone before the block is lifted.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        timeScaleController.Pause();
        try
        {
            highlightController.HighlightFromIds(true, ct, buttonId).Forget();
            await Wait.Until(isOver, ct);
        }
        finally
        {
            // Must also happen on cancellation, or the restaurant would stand still after the
            // lesson was left.
            timeScaleController.Unpause();
            highlightController.RemoveHighlight();
        }
    }

    /// <summary>Goes back to whatever is missing, until a box is sold. The staff may be quicker.</summary>
    private async Task TryShowPackingOperatingTutorial(CancellationToken ct)
    {
        foreach (var engine in _engine)
        {
            var (_, table) = engine.GetTutorialForPackingTable();
            // Only the sale in the save data ends the loop; the steps inside may give up early and
            // leave it to the next turn to find what is missing.
            while (!HasSoldBurgerBox)
            {
                while (!HasBoxes(table) && !IsStocked(table)) await StockPackingTable(table, ct);
                // Skipped when a box is in his hands or on the counter. With empty hands and one
                // box on the counter, the next step is skipped too and only the sale is awaited.
                if (!HasBox && BoxesForSale == 0) await TryShowPickUpBurgerBox(ct);
                // Asked again because the lesson before also ends when a box turns up on the
                // counter, which leaves his own hands empty.
                if (HasBox) await TryShowBringBurgerBoxToCounter(ct);
                await TryShowSellBurgerBoxCounter(ct);
            }
        }
    }

    private async Task StockPackingTable(IConversionCounter table, CancellationToken ct)
    {
        await TryShowPickUpBurgerTutorial("Pick up burgers", 3, () => HasBoxes(table) || IsStocked(table), ct);
        // Empty hands end the lesson even if the table has too few, and the caller's loop then
        // asks for more. Who carries 2 at a time passes it twice, as 2 + 2 reaches the 4.
        await Teach("Bring 4 burgers to packaging table!", static engine => engine.GetTutorialForPackingTable().Target,
            () => HasNothing || HasBoxes(table) || IsStocked(table), analyticsController.SendBurgerBroughtToPackingCounterTutorial, ct);
    }

    /// <summary>
    /// A box that reaches the counter without him, or is sold already, ends the wait as well.
    /// </summary>
    private Task TryShowPickUpBurgerBox(CancellationToken ct) => Teach(
        "Wait for Burger Package and pick it up!", static engine =>
            engine.GetTutorialFor(GrillRusherConsts.PACKING_TABLE_ID).GetOrElse(null)?.WaypointGuideTarget,
        () => HasBox || BoxesForSale > 0 || HasSoldBurgerBox, analyticsController.SendBurgerBoxPickupTutorial, ct);

    /// <summary>
    /// Empty hands are enough here, wherever the box went; the packing loop judges whether it has
    /// to be done again.
    /// </summary>
    private Task TryShowBringBurgerBoxToCounter(CancellationToken ct) => Teach(
        "Bring it to the counter!", static engine =>
            engine.GetTutorialFor(GrillRusherConsts.DRIVE_THRU_COUNTER_ID).GetOrElse(null)?.WaypointGuideTarget,
        () => HasNothing || HasSoldBurgerBox, analyticsController.SendBurgerBoxBroughtToCounterTutorial, ct);

    private Task TryShowSellBurgerBoxCounter(CancellationToken ct)
    {
        // Made when the lesson starts, so a counter that is still empty gets two seconds before
        // the lesson gives up and the loop looks again.
        var isSoldOut = RunsOut(() => BoxesForSale);
        return Teach("Sell box!", static engine => engine.GetTutorialForDriveThruCounterWorkforce(), () => HasSoldBurgerBox || isSoldOut(),
            analyticsController.SendBurgerBoxSellingTutorialShown, ct);
    }

    /// <summary>
    /// The sum decides: 3 stored and 1 available are enough, 3 and 0 are not.
    /// </summary>
    private static bool IsStocked(IConversionCounter table) => table.StoredItems + table.AmountAvailable >= BurgersForBox;

    /// <summary>Wherever they are.</summary>
    private bool HasBoxes(IConversionCounter table) => HasSoldBurgerBox || HasBox || BoxesForSale > 0 || table.Provider.Amount > 0;
}
