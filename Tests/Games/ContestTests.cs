/*
 * Fights each claim of each Contest once and compares the wins, summed by who plays, with the
 * range that the claims promise. The contest types are found by reflection, so a new subclass is
 * tested without being listed here.
 */
namespace Quandrel.Tests.Games;

using Quandrel.Playtest;
using Xunit;

public sealed class ContestTests
{
    public static TheoryData<Type> Contests => [.. typeof(Contest).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Contest)))];

    /// <summary>Each battle once in each way; <c>./playtest contests</c> fights them all a dozen times, and holds each to its own claim.</summary>
    [Theory, MemberData(nameof(Contests))]
    public void Who_plays_well_wins_and_who_does_not_loses(Type contest)
    {
        const float luck = 1;
        Claim[] claims = [.. ((Contest)Activator.CreateInstance(contest)!).Claims];
        var hasWon = new bool[claims.Length];
        // Battles run in parallel, each writing only its own element, so no lock is needed. The
        // round runs from 1 to Contest.Rounds and then starts over.
        Parallel.For(0, claims.Length, i => hasWon[i] = claims[i].Wins(i % Contest.Rounds + 1));
        foreach (var way in claims.Zip(hasWon).GroupBy(static one => one.First.Who))
        {
            // Least and Most are wins out of Contest.Rounds battles, but here each claim is fought
            // once. With 12 rounds, four claims of at least 9 give 36 / 12 - 1 = 2 wins as the
            // lower limit.
            float least = way.Sum(static one => one.First.Least) / (float)Contest.Rounds - luck,
                most = way.Sum(static one => one.First.Most) / (float)Contest.Rounds + luck;
            int wins = way.Count(static one => one.Second);
            Assert.True(wins >= least && wins <= most, $"{way.Key} wins {wins} of {way.Count()} battles; {least:0.0} to {most:0.0} are meant");
        }
    }
}
