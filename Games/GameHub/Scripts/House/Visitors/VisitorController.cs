/*
 * Fills a house with visitors who queue at the desk, play in a free seat and leave. RunVisitorLoop
 * starts a RunVisitorLifetime for each without awaiting it; they share the HouseState, whose
 * visitor list limits their number, and the scene's IVisitorEngine, which moves the figures.
 * Outside visitor mode each visitor who gets a seat adds coins to a saved bank stack, which is
 * paid out when the player comes into its range. Callouts go through a Subject that keeps nothing,
 * so those sent before the banner listens are lost.
 */
namespace Quandrel.GameHub;

using Quandrel.AddressableResources;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.GameHub.Analytics;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Visitors;
using Quandrel.GameHub.SaveState;
using Quandrel.GameHub.Sounds;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <inheritdoc cref="IVisitorController"/>
public sealed partial class VisitorController(
    HubSounds sounds,
    ISceneEnginesController sceneEnginesController,
    ISoftCurrencyController softCurrencyController,
    IHatsController hatsController,
    IUIController uiController,
    IGameInfoProvider gameInfoProvider,
    ISaveStateController saveStateController,
    IPlayerCharacterController playerCharacterController,
    IGameHubAnalyticsController analyticsController,
    IHapticsController hapticsController) : IVisitorController
{
    /// <summary>Before he has built as many, nobody comes.</summary>
    public const int FewestRooms = 2;

    private const int CurrencyPerVisit = 3, VisitorsBeyondRooms = 2, Iterations = 5;
    private const float TimeBeforeFirst = 3, TimeBetweenSearches = 1;

    private readonly Subject<string> _visitorCalloutMessages = new();

    /// <summary>
    /// Read from the save at each use, so it follows every change there. Without a saved state it
    /// is 0, which CollectBankStack takes as nothing to pay out.
    /// </summary>
    private int SavedBankStack => saveStateController.GetGameHubSaveState().Match(static record => record.VisitorBankStack, static () => 0);

    public Task OpenCalloutUIAndWaitUntilShown(CancellationToken ct)
    {
        var banner = new VisitorCalloutUIHandle(_visitorCalloutMessages);
        uiController.ShowUI(banner, ct).Forget();
        return banner.WaitUntilShown(ct);
    }

    /// <summary>
    /// Does nothing where the scene has no IVisitorEngine. The subscription to the bank stack is
    /// disposed when the loop ends, so the player cannot collect from it after that.
    /// </summary>
    public async Task RunVisitorLoop(HouseState houseState, CancellationToken ct)
    {
        foreach (var engine in sceneEnginesController.GetEngineAtSceneRoot<IVisitorEngine>())
        {
            using var collecting = houseState.IsVisitorMode ? Disposable.Empty : OfferBankStack(engine);
            await Wait.Seconds(TimeBeforeFirst, ct);
            while (!ct.IsCancellationRequested)
            {
                // Not awaited, so that visits overlap. AddVisitor runs before the first await in
                // there, so the next check already counts this visitor.
                if (!HasEnoughVisitors(houseState)) RunVisitorLifetime(houseState, engine, CreateVisitor(), VisitorSettings.Draw(), ct).Forget();
                await Wait.Seconds(Dice.Range(1f, 3f), ct);
            }
        }
    }

    private static VisitorState CreateVisitor() => new(VisitorNames.RANDOM_NAMES[Dice.Range(0, VisitorNames.RANDOM_NAMES.Count)]);

    /// <summary>
    /// Below two open rooms this is true whatever the count, so nobody is created. With 3 open
    /// rooms a count of 5 still lets another in, as 5 &gt; 3 + 2 is false; at 6 the loop holds
    /// back.
    /// </summary>
    private static bool HasEnoughVisitors(HouseState houseState)
    {
        int rooms = houseState.Rooms.Count(static room => !room.IsLocked.CurrentValue);
        return rooms < FewestRooms || houseState.Visitors.Count > rooms + VisitorsBeyondRooms;
    }

    /// <summary>Whatever happens to a visitor, he no longer counts afterwards.</summary>
    private async Task RunVisitorLifetime(
        HouseState houseState, IVisitorEngine engine, VisitorState visitor, VisitorSettings settings, CancellationToken ct)
    {
        houseState.AddVisitor(visitor);
        try
        {
            var hats = await hatsController.GetAllHatConfigs(ct);
            engine.SpawnVisitorAtEntrance(visitor, Application.Utils.EnumerableExtensions.Shuffle(hats).FirstAsOption());
            await engine.QueueUpVisitorAtDeskUntilReadyForRoomAssignment(visitor, ct);
            Callout(houseState, visitor, DeskCallouts);
            await WaitForSeatAndPlay(houseState, engine, visitor, settings, ct);
        }
        finally { houseState.RemoveVisitor(visitor); }

        // Reached only when the visit ended without an exception. He is off the count by now, so
        // another visitor may arrive while this one walks out.
        await engine.MoveVisitorToExitAndDeSpawn(visitor, ct);
    }

    /// <summary>
    /// Searches again about every second until a seat turns up. Meanwhile he keeps the front place
    /// in the engine's line, and those behind him wait.
    /// </summary>
    private async Task WaitForSeatAndPlay(
        HouseState houseState, IVisitorEngine engine, VisitorState visitor, VisitorSettings settings, CancellationToken ct)
    {
        while (true)
        {
            await Wait.Seconds(TimeBetweenSearches, ct);
            foreach (var (room, seat) in FindSeat(houseState, engine))
            {
                // Nothing is awaited between finding the seat and assigning it, so on one thread
                // no other visitor's search can come in between.
                visitor.AssignRoom(room);
                seat.AssignVisitor(visitor);
                try
                {
                    // Paid before he sets off, because the coins fly from where his figure stands
                    // now, at the desk.
                    PayIntoBankStack(houseState, engine, visitor);
                    await engine.MoveVisitorToSeat(visitor, seat, ct);
                    seat.HandleVisitorSitDown();
                    Callout(houseState, visitor, room, StartCallouts);
                    await PlayGame(houseState, visitor, room, settings, ct);
                }
                finally { seat.ReleaseVisitor(); }

                Callout(houseState, visitor, room, EndCallouts);
                visitor.FinishPlaying();
                return;
            }
        }
    }

    /// <summary>
    /// Goes through the rooms in their order and takes the first free seat, so earlier rooms are
    /// tried first. Locked rooms and rooms without a game are passed over.
    /// </summary>
    private static Option<(IRoomState Room, IVisitorSeat Seat)> FindSeat(HouseState houseState, IVisitorEngine engine)
    {
        foreach (var room in houseState.Rooms)
        {
            if (room.IsLocked.CurrentValue || !room.AssignedGame.HasOptionValue()) continue;
            foreach (var seat in engine.GetFreeSeatInRoom(room)) return new((room, seat));
        }

        return default;
    }

    /// <summary>
    /// Each round begins with the wait. Five rounds of 3 seconds make 15 seconds of play, with a
    /// chance of a callout after each.
    /// </summary>
    private async Task PlayGame(HouseState houseState, VisitorState visitor, IRoomState room, VisitorSettings settings, CancellationToken ct)
    {
        for (int i = 0; i < settings.IterationCount; i++)
        {
            await Wait.Time(settings.IterationInterval, ct);
            Callout(houseState, visitor, room, PlayCallouts);
            if (settings.IterationValue > 0) softCurrencyController.AddSoftCurrency(settings.IterationValue, true);
        }
    }

    /// <summary>
    /// The save and the coins on show get the same amount. The save is what gets paid out; the
    /// coins are only its picture.
    /// </summary>
    private void PayIntoBankStack(HouseState houseState, IVisitorEngine engine, VisitorState visitor)
    {
        if (houseState.IsVisitorMode) return;
        saveStateController.ModifyState(new AddCurrencyToVisitorBankStackCommand(CurrencyPerVisit), SerializationTime.NextFrame);
        engine.AddCurrencyToVisitorBank(visitor, CurrencyPerVisit);
    }

    /// <summary>
    /// The stack is set up before subscribing, since a reactive property hands its current value to
    /// a new subscriber at once: a player already in range then finds coins to collect.
    /// </summary>
    private IDisposable OfferBankStack(IVisitorEngine engine)
    {
        engine.SetupInitialCurrencyStack(SavedBankStack);
        return engine.IsPlayerInCurrencyStackRange.Subscribe(isInRange =>
        {
            if (isInRange) CollectBankStack(engine);
        });
    }

    /// <summary>
    /// Amount and balance are both read before the payment. The balance sent to analytics is thus
    /// the one before collecting, and the amount does not depend on what the command does to the
    /// saved stack.
    /// </summary>
    private void CollectBankStack(IVisitorEngine engine)
    {
        int amount = SavedBankStack;
        if (amount < 1) return;
        int balance = softCurrencyController.CurrentAmount.CurrentValue;
        softCurrencyController.AddSoftCurrency(amount, [new CollectCurrencyFromVisitorBankStackCommand()]);
        analyticsController.SendCollectVisitorCurrency(amount, balance);
        // By now the money is booked, so without a character only the flight of the coins and the
        // sound are left out.
        foreach (var player in playerCharacterController.GetCharacterTransform())
        {
            engine.CollectCurrencyFromVisitorBank(player, hapticsController);
            sounds.Play(static config => config.CollectSoftCurrencySound);
        }
    }

    /// <summary>How long a visitor plays, and what that brings.</summary>
    private sealed record VisitorSettings(int IterationValue, int IterationCount, TimeSpan IterationInterval)
    {
        /// <summary>
        /// A value of 0 means that PlayGame adds no currency; what a visit brings comes from
        /// PayIntoBankStack. Only the interval is drawn, so a visitor plays for roughly 10 to 25
        /// seconds.
        /// </summary>
        public static VisitorSettings Draw() => new(0, Iterations, TimeSpan.FromSeconds(Dice.Range(2f, 5f)));
    }
}
