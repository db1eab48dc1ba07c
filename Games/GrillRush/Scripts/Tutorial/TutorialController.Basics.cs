/*
 * Teaches the trade from the starting money to the second table: stock the counter, sell, collect
 * the cash, clean a table, hire the cashier. The steps read hands, tables, counter and save data
 * live, so a goal that is already met ends its wait instead of asking for the work again.
 * ServeAndCollect runs as round 1 before the cleaning lesson and as round 2 before the cashier is
 * hired. Selling falls back to stocking whenever the counter runs out, and the tables decide when
 * it is over. The steps are awaited one after the other by TryShowTutorials and count on what the
 * earlier ones bought.
 */
namespace Quandrel.GrillRush.Tutorial;

using Quandrel.Application.Utils;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>From the first note to the second table: grill, sell, clean up, and do it again.</summary>
public sealed partial class TutorialController
{
    /// <summary>
    /// HasEnough waits by this sum, while TutorializeUnlock goes by the Cost of the waypoint, so a
    /// change of price has to reach both.
    /// </summary>
    internal const int MONEY_REQUIRED_FOR_SECOND_TABLE = 60;

    /// <summary>
    /// Serves as the goal for the hands as well as for the tray on the counter.
    /// </summary>
    private const int EnoughBurgers = 2;
    private const string BOOST_MOVEMENT_SPEED_BUTTON_UI_IDENTIFIER = "GrillRushBoostButtonMV";
    /// <summary>
    /// The first is a share of a table's interval, the second a span on Clock.Time.
    /// </summary>
    private const double AlmostEaten = 0.8, SecondsToRunOut = 2;

    private static readonly TimeSpan BreathBeforeBoost = TimeSpan.FromMilliseconds(500);

    private bool HasNothing => playerController.CarriedItems == 0;

    /// <summary>
    /// Two burgers in the hands will do, however many he could carry; other goods don't count.
    /// </summary>
    private bool HasBurgers => playerController.CarriedItemType == CarryableItemType.Burger && playerController.CarriedItems >= EnoughBurgers;

    /// <summary>Also what was brought in an earlier visit.</summary>
    private int BurgersForSale => _economyEngine.Match(static engine => engine.BurgerCustomerCounter?.AmountAvailable ?? 0, static () => 0);

    private bool AreTablesTaken => !tableController.HasTablesAvailable.CurrentValue;

    /// <summary>With the notes that still fly into the purse.</summary>
    private int Money => saveStateController.GetCurrentLevel().Match(static level => level.GameCurrency, static () => 0);

    private int BurgersSold => saveStateController.GetCurrentLevel().Match(static level => level.BurgersSold, static () => 0);

    /// <summary>What was paid for the entrance already counts, or who left half-way could never go on.</summary>
    private async Task TryShowStartingMoneyTutorial(CancellationToken ct)
    {
        if (IsUnlocked(GrillRusherConsts.ENTRANCE_ID)) return;
        await Teach(
            "Pick up the money!", static engine => engine.GetTutorialForStartingMoney(), HasStartingMoney,
            analyticsController.SendMoneyCollectedTutorial, ct);

        bool HasStartingMoney() => IsUnlocked(GrillRusherConsts.ENTRANCE_ID)
            || Money + PaidFor(GrillRusherConsts.ENTRANCE_ID) >= GrillRusherConsts.STARTING_MONEY_AMOUNT;
    }

    private async Task TryShowCounterTutorial(CancellationToken ct)
    {
        // False ends the step here, so the report and the sound only follow a purchase made in
        // this very lesson.
        if (!await TutorializeUnlock(GrillRusherConsts.CASHIER_COUNTER_ID, "Create counter to sell burgers!", ct)) return;
        analyticsController.SendFirstUnlockTutorialsShown();
        TutorialStepCompleted();
    }

    private async Task TryShowGameBasicsTutorial(CancellationToken ct)
    {
        // The cleaning flag stands for the whole first round. Who left before it was set begins
        // again at the stocking, where goals that still hold are passed without new work.
        if (IsUnlocked(GrillRusherConsts.FIRST_CLEANING_FLAG_ID)) return;
        await ServeAndCollect(1, ct);
        await TryShowCleaningTutorial(ct);
    }

    private async Task TryShowGameBasicsTutorialSecondRound(CancellationToken ct)
    {
        // A hired cashier shows that this round is behind him.
        if (IsCashierHired) return;
        await ServeAndCollect(2, ct);
    }

    private async Task ServeAndCollect(int round, CancellationToken ct)
    {
        await StockCounter(round, ct);
        await TryShowSellBurgerTutorial(round, ct);
        await TryShowPickUpCashierCash(round, ct);
    }

