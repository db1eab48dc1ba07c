/*
 * Plays out purchases of land, and the rewards around them: the player is put on a spot, time
 * passes, and coins, record and scene are compared. `Stand` does the placing and waiting, `Price`
 * reads what the save still asks for the next section. Money shows up in three places that must
 * agree once the flow has stopped: the live amount of the soft currency controller, the saved
 * amount, and the part paid per section, which leaves the record when that section is bought.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.Experience;
using Quandrel.Application.PlayerInfoPopup;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UIBlocker;
using Quandrel.Art;
using Quandrel.Home;
using Quandrel.Home.ExperienceFaucets;
using Quandrel.Home.Grid;
using Quandrel.Home.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using Xunit;

/// <summary>Sections are bought by standing before them: the garden costs 25 coins, the yard behind it 75.</summary>
public sealed class BuyingTests
{
    private static readonly Vector3 AtGarden = new(0, 0, 1.6f), AtYard = new(0, 0, 7.6f), Away = Vector3.Zero;

    [Fact]
    public void Coins_become_floor_with_all_that_stands_on_it_and_the_next_section_comes_up()
    {
        using var visit = new HomeVisit(coins: 30);
        Assert.Equal(25, Price(visit));
        Stand(visit, AtGarden, 8);
        Assert.Equal(["garden"], visit.Record.UnlockedSectionIds);
        Assert.Equal((5, 75), (visit.Save.SoftCurrency, Price(visit)));
        Assert.Contains(visit.Record.GridItems, static item => item.ItemId.DoesValueEqual("Chest Slot"));
        Assert.Equal(Assets.Load<ExperienceFaucetConfig>(ExperienceFaucetConfigProvider.KEY).Result.GridPurchase,
            visit.Save.ExperienceSaveState.Match(static record => record.CurrentExperienceTowardsNextLevel, static () => 0));
        Assert.Equal(0, visit.Errors);
    }

    /// <summary>A new section pays while a chest is being opened.</summary>
    [Fact]
    public void A_level_that_is_reached_from_two_sides_at_once_is_taken_once()
    {
        using var visit = new HomeVisit();
        var dispenser = (ExperienceDispenserController)visit.Get<IExperienceDispenserController>();
        dispenser.CHEAT_CheatExperience(PlayerLevelsContent.Find(2).ExperienceNeededForLevelUp);
        // Called by hand when the experience is already enough for level 2, and not awaited, so
        // that anything else handling the same level can run beside it during the five seconds. A
        // level taken twice would show as 3.
        dispenser.HandleLevelUps(default).Forget();
        visit.Step(5);
        Assert.Equal(2, visit.Save.ExperienceSaveState.Match(static record => record.Level, static () => 1));
        Assert.Equal(0, visit.Errors);
    }

    /// <summary>The chest stand and the portal among them: nobody could do without.</summary>
    [Fact]
    public void Whoever_closes_the_game_while_a_section_unfolds_has_all_of_it()
    {
        using var visit = new HomeVisit(coins: 30);
        visit.Character.Position = AtGarden;
        // Single world steps, not seconds, so that the loop ends as soon as the record lists the
        // section and the game is looked at before anything is built. If 600 steps bring no
        // purchase, the next line fails.
        for (int i = 0; i < 600 && !visit.Record.UnlockedSectionIds.Any(); i++) visit.World.Step(1);
        Assert.Equal(["garden"], visit.Record.UnlockedSectionIds);
        Assert.Equal(6, visit.Record.GridItems.Count());
        Assert.Equal(25, visit.Save.ExperienceSaveState.Match(static record => record.CurrentExperienceTowardsNextLevel, static () => 0));
        // The record holds all six while none stands in the scene yet, so the save doesn't depend
        // on the unfolding being seen to its end.
        Assert.Empty(Scenes.FindAll<GridItemHolder>());
        visit.Step(4);
        Assert.Equal(6, Scenes.FindAll<GridItemHolder>().Count);
        Assert.Equal(6, visit.Record.GridItems.Count());
    }

    [Fact]
    public void Whoever_walks_off_has_paid_a_part_and_pays_the_rest_later()
    {
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": ["garden"] } }""", coins: 40);
        Stand(visit, AtYard, 8);
        Assert.Equal((40, 0), (visit.Record.SpentSoftCurrencyPerSection["yard"], visit.Save.SoftCurrency));
        Stand(visit, Away, 1);
        // The yard still lacks 75 - 40 = 35, so 15 of these 50 coins are left over, and the part
        // payment is struck from the record once the yard is open.
        visit.Get<ISoftCurrencyController>().AddSoftCurrency(50, updateReactiveProperties: true);
        Stand(visit, AtYard, 8);
        Assert.Equal(["garden", "yard"], visit.Record.UnlockedSectionIds);
        Assert.Equal((15, 0), (visit.Save.SoftCurrency, visit.Record.SpentSoftCurrencyPerSection.Count));
    }

    /// <summary>Somebody lost all he had while he stood by a chest.</summary>
    [Fact]
    public void Whoever_stands_at_the_border_beside_the_ring_keeps_his_coins()
    {
        using var visit = new HomeVisit(coins: 30);
        foreach (float x in (float[])[-3, 3])
        {
            Stand(visit, AtGarden with { X = x }, 4);
            Assert.Equal(30, visit.Get<ISoftCurrencyController>().CurrentAmount.CurrentValue);
        }
    }

    /// <summary>Somebody read what his next level brings, and had lost his coins when he looked up.</summary>
    [Theory]
    [InlineData(.3f)]
    [InlineData(2.6f)]
    public void Behind_an_open_window_no_coin_flows(float standing)
    {
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": ["garden"] } }""", coins: 50);
        Stand(visit, AtYard, standing);
        visit.Get<IPlayerInfoPopupController>().ShowUI(default).Forget();
        visit.Step(1);
        // Read a second after the window was asked for; from here on neither the live nor the
        // saved amount may differ from it. The 50 coins can't pay the yard's 75, so a finished
        // purchase can't be what stops the flow.
        int left = visit.Get<ISoftCurrencyController>().CurrentAmount.CurrentValue;
        visit.Step(8);
        Assert.Equal((left, left), (visit.Get<ISoftCurrencyController>().CurrentAmount.CurrentValue, visit.Save.SoftCurrency));
        // Coins must be left, or an empty purse would pass for a stopped flow.
        Assert.True(left > 10);
    }

    /// <summary>What is prepared for spending belongs to everybody: two runs at once would take each other's coins.</summary>
    [Fact]
    public void Stepping_off_and_on_in_a_hurry_loses_no_coin()
    {
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": ["garden"] } }""", coins: 60);
        for (int i = 0; i < 12; i++)
        {
            Stand(visit, AtYard, 1.05f);
            Stand(visit, Away, 0.07f);
        }

        Stand(visit, AtYard, 10);
        Stand(visit, Away, 1);
        // 60 is less than the price of 75, so the yard stays unbought and its part payment stays
        // readable: what was paid must be all that he had.
        Assert.Equal((60, 0), (visit.Record.SpentSoftCurrencyPerSection["yard"], visit.Save.SoftCurrency));
        Assert.Equal(0, visit.Get<ISoftCurrencyController>().CurrentAmount.CurrentValue);
    }

    /// <summary>Wherever in the ring he stands.</summary>
    [Theory]
    [InlineData(1.6f)]
    [InlineData(.4f)]
    public void Building_stops_the_flow_and_stores_what_was_paid(float z)
    {
        using var visit = new HomeVisit(coins: 100);
        Stand(visit, new(0, 0, z), 1.5f);
        visit.Get<IGridController>().SetBuilderMode(true);
        visit.Step(0.5f);
        int paid = visit.Record.SpentSoftCurrencyPerSection["garden"];
        // Between 1 and 24: the flow has begun and the 25 aren't complete, so there was something
        // to interrupt.
        Assert.InRange(paid, 1, 24);
        // `Price` is what remains, not the full price: with 10 paid it gives 15, and 90 coins are
        // saved.
        Assert.Equal((100 - paid, 25 - paid), (visit.Save.SoftCurrency, Price(visit)));

        visit.Get<IGridController>().SetBuilderMode(false);     // he has not moved from the spot
        visit.Step(8);
        // Leaving builder mode doesn't start the flow again by itself; he has to step off and on,
        // as the next two lines do.
        Assert.Empty(visit.Record.UnlockedSectionIds);
        Stand(visit, Away, .5f);
        Stand(visit, AtGarden, 8);
        Assert.Equal(["garden"], visit.Record.UnlockedSectionIds);
    }

    /// <summary>A swing hung over the ring: all that somebody had was gone while he swung.</summary>
    [Fact]
    public void Nobody_pays_while_he_sits()
    {
        using var visit = new HomeVisit(coins: 100);
        SceneObject indicator = new("Indicator"), seat = new("Seat", AtGarden);
        var point = new CharacterInterActionPoint { _indicator = indicator };
        seat.Add(indicator);
        seat.Add(point);
        Scenes.Active.Add(seat);
        Assert.True(Scenes.Find<PlayerCharacterEngine>()!.RestAt(point));
        visit.Step(4);
        // He is within the trigger all the same, so it is the sitting that keeps the 100 coins
        // from flowing, not the place.
        Assert.True(Scenes.FindAll<GridSectionDepositPoint>().Exists(static land => land.IsPlayerInTrigger.CurrentValue));
        Assert.Equal(100, visit.Get<ISoftCurrencyController>().CurrentAmount.CurrentValue);
    }

    /// <summary>Somebody stood in its lower half for ten seconds and paid nothing.</summary>
    [Theory]
    [InlineData("", 0, -2)]
    [InlineData("\"garden\"", 0, 5)]
    [InlineData("\"garden\"", 3, 5)]
    [InlineData("\"garden\",\"yard\",\"house\"", -1, 20)]
    public void Whoever_stands_anywhere_in_the_golden_ring_can_pay(string open, float x, float z)
    {
        using var visit = new HomeVisit($$"""{ "GridSaveState": { "UnlockedSectionIds": [{{open}}] } }""", coins: 1000);
        Stand(visit, new(x, 0, z), 1);
        var ring = Scenes.FindAll<MeshRenderer>().Find(static shown =>
            shown.Object.Name == "Ring" && shown.Object.Parent!.Name == "Stand Here" && shown.Object.Parent.Transform.LocalScale.X > .9f)!;
        var place = ring.Object.Parent!.Transform.Position;
        // Half the mesh's width times the ring's own scale: 2 wide at scale 1.5 would give 1.5.
        // The scale of its parent is left out.
        float radius = ring.Mesh!.Size.X / 2 * ring.Transform.LocalScale.X;
        var points = Scenes.FindAll<GridSectionDepositPoint>();
        for (int way = 0; way < 8; way++)
        {
            var (sin, cos) = MathF.SinCos(way * MathF.Tau / 8);
            // Eight spots 45 degrees apart, way 0 along Z and way 2 along X, at .97 of the radius,
            // which is just inside the edge.
            Stand(visit, place + new Vector3(sin, 0, cos) * (radius * .97f), .1f);
            Assert.True(points.Exists(static point => point.IsPlayerInTrigger.CurrentValue), $"{place}, {way}");
            // Back to the start each time, so that every spot is entered from there and not from
            // its neighbour.
            Stand(visit, new(x, 0, z), .1f);
        }
    }

    /// <summary>The prize and its experience go into one write, whatever is still to be looked at.</summary>
    [Fact]
    public void A_chest_that_was_walked_into_has_paid_before_its_prize_is_shown()
    {
        using var visit = new HomeVisit("""
            { "GridSaveState": { "UnlockedSectionIds": ["garden"], "GridItems": [ { "ItemId": "Chest Blue", "Guid": "AQAAAAAAAAAAAAAAAAAAAA==", "Position": { "X": 0, "Y": 0, "Z": 8 }, "RotationIndex": 2 } ] } }
            """);
        visit.Get<IGridController>().InteractWithItem(visit.Record.GridItems.First(IsChest).Guid, default).Forget();
        // Ends the moment the chest leaves the record. The experience is then read without another
        // step, so it must have been stored together with the prize, even if the unawaited
        // interaction is still going on.
        for (int i = 0; i < 900 && visit.Record.GridItems.Any(IsChest); i++) visit.World.Step(1);
        Assert.DoesNotContain(visit.Record.GridItems, item => IsChest(item));
        Assert.Equal(Assets.Load<ExperienceFaucetConfig>(ExperienceFaucetConfigProvider.KEY).Result.ObtainNormalItem,
            visit.Save.ExperienceSaveState.Match(static record => record.CurrentExperienceTowardsNextLevel, static () => 0));

        static bool IsChest(IGridItemSaveState item) => item.ItemId.DoesValueEqual("Chest Blue");
    }

    [Fact]
    public void What_the_console_opens_stays_open_and_is_not_bought_again()
    {
        using var visit = new HomeVisit();
        ((GridController)visit.Get<IGridController>()).CHEAT_UnlockAllSections();
        visit.Step(90);
        using var sections = Assets.LoadAll<GridSectionConfig>("GridSectionConfigs");
        var open = sections.Result.Where(section => visit.Record.UnlockedSectionIds.Contains(section._id)).ToList();
        Assert.NotEmpty(open);
        // Compares the preset items of the open sections with the things in the record: a section
        // opened twice would bring its things twice and make the record longer. Null
        // `_presetItems` count as none.
        Assert.Equal(open.Sum(static section => section._presetItems?.Count ?? 0), visit.Record.GridItems.Count());
    }

    [Fact]
    public void Whoever_stands_beside_land_sees_its_price_and_with_an_empty_purse_where_coins_come_from()
    {
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house"] } }""", coins: 40);
        Stand(visit, new(-3.4f, 0, 20), 1);
        var kitchen = Scenes.FindAll<GridSectionDepositPoint>().MinBy(static point => point.Transform.Position.X)!;
        Assert.InRange(HomeVisit.Pixel(kitchen._resourceText.Transform.Position).X, 0, GameView.Size.X);
        Stand(visit, GoldenRing.NearestTo(visit.Character.Position)!.Value, 8);
        Assert.Equal(0, visit.Save.SoftCurrency);
        // Put together after the payment, as `Missing` has to be what is left once the 40 coins
        // have gone.
        string hint = $"40 paid, {kitchen.Missing} to go!\nMany games bring them.";
        Assert.NotNull(Sight.Find(hint));
        Stand(visit, new(0, 0, 20), 1);
        Assert.NotNull(Sight.Find(hint));       // he may have left before he wondered where they went
        visit.Step(8);
        Assert.Null(Sight.Find(hint));
    }

    [Fact]
    public void Whoever_pays_does_not_hide_the_price_with_his_head()
    {
        using var visit = new HomeVisit();
        Stand(visit, AtGarden, 2);
        var price = Scenes.Find<GridSectionDepositPoint>()!._resourceText.Transform.Position;
        // Y grows upwards in the picture, so the price must lie above the top of his head, which
        // is `Figure.Height` over his position.
        Assert.True(HomeVisit.Pixel(price).Y > HomeVisit.Pixel(visit.Character.Position + new Vector3(0, Figure.Height, 0)).Y);
    }

    private static int Price(HomeVisit visit) => visit.Save.PriceOfCheapestExpansion.GetOrElse(0);

    /// <summary>
    /// Sets him down without a walk, so he doesn't cross what lies between the old place and the
    /// new one.
    /// </summary>
    private static void Stand(HomeVisit visit, Vector3 place, float seconds)
    {
        visit.Character.Position = place;
        visit.Step(seconds);
    }
}
