namespace Quandrel.GrillRush.Tutorial;

using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The two offices with their first, free upgrades, and boxes for the cars.</summary>
public sealed partial class TutorialController
{
    private const string STAFF_FREE_UPGRADE_ID = "FreeUpgradeButton", PLAYER_FREE_UPGRADE_ID = "FreeUpgradeButtonPlayer";
    private const int BurgersForBox = 4;

    private async Task TryShowUnlockHROffice(CancellationToken ct)
    {
        if (!await TutorializeUnlock(GrillRusherConsts.STAFF_OFFICE_ID, "Open HR Office", ct)) return;
        TutorialStepCompleted();
        await ForceUpgrade(GrillRusherConsts.STAFF_OFFICE_ID, "Get first employee!", STAFF_FREE_UPGRADE_ID,
            () => upgradeShopController.IsStaffUpgradeUIOpen, () => upgradeController.EmployeeAmountLevel.CurrentValue > 0, ct);
        analyticsController.ForcedStaffFreeUpgradeDone();
        foreach (var employee in workerController.GetLatestWorker().FilterDestroyed()) await Zoom(employee.Transform, 25, 2500, 50, ct);
    }

    private async Task TryShowUnlockUpgradeOffice(CancellationToken ct)
    {
        if (!await TutorializeUnlock(GrillRusherConsts.UPGRADE_OFFICE_ID, "Open Upgrade Office", ct)) return;
        TutorialStepCompleted();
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
                    await Guide(waypoint.WaypointGuideTarget, () => isOpen() || isDone(), ct);
                    if (!isDone()) await HoldAtButton(buttonId, () => isDone() || !isOpen(), ct);
                }

        HideText();
        TutorialStepCompleted();
    }

    private async Task HoldAtButton(string buttonId, Func<bool> isOver, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        timeScaleController.Pause();
        try
        {
            highlightController.HighlightFromIds(true, ct, buttonId).Forget();
            await Wait.Until(isOver, ct);
        }
        finally
        {
            timeScaleController.Unpause();
            highlightController.RemoveHighlight();
        }
    }

    /// <summary>The staff may be quicker: a sold box ends all of it.</summary>
    private async Task TryShowPackingOperatingTutorial(CancellationToken ct)
    {
        if (HasSoldBurgerBox) return;
        await TryShowPickUpBurgerTutorial("Pick up burgers", 3, ct);
        foreach (var engine in _engine)
        {
            var (_, counter) = engine.GetTutorialForPackingTable();
            await Teach("Bring 4 burgers to packaging table!", static engine => engine.GetTutorialForPackingTable().Target,
                () => counter.StoredItems + counter.AmountAvailable >= BurgersForBox || counter.Provider.Amount > 0 || HasSoldBurgerBox,
                analyticsController.SendBurgerBroughtToPackingCounterTutorial, ct);
        }

        await Teach("Wait for Burger Package and pick it up!", static engine => engine.GetTutorialFor(GrillRusherConsts.PACKING_TABLE_ID).GetOrElse(null)?.WaypointGuideTarget,
            () => playerController is { CarriedItemType: CarryableItemType.BurgerBox, CarriedItems: > 0 } || HasSoldBurgerBox,
            analyticsController.SendBurgerBoxPickupTutorial, ct);
        await Teach("Bring it to the counter!", static engine => engine.GetTutorialFor(GrillRusherConsts.DRIVE_THRU_COUNTER_ID).GetOrElse(null)?.WaypointGuideTarget,
            () => HasNothing || HasSoldBurgerBox, analyticsController.SendBurgerBoxBroughtToCounterTutorial, ct);
        await Teach("Sell box!", static engine => engine.GetTutorialForDriveThruCounterWorkforce(), () => HasSoldBurgerBox, analyticsController.SendBurgerBoxSellingTutorialShown, ct);
    }
}