    private async Task StockCounter(int round, CancellationToken ct)
    {
        // With two burgers on the counter both lessons have their goal met from the start, so
        // nothing has to be carried, though Teach still sends their reports.
        await TryShowPickUpBurgerTutorial("Pick up two burgers", round, () => BurgersForSale >= EnoughBurgers, ct);
        await TryShowBringBurgerToCounterTutorial(round, ct);
    }

    /// <summary>
    /// The caller's isNeedless is a second way out beside full hands. The count only goes into the
    /// report: 1 and 2 are the serving rounds, 3 comes from the packing lesson.
    /// </summary>
    private Task TryShowPickUpBurgerTutorial(string text, int count, Func<bool> isNeedless, CancellationToken ct) => Teach(
        text, static engine => engine.GetFirstBurgerMachineTarget(), () => HasBurgers || isNeedless(),
        () => analyticsController.SendBurgerPickupTutorial(count), ct);

    /// <summary>
    /// Empty hands end the lesson too, or who threw his burgers away would be stuck; the selling
    /// loop sends him for more later. Where the counter has no place, the null makes Teach skip the
    /// lesson.
    /// </summary>
    private Task TryShowBringBurgerToCounterTutorial(int round, CancellationToken ct) => Teach(
        "Bring burger to counter!", static engine => engine.GetTutorialFor(GrillRusherConsts.CASHIER_COUNTER_ID).GetOrElse(null)?.WaypointGuideTarget,
        () => HasNothing || BurgersForSale >= EnoughBurgers, () => analyticsController.SendBurgerBroughtToCounterTutorial(round), ct);

    /// <summary>Where no table can take a guest there is nothing left to sell. Whoever runs out of burgers before is sent for more.</summary>
    private async Task TryShowSellBurgerTutorial(int round, CancellationToken ct)
    {
        foreach (var engine in _engine)
        {
            // Taken once, before the loop: with 5 sold at the start, the sixth sale meets the
            // first goal, and after a restock that goal is still met, so he isn't asked for a
            // first sale again.
            int sold = BurgersSold;
            while (true)
            {
                // Made anew on each turn, so that the two seconds start over after a restock.
                var isSoldOut = RunsOut(() => BurgersForSale);
                ShowText("Sell burger");
                await Guide(engine.GetTutorialForCounterWorkforce(), () => BurgersSold > sold || AreTablesTaken || isSoldOut(), ct);
                ShowText("Sell another burger");
                await Wait.Until(() => AreTablesTaken || isSoldOut(), ct);
                // Taken tables are the way out of the loop, and they win if the tray is empty as
                // well. An empty tray alone leads to another stocking and another turn.
                if (AreTablesTaken) break;
                await StockCounter(round, ct);
            }

            TutorialStepCompleted();
            analyticsController.SendBurgerSellingTutorialShown(round);
            HideText();
        }
    }

    /// <summary>True when a tray has been empty for a while: the last thing from it may still be on its way to a guest.</summary>
    private static Func<bool> RunsOut(Func<int> count)
    {
        // Starts at the present time, so a tray that is empty from the beginning also gets its
        // full grace.
        double lastSeen = Clock.Time;
        return () =>
        {
            // The count is only looked at when the function is called. If something was last seen
            // at 10.0, the result turns true just after 12.0, and goes back to false as soon as
            // the count is above 0 again.
            if (count() > 0) lastSeen = Clock.Time;
            return Clock.Time - lastSeen > SecondsToRunOut;
        };
    }

    private async Task TryShowPickUpCashierCash(int round, CancellationToken ct)
    {
        foreach (var engine in _engine)
        {
            var (_, money) = engine.GetTutorialForCashierCash();
            // The pile is read on every check, and an empty one meets the goal at once, also when
            // the cash was taken before the lesson began.
            await Teach("Collect cash", static engine => engine.GetTutorialForCashierCash().Target, () => money.Pile.Amount == 0,
                () => analyticsController.SendCashierMoneyPickedUpTutorialShown(round), ct);
        }
    }

