/*
 * Works the building mode with seeded random drags, taps and keys, then checks that nothing was
 * lost, doubled or piled up. `Fumble` makes one such move through `Input.Hands`, between points
 * from `Place`; `Count` adds up floor and drawer, and `Cover` gives the cells a thing takes up.
 * The choices come from one `Random`, so a seed repeats its run only as long as the order of the
 * draws stays the same.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Application.ItemInventory;
using Quandrel.Home.Grid;
using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

/// <summary>Somebody drags things about at random, in and out of the drawer, and hits keys meanwhile.</summary>
public sealed class CarelessBuilderTests
{
    /// <summary>
    /// The heights are on the screen, with y growing upwards: drawer points lie below
    /// `DrawerHeight`, floor points from there to just under `BelowTopBar`.
    /// </summary>
    private const int Moves = 60, DrawerHeight = 570, BelowTopBar = 1560;

    /// <summary>Both rows of the drawer are full.</summary>
    private static readonly string Things = $$"""
        "InventoryItems": [ {{string.Join(", ", new[] { "Chair", "Sofa", "Plant", "Bed", "Duck", "Piano", "Dice", "Pet Basket" }
            .Select(static id => $$"""{ "ItemId": "{{id}}", "Amount": 2 }"""))}} ],
        "FirstTimeUserExperienceSaveState": { "HasSeenItemTutorial": true },
        """;

    private static readonly Key[] Keys = [Key.Z, Key.X, Key.W, Key.S, Key.A, Key.D, Key.Enter];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_gets_lost_and_nothing_stands_on_something_else(int seed)
    {
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house"] } }""", Things);
        var random = new Random(seed);
        int before = Count(visit), stood = visit.Record.GridItems.Count();
        Scenes.Find<ItemInventoryUIRoot>()!._toggleButton.Click();
        visit.Step(1);
        for (int i = 0; i < Moves; i++) Fumble(visit, random);

        visit.Step(2);
        Assert.Equal((before, 0), (Count(visit), visit.Errors));
        Assert.Equal(visit.Record.GridItems.Count(), Scenes.FindAll<GridItemHolder>().Count);
        var cells = visit.Record.GridItems.SelectMany(Cover).ToList();
        // The number on the floor must have changed, or the drags may have done nothing. A seed
        // whose moves in and out cancel each other fails here.
        Assert.NotEqual(stood, visit.Record.GridItems.Count());
        Assert.Equal(cells.Count, cells.Distinct().Count());
        Assert.All(cells, static cell => Assert.True(cell is { X: >= -8 and < 8, Z: >= -8 and < 48 }, $"{cell} is no floor"));
    }

    private static int Count(HomeVisit visit) => visit.Record.GridItems.Count() + visit.Get<IItemInventoryController>().InventoryItems.Values.Sum();

    private static IEnumerable<(int X, int Z)> Cover(IGridItemSaveState item)
    {
        using var config = Assets.Load<GridItemConfig>(item.ItemId.ToString()!);
        var size = ((IGridItemConfig)config.Result).Size.Turned((GridRotation)item.RotationIndex);
        // The position is the corner with the least X and Z. A thing 2 wide and 3 deep at (4, 20)
        // has i from 0 to 5; i = 3 gives 3 % 2 = 1 and 3 / 2 = 1, the cell (5, 21).
        return [.. Enumerable.Range(0, size.X * size.Z).Select(i => (item.Position.X + i % size.X, item.Position.Z + i / size.X))];
    }

    private static void Fumble(HomeVisit visit, Random random)
    {
        // else the view would soon have been dragged off the floor
        visit.Grid.SetGridUIScrollPosition(new(.5f, .4f + random.NextSingle() * .3f));
        var key = Keys[random.Next(Keys.Length)];
        Vector2 from = Place(random), to = random.Next(4) == 0 ? from : Place(random);
        Input.Hands.Press(from);
        // `keyAt` is drawn from twice as many numbers as there are steps, and only 1 to `steps`
        // hit: with 4 steps it is 0 to 7, so about half of the moves press the key.
        int steps = random.Next(1, 12), keyAt = random.Next(2 * steps);
        for (int i = 1; i <= steps; i++)
        {
            visit.World.Step(random.Next(1, 3));
            if (i == keyAt) Input.Hands.Hold(key);
            Input.Hands.Move(Vector2.Lerp(from, to, i / (float)steps));
        }

        // Holds still for up to 29 steps; the key goes up only after the hand has let go.
        visit.World.Step(random.Next(30));
        Input.Hands.Release();
        Input.Hands.Lift(key);
        visit.World.Step(random.Next(1, 40));
    }

    /// <summary>On the things in the drawer as often as on the floor above it, but on none of the keys at the sides.</summary>
    private static Vector2 Place(Random random) =>
        random.Next(2) == 0 ? new(random.Next(60, 1020), random.Next(60, DrawerHeight))
            : new(random.Next(240, 840), random.Next(DrawerHeight, BelowTopBar));
}
