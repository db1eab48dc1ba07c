/*
 * Builds the restaurant as a run of scene objects: light, camera, sound and room first, then the
 * stations, then the engines that run them, and the people last. Builders of stations hand back,
 * besides their object, the zones, piles and guides that others need, as out values. Build gathers
 * these in locals and sets them into the fields of the engines, so a station has to be made before
 * the engine that refers to it. Economy adds marks for places on the floor, which it makes itself.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Animations;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.Tutorial;
using Quandrel.GrillRush.Upgrade;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The whole restaurant. What is for sale is there from the start, and comes up when it is bought.</summary>
public static class RestaurantScene
{
    /// <summary>
    /// As an iterator it does nothing until the caller walks through the result, and a second walk
    /// builds everything anew, with engines that point at the new objects and not at those of the
    /// first walk.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        yield return Light();
        yield return SceneCamera.Build();
        yield return Ambience.Of(SoundBook.Meadow);
        foreach (var thing in Room.Build()) yield return thing;
        yield return new SceneObject("Walking", position: new(-4.2f, 0, -4.5f)) { new WalkGround { Size = new(25, 28) }, new FloorKeeper() };

        var entrance = Entrance.Build(out var door);
        var firstTable = Tables.Build(1, out var table, out var tips);
        // Here the first table gets a guide of its own, as do the first grill and the starting
        // money below; the tables and grills that the loops make get none.
        firstTable.Add(Spots.Guide("Tips Guide", Tables.Tips, out var tipsGuide, Spots.OverMoney));
        var counter = Kitchenware.CashierCounter(out var atCounter);
        var packing = Kitchenware.PackingTable(out var packingTable, out var packingGuide);
        var window = Kitchenware.Window(out var windowGuide);
        var can = Kitchenware.TrashCan(out var canGuide);
        var grill = Kitchenware.Grill(1, FloorPlan.Grills[0]);
        grill.Add(Spots.Guide("Grill Guide", new(1.5f, 0, Kitchenware.GrillReach), out var grillGuide));
        var staff = Offices.Staff(out var staffZone);
        var upgrades = Offices.Player(out var playerZone);
        var money = Stock.Money("Starting Money", FloorPlan.StartingMoney, out var startingMoney, 2.2f);
        money.Add(Spots.Guide("Money Guide", default, out var moneyGuide, Spots.OverMoney));

        foreach (var thing in (SceneObject[])[entrance, firstTable, grill, counter, can, staff, upgrades, window, packing, money]) yield return thing;
        // Number 1 is already out, so both loops start at 2. Numbers count from one and the arrays
        // from zero: grill 2 stands at FloorPlan.Grills[1]. With a single entry in the array a
        // loop yields nothing.
        for (int number = 2; number <= FloorPlan.Tables.Length; number++) yield return Tables.Build(number, out _, out _);
        for (int number = 2; number <= FloorPlan.Grills.Length; number++) yield return Kitchenware.Grill(number, FloorPlan.Grills[number - 1]);

        yield return Economy(startingMoney);
        yield return new SceneObject("Tables") { new TableEngine() };
        yield return new SceneObject("Offices")
        {
            new UpgradeEngine { _playerUpgradeTriggerZone = playerZone, _staffUpgradeTriggerZone = staffZone }
        };
        yield return new SceneObject("Lesson")
        {
            new TutorialEngine
            {
                // These are the very objects yielded above or parts of them. Building a station a
                // second time for the lesson would leave it pointing at one that is not in the
                // scene.
                _workforceForCounter = atCounter.Work, _workforceForDriveThruCounter = windowGuide, _counterUpgrade = atCounter.Upgrade,
                _trashCan = canGuide, _startingMoney = moneyGuide, _firstBurgerMachineTarget = grillGuide, _cashierCounterMoneyPile = atCounter.Money,
                _cashierMoneyPile = atCounter.Takings,
                _firstTableMoneyPileTarget = tipsGuide, _firstTableMoneyPile = tips, _firstTable = table, _packingCounterTarget = packingGuide,
                _packingCounterBurgerPile = packingTable, _stepCompletedClip = SoundBook.Success,
            },
        };
        foreach (var person in PeopleRoots.Build([door])) yield return person;
    }

    private static SceneObject Light() => new("Air")
    {
        new Mood
        {
            // Each light is a tint times a strength: the sun's (1, 0.9, 0.72) at 0.77 comes to
            // about (0.77, 0.69, 0.55). Changing the factor alone alters the brightness and keeps
            // the hue.
            SunHeading = FloorPlan.CameraHeading, SunAside = -30, Sun = new Vector3(1, 0.9f, 0.72f) * 0.77f,
            SkyLight = new Vector3(1, 0.95f, 0.99f) * 0.54f,
            GroundLight = new Vector3(1.08f, 0.92f, 0.86f) * 0.48f, Clouding = 0, SkyTop = 0xFFC99A, SkyHorizon = 0xFFE0BE, SkyBottom = 0xFFEFD9,
            FogFrom = 32, FogTo = 52, FogMost = 0.95f,
        },
    };

    private static SceneObject Economy(MoneyProvider startingMoney)
    {
        var places = new SceneObject("Places");
        var start = Place("Start", FloorPlan.GameStart);
        var inside = Place("Inside", FloorPlan.InsideStart);
        return new("Economy")
        {
            new EconomyEngine
            {
                _customGameCurrencyIcon = new Sprite("Bill"), _initialMoneyPile = startingMoney, _movementSpeedBooster = FloorBoosters.Speed,
                _moneyBooster = FloorBoosters.Money, _carryingCapacityBooster = FloorBoosters.Capacity,
                _boosterSpawnPoints = Array.ConvertAll(FloorPlan.Boosters, place => Place("Booster", place)), _gameStartSpawnPoint = start,
                _insideSpawnPoint = inside,
            },
            places,
        };

        // Hangs an empty object under Places and returns its transform for the engine to keep.
        // Places has all its children before it joins Economy itself, since the engine before it
        // in the list is filled first.
        Transform Place(string name, Vector3 at)
        {
            var place = new SceneObject(name, at);
            places.Add(place);
            return place.Transform;
        }
    }
}
