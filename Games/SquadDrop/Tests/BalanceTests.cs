namespace Quandrel.Tests.Games.SquadDrop;

using Quandrel.Playtest;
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
