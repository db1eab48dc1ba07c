namespace Quandrel.Tests.Games.SquadDrop;

using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.SquadDrop;
using Xunit;

public sealed class BalanceTests
{
    private static readonly string[] Battles =
        [.. from season in (string[])["SquadDrop", "SquadDropSnow"] from number in Enumerable.Range(2, 5) select $"{season}/Battle {number}"];

    /// <summary>
    /// Whom one sends decides: looking at the enemy wins, saving for the strongest does not. The first battle of each season forgives all.
    /// </summary>
    [Fact]
    public void Answers_win_eight_battles_of_ten_and_the_dearest_fighters_five_at_most()
    {
        Assert.InRange(Wins(General.Answer), 8, 10);
        Assert.InRange(Wins(General.Dearest), 1, 5);
    }

    /// <summary>One card after the other, whatever comes, and never in a hurry.</summary>
    [Theory]
    [InlineData("SquadDrop/Battle 1"), InlineData("SquadDropSnow/Battle 1")]
    public void A_beginner_wins_the_first_battle_before_it_gets_long(string battle)
    {
        for (int seed = 1; seed <= 4; seed++)
        {
            var (isWon, seconds) = General.Fight(battle, static engine =>
                (int)(Clock.Time * 5) % 12 == 0 ? engine.Cards[(int)(Clock.Time / 2.4f) % engine.Cards.Count] : null, seed);
            Assert.True(isWon && seconds < 110, $"Won with seed {seed}: {isWon}, in {seconds:0} s");
        }
    }

    private static int Wins(Func<SquadDropEngine, SquadDropUnitCard?> choose)
    {
        int wins = 0;
        Parallel.For(0, Battles.Length, i =>
        {
            if (General.Fight(Battles[i], choose, seed: 7 + i).IsWon) Interlocked.Increment(ref wins);
        });
        return wins;
    }
}
