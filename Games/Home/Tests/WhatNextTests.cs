/*
 * Checks how a home guides a player by what he can pay: a finger towards the games, a ring before
 * land for sale, or an arrow to land out of sight. Each test opens a HomeVisit with a saved home,
 * a history of play and a number of coins, places the character, and steps until the hints have
 * settled.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

/// <summary>Whoever has nothing to spend is led to the games; whoever has something, to land that he can pay.</summary>
public sealed class WhatNextTests
{
    private const string Grown = """{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house"] } }""",
        HasPlayed =
            """ "FirstTimeUserExperienceSaveState": { "SecondPortalEntranceDone": true, "HasSeenItemTutorial": true, "HasSeenChestSlotTutorial": true }, """;

    [Theory]
    [InlineData("null", 0, "Gate")]
    [InlineData(Grown, 0, "Games")]
    [InlineData(Grown, 3, null)]
    public void A_hand_points_at_the_way_to_the_games_while_the_purse_is_empty(string home, int coins, string? way)
    {
        using var visit = new HomeVisit(home, HasPlayed, coins);
        if (home != "null") visit.Character.Position = new(0, 0, 19);       // between two pieces of land for sale
        visit.Step(5);
        // While the hint for moving is up, the finger must wait. Walking for a second gets the
        // hint out of the way, so that the finger can be checked after it.
        if (Sight.Find("Drag to move") is not null)
        {
            Assert.Null(Scenes.FindObject("Finger"));       // one hand at a time
            Input.Hands.Hold(Key.Down);
            visit.Step(1);
            Input.Hands.Lift(Key.Down);
            visit.Step(1);
        }

        // Without a finger the whole chain gives null, which is what 3 coins expect. The next
        // check is its counterpart: a ring is shown just when no finger is.
        Assert.Equal(way, Scenes.FindObject("Finger")?.Parent!.Name);
        Assert.Equal(way is null, Scenes.FindAll<GridSectionVisualBehaviour>()
            .Exists(static land => land.Object.FindDeep("Stand Here")?.Transform.LocalScale.X > .5f));
    }

    [Theory]
    [InlineData(20, false)]
    [InlineData(400, true)]
    public void An_arrow_at_the_edge_leads_to_land_out_of_sight_that_can_be_paid(int coins, bool isShown)
    {
        using var visit = new HomeVisit(Grown, HasPlayed, coins);
        visit.Character.Position = new(3, 0, -4);     // nearer to the dearer land
        visit.Step(5);
        var arrow = Scenes.FindObject("Way Ahead")!;
        Assert.Equal(isShown, arrow.Require<CanvasGroup>().Alpha > .9f);
        var place = ((RectTransform)arrow.Transform).ScreenRect.Centre;
        // A hidden arrow has no place or words worth checking.
        if (!isShown) return;
        Assert.True(place.Y > GameView.Height / 2, "The land lies ahead.");
        // He stands nearer to the dearer land, so the price of the cheapest shows that the arrow
        // chose by price and not by distance.
        Assert.NotNull(Sight.Find($"New land:\n{visit.Save.PriceOfCheapestExpansion.GetOrElse(0)} coins"));       // the list of games tells that one
    }

    /// <summary>The house is for sale beside the portal, which takes in whoever walks into it.</summary>
    [Theory]
    [InlineData(-2.2f)]
    [InlineData(2)]
    public void The_mark_before_new_land_keeps_clear_of_the_portal(float x)
    {
        const string home = """
            { "GridSaveState": { "UnlockedSectionIds": ["garden", "yard"], "GridItems": [
            { "ItemId": "Portal Runner", "Guid": "AAAAAAAAAAAAAAAAAAAAAw==", "Position": { "X": -5, "Y": 0, "Z": 29 }, "RotationIndex": 2 } ] } }
            """;
        using var visit = new HomeVisit(home, HasPlayed, 400);
        visit.Character.Position = new(x, 0, 13);
        visit.Step(2);
        // Just one ring may be shown here; Single fails on none or on two.
        var mark = Scenes.FindAll<GridSectionVisualBehaviour>().Select(static land => land.Object.FindDeep("Stand Here")?.Transform)
            .Single(static mark => mark is { LocalScale.X: > .5f })!.Position;
        var portal = Scenes.FindObject("Portal Runner")!.Transform.Position;
        Assert.True(Vector3.Distance(mark with { Y = 0 }, portal with { Y = 0 }) > 2, $"The mark lies at {mark}, the portal at {portal}.");
        // The mark may give way to the portal, but not so far that it leaves the strip from -4 to
        // 4.
        Assert.InRange(mark.X, -4, 4);
    }
}
