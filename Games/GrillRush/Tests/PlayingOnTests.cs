/*
 * Plays through the moment in which the game is won and its player chooses to stay. The save is
 * set just short of the goal, the first script enters the restaurant, and the second starts a
 * boost, makes the winning purchase and lets the message wait. SecondsLeft then tells how much of
 * the boost the waiting has cost.
 */
namespace Quandrel.Tests.Games.GrillRush;

using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;
using static Quandrel.GrillRush.GrillRusherConsts;

public sealed class PlayingOnTests
{
    private const int StarsBefore = 24;

    [Fact]
    public void Whoever_wins_the_game_and_plays_on_keeps_his_guests_and_all_of_his_boost()
    {
        // Each replacement needs the exact text that Describe writes: a space after the colon in
        // the part written by hand, none in the serialized level.
        string save = Restaurant.Describe(500, [(ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 2)])
            .Replace("\"UnlockedGames\": [\"grillrush\"]", "\"UnlockedGames\": [\"PileDelve\"]", StringComparison.Ordinal)
            .Replace("\"BoostTokens\": {", "\"BoostTokens\": { \"TokenCount\": 1,", StringComparison.Ordinal)
            .Replace($"\"UnlockStars\":{Restaurant.Stars}", $"\"UnlockStars\":{StarsBefore}", StringComparison.Ordinal);
        using var visit = new Visit(save);
        visit.Play(static async player =>
        {
            await player.PickGame("Grill Rush");
            await player.See("Return Home Button", 60);
        });
        visit.Play(async player =>
        {
            // Kept for comparison: a restaurant that was loaded anew would have another engine.
            var restaurant = Scenes.Find<CustomerEngine>();
            await player.Press("GrillRushBoostButtonMV");
            await new Waiter(player).Buy(SECOND_TABLE_ID);
            await player.See("Play on!");
            double left = SecondsLeft(visit);
            await player.Rest(40);
            await player.Press("Play on!");
            await player.Miss("Play on!");
            await player.Rest(1);
            Assert.True(restaurant == Scenes.Find<CustomerEngine>(), "The restaurant was left.");
            // Of the long rest hardly anything may be missing: with 50 seconds left before, 46 to
            // 50 pass. The lower bound of 1 also rejects a boost that has run out.
            Assert.InRange(SecondsLeft(visit), Math.Max(left - 4, 1), left);
        });
    }

    /// <summary>
    /// Without a stored boost the end is the default date, which gives a number far below zero.
    /// </summary>
    private static double SecondsLeft(Visit visit)
    {
        var end = visit.Get<ISaveStateController>().GetBoosterByType(MOVEMENT_SPEED_POWERUP).GetOrElse(default);
        return (end - visit.Get<ITimeController>().UtcNow).TotalSeconds;
    }
}
