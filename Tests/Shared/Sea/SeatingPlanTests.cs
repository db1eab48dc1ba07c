/*
 * Applies the changes SeatingPlan.FindChange proposes until it has none left, then checks who sits
 * where, or merely that the moving came to an end. Settle makes the swaps for both tests.
 */
namespace Quandrel.Tests.Shared.Sea;

using Quandrel.Shared.Content;
using Xunit;

public sealed class SeatingPlanTests
{
    [Fact]
    public void The_captain_comes_before_his_crew_and_nobody_stays_behind_him()
    {
        List<RaftSquare> raft =
            [new(0, 0, Aboard.Captain), new(-1, 0, Aboard.Sailor), new(1, 0, Aboard.Nothing), new(0, -1, Aboard.Sailor), new(1, -1, Aboard.Cargo)];
        Settle(raft);
        Assert.Equal(Aboard.Captain, raft[3].Aboard);
        Assert.Equal([Aboard.Nothing, Aboard.Sailor, Aboard.Sailor], [raft[0].Aboard, raft[1].Aboard, raft[2].Aboard]);
    }

    [Fact]
    public void However_a_raft_has_grown_its_crew_comes_to_rest()
    {
        Aboard[] loads = [Aboard.Nothing, Aboard.Sailor, Aboard.Sailor, Aboard.Cargo];
        var random = new Random(3);
        for (int raft = 0; raft < 300; raft++)
        {
            // The captain starts at y = 2, behind the rows -2 to 1 that the loop fills, each
            // square with a chance of three in four.
            List<RaftSquare> squares = [new(0, 2, Aboard.Captain)];
            for (int i = 0; i < 20; i++)
                if (random.Next(4) > 0) squares.Add(new(i % 5 - 2, i / 5 - 2, loads[random.Next(loads.Length)]));
            Settle(squares);
        }
    }

    private static void Settle(List<RaftSquare> raft)
    {
        // A null from FindChange doesn't match the pattern and so ends the loop.
        for (int i = 0; SeatingPlan.FindChange(raft) is var (from, to); i++)
        {
            Assert.True(i < 40, "They change their seats for ever");
            // The loads trade places while the squares keep theirs in the list, so a test can look
            // them up by index afterwards.
            var (one, other) = (raft[from], raft[to]);
            (raft[from], raft[to]) = (one with { Aboard = other.Aboard }, other with { Aboard = one.Aboard });
        }
    }
}
