/*
 * Checks how the pond in the yard gives way to the player's things: it moves aside, goes when
 * there is no room, comes back, and keeps plants out of its water. Each test starts a HomeVisit
 * whose save holds chosen items and reads the pond's place or size. Some then move or destroy
 * items and step two seconds before they read again.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Xunit;

/// <summary>The lawn's own things and the player's: his come first, but he loses none of the others as long as there is room.</summary>
public sealed class LawnOrderTests
{
    /// <summary>
    /// Columns of the grid: a chair at 3 drives the pond from its usual place, one at -7 leaves it
    /// alone.
    /// </summary>
    private const int InPond = 3, AtBorder = -7;

    private static readonly Vector3 Home = new(1.8f, 0, 11.4f);

    [Fact]
    public void A_pond_hops_aside_bars_no_way_and_is_found_there_again()
    {
        Vector3 aside;
        using (var visit = Visit(Item("Chair", 1, AtBorder, 22)))
        {
            Assert.Equal((Home, 1), Pond);
            var chair = Scenes.Find<GridItemHolder>()!;
            // Two columns make one unit of the world, so the 3 - (-7) = 10 columns are 5 units.
            chair.MoveTo(chair.Place + new Vector3((InPond - AtBorder) / 2f, 0, 0));
            visit.Step(2);
            (aside, float size) = Pond;
            Assert.Equal(1, size);
            Assert.InRange(Vector3.Distance(aside, Home), .5f, 3);
            Assert.True(aside is { X: > -3 and < 3, Y: 0, Z: > 9 and < 15 }, $"{aside} is at the border of the yard or beyond");
            // The corners lie around the pond, and each must still be within reach from the origin
            // after the hop.
            var ground = Scenes.Find<WalkGround>()!;
            foreach (var corner in (Vector3[])[new(-3.4f, 0, 8.6f), new(3.4f, 0, 8.6f), new(-3.4f, 0, 15.4f), new(3.4f, 0, 15.4f)])
                Assert.True(ground.CanReach(new(0, 0, 0), corner), $"No way leads to {corner}");
            Assert.Equal(0, visit.Errors);
        }

        // Loading a save with the chair already there must lead to the same place as moving it
        // there during a visit.
        using (Visit(Item("Chair", 1, InPond, 22))) Assert.Equal((aside, 1), Pond);
    }

    /// <summary>It left with its ducks, though there was room for it.</summary>
    [Fact]
    public void A_pond_finds_room_among_what_one_usually_has()
    {
        (string Id, int X, int Z)[] things =
        [
            ("Flower Box", 5, 15), ("Portal Runner", -5, 29), ("Tree", 6, 30), ("Campfire", -7, 18), ("Swing", -8, 22), ("Trophy", -3, 20),
            ("Arcade", 4, 22), ("Chair", -1, 19), ("Dice", 1, 23), ("Dice", 3, 26),
        ];
        using var visit = Visit(string.Join(", ", things.Select(static (thing, i) => Item(thing.Id, i + 1, thing.X, thing.Z))));
        Assert.Equal(1, Pond.Size);
    }

    [Fact]
    public void A_pond_goes_only_when_the_yard_is_full_and_comes_back()
    {
        // Sixteen rugs in four rows of four, 4 cells apart: X from -8 to 4, Z from 16 to 28. For i
        // = 6 that is X 0, Z 20.
        using var visit = Visit(string.Join(", ", Enumerable.Range(0, 16).Select(static i => Item("Rug", i + 1, i % 4 * 4 - 8, i / 4 * 4 + 16))));
        Assert.Equal(0, Pond.Size);
        foreach (var rug in Scenes.FindAll<GridItemHolder>()) rug.Object.Destroy();
        visit.Step(2);
        Assert.Equal((Home, 1), Pond);
    }

    [Fact]
    public void Nothing_grows_out_of_the_pond_wherever_it_lies()
    {
        using var visit = Visit(Item("Chair", 1, AtBorder, 22));
        Assert.Empty(InWater());
        var chair = Scenes.Find<GridItemHolder>()!;
        chair.MoveTo(chair.Place + new Vector3((InPond - AtBorder) / 2f, 0, 0));
        visit.Step(2);
        // Had the pond stayed, the next check would only repeat the first.
        Assert.NotEqual(Home, Pond.Place);
        Assert.Empty(InWater());
        Assert.Contains(Plants(), plant => Vector3.Distance(plant.Position, Home) < 1);     // it comes up again where the water was

        static IEnumerable<Transform> InWater() => Plants().Where(static plant => Vector3.Distance(plant.Position, Pond.Place) < .9f);

        static IEnumerable<Transform> Plants() =>
            Scenes.FindObject("Section yard")!.GetAllInChildren<MeshRenderer>().Select(static drawn => drawn.Transform)
                .Where(static place => place.Object.Name == "Lawn Plant");
    }

    /// <summary>
    /// Size is the scale in X: 1 for the whole pond, 0 when it has gone. The object must exist even
    /// then, or reading it throws.
    /// </summary>
    private static (Vector3 Place, float Size) Pond
    {
        get
        {
            var pond = Scenes.FindObject("Pond")!.Transform;
            return (pond.Position, pond.LocalScale.X);
        }
    }

    /// <summary>
    /// number goes into the Guid, so the items of one save need different numbers to be told apart.
    /// </summary>
    private static string Item(string id, int number, int x, int z) => $$"""
        {
            "ItemId": "{{id}}", "Guid": "{{Convert.ToBase64String(new Guid(number, 0, 0, new byte[8]).ToByteArray())}}",
            "Position": { "X": {{x}}, "Y": 0, "Z": {{z}} }
        }
        """;

    private static HomeVisit Visit(string items) =>
        new($$"""{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard"], "GridItems": [ {{items}} ] } }""");
}