    private async Task TryShowCleaningTutorial(CancellationToken ct)
    {
        foreach (var engine in _engine)
        {
            var (tips, money, table) = engine.GetTutorialForFirstTableCash();
            ShowText("Wait for customers to finish eating");
            foreach (var waypoint in engine.GetTutorialFor(GrillRusherConsts.FIRST_TABLE_ID))
            {
                // Hands the table 80% of its interval in one go, 8 for an interval of 10, to
                // shorten the wait for the meal to end.
                table.TickTime(table.Interval * AlmostEaten);
                // Both have to end: the camera must be back and no table may have burgers left,
                // not just the first one.
                await Wait.All(Zoom(waypoint.Transform, ZoomDelay, 2200, 200, ct), WaitUntilEaten(ct));
                ShowText("Clean table!");
                // The flag is a second way out, for when the cleaning is already recorded and no
                // trash is left in his hands to be seen.
                await Guide(waypoint.WaypointGuideTarget, HasTrashOrKnowsHow, ct);
                analyticsController.SendPickUpTrashTutorialShown();
            }

            TutorialStepCompleted();
            ShowText("Collect tips!");
            await Guide(tips, () => money.Pile.Amount == 0, ct);
            analyticsController.SendCollectTipsShown();
            TutorialStepCompleted();
            ShowText("Bring trash to trash can");
            await Guide(engine.GetTutorialForTrashCan(), () => HasNothing, ct);
            TutorialStepCompleted();
            analyticsController.SendCleanupTutorialShown();
            await Wait.Time(BreathBeforeBoost, ct);
            await ShowBoostButtonTutorial(ct);
            HideText();
        }

        bool HasTrashOrKnowsHow() =>
            playerController is
            {
                CarriedItemType: CarryableItemType.Trash, CarriedItems: > 0,
            } || IsUnlocked(GrillRusherConsts.FIRST_CLEANING_FLAG_ID);
    }

    private async Task WaitUntilEaten(CancellationToken ct) => await Wait.Until(() => tableController.TablesWithBurgers == 0, ct);

    private async Task ShowBoostButtonTutorial(CancellationToken ct)
    {
        // Called from the cleaning lesson and from the start of TryShowTutorials; this check keeps
        // the tokens from being given twice.
        if (boostTokensController.HasReceivedFreeTutorialTokens) return;
        foreach (var target in tweenedIconsController.GetTarget(milestoneBarController.BoostTokensTargetKey))
        {
            // Without the tokens there is nothing to spend, so the lesson ends before the overlay
            // is forced open.
            if (!await boostTokensController.TryProvideFreeTutorialTokens(target, ct)) return;
            overlayController.SetForcedBoost(true);
            // The forced boost must be taken back even when the wait is cancelled.
            try
            {
                ShowText("Use your token to run faster!");
                overlayController.ShowBoosts();
                // Not awaited, because the spending of a token decides when the lesson ends, not
                // the highlight.
                highlightController.HighlightFromIds(true, ct, BOOST_MOVEMENT_SPEED_BUTTON_UI_IDENTIFIER).Forget();
                // Read after the free tokens have arrived, or their arrival would spoil the
                // comparison. With 3 in stock, the step ends at 2.
                int tokens = boostTokensController.TokensCount.CurrentValue;
                await Wait.Until(() => boostTokensController.TokensCount.CurrentValue < tokens, ct);
            }
            finally { overlayController.SetForcedBoost(false); }

            analyticsController.SendBoostButtonTutorial();
            highlightController.RemoveHighlight();
            HideText();
        }
    }

    private async Task TryShowHireCashierStep(CancellationToken ct)
    {
        if (IsCashierHired) return;
        // Silent because the sound follows below; otherwise it would be played twice.
        await Teach(
            "Hire cashier", static engine => engine.GetTutorialForCounterUpgrade(), () => IsCashierHired, analyticsController.SendShowHireCashier, ct,
            isSilent: true);
        TutorialStepCompleted();
    }

    private async Task TryShowUpgradeToSecondTableTutorial(CancellationToken ct)
    {
        if (IsUnlocked(GrillRusherConsts.SECOND_TABLE_ID)) return;
        await Wait.Until(HasEnough, ct);
        TutorialStepCompleted();
        await TutorializeUnlock(GrillRusherConsts.SECOND_TABLE_ID, "Create a table!", ct);
        TutorialStepCompleted();

        // Runs on every check of the wait and renews the text as it goes. Through NoteShortage it
        // also sets _isToEarn, which lets LeadAside send him to the trash can with any trash he
        // carries. A table that is already bought counts as enough.
        bool HasEnough()
        {
            if (!NoteShortage(GrillRusherConsts.SECOND_TABLE_ID, MONEY_REQUIRED_FOR_SECOND_TABLE)) return true;
            // With 20 of the 60 paid, the text asks for 40 and the wait ends once the purse holds
            // 40. The purse isn't subtracted, so the number only falls when he pays into the
            // table.
            int missing = MONEY_REQUIRED_FOR_SECOND_TABLE - PaidFor(GrillRusherConsts.SECOND_TABLE_ID);
            ShowText($"Sell burgers to get {missing.ToInvariantString()}  <sprite name=\"Bill\">");
            return false;
        }
    }
}
