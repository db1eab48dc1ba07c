/*
 * Runs a fully bought restaurant for sixty minutes of game time and compares its end with its
 * beginning. Play loads FullRestaurant, counts guests and cars through events, and hands each
 * minute to WorkUntil, which a derived class can override to let the player work. Guard runs
 * beside it and looks for anybody who has stayed or stood still too long. The counters are shared
 * between the events and the loop in Play, which notes and clears them every ten minutes.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.GrillRush;
using Quandrel.GrillRush.Content;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.DriveThru;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;

/// <summary>
/// An hour of the finished restaurant, whose player only stands in the way: nobody gets stuck, neither guest nor car nor employee, no less is sold
/// at the end than at the beginning, and it needs no more memory.
/// </summary>
public class GrillRushForLong : Playthrough
{
    /// <summary>
    /// Minute is in seconds, Minutes and Period are in minutes. Minutes must be a multiple of
    /// Period and give six periods, since Play compares the first three with the rest.
    /// </summary>
    private const int Minute = 60, Minutes = 60, Period = 10;
    private const double LongestStay = 5 * Minute, LongestRest = Minute, Tolerance = 0.1;

    /// <summary>
    /// When each guest or car was first noticed by a check, which can be up to one round of Guard
    /// after it came.
    /// </summary>
    private readonly Dictionary<SceneObject, double> _arrivals = [];
    /// <summary>
    /// Where each employee was last seen and since when. A new place starts the time again.
    /// </summary>
    private readonly Dictionary<SceneObject, (Vector3 Place, double Since)> _rests = [];
    private int _guests, _cars, _places;

    /// <summary>In the door, at the head of the line, behind the counter, where boxes are fetched, and before the grills.</summary>
    private static readonly Vector3[] Narrow =
    [
        FloorPlan.Entrance, FloorPlan.LineHead, FloorPlan.Counter + new Vector3(1.25f, 0, 1.2f), FloorPlan.BoxPickup,
        new(-1.5f, 0, 6), new(-5.4f, 0, 6),
    ];

    /// <summary>
    /// Things with a single level; the range adds Table 1 to Table 11.
    /// </summary>
    private static readonly string[] Items =
    [
        GrillRusherConsts.ENTRANCE_ID, GrillRusherConsts.FIRST_CLEANING_FLAG_ID, GrillRusherConsts.CASHIER_UNLOCK_ID,
        GrillRusherConsts.STAFF_OFFICE_ID,
        GrillRusherConsts.UPGRADE_OFFICE_ID, .. Enumerable.Range(1, 11).Select(static number => $"Table {number}"),
    ];

    /// <summary>
    /// Things that are saved at level 4 instead of 1.
    /// </summary>
    private static readonly string[] Stations =
    [
        GrillRusherConsts.CASHIER_COUNTER_ID, GrillRusherConsts.DRIVE_THRU_COUNTER_ID, GrillRusherConsts.PACKING_TABLE_ID, "Burger Machine 1",
        "Burger Machine 2",
        "Burger Machine 3",
    ];

    /// <summary>A save with everything that can be bought there.</summary>
    public static string FullRestaurant => $$"""
        {
            "SessionCount": 9,
            "UnlockedGames": ["grillrush"],
            "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "grillrush": { "LastLevel": "Zuzaveduvu", "MilestoneLevel": 7, "Levels": [{
                "Name": "Zuzaveduvu", "BurgersSold": 500, "UnlockStars": 130,
                "HasBeenGivenInitialMoney": true, "HasUnlockedCustomers": true, "HasUnlockedCarCustomers": true, "HasDoneFirstTrashUnlock": true, "HasSoldBurgerBox": true,
                "Unlocks": [{{string.Join(",", Items.Select(static item => Bought(item, 1)).Concat(Stations.Select(static item => Bought(item, 4))))}}],
                "Upgrades": { "CarryingCapacityUpgradeLevel": 5, "MovementSpeedUpgradeLevel": 5, "EarningsMultiplierLevel": 5,
                    "EmployeeCarryingCapacityUpgradeLevel": 5, "EmployeeMovementSpeedUpgradeLevel": 5, "EmployeeAmountLevel": 5 }
            }] } }
        }
        """;

    protected override string Save => FullRestaurant;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Grill Rush");
        // The engines exist only once the restaurant is loaded, and the events below need them.
        await player.Until(static () => Scenes.Find<CustomerEngine>() is not null, "the restaurant");
        Scenes.Find<CustomerEngine>()!.CustomerReachedTable += (_, _) => _guests++;
        Scenes.Find<DriveThruEngine>()!.CarReachedFrontOfLine += _ => _cars++;
        Waiter.TakeGifts(player).Forget();
        // Started without being awaited, so that it watches during the whole hour.
        _ = Guard(player);
        double began = Clock.Time;
        long memory = 0;
        var served = new List<int>();
        for (int minute = 1; minute <= Minutes; minute++)
        {
            // The goal is reckoned from the beginning, not from the last minute, so a walk that
            // takes too long does not push the later minutes back.
            await WorkUntil(player, began + minute * Minute);
            // The measure to compare with is taken after five minutes, when the restaurant has
            // filled and loading no longer counts.
            if (minute == Period / 2)
            {
                await player.Picture(GetType().Name);       // what it takes to draw counts from the start
                memory = MeasureMemory();
            }

            if (minute % Period != 0) continue;
            served.Add(_guests);
            Player.Note($"Guests and cars in ten minutes, {minute}, and memory", $"{_guests}, {_cars}, {MeasureMemory() / 1024} KB");
            (_guests, _cars) = (0, 0);
        }

        long last = MeasureMemory();
        Player.Note("Memory after five minutes and after an hour, in KB", $"{memory / 1024}, {last / 1024}");
        // The last three periods must bring more than 90% of the first three: after 300 guests,
        // 270 are too few and 271 enough. Cars are only noted.
        Player.Expect(true, served[3..].Sum() > served[..3].Sum() * (1 - Tolerance), "As many guests as at first");
        // Up to a tenth more is allowed: 200 MB after five minutes may become just under 220 MB.
        Player.Expect(true, last < memory * (1 + Tolerance), "As much memory as at first");
    }

    /// <summary>
    /// Has to return at about the given time on the game clock, since Play counts a minute per
    /// call.
    /// </summary>
    protected virtual async Task WorkUntil(Player player, double time)
    {
        // Goes round the six places, one a minute, so each is blocked ten times in the hour.
        await new Waiter(player).Go(Narrow[_places++ % Narrow.Length]);
        await player.Rest(time - Clock.Time);
    }

    /// <summary>Some things go only after their finalizers have run.</summary>
    private static long MeasureMemory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    /// <summary>
    /// Gives one entry of the save: "Table 3" and 1 become { "Name": "Table 3", "UpgradeLevel": 1
    /// }. The name is not escaped, so it must hold no quotation marks.
    /// </summary>
    private static string Bought(string item, int level) => $$"""{ "Name": "{{item}}", "UpgradeLevel": {{level}} }""";

    /// <summary>Fails as soon as somebody has stayed for too long.</summary>
    private async Task Guard(Player player)
    {
        string? stuck = null;
        // Looks every 60 / 6 = 10 s and stops at the first finding, guests and cars before
        // employees.
        for (; stuck is null; await player.Rest(Minute / 6)) stuck = FindEndlessGuest() ?? FindIdler();
        Log.Error(stuck);
    }

    private string? FindEndlessGuest()
    {
        var present = Scenes.FindAll<CustomerBehaviour>().Select(static guest => guest.Object)
            .Concat(Scenes.FindAll<CarBehaviour>().Select(static car => car.Object)).ToHashSet();
        // Forgets those who have left, so that they do not stay in memory and spoil the measure,
        // and so that an object that comes back starts afresh.
        foreach (var gone in _arrivals.Keys.Where(guest => !present.Contains(guest)).ToList()) _arrivals.Remove(gone);
        foreach (var guest in present)
        {
            // Does nothing for a guest already known, which keeps the first time.
            _arrivals.TryAdd(guest, Clock.Time);
            if (Clock.Time - _arrivals[guest] > LongestStay)
                return $"A {guest.Name} has stayed for {Clock.Time - _arrivals[guest]:0} s, now at {guest.Transform.Position:0.0}";
        }

        return null;
    }

    /// <summary>There is always something to carry.</summary>
    private string? FindIdler()
    {
        foreach (var worker in Scenes.FindAll<WorkerBehaviour>())
        {
            var place = worker.Transform.Position;
            var (seen, since) = _rests.GetValueOrDefault(worker.Object);
            // Compares the places exactly, so the smallest move counts. Somebody first seen at a
            // place at 100 s is reported by the first check after 160 s if he is still there.
            if (seen != place) _rests[worker.Object] = (place, Clock.Time);
            else if (Clock.Time - since > LongestRest)
                return $"An employee with {worker.CarriedItems} {worker.CarriedItemType} has stood at {place:0.0} for {Clock.Time - since:0} s";
        }

        return null;
    }
}
