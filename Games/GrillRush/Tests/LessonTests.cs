/*
 * Plays the lessons as a newcomer would, in visits of random length, with the save carried from
 * one to the next. Follow makes one move at a time from what is on the screen: press a highlighted
 * button, earn money, or walk to the arrow. HasLearned ends it, and a budget of game time over all
 * visits catches a lesson that gets stuck. A second test checks the text shown while the player is
 * held at a free upgrade.
 */
namespace Quandrel.Tests.Games.GrillRush;

using Quandrel.Application.Highlight;
using Quandrel.GrillRush;
using Quandrel.GrillRush.UI;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using Xunit;
using static Quandrel.GrillRush.GrillRusherConsts;

/// <summary>Somebody who knows nothing but to go where the arrow points, and to earn what is missing.</summary>
public sealed class LessonTests
{
    /// <summary>
    /// In seconds of the game's clock: the budget for all visits together, and the least that a
    /// visit lasts.
    /// </summary>
    private const double LongestLesson = 1500, ShortestVisit = 5;

    /// <summary>
    /// Buttons that a highlight may leave as the only thing to press. The last must stay last,
    /// since Follow picks it by ^1 for a check of its own.
    /// </summary>
    private static readonly string[] Shown = ["FreeUpgradeButton", "FreeUpgradeButtonPlayer", "GrillRushBoostButtonMV"];

    /// <summary>
    /// Empty while the text is hidden, so that old words left in the field do not steer the player.
    /// </summary>
    private static string Text =>
        Scenes.Find<GrillRushtTutorialTextUIRoot>()!._hideArea.IsActive ? Scenes.Find<GrillRushtTutorialTextUIRoot>()!._textField.Text : "";

    /// <summary>
    /// A visit is planned for 5 seconds plus a random part: up to 1505 with the first case, so it
    /// may learn all in one go, and up to 30 with the second, which closes the game often.
    /// </summary>
    [Theory]
    [InlineData(1, LongestLesson)]
    [InlineData(2, 25)]
    public void Whoever_follows_the_arrow_learns_it_all_although_he_closes_the_game_at_any_moment(int seed, double longestVisit)
    {
        // The seed is fixed so that a failing run can be repeated with the same planned visit
        // lengths.
        var moments = new Random(seed);
        var restaurant = new Restaurant(Restaurant.Empty);
        for (double left = LongestLesson; !HasLearned(restaurant);)
        {
            // The budget is checked before a visit and not during one, so it is an overdrawn
            // budget that fails here.
            Assert.InRange(left, 0, LongestLesson);
            // The end is a wish: the visit goes on past it while there is no button to return
            // home, because a player could not leave then either.
            double begin = Clock.Time, end = begin + ShortestVisit + moments.NextDouble() * longestVisit;
            restaurant.Play(async (waiter, player) =>
            {
                while (!HasLearned(restaurant) && (Clock.Time < end || Sight.FindButton("Return Home Button") is null)) await Follow(waiter, player);
            });
            left -= Clock.Time - begin;
            // Close ends the old restaurant and its save opens the next. Once all is learned the
            // last one is kept for Dispose.
            if (!HasLearned(restaurant)) restaurant = new Restaurant(restaurant.Close());
        }

        restaurant.Dispose();
    }

    /// <summary>He was told to clean tables while he could press nothing but that key.</summary>
    [Fact]
    public void Whoever_is_held_at_a_free_upgrade_reads_what_it_is_although_no_table_is_clean()
    {
        // Trash on both tables keeps the lesson about cleaning alive while the staff office is
        // bought.
        string save = Restaurant
            .Describe(100, [(ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 2), (SECOND_TABLE_ID, 1)])
            .Replace("\"PileCounts\":null", """ "PileCounts": { "Table 1 Trash": 2, "Table 2 Trash": 2 } """);
        using var restaurant = new Restaurant(save);
        restaurant.Play(static async (waiter, player) =>
        {
            // Waits for the cleaning text first, so that the later text must really take its
            // place.
            await player.See("Clean table!");
            await waiter.Go(STAFF_OFFICE_ID, "For Sale/Pay");
            await player.See("FreeUpgradeButton");
            await player.See("Get first employee!", 3);
        });
    }

    /// <summary>
    /// True when a highlight caption lists the area of the lesson text among what it keeps visible.
    /// </summary>
    private static bool IsReadable =>
        Scenes.FindAll<HighlightCaption>()
            .Exists(static caption => caption._captions.Contains((RectTransform)Scenes.Find<GrillRushtTutorialTextUIRoot>()!._hideArea.Transform));

    /// <summary>
    /// Both are needed, in whatever order they come: a burger box sold, and the third table bought.
    /// </summary>
    private static bool HasLearned(Restaurant restaurant) =>
        restaurant.Record.HasSoldBurgerBox && restaurant.Find(THIRD_TABLE_ID) is { UpgradeLevel: > 0 };

    /// <summary>
    /// Makes one move, in this order: a highlighted button, then work if the text says so or the
    /// goal is too dear, then the walk to the arrow. A price of 60 with 40 paid is too dear with 19
    /// in hand, but not with 20. With nothing to do, only the second of rest passes and the caller
    /// tries again.
    /// </summary>
    private static async Task Follow(Waiter waiter, Player player)
    {
        await player.Rest(1);       // whoever looks first does not walk into a screen that is about to open
        var target = Scenes.FindAll<WaypointGuideTarget>().Find(static target => target.IsActive.CurrentValue);
        // Comes first, because while a highlight is up the other ways to go on are shut.
        if (Scenes.Find<HighlightUIRoot>() != null && Array.Find(Shown, static button => Sight.FindButton(button) is not null) is { } button)
        {
            if (button == Shown[^1]) Assert.True(IsReadable, "What the token is for lies in the dark.");
            await player.Press(button);
        }
        else if (Text.StartsWith("Sell burgers to get", StringComparison.Ordinal) || target != null && IsTooDear(target)) await waiter.Work();
        // nobody walks onto a table
        else if (target != null)
            await waiter.Go(target._marker.Position with { Y = 0 }, target.Object.Name == FIRST_TABLE_ID ? 1.2f : 0.4f);
    }

    /// <summary>Something to buy, or the cashier to hire.</summary>
    private static bool IsTooDear(WaypointGuideTarget target) =>
        target.Object.GetInParents<UnlockeableItemBehaviour>() is { } item && (item.UpgradeLevel == 0 || target.Object.Name == "Upgrade Guide")
            && item.NextCost.GetOrElse(0) - item.UnlockData.CurrentValue.SpentCurrency > Waiter.Money;
}
